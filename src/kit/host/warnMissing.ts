/** `handler` is for a message of the server, `answer` for one of the client; a `table` without rows is missing, too. */
type MissingKind =
  | 'answer'
  | 'dot'
  | 'file'
  | 'handler'
  | 'notice'
  | 'page'
  | 'picture'
  | 'table'
  | 'text'
  | 'tip'
  | 'window';

/** How these warnings begin: the stories in `e2e/` fail on them. */
export const MISSING = 'Missing: ';
export const TWICE = 'Twice: ';

const told = new Set<string>();

/** Something is asked for that nobody has made. The game goes on without it. */
export function warnMissing(kind: MissingKind, name: string | number) {
  warnOnce(`${MISSING}${kind} ${name}`);
}

/** Something that can have one owner has got a second one, and one of the two goes empty-handed. */
export function warnTwice(kind: 'handler' | 'table', name: string | number) {
  warnOnce(`${TWICE}${kind} ${name}`);
}

/** What is asked for in every frame would drown the log. */
function warnOnce(line: string) {
  if (told.has(line)) return;
  told.add(line);
  console.warn(line);
}
