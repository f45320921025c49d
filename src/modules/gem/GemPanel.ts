/*
 * Shows the gem of the chosen hole, the gem it can become, the gain in attributes and the
 * materials for the step. GemMediator calls show at each redraw while this panel is up, and show
 * sets everything anew from the hole, the gem and the gem model. At the highest level the part
 * about the next gem gives way to a notice. Materials that don't fit in the row go to a small
 * window, which opens and closes by its own buttons.
 */
import { AttributeModel } from '../../core/attributes/AttributeModel';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import type { ItemVo } from '../../core/tables/ItemVo';
import { box, button, embed, image, label, list, view } from '../../kit/display/layout';
import { PropsViewWithNeedNum1 } from '../../ui/cells/PropsViewWithNeedNum1';
import { Showpiece } from '../../ui/cells/Showpiece';
import { color, gap, text } from '../../ui/theme';
import { UIHelper } from '../../ui/UIHelper';
import { attributeLines } from '../../ui/widgets/attributeLines';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { setInviting } from '../../ui/widgets/setInviting';
import { gemOf } from './gemTexts';
import { GEM_PANEL, panelHeading } from './panelParts';
import type { TbGem } from './TbGem';

const ROW = { width: 348, height: 32 } as const;
const cell = { height: ROW.height, valign: 'middle' } as const;
/**
 * The side serves only to centre the row in showMaterials; the list itself takes just the gap from
 * here.
 */
const MATERIAL = { side: 62, apart: 30 };
/** With more materials than these, the last place holds the button to the rest. */
const IN_ROW = 3;
const DOT_FROM_RIGHT = 22;
/** Beside the next gem, and alone. */
const PLACES = { beside: { gem: 20, button: 24 }, alone: { gem: 115, button: 112 } };

/**
 * box_next and ymj exclude each other, and show decides between them. The places of the gem and of
 * btn_change given here are only a start, as show moves both.
 */
export const GemPanelUI = view(
  'ui.modules.Gem.GemPanelUI',
  box(GEM_PANEL, [
    panelHeading('宝石升级'),
    embed(Showpiece, { name: 'upItemBg', x: PLACES.beside.gem, y: 62 }),
    list({
      name: 'attrList',
      cell: box(ROW, [
        image({ skin: 'Common/row.png', ...ROW, alpha: 0.6 }),
        label({ name: 'lb_name', ...text.caption, ...cell, x: gap.edge }),
        label({ name: 'lb_now', ...text.value, ...cell, x: 110, width: 110, align: 'right' }),
        label({
          name: 'lb_gain',
          ...text.value,
          ...cell,
          color: color.enough,
          x: 222,
          width: 110,
          align: 'right',
        }),
      ]),
      x: gap.edge,
      y: 230,
      width: ROW.width,
      height: 2 * (ROW.height + gap.tight),
      spaceY: gap.tight,
      selectEnable: false,
    }),
    box({ name: 'box_next', ...GEM_PANEL }, [
      image({ name: 'arrow', skin: 'Common/jiantou.png', centerX: 0, y: 112 }),
      embed(Showpiece, { name: 'upToItemBg', x: 210, y: 62 }),
      panelHeading('升级消耗', 326),
      list({
        name: 'itemList',
        cell: PropsViewWithNeedNum1,
        y: 378,
        height: 84,
        repeatX: IN_ROW,
        spaceX: MATERIAL.apart,
        selectEnable: false,
      }),
      button({ name: 'box_moreConsume', skin: 'Common/btn_more.png', x: 256, y: 383, width: 52, height: 52 }),
      label({ text: '不足时自动以低级宝石合成', ...text.hint, centerX: 0, y: 470 }),
      mainButton({
        name: 'btn_upDate',
        singleClick: true,
        label: '升 级',
        right: gap.wide,
        bottom: gap.wide,
      }),
    ]),
    label({ name: 'ymj', text: '已达最高等级', ...text.title, centerX: 0, y: 380 }),
    sideButton({ name: 'btn_change', label: '更 换', x: PLACES.beside.button, bottom: gap.wide }),
    box({ name: 'consumSp', x: gap.item, y: 110, width: 364, height: 256, mouseEnabled: true }, [
      image({ skin: 'Common/window.png', width: 364, height: 256 }),
      label({ text: '其余消耗', ...text.heading, centerX: 0, y: gap.edge }),
      list({
        name: 'consumList',
        cell: PropsViewWithNeedNum1,
        x: 26,
        y: 60,
        width: 312,
        height: 176,
        repeatX: 4,
        spaceX: 20,
        spaceY: 26,
        selectEnable: false,
      }),
      button({ name: 'itemShowClose', skin: 'Common/btn_close.png', right: -6, y: -6 }),
    ]),
  ]),
);

/** The chosen gem, with what it can become and what that takes. */
export class GemPanel extends GemPanelUI {
  /**
   * What attrList draws, looked up by index in its renderHandler.
   */
  private _lines: { name: string; now: string; gain: string }[] = [];

  constructor() {
    super();
    this.box_moreConsume.on('click', this, () => (this.consumSp.visible = true));
    this.itemShowClose.on('click', this, () => (this.consumSp.visible = false));
    this.attrList.renderHandler = ({ lb_name, lb_now, lb_gain }, index) => {
      const line = this._lines.at(index);
      if (line) [lb_name.text, lb_now.text, lb_gain.text] = [line.name, line.now, line.gain];
    };
  }

  show(hole: TbGem, gem: ItemVo) {
    // Undefined for a gem that no recipe starts from, which counts as the highest level.
    const next = gemOf(Global.model.gem.gemUpgrade.get(gem.id));
    const places = next ? PLACES.beside : PLACES.alone;
    this.upItemBg.show(gem.id);
    this.upItemBg.x = places.gem;
    this.btn_change.x = places.button;
    this.box_next.visible = !!next;
    this.ymj.visible = !next;
    // Each redraw closes the window of further materials, so a list from an earlier gem can't stay
    // open.
    this.consumSp.visible = false;
    // _lines is assigned before the list gets its array, so cells drawn by that assignment already
    // find the new lines.
    this.attrList.array = this._lines = linesOf(gem, next);
    UIHelper.showBtnRedPoint(this.btn_change, hole.isCanReplace, this.btn_change.width - DOT_FROM_RIGHT, 0);
    setInviting(this.btn_upDate, hole.isCanUp);
    if (!next) return;
    this.upToItemBg.show(next.id);
    this.showMaterials(next.id);
  }

  private showMaterials(nextId: string) {
    const { gem, tabBase } = Global.model;
    // One next gem is wanted, and the last 1 says that the gem in the hole already pays for part
    // of it. A recipe of three gems thus asks the bag for two.
    const { arr, boo: isEnough } = gem.getitem(nextId, 1, 1);
    // The row exists, since nextId comes from gemUpgrade, which is built from this same table.
    const [[lower, count]] = tabBase.gemMixData[nextId].consumPar;
    // If the bag has enough, the list is what would be taken, lower gems included. If not, it
    // names the first material with the full number still needed beside the gem in the hole: 2 for
    // a cost of 3.
    const all = (isEnough ? arr : [itemInfo(lower, Number(count) - 1)]).map((one) => ({
      ...one,
      bind: false,
    }));
    const hasMore = all.length > IN_ROW;
    // Three materials fill the row. Of four, two are shown, the button takes the third place and
    // the other two go to consumList.
    const shown = hasMore ? all.slice(0, IN_ROW - 1) : all;
    // The width of the places in use, without a gap after the last. Three places give 3 * 92 - 30
    // = 246, so the row starts at (380 - 246) / 2 = 67. The third place then starts at 251, and
    // the button, fixed at 256 and 52 wide, sits in its middle.
    const width = Math.min(all.length, IN_ROW) * (MATERIAL.side + MATERIAL.apart) - MATERIAL.apart;
    this.box_moreConsume.visible = hasMore;
    this.itemList.x = (this.width - width) / 2;
    this.itemList.array = shown;
    this.consumList.array = all.slice(shown.length);
  }
}

function linesOf(gem: ItemVo, next: ItemVo | undefined) {
  // Without a next gem there is no gain, and attributeLines gets only the present values.
  const gain = next && AttributeModel.instance.gains(gem.propertys, next.propertys);
  return attributeLines(gem.propertys, gain).map((line) => ({
    ...line,
    gain: line.next && `+${line.next}`,
  }));
}
