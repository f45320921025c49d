import { Lang } from '../../core/Lang';
import type { Label } from '../../kit/display/Label';
import { color } from '../theme';

export interface Limit {
  readonly period: 'day' | 'week' | 'ever';
  readonly most: number;
}

const periodTexts = { day: 3160, week: 3161, ever: 3704 };

/** Writes a limit of purchases, "每日限购：" and "3/5"; red when none is left. */
export function showLimit(line: { lb_limitName: Label; lb_limit: Label }, limit: Limit, left: number) {
  line.lb_limitName.text = Lang.get(periodTexts[limit.period]);
  line.lb_limit.text = `${left}/${limit.most}`;
  line.lb_limit.color = left > 0 ? color.enough : color.short;
}
