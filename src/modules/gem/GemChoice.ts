/*
 * Lists the gems that fit one hole, and offers either to get more or to take out the one inside.
 * `show` fills the whole panel from a `TbGem` and has to come first, since the row renderer, the
 * click handler and `goForGems` read the fields that it sets. A picked gem goes to `onPick`;
 * nothing here listens to `btn_xiexia`.
 */
import type { ItemInfo } from '#proto/item';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, image, label, list, view } from '../../kit/display/layout';
import { gap, text } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { GEM_ROW, GemInsetItem } from './gemRows';
import { gemOf, gemTypeName } from './gemTexts';
import { BAND, GEM_PANEL } from './panelParts';
import { gemLevel, type TbGem } from './TbGem';
import { LINK_GET_GEMS } from './terms';

const HOLY = '圣石';
const TEXT_NO_HOLY_STONE = 3937;
const TEXT_NO_GEM = 3938;
/** A level outweighs any sub type. */
const LEVEL_WEIGHT = 1000;

/**
 * `btn_getGem` and `btn_xiexia` share one place; `show` makes just one of them visible, by whether
 * the hole has a gem.
 */
export const GemChoiceUI = view(
  'ui.modules.Gem.GemChoiceUI',
  box(GEM_PANEL, [
    image({ skin: 'Common/band.png', ...BAND, y: gap.edge }),
    label({ name: 'gemTypeTipTxt', ...text.heading, centerX: 0, y: gap.edge + gap.tight }),
    list({
      name: 'insetList',
      cell: GemInsetItem,
      x: gap.edge,
      y: 60,
      width: GEM_ROW.width + gap.edge,
      height: 5 * (GEM_ROW.height + gap.item),
      spaceY: gap.item,
      scrollBarSkin: 'Common/vscroll.png',
      selectEnable: false,
    }),
    emptyNote({ name: 'unGemSp', text: '' }),
    mainButton({ name: 'btn_getGem', label: '获取宝石', centerX: 0, bottom: gap.wide }),
    sideButton({ name: 'btn_xiexia', label: '卸 下', centerX: 0, bottom: gap.wide }),
  ]),
);

/**
 * Level 3 with sub type 12 ranks 3012, above level 2 with sub type 40 at 2040. This holds while
 * sub types stay below 1000. A gem that `gemOf` does not find counts with sub type 0.
 */
const rankOf = ({ id }: ItemInfo) => (gemOf(id)?.subType ?? 0) + LEVEL_WEIGHT * gemLevel(id);

/** The gems of the bag that fit a hole, the best first. */
export class GemChoice extends GemChoiceUI {
  /**
   * While it is unset, a click on a row does nothing.
   */
  onPick: ((gem: ItemInfo) => void) | undefined;
  private _gems: ItemInfo[] = [];
  private _isBestAGain = false;
  private _subTypes: readonly string[] = [];

  constructor() {
    super();
    // Only the first row can carry the mark, because the list is sorted with the best gem on top.
    this.insetList.renderHandler = ({ recImg }, index) => (recImg.visible = !index && this._isBestAGain);
    this.insetList.clickHandler = (_, index) => this.onPick?.(this._gems[index]);
    this.btn_getGem.on('click', this, this.goForGems);
  }

  show(hole: TbGem) {
    const name = gemTypeName(hole);
    const isHoly = name.includes(HOLY);
    this._subTypes = hole.mosaicSubType;
    // Set before the list gets its array, as the rows read it when they are drawn.
    this._isBestAGain = !hole.insetItem || hole.isCanReplace;
    // The list and `_gems` are the same sorted array, so the index of a clicked row finds its gem.
    this.insetList.array = this._gems = hole.canInsetitemList.sort((a, b) => rankOf(b) - rankOf(a));
    this.gemTypeTipTxt.text = name;
    this.unGemSp.showIf(!this._gems.length, Lang.get(isHoly ? TEXT_NO_HOLY_STONE : TEXT_NO_GEM));
    this.btn_getGem.label = isHoly ? '获取圣石' : '获取宝石';
    this.btn_getGem.visible = !hole.insetItem;
    this.btn_xiexia.visible = !!hole.insetItem;
  }

  /** With the plainest one that fits, for the shop to point at. */
  private goForGems() {
    const { assist, props } = Global.model;
    // The hole keeps its sub types as strings, hence the conversion. If nothing matches, the link
    // is followed without an item.
    const gem = Object.values(props.itemVos).find(({ subType }) => this._subTypes.includes(String(subType)));
    assist.toLink(LINK_GET_GEMS, true, gem && [gem.id]);
  }
}
