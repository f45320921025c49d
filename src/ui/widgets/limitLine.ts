import { Lang } from '../../core/Lang';
import type { Label } from '../../kit/display/Label';
import { box, label } from '../../kit/display/layout';
import { color, fontSize, text } from '../theme';

export interface Limit {
  readonly period?: 'day' | 'week' | 'ever';
  readonly most: number;
}

const periodTexts = { day: 3160, week: 3161, ever: 3704 };

/** Writes a limit of purchases, "每日限购：" and "3/5"; red when none is left. */
export function showLimit(line: { lb_limitName: Label; lb_limit: Label }, limit: Limit, left: number) {
  line.lb_limitName.text = limit.period ? Lang.get(periodTexts[limit.period]) : '剩余：';
  line.lb_limit.text = `${left}/${limit.most}`;
  line.lb_limit.color = left > 0 ? color.enough : color.short;
}

const onCard = { ...text.caption, fontSize: fontSize.small, height: 24, valign: 'middle' } as const;

/** The line on a card, above the price: `centreLimit` places what it says. */
export const limitOnCard = (y: number) =>
  box({ name: 'box_limit', y }, [
    label({ name: 'lb_limitName', ...onCard }),
    label({ name: 'lb_limit', ...onCard }),
  ]);

export function centreLimit(card: { lb_limitName: Label; lb_limit: Label }, width: number) {
  const { lb_limitName: name, lb_limit: count } = card;
  name.x = Math.round((width - name.width - count.width) / 2);
  count.x = name.x + name.width;
}
