import type { AuctionRecord } from '#proto/auction';
import { Global } from '../../../core/Global';
import { dateInWords } from '../../../core/helpers/dateInWords';
import { playerText } from '../../../core/helpers/playerText';
import { Lang } from '../../../core/Lang';
import { RecordType } from '../terms';

const templates: Record<number, number | undefined> = { [RecordType.BOUGHT]: 3153, [RecordType.SOLD]: 3152 };

/** A record as rich text; nothing for one of an unknown kind. */
export function recordLine({ type, time, itemId, buyPlayerName, params }: AuctionRecord): string {
  const template = templates[type];
  if (!template) return '';
  const values: Record<string, string | undefined> = {
    time: time > 0 ? dateInWords(time, ' h:m') : '',
    itemID: itemId,
    itemName: Global.model.props.getPropVoByID(itemId)?.colorName,
    otherplayer: playerText(buyPlayerName),
    ...Object.fromEntries(params.map((param, index) => [`param${index}`, param])),
  };
  // All at once, so that a name like "{param0}" stands for itself.
  return Lang.get(template).replace(/\{(\w+)\}/g, (_, key) => values[key] ?? '');
}
