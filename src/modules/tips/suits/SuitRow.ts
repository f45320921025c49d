/*
 * Draws one suit as a name, a count of worn pieces and a grid of bonuses in two columns. The
 * labels for the bonuses are built once with the row, and `show` rewrites them for whichever suit
 * the row is given.
 */
import { TEXT_ACTIVE, TEXT_INACTIVE } from '../../../core/commonWords';
import { Lang } from '../../../core/Lang';
import { box, build, image, label, view } from '../../../kit/display/layout';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { MOST_BONUSES, type SuitState } from './suitState';

/**
 * The tooltip reckons its list's height and its width from these.
 */
export const SUIT_ROW = { width: 400, height: 112 } as const;
const COLUMNS = 2;

const SuitRowUI = view(
  'ui.tips.SuitRowUI',
  box(SUIT_ROW, [
    label({ name: 'lb_name', ...text.heading, y: gap.item }),
    label({ name: 'lb_num', ...text.body, right: 0, y: gap.item + 3 }),
    image({ name: 'img_line', skin: 'Tipscommon/fengexian.png', left: 0, right: 0, bottom: -gap.item }),
  ]),
);

const small = { ...text.body, fontSize: fontSize.small } as const;
/**
 * Places run across, then down: place 3 stands at x = 200 in the second line, y = 46 + `gap.line`.
 */
const bonus = (place: number) =>
  box({ x: ((place % COLUMNS) * SUIT_ROW.width) / COLUMNS, y: 46 + Math.floor(place / COLUMNS) * gap.line }, [
    label({ name: 'lb_what', ...small }),
    label({ name: 'lb_value', ...small, x: 76 }),
  ]);

/** One suit of the suit tooltip. */
export class SuitRow extends SuitRowUI {
  private readonly _bonuses = Array.from({ length: MOST_BONUSES }, (_, i) => this.addChild(build(bonus(i))));

  show({ name, worn, needed, isActive, bonuses }: SuitState, isLast: boolean) {
    this.lb_name.text = `${name}：`;
    this.lb_num.text = `${worn}/${needed}(${Lang.get(isActive ? TEXT_ACTIVE : TEXT_INACTIVE)})`;
    this.lb_num.color = isActive ? color.enough : color.short;
    this.img_line.visible = !isLast;
    // Goes through all the places, not just the bonuses there are, so that texts of an earlier
    // suit are cleared.
    this._bonuses.forEach(({ lb_what, lb_value }, i) => {
      [lb_what.text, lb_value.text] = bonuses[i] ?? ['', ''];
      lb_what.color = isActive ? color.caption : color.faint;
      lb_value.color = isActive ? color.enough : color.faint;
    });
  }
}
