import { line } from '../kit/host/line';

/** Requests as they are sent that the server has answered since the page was loaded. */
const answered = new Set<string>();
let asked: string[] | undefined;

export function noteRequest(id: number, body: Uint8Array) {
  asked?.push(`${id} ${body.join()}`);
}

/**
 * Does the work, and answers when the server has told what it asks for the first time. Nothing when that is known: what the client
 * has kept of it tells how things stand.
 */
export function firstAnswers(work: () => void): Promise<void> | undefined {
  const outer = asked;
  const questions: string[] = (asked = []);
  try {
    work();
  } finally {
    asked = outer;
  }
  if (questions.every((one) => answered.has(one))) return undefined;
  return new Promise((resolve) =>
    line.whenAnswered((isAnswered) => {
      if (isAnswered) for (const one of questions) answered.add(one);
      resolve();
    }),
  );
}
