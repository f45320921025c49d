/*
 * Lays out the ranking page: a stage 400 wide at the left for the leader, and beside it the time
 * left, the list of places and the player's own value and rank. The mediator fills the parts by
 * the names they are given here, so a name can't change on one side alone. Captions without a name
 * keep their fixed text.
 */
import { box, image, label, list, view } from '../../kit/display/layout';
import { rowList } from '../../ui/activity/activityLayout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';

const STAGE = 400;
const RIGHT = STAGE + gap.edge;
/**
 * The row takes the width that the stage and one edge gap leave of the page, and `list_rank` uses
 * the same width.
 */
const row = { width: pageSize.width - RIGHT, height: 138 } as const;
const onStage = { width: STAGE, align: 'center' } as const;

/**
 * `lb_name` and `lb_rank` get no vertical place here: `showPlace` sets their `centerY` at each
 * draw, depending on which of them has text.
 */
const LongZhuangCompetitionItemUI = view(
  'ui.modules.LongZhuangActivity.LongZhuangCompetitionItemUI',
  box(row, [
    image({ skin: 'Common/row.png', ...row }),
    label({ name: 'lb_num', ...text.title, x: gap.wide, centerY: 0 }),
    label({ name: 'lb_name', ...text.heading, x: 190 }),
    label({ name: 'lb_rank', ...text.body, x: 190 }),
    rewardRow({ name: 'list_award', right: gap.edge, centerY: 0, width: 220, align: 'right' }),
  ]),
);

/**
 * The caption `lb_text2` has a name because it is hidden and shown together with its value,
 * `lb_combatnum2`.
 */
export const LongZhuangCompetitionUI = view(
  'ui.modules.LongZhuangActivity.LongZhuangCompetitionUI',
  box(pageSize, [
    image({ skin: 'bigImage/LongZhuangActivity/stage.png', width: STAGE, height: pageSize.height }),
    box({ name: 'box_player', x: 40, y: 90, width: 320, height: 390 }),
    label({ name: 'lb_name', ...text.title, ...onStage, y: 24 }),
    label({ name: 'lb_num', ...text.overlay, ...onStage, y: 64 }),
    rewardRow({ name: 'list_award', y: 494, width: STAGE }),
    label({ ...text.title, text: '龙装战力竞赛', x: RIGHT, y: gap.item }),
    label({ ...text.caption, text: '剩余时间：', x: RIGHT, y: 56 }),
    label({ name: 'lb_time', ...text.body, color: color.enough, x: RIGHT + 99, y: 56 }),
    label({ name: 'lb_text', ...text.body, right: gap.edge, y: 56 }),
    list({
      name: 'list_rank',
      cell: LongZhuangCompetitionItemUI,
      x: RIGHT,
      y: 96,
      width: row.width,
      height: 430,
      ...rowList,
    }),
    label({ ...text.caption, text: '我的龙装战力：', x: RIGHT, y: 542 }),
    label({ name: 'lb_combatnum1', ...text.value, x: RIGHT + 141, y: 542 }),
    label({ name: 'lb_text2', ...text.caption, text: '我的排名：', x: RIGHT + 250, y: 542 }),
    label({ name: 'lb_combatnum2', ...text.value, x: RIGHT + 349, y: 542 }),
    mainButton({ name: 'btn_road', label: '提升龙装', right: 0, bottom: 2 }),
  ]),
);
