/*
 * Draws one record of the drop list. Setting `dataSource` looks up the item and the boss by their
 * ids, then writes the boss's type, the time and a sentence in rich text. A link in that sentence
 * opens the item's tip.
 */
import type { JiZhanBossDropData } from '#proto/monster';
import { Global } from '../../../core/Global';
import { DateUtils } from '../../../core/helpers/DateUtils';
import { playerText } from '../../../core/helpers/playerText';
import { Lang } from '../../../core/Lang';
import { box, image, label, richText, view } from '../../../kit/display/layout';
import { text } from '../../../ui/theme';

const TEXT_RECORD = 2022;
const dropRow = { width: 1033, height: 62 } as const;
/**
 * The page's headings take the same x and width, so a change here moves heading and cells
 * together.
 */
export const dropColumns = {
  type: { x: 50, width: 160 },
  time: { x: 220, width: 210 },
  record: { x: 450, width: 570 },
} as const;
const line = { height: dropRow.height, align: 'center', valign: 'middle' } as const;

export const BossDropItemUI = view(
  'ui.modules.BattleBoss.BossDropItemUI',
  box(dropRow, [
    image({ skin: 'Common/row.png', ...dropRow }),
    image({ name: 'top_img', skin: 'BattleBoss/top.png', x: 8, centerY: 0, visible: false }),
    label({ name: 'lb_bossType', ...text.value, ...line, ...dropColumns.type }),
    label({ name: 'lb_time', ...text.caption, ...line, ...dropColumns.time }),
    richText({ name: 'lb_desc', ...text.body, ...dropColumns.record, centerY: 0, wordWrap: true }),
  ]),
);

/** Who has got what from which boss. */
export class BossDropRender extends BossDropItemUI {
  constructor() {
    super();
    // A cell lives through many records, so the listener is added here, once, and not in
    // `dataSource`.
    this.lb_desc.on('link', this, (itemId: string) => Global.model.tips.propsTip(itemId));
  }

  set dataSource(drop: JiZhanBossDropData | undefined) {
    const { battleBoss, props, scene } = Global.model;
    const item = drop && props.getItemInfoById(drop.itemId);
    // A cell is used again for other records, and must not go on showing the last one.
    this.visible = !!item;
    // An unknown item ends it here with the row hidden. An unknown boss does not: the row still
    // shows, with his type and name left empty.
    if (!drop || !item) return;
    const boss = scene.monsterTemps[drop.monsterTemplateId];
    const typeName = boss && battleBoss.getBossTypeName(boss.subType);
    this.top_img.visible = drop.isTop;
    this.lb_bossType.text = typeName ? `【${typeName}】` : '';
    this.lb_time.text = DateUtils.dateFormat('Y-M-D h:m:s', drop.time);
    // The order counts, since it fills the places of the text: player, boss, item id, item name.
    this.lb_desc.html = Lang.get(
      TEXT_RECORD,
      playerText(drop.playerName),
      boss?.name ?? '',
      item.id,
      item.colorName,
    );
  }
}
