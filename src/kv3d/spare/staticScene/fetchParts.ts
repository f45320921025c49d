import { logProblem } from '../../base/log';

/**
 * Fetches the files "0.txt", "1.txt" … of a folder all at once, past the loader's slots and versions, and joins them.
 * Answers once: with nothing when a part can't be had.
 */
export function fetchParts(
  folder: string,
  count: number,
  progress: (fraction: number) => void,
  done: (bytes: ArrayBuffer | null) => void,
) {
  const fractions = new Float64Array(count);
  const parts = Array.from(
    { length: count },
    (_, i) =>
      new Promise<ArrayBuffer>((resolve, reject) => {
        const request = new XMLHttpRequest();
        request.open('GET', `${folder}${i}.txt`);
        request.responseType = 'arraybuffer';
        request.onprogress = ({ loaded, total }) => {
          fractions[i] = total ? loaded / total : 0;
          progress(fractions.reduce((sum, one) => sum + one) / count);
        };
        request.onloadend = () =>
          request.status === 200
            ? resolve(request.response)
            : reject(`part ${i} has status ${request.status}`);
        request.send();
      }),
  );
  Promise.all(parts)
    .then((bodies) => new Blob(bodies).arrayBuffer())
    .then(done, (reason) => {
      logProblem(folder, reason);
      done(null);
    });
}
