/*
 * Draws one row of the list of nearby targets from plain data made ready by its owner. Assigning
 * `dataSource` drives it: the setter keeps the candidate, hides the row if there is none, and
 * otherwise chooses background, texts and name colour.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { color, gap, text } from '../../ui/theme';

export interface Candidate {
  /** Of its entity. */
  readonly key: string;
  readonly name: string;
  /** As his health bar writes it. */
  readonly level: string;
  readonly isBoss: boolean;
  readonly isSelected: boolean;
}

const ROW = { width: 244, height: 46 } as const;

const TargetItemUI = view(
  'ui.modules.target.TargetItemUI',
  box(ROW, [
    image({ name: 'img_bg', skin: 'Common/row.png', ...ROW }),
    label({ name: 'lb_name', ...text.value, x: gap.edge, y: 13 }),
    label({ name: 'lb_level', ...text.caption, right: gap.edge, y: 13, width: 70, align: 'right' }),
  ]),
);

export class TargetItem extends TargetItemUI {
  private _candidate: Candidate | undefined;

  get dataSource(): Candidate | undefined {
    return this._candidate;
  }
  set dataSource(one: Candidate | undefined) {
    this._candidate = one;
    this.visible = !!one;
    // The hidden row keeps its old picture and texts; the next candidate overwrites them all.
    if (!one) return;
    this.img_bg.skin = one.isSelected ? 'Common/rowLight.png' : 'Common/row.png';
    this.lb_name.text = one.name;
    this.lb_name.color = one.isBoss ? color.urgent : color.bright;
    this.lb_level.text = one.level;
  }
}
