import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { MISSING, TWICE } from '../../src/kit/host/warnMissing';

export const notBuiltYetFile = join(import.meta.dirname, '../notBuiltYet.txt');

/** Such as "tip 735": what stories may miss. */
export const notBuiltYet = new Set(readFileSync(notBuiltYetFile, 'utf8').split('\n').filter(Boolean));

/** `Lang` was given more or fewer values than its text has places for. */
const WRONG_VALUES = '填充的参数个数不匹配';

/** What a story has to say about a line in the log of the client or the realm; about most, nothing. */
export function complaint(line: string): string | undefined {
  if (line.startsWith(TWICE) || line.startsWith(WRONG_VALUES)) return line;
  if (!line.startsWith(MISSING)) return undefined;
  const entry = line.slice(MISSING.length);
  if (notBuiltYet.has(entry)) return undefined;
  return `${line}. Make it; or, if it belongs to a feature still to come, add "${entry}" to e2e/notBuiltYet.txt`;
}
