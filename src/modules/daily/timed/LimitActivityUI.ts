/*
 * Lays out the page of timed activities: a scrolling column of rows on the left, the details of
 * the chosen one on the right, and a note for when there are none. Headings are fixed here, while
 * the named parts are filled by the page's mediator.
 */
import { box, image, label, list, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../../ui/theme';
import { emptyNote } from '../../../ui/widgets/EmptyNote';
import { rewardRow } from '../../../ui/widgets/RewardRow';
import { LimitActivityItem } from './LimitActivityItem';

const entries = { width: 680, height: pageSize.height } as const;
/**
 * The details get what the list and one gap leave of the page. Were the page 1000 wide and the gap
 * 10, that would be 1000 - 680 - 10 = 310.
 */
const DETAIL = pageSize.width - entries.width - gap.item;
/**
 * The margin is taken off twice, once for each side.
 */
const inner = { x: gap.wide, width: DETAIL - 2 * gap.wide } as const;
const wrapped = { ...text.body, ...inner, wordWrap: true, leading: gap.item } as const;
/**
 * A heading stands 28 above its text, as 178 and 206 do, or 32 above the rewards.
 */
const heading = (words: string, y: number) =>
  label({ ...text.value, color: color.gold, text: words, x: inner.x, y });

export const LimitActivityUI = view(
  'ui.modules.Daily.LimitActivityUI',
  box(pageSize, [
    list({
      name: 'list_activity',
      cell: LimitActivityItem,
      ...entries,
      repeatX: 1,
      spaceY: 6,
      scrollBarSkin: 'Common/vscroll.png',
      elastic: 80,
    }),
    box({ name: 'box_detail', right: 0, width: DETAIL, height: pageSize.height }, [
      image({ skin: 'Common/panel.png', width: DETAIL, height: pageSize.height }),
      image({ name: 'img_sign', centerX: 0, y: gap.edge, width: 128, height: 128 }),
      image({ skin: 'Common/line.png', ...inner, y: 154 }),
      heading('参与条件', 178),
      label({ name: 'lb_limit', ...wrapped, y: 206 }),
      heading('活动时间', 248),
      label({ name: 'lb_times', ...wrapped, y: 276 }),
      heading('活动说明', 318),
      label({ name: 'lb_detail', ...wrapped, y: 346 }),
      heading('活动奖励', 460),
      rewardRow({ name: 'list_0', ...inner, y: 492, align: 'left' }),
    ]),
    emptyNote({ name: 'empty', text: '近日没有限时活动' }),
  ]),
);
