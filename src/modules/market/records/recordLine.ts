import type { AuctionRecord } from '#proto/auction';
import { Global } from '../../../core/Global';
import { DateUtils } from '../../../core/helpers/DateUtils';
import { playerText } from '../../../core/helpers/playerText';
import { Lang } from '../../../core/Lang';
import { RecordType } from '../terms';

const TEXT_DATE_WORDS = 2006;
const templates: Record<number, number | undefined> = { [RecordType.BOUGHT]: 3153, [RecordType.SOLD]: 3152 };

/** A record as rich text; nothing for one of an unknown kind. */
export function recordLine({ type, time, itemId, buyPlayerName, params }: AuctionRecord): string {
  const template = templates[type];
  if (!template) return '';
  const values: Record<string, string | undefined> = {
    time: time > 0 ? timeText(time) : '',
    itemID: itemId,
    itemName: Global.model.props.getPropVoByID(itemId)?.colorName,
    otherplayer: playerText(buyPlayerName),
    ...Object.fromEntries(params.map((param, index) => [`param${index}`, param])),
  };
  // All at once, so that a name like "{param0}" stands for itself.
  return Lang.get(template).replace(/\{(\w+)\}/g, (_, key) => values[key] ?? '');
}

function timeText(time: number): string {
  const [year, month, day] = Lang.get(TEXT_DATE_WORDS).split(';');
  return DateUtils.dateFormat(`Y${year}M${month}D${day} h:m`, time);
}
