// A name that no code of the client speaks never comes onto the stage: whoever waits for it learns that at once.
import { codeOf } from '../../realm/server/audit/sources';
import { kept } from './kept';

const STEP = /^(\w+)(?:\[.*\])?$/;
/** Some nodes bear the number of a row, or the id of their item. */
const ID = /^[IE]?\d+$/;
const MOST_HINTS = 4;

/** Reading the code takes a second. The tour also opens windows that wait for a use, and samples. */
function readNames() {
  const code = codeOf('src', { hasSamples: true });
  const words = new Set(code.match(/\w+/g));
  // `btn_${kind}_award`
  const made = [...code.matchAll(/`(\w{3,})\$\{[^`{}]+\}(\w*)`/g)].map(([, head, tail]) => ({ head, tail }));
  return { words, made };
}

function isSpoken(name: string): boolean {
  const { words, made } = (kept.names ??= readNames());
  if (ID.test(name) || words.has(name) || words.has(name.replace(/\d+$/, ''))) return true;
  return made.some(({ head, tail }) => {
    if (!name.startsWith(head) || !name.endsWith(tail)) return false;
    const part = name.slice(head.length, name.length - tail.length);
    return ID.test(part) || words.has(part);
  });
}

function hintsFor(name: string): string[] {
  for (let length = name.length - 1; length > 3; length--) {
    const near = [...kept.names!.words].filter((word) => word.startsWith(name.slice(0, length)));
    if (near.length) return near.slice(0, MOST_HINTS);
  }
  return [];
}

/** Throws for a path with a step that is neither a node's name, nor a window's, nor a class's. */
export function checkNames(path: string) {
  for (const step of path.split(' > ')) {
    const name = STEP.exec(step)?.[1];
    if (name && !isSpoken(name))
      throw new Error(
        `Nothing is called ${name}, of ${path}. Near it: ${hintsFor(name).join(', ') || 'nothing'}`,
      );
  }
}
