/*
 * Shows the suits of one type at one rebirth level, a box for each quality step, in a panel that
 * scrolls when they grow too tall. The type decides which kind of box is built and how far apart
 * the boxes stand. Sizes are then worked out from the inside outwards: content, panel, dialog.
 * Scaling and the popup come last because they depend on the final height.
 */
import { Global } from '../../../core/Global';
import { box, dialog, image, panel } from '../../../kit/display/layout';
import { gap } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { LEGEND_STEPS, LegendEquipSuitTypeEnum } from '../terms';
import { LegendEquipSkillBox } from './LegendEquipSkillBox';
import { LegendEquipSuitBox } from './LegendEquipSuitBox';
import { BOX_WIDTH, stackBoxes } from './suitParts';

const MOST_HEIGHT = 550;
const APART = { suits: 10, skills: 20 };

export const LegendEquipSuitTipUI = dialog(
  'ui.tips.LegendEquipSuitTipUI',
  box({ width: BOX_WIDTH + 2 * gap.edge, height: 300 }, [
    image({ name: 'img_bg', skin: 'Tipscommon/Bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
    panel({ name: 'panel', scroll: 'vertical', x: gap.edge, y: gap.edge, width: BOX_WIDTH }, [
      box({ name: 'box_content', width: BOX_WIDTH }),
    ]),
  ]),
);

/** One suit of a rebirth level, at each quality step. */
export class LegendEquipSuitTipMediator extends UIBase<
  InstanceType<typeof LegendEquipSuitTipUI>,
  readonly [rebirthLevel: number, suitType: number]
> {
  protected override initMdr() {
    this._view = new LegendEquipSuitTipUI();
  }

  protected override opened([level, type]: readonly [number, number]) {
    const ui = this._view;
    const hasSkill = type === LegendEquipSuitTypeEnum.ALL;
    // A step without a suit gives an empty array, which `flatMap` drops, so no gap is left for it.
    const boxes = LEGEND_STEPS.flatMap(
      (step) => Global.model.legendEquip.getLegendEquipSuitVo(level, step, type) ?? [],
    ).map((suit) =>
      hasSkill
        ? new LegendEquipSkillBox().updateView(suit, true, false)
        : new LegendEquipSuitBox().updateView(suit, false),
    );
    ui.box_content.height = stackBoxes(ui.box_content, boxes, hasSkill ? APART.skills : APART.suits);
    // Content of 300 gives a panel of 300; content of 700 is held at 550 and the rest is scrolled
    // to.
    ui.panel.height = Math.min(ui.box_content.height, MOST_HEIGHT);
    ui.panel.measure();
    ui.panel.scrollTo();
    ui.height = ui.panel.height + 2 * gap.edge;
    this.mobileScaleShow(ui);
    // Its height has changed.
    ui.popup();
  }
}
