/*
 * Lays out the contest page and the rows of its two lists. The page takes its size from the
 * constant that also sizes the window's content box, so the two stay equal. The names given here
 * are the fields through which the mediator fills the page, and renaming one breaks the code that
 * uses it.
 */
import { box, image, label, list, richText, view } from '../../kit/display/layout';
import { rowList } from '../../ui/activity/activityLayout';
import { color, gap, text } from '../../ui/theme';
import { claimButton } from '../../ui/widgets/ClaimButton';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { atRankPage } from './NewAtRankUI';

/**
 * Two halves take 812 of the page's 820, which leaves 8 for the gap between the lists.
 */
const HALF = 406;
/**
 * Both lists end at 544, above the player's own line at 556. The shared row settings are spread
 * last and win over the values before them.
 */
const lists = { y: 196, width: HALF, height: 348, ...rowList } as const;

/**
 * The background has a name because the mediator gives the first place a lighter one; the row of a
 * target keeps a fixed picture.
 */
const NewAtRankNumUI = view(
  'ui.modules.NewAtRank.NewAtRankNumUI',
  box({ width: HALF, height: 84 }, [
    image({ name: 'img_bg', skin: 'Common/row.png', width: HALF, height: 84 }),
    label({ name: 'lb_place', ...text.title, y: 26, width: 56, align: 'center' }),
    label({ name: 'lb_name', ...text.value, x: 60, y: 18 }),
    label({ name: 'lb_combatnum', ...text.hint, color: color.caption, x: 60, y: 48 }),
    rewardRow({ name: 'list_award', right: gap.item, y: 11, width: 202, align: 'right' }),
  ]),
);

/**
 * The remaining number stands above the claim button, at the same distance from the right edge.
 */
const NewAtRankAllAwardItemUI = view(
  'ui.modules.NewAtRank.NewAtRankAllAwardItemUI',
  box({ width: HALF, height: 113 }, [
    image({ skin: 'Common/row.png', width: HALF, height: 113 }),
    richText({ name: 'htm_combat', ...text.body, x: gap.edge, y: 12, width: 260 }),
    rewardRow({ name: 'list_award', x: gap.edge, y: 42, width: 220, align: 'left' }),
    label({ name: 'lb_remain', ...text.hint, right: gap.edge, y: 16, width: 130, align: 'center' }),
    claimButton({ name: 'btn_getaward', right: gap.edge, y: 48 }),
  ]),
);

export const NewAtRankInfoUI = view(
  'ui.modules.NewAtRank.NewAtRankInfoUI',
  box(atRankPage, [
    image({ skin: 'bigImage/NewAtRank/head.png', width: atRankPage.width, height: 120 }),
    richText({ name: 'htm_detail', ...text.body, x: gap.item, y: 130, width: 540 }),
    label({ name: 'lb_time', ...text.body, color: color.enough, right: gap.item, y: 130 }),
    label({ name: 'lb_level', ...text.heading, x: gap.item, y: 164 }),
    label({ ...text.heading, text: '达标奖励', x: HALF + gap.edge, y: 164 }),
    list({ name: 'list_rank', cell: NewAtRankNumUI, ...lists }),
    list({ name: 'list_allaward', cell: NewAtRankAllAwardItemUI, ...lists, x: HALF + gap.item }),
    label({ ...text.caption, text: '我的排名：', x: gap.item, y: 556 }),
    label({ name: 'lb_myranknum', ...text.value, x: 107, y: 556 }),
    richText({ name: 'lb_mine', ...text.value, x: HALF + gap.edge, y: 556, width: 380 }),
  ]),
);
