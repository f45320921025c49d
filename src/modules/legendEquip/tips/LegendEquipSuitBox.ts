/*
 * Draws one suit as a block of text: its name with the active count, the names of its pieces, then
 * its tiers with their attributes. `updateView` empties the two inner boxes before it fills them,
 * so the same box can be given another suit. Positions run downwards, each part starting where the
 * height of the one before it ends. The sum becomes the box's own height, which `stackBoxes` reads
 * to place whatever comes next.
 */
import { box, build, image, label, view } from '../../../kit/display/layout';
import { gap, text } from '../../../ui/theme';
import type { LegendSuitVo } from '../LegendSuitVo';
import {
  attributeText,
  BOX_WIDTH,
  boxTitle,
  drawMembers,
  LINE,
  small,
  TITLE_HEIGHT,
  toneOf,
} from './suitParts';

const ICON = 18;
const SPACE = 5;

export const LegendEquipSuitBoxUI = view(
  'ui.tips.LegendEquipSuitBoxUI',
  box({ width: BOX_WIDTH }, [
    boxTitle('套装属性'),
    box({ name: 'box_content', x: gap.tight }, [
      label({ name: 'lb_suitName', ...text.value }),
      box({ name: 'box_equipName' }),
      box({ name: 'tmp_attribute' }),
    ]),
    image({ name: 'img_line', skin: 'Common/line.png', width: BOX_WIDTH, height: gap.item }),
  ]),
);

/** A suit: its pieces and its tiers. */
export class LegendEquipSuitBox extends LegendEquipSuitBoxUI {
  /** Without its title it ends in a line, unless it has a line height of its own. */
  updateView(suit: LegendSuitVo, hasTitle = true, ownLead = 0): this {
    const { suitName, suitPropertys, color } = suit.baseData;
    const lead = ownLead || LINE;
    this.box_title.visible = hasTitle;
    this.img_line.visible = !hasTitle && !ownLead;
    this.box_content.y = hasTitle ? TITLE_HEIGHT : 0;
    // The last tier's count stands for the size of the suit, so `suitPropertys` has to be in
    // rising order.
    this.lb_suitName.text = `${suitName}(${suit.activeCount}/${suitPropertys.at(-1)?.count})`;
    this.lb_suitName.color = color;
    this.box_equipName.destroyChildren();
    this.box_equipName.y = lead;
    this.tmp_attribute.y = lead + drawMembers(this.box_equipName, suit, lead);
    // With a title, a lead of 25, eight pieces and three attributes: 30 + (25 + 50) + 75 = 180.
    this.img_line.y = this.box_content.y + this.tmp_attribute.y + this.drawTiers(suit, lead);
    this.height = this.img_line.y + (this.img_line.visible ? SPACE : 0);
    return this;
  }

  private drawTiers({ baseData, activeCount }: LegendSuitVo, lead: number): number {
    const { tmp_attribute: tiers } = this;
    tiers.destroyChildren();
    let y = 0;
    for (const { count, propertys } of baseData.suitPropertys) {
      const isReached = activeCount >= count;
      // Reads `y` at the time of the call, so the head and the first attribute of a tier share a
      // line.
      const line = (words: string, x: number) =>
        tiers.addChild(build(label({ ...small, text: words, color: toneOf(isReached), x, y })));
      tiers.addChild(
        build(image({ skin: 'Common/xingxing01.png', y, width: ICON, height: ICON, gray: !isReached })),
      );
      const head = line(`${count}件激活 `, ICON + SPACE);
      for (const attribute of propertys) {
        line(attributeText(attribute), head.x + head.textWidth + SPACE);
        // Moves on per attribute, not per tier: a tier with two attributes takes two lines.
        y += lead;
      }
    }
    return y;
  }
}
