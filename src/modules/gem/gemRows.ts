// The rows of the page's right panel: a hole, and a gem of the bag.
import type { ItemInfo } from '#proto/item';
import { box, embed, image, label, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { color, gap, text } from '../../ui/theme';
import { describeGem, gemIcon, gemTypeName, openingLevel } from './gemTexts';
import type { TbGem } from './TbGem';

export const GEM_ROW = { width: 348, height: 76 } as const;
/**
 * 7 centres the 62 high icon in the row of 76.
 */
const icon = { x: gap.item, y: 7, width: 62, height: 62 } as const;
const upper = { x: 82, y: 12 } as const;
const lower = { x: 82, y: 42 } as const;

/**
 * The labels that describeGem writes to. Both rows below include them under the same names, so
 * either can be handed to it; a renamed label would break that.
 */
const gemText = [
  label({ name: 'itemName', ...text.value, ...upper }),
  label({ name: 'attTitleTxt', ...text.caption, ...lower }),
  label({ name: 'attValueTxt', ...text.value, color: color.enough, y: lower.y, right: gap.edge }),
] as const;

/**
 * The lock, the words for an empty hole and the gem share one place, and the row's dataSource
 * decides which of them are visible.
 */
export const GemAttrItemUI = view(
  'ui.modules.Gem.GemAttrItemUI',
  box(GEM_ROW, [
    image({ skin: 'Common/row.png', ...GEM_ROW }),
    image({ skin: 'Gem/socket.png', ...icon }),
    label({ name: 'gemTypeTxt', ...text.hint, y: upper.y + 2, right: gap.edge }),
    box({ name: 'unlockSp' }, [
      image({ skin: 'GameMain/img_lock.png', x: 25, y: 22, width: 28, height: 31 }),
      label({ name: 'conditionTxt', ...text.body, color: color.short, x: upper.x, y: 28 }),
    ]),
    label({ name: 'unInlaySp', text: '未镶嵌', ...text.caption, x: upper.x, y: 28 }),
    box({ name: 'inlaySp', ...GEM_ROW }, [image({ name: 'item', ...icon }), ...gemText]),
  ]),
);

/**
 * A hole in the attribute list. An unopened hole shows its lock and the level that opens it, an
 * open one without a gem says so, and a set gem shows its icon, name and first attribute.
 */
export class GemAttrItem extends GemAttrItemUI {
  set dataSource(hole: TbGem | undefined) {
    if (!hole) return;
    const { isOpen, insetItem } = hole;
    this.unlockSp.visible = !isOpen;
    this.unInlaySp.visible = isOpen && !insetItem;
    this.inlaySp.visible = !!insetItem;
    this.gemTypeTxt.text = gemTypeName(hole);
    this.conditionTxt.text = `${openingLevel(hole)}开启`;
    this.item.skin = gemIcon(insetItem);
    // An empty hole leaves the old texts in place, unseen because inlaySp is hidden.
    if (insetItem) describeGem(this, insetItem);
  }
}

export const GemInsetItemUI = view(
  'ui.modules.Gem.GemInsetItemUI',
  box(GEM_ROW, [
    image({ skin: 'Common/row.png', ...GEM_ROW }),
    embed(PropsView, { name: 'itemSp', x: icon.x, y: icon.y }),
    ...gemText,
    image({ name: 'recImg', skin: 'Gem/recommend.png', right: gap.edge, y: 10 }),
  ]),
);

export class GemInsetItem extends GemInsetItemUI {
  constructor() {
    super();
    // The row writes the gem's name itself through describeGem, so the cell's own name is turned
    // off, and its tip as well.
    this.itemSp.hasName = this.itemSp.showTip = false;
  }

  set dataSource(gem: ItemInfo | undefined) {
    // Passed on even when undefined, while the texts change only for a gem.
    this.itemSp.dataSource = gem;
    if (gem) describeGem(this, gem.id);
  }
}
