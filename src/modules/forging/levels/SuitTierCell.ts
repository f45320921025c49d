/*
 * Draws one tier of a suit with its title, progress and attributes. updateInfo sets texts and
 * colours and then the cell's own height, so whoever stacks cells has to read the height after the
 * call.
 */
import { AttributeModel, type ShownAttribute } from '../../../core/attributes/AttributeModel';
import { box, image, label, view } from '../../../kit/display/layout';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { SIDE_WIDTH } from '../pageParts';

export const TIER_WIDTH = SIDE_WIDTH - 2 * gap.edge;
/**
 * Height of the title line; the attributes start below it.
 */
const HEAD = 34;

const SuitTierUI = view(
  'ui.modules.Forging.SuitTierUI',
  box({ width: TIER_WIDTH, height: 2 * HEAD }, [
    label({ name: 'lbl_c', text: '◆全套强化+5', ...text.value, y: gap.item }),
    label({ name: 'lbl_count', ...text.hint, y: gap.item + 2, width: TIER_WIDTH - gap.edge, align: 'right' }),
    label({
      name: 'lbl_a',
      ...text.body,
      fontSize: fontSize.small,
      x: gap.edge,
      y: HEAD,
      leading: gap.tight,
    }),
    image({ skin: 'Common/fenge.png', width: TIER_WIDTH, bottom: 0 }),
  ]),
);

export interface SuitTier {
  readonly title: string;
  readonly attributes: readonly ShownAttribute[];
  /** The suit's slots that have its level, and all of them. */
  readonly count: number;
  /**
   * May be Infinity, which keeps the tier grey whatever the count.
   */
  readonly needed: number;
}

/** A tier of a suit: grey until all its slots have reached it. */
export class SuitTierCell extends SuitTierUI {
  isActive = false;

  updateInfo({ title, attributes, count, needed }: SuitTier) {
    const model = AttributeModel.instance;
    // With 4 of 5 slots the tier stays grey and shows 4/5; the fifth one lights it.
    this.isActive = count >= needed;
    this.lbl_c.text = title;
    this.lbl_c.color = this.isActive ? color.urgent : color.faint;
    this.lbl_count.text = `${count}/${needed}`;
    this.lbl_count.color = this.lbl_a.color = this.isActive ? color.enough : color.faint;
    this.lbl_a.text = attributes
      .map(({ key, value }) => `${model.getAttName(key)} +${model.getAttValueByType(key, value)}`)
      .join('\n');
    // Depends on the attribute text set just before, which has one line for each attribute.
    this.height = HEAD + this.lbl_a.height + gap.edge;
  }
}
