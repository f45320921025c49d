import { MISSING, TWICE } from '../../src/kit/host/warnMissing';

/** `Lang` was given more or fewer values than its text has places for. */
const WRONG_VALUES = '填充的参数个数不匹配';

/** Whether a line in the log of the client or the realm fails a story; most don't. */
export const isComplaint = (line: string) =>
  [MISSING, TWICE, WRONG_VALUES].some((start) => line.startsWith(start));
