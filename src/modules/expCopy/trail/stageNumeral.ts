/** In its clip "0" to "8" are the numerals one to nine, "9" is ten; "@" and "#" stand around them: 第…层. */
export const STAGE_SHEET = '0123456789@#';

const TEN = '9';

/** For 1 to 99; 0 is written like 1. */
export function stageNumeral(stage: number): string {
  const tens = Math.floor(stage / 10);
  const ones = Math.max(stage, 1) % 10;
  return `@${tens > 1 ? tens - 1 : ''}${tens ? TEN : ''}${ones ? ones - 1 : ''}#`;
}
