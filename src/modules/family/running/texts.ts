import type { FamilyItemData } from '#proto/family';
import { Global } from '../../../core/Global';
import { DateUtils } from '../../../core/helpers/DateUtils';
import { Lang } from '../../../core/Lang';
import { FamilyEventType } from '../terms';

const eventTexts: Record<number, number | undefined> = {
  [FamilyEventType.JOIN]: 3735,
  [FamilyEventType.EXIT]: 3736,
  [FamilyEventType.UPGRADE]: 3737,
  [FamilyEventType.CHANGE_POSITION]: 3738,
};
/** Which parameter of a change of position is that position. */
const POSITION = 2;

/** A line of the log, as markup; empty for an unknown kind. */
export function eventText({ time, type, pars }: Pick<FamilyItemData, 'time' | 'type' | 'pars'>): string {
  const text = eventTexts[type];
  if (!text) return '';
  const isAppointment = type === FamilyEventType.CHANGE_POSITION;
  const values = pars.map((value, i) =>
    isAppointment && i === POSITION ? Global.model.family.getPositionName(value) : value,
  );
  return Lang.getSafe(text, `[${DateUtils.dateFormat('Y-M-D h:m:s', time)}]`, ...values);
}

/** A number for the font of numerals, in which "/" is the sign for ten: 25 is "2/5". */
export function convertFontImg(level: number): string {
  if (level < 10) return String(level);
  const tens = Math.floor(level / 10);
  return `${tens === 1 ? '' : tens}/${level % 10 || ''}`;
}
