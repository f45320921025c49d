/*
 * Fills the tooltip of one legend piece from top to bottom: head, basic attributes, then the boxes
 * of its suits. The layout fixes only the upper part, since the number of attributes and the
 * presence of either suit vary. `opened` therefore sets the text first, places `box_extends`
 * beneath it, stacks the suit boxes there and derives the dialog's height from the result. Only
 * then is the dialog scaled and popped up.
 */
import { TEXT_REBIRTH } from '../../../core/commonWords';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { box, dialog, image, label } from '../../../kit/display/layout';
import { qualityLooks } from '../../../ui/cells/quality';
import { color, gap, text } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import type { LegendEquipVo } from '../LegendEquipVo';
import { LegendEquipSuitTypeEnum } from '../terms';
import { LegendEquipSkillBox } from './LegendEquipSkillBox';
import { LegendEquipSuitBox } from './LegendEquipSuitBox';
import { attributeText, BOX_WIDTH, boxTitle, small, stackBoxes, TITLE_HEIGHT } from './suitParts';

const WIDTH = BOX_WIDTH + 2 * gap.edge;
const HEAD = 116;
const FOOT = 20;
/**
 * Shared by the cell and the quality frame. The icon lies 4 inside it on each side: 18 + 4 = 22,
 * 27 + 4 = 31, 66 - 8 = 58.
 */
const frame = { x: 18, y: 27, width: 66, height: 66 } as const;

const term = <const N extends string>(name: N, caption: string, words: string, line: number) =>
  box({ x: 96, y: 46 + line * 22 }, [
    label({ ...text.overlay, text: caption, color: color.caption }),
    label({ ...text.overlay, name, text: words, color: color.text, x: 48 }),
  ]);

export const LegendEquipTipUI = dialog(
  'ui.tips.LegendEquipTipUI',
  box({ width: WIDTH, height: 300 }, [
    image({ skin: 'Tipscommon/Bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
    image({
      name: 'img_bg',
      x: gap.tight,
      y: gap.tight,
      width: WIDTH - 2 * gap.tight,
      height: HEAD - gap.tight,
    }),
    image({ name: 'img_propview', skin: 'GameMain/Cell_01.png', ...frame }),
    image({ name: 'img_color', ...frame }),
    image({ name: 'img_icon', x: 22, y: 31, width: 58, height: 58 }),
    label({ name: 'lb_name', ...text.overlay, ...text.heading, x: 96, y: 14 }),
    term('lb_term1', '需求：', '无限制', 0),
    term('lb_term2', '类型：', '风云装备', 1),
    term('lb_term3', '转生：', '', 2),
    box({ x: gap.edge, y: HEAD + gap.item }, [boxTitle('基础属性')]),
    label({
      name: 'lb_basicAtt',
      ...small,
      x: gap.edge + gap.tight,
      y: HEAD + gap.item + TITLE_HEIGHT,
      leading: gap.tight,
    }),
    box({ name: 'box_extends', x: gap.edge }),
  ]),
);

/** The tooltip of a legend piece, with the suits of its step. */
export class LegendEquipTipMediator extends UIBase<InstanceType<typeof LegendEquipTipUI>, LegendEquipVo> {
  protected override initMdr() {
    this._view = new LegendEquipTipUI();
    this._view.isShowEffect = false;
  }

  protected override opened({ baseData, zsLv, quality, suitType }: LegendEquipVo) {
    const ui = this._view;
    ui.lb_name.text = baseData.name;
    ui.lb_name.color = baseData.color;
    ui.lb_term3.text = zsLv + Lang.get(TEXT_REBIRTH);
    ui.img_icon.skin = Global.iconPath + baseData.icon;
    ui.img_bg.skin = `Tipscommon/SpecialColorBg0${quality}.png`;
    ui.img_color.skin = qualityLooks[quality]?.frame ?? '';
    ui.lb_basicAtt.text = baseData.mergePropertys.map(attributeText).join('\n');
    // Needs the text set just before, as the label's height grows by a line with each attribute.
    ui.box_extends.y = ui.lb_basicAtt.y + ui.lb_basicAtt.height + gap.item;

    // The answers come in the order of the types, so the first is the piece's own suit and the
    // second the one of type `ALL`. Either may be missing.
    const [group, all] = [suitType, LegendEquipSuitTypeEnum.ALL].map((type) =>
      Global.model.legendEquip.getLegendEquipSuitVo(zsLv, quality, type),
    );
    const boxes = [
      ...(group ? [new LegendEquipSuitBox().updateView(group)] : []),
      ...(all ? [new LegendEquipSkillBox().updateView(all, true)] : []),
    ];
    // `stackBoxes` both adds the boxes and answers their height. With `box_extends` at 250 and
    // boxes of 200 and 150, the dialog is 250 + 350 + 20 = 620 high; without boxes it is 270.
    ui.height = ui.box_extends.y + stackBoxes(ui.box_extends, boxes) + FOOT;
    this.mobileScaleShow(ui);
    // Its height has changed.
    ui.popup();
  }
}
