import { rebornLevel } from '../../../src/core/helpers/rebornLevel';
import { rebirthNames } from '../pictures/rebirthNames';

/** The level at which a player with so many rebirths stands still; 0 after the last. */
export const rebirthCap = (rebirths: number) => (rebirths < rebirthNames.length ? 100 + 45 * rebirths : 0);

/** Whether only a rebirth leads to a level, from the one below it. */
export const isBehindCap = (level: number) => {
  const { rebirths, lv } = rebornLevel(level, rebirthCap);
  return rebirths > 0 && lv === 1;
};

/** A player's level in the words of a table, as all pages write it. A text that is filled later has "{roleLv}". */
export function levelWords(level: number): string {
  const { rebirths, lv } = rebornLevel(level, rebirthCap);
  return `${rebirths ? `${rebirths}转` : ''}${lv}级`;
}
