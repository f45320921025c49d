/*
 * Shows one record of a draw as a line of rich text: the record's type picks the template, and the
 * names of item and player are put into its placeholders. A click on a link in it opens the item's
 * tip.
 */
import type { LotteryRecord } from '#proto/lottery';
import { Global } from '../../core/Global';
import { playerText } from '../../core/helpers/playerText';
import { Lang } from '../../core/Lang';
import { box, richText, view } from '../../kit/display/layout';
import { color, fontSize } from '../../ui/theme';

/** By the kind of record. */
const TEXTS = [3175, 3176, 3177];

const TreasureItemUI = view(
  'ui.modules.Treasure.TreasureItemUI',
  box({ width: 275, height: 45 }, [
    richText({
      name: 'htm_text',
      fontSize: fontSize.small,
      color: color.caption,
      width: 268,
      leading: 3,
      centerY: 0,
    }),
  ]),
);

/** Who has drawn what. */
export class TreasureRecordItemRender extends TreasureItemUI {
  constructor() {
    super();
    this.htm_text.on('link', this, (itemId: string) => Global.model.tips.propsTip(itemId));
  }

  set dataSource(record: LotteryRecord | undefined) {
    this.htm_text.html = record ? lineOf(record) : '';
  }
}

function lineOf({ type, itemId, playerName }: LotteryRecord): string {
  const itemName = itemId && Global.model.props.getPropVoByID(itemId)?.colorName;
  let line = Lang.get(TEXTS[type]);
  // The names go in through functions, because replace would read signs such as $& in a plain
  // string as patterns.
  if (itemName) line = line.replace('{itemID}', itemId).replace('{itemName}', () => itemName);
  return playerName ? line.replace('{name}', () => playerText(playerName)) : line;
}
