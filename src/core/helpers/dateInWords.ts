import { Lang } from '../Lang';
import { DateUtils } from './DateUtils';

const TEXT_DATE_WORDS = 2006;

/** "2027年01月06日", and the time of day behind it where `clock` is a format such as " h:m". */
export function dateInWords(time: number, clock = ''): string {
  const [year, month, day] = Lang.get(TEXT_DATE_WORDS).split(';');
  return DateUtils.dateFormat(`Y${year}M${month}D${day}${clock}`, time);
}
