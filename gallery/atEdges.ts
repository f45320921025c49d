// For tests: what is another where two things that a feature's code compares are just equal.
import { HongdianManager } from '../src/ui/hongdian/HongdianManager';
import { edgesNear, standAt } from './edge';

const FAILURES = ['error', 'unhandledrejection'];
/** The rest isn't as it would be then, so what fails there is no fault. */
const pass = (event: Event) => {
  event.preventDefault();
  event.stopImmediatePropagation();
};

/** Until what it answers is called. */
export function passFailures(): () => void {
  for (const type of FAILURES) window.addEventListener(type, pass, true);
  return () => FAILURES.forEach((type) => window.removeEventListener(type, pass, true));
}

/**
 * What is told at a limit, where it is another. Which limit that is, only the code could say: a note that quoted it would change
 * with each new name there.
 */
export async function atEdges<T extends string | readonly string[]>(
  tell: () => Promise<T> | T,
  isOther: (told: T) => boolean,
  edges: readonly string[] = edgesNear(),
): Promise<T[]> {
  const others = new Map<string, T>();
  const dots = HongdianManager.instance['_values'];
  for (const type of FAILURES) window.addEventListener(type, pass, true);
  for (const edge of edges) {
    const lit = [...dots];
    standAt(edge);
    try {
      const told = await tell();
      if (isOther(told)) others.set(String(told), told);
    } catch {
      // Nor is what it throws itself.
    }
    standAt();
    dots.clear();
    for (const [key, value] of lit) dots.set(key, value);
  }
  for (const type of FAILURES) window.removeEventListener(type, pass, true);
  return [...others].sort(([a], [b]) => (a < b ? -1 : 1)).map(([, told]) => told);
}

export const AT_LIMIT = 'at a limit';
const MOST_NEWS = 8;

/** Of "lb_name: 首领狩猎", what it is about. */
export const subjectOf = (line: string) => line.split(':')[0];

/** What goes on by itself says something else at each look. */
export const restlessIn = (look: readonly string[], again: readonly string[]) =>
  new Set([...look, ...again].filter((line) => !look.includes(line) || !again.includes(line)).map(subjectOf));

/** What is told there and wasn't, and "not" what was and has nothing in its place. */
export function newsIn(told: readonly string[], usual: readonly string[]): string[] {
  const news = told.filter((line) => !usual.includes(line));
  const subjects = told.map(subjectOf);
  const gone = usual.filter((line) => !subjects.includes(subjectOf(line)));
  return [...news.slice(0, MOST_NEWS), ...gone.slice(0, MOST_NEWS).map((line) => `not ${line}`)];
}
