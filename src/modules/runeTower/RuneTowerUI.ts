/*
 * Lays out the tower page: the tower's picture on the left, a middle panel for rewards, a right
 * panel for the ranking, and a strip with the buttons below those two. It holds no logic. Nodes
 * with a `name` are there for other code to fill, show or listen to; the rest is fixed decoration.
 * The middle panel holds two states on the same ground: the three reward boxes, and the summit
 * picture with its line of text, which start hidden. Whoever shows the one has to hide the other.
 */
import { box, button, embed, image, label, richText, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { rankList } from '../../ui/widgets/RankList';
import { rewardRow } from '../../ui/widgets/RewardRow';

/**
 * Width of the left column. The middle one starts at 348, which leaves a gap of 8.
 */
const TOWER = 340;
/**
 * Ends at 348 + 316 = 664, again 8 short of the right panel. A change of `x` or `width` has to be
 * carried over to `right` by hand, while `foot` follows `x` by itself.
 */
const middle = { x: 348, width: 316, height: 500 } as const;
/**
 * Ends at 672 + 379 = 1051. That is a fixed number, whereas the strip below runs to the page's own
 * edge, so the two line up only on a page of that width.
 */
const right = { x: 672, width: 379, height: 500 } as const;
/**
 * Starts 8 below the panels, which are 500 high, and ends at 508 + 72 = 580.
 */
const foot = { x: middle.x, y: 508, width: pageSize.width - middle.x, height: 72 } as const;
/**
 * Spans the whole picture, so that a text of any length is centred on the tower without being
 * measured.
 */
const plate = { width: TOWER, align: 'center' } as const;
const CELL = 62;
const ICON_X = gap.edge;
/**
 * Words beside an icon start one edge to the right of its cell, so they move along when `CELL` or
 * the edge changes.
 */
const WORDS_X = ICON_X + CELL + gap.edge;

/**
 * The band and the words are both centred within `width`. The ranking has to pass the width of its
 * own panel, or its heading would be centred for the narrower middle one.
 */
const heading = (words: string, width: number = middle.width) =>
  box({ width, height: 32 }, [
    image({ skin: 'Common/band.png', centerX: 0, width: 280, height: 32 }),
    label({ ...text.heading, text: words, y: 5, width, align: 'center' }),
  ]);

/**
 * In `box_icon` the picture `img_icon` and the cell `cell_unlock` share one place, since an unlock
 * is shown either by a picture or as an item; only one of them should be visible at a time.
 * `lb_look` is a label that acts as a link: it takes the mouse, and its height is larger than its
 * text needs so that it is easier to hit.
 */
export const RuneTowerUI = view(
  'ui.modules.CopyHall.RuneTowerUI',
  box(pageSize, [
    image({ skin: 'RuneTower/tower.png', width: TOWER, height: pageSize.height }),
    box({ name: 'box_lb', y: 226, width: TOWER, height: 34 }, [
      image({ skin: 'Common/row.png', centerX: 0, width: 120, height: 34 }),
      label({ name: 'lb_num2', ...text.caption, ...plate, y: 8 }),
    ]),
    image({ skin: 'Common/title.png', x: 50, y: 376, width: 240, height: 64 }),
    label({ name: 'lb_num1', ...text.title, ...plate, y: 392 }),
    button({ name: 'box_help', skin: 'Common/btn_help.png', x: gap.edge, y: gap.edge }),
    button({ name: 'btn_turnplate', skin: 'RuneTower/wheel.png', x: 252, y: gap.edge }),
    label({ ...text.overlay, text: '符文转盘', x: 238, y: 90, width: 100, align: 'center' }),

    box(middle, [
      image({ skin: 'Common/panel.png', width: middle.width, height: middle.height }),
      box({ name: 'box_reward', y: gap.edge }, [
        heading('本层奖励'),
        rewardRow({ name: 'list_award', y: 52, width: middle.width, columns: 4 }),
      ]),
      box({ name: 'box_icon', y: 170, width: middle.width }, [
        heading('登塔解锁'),
        image({ name: 'img_icon', x: ICON_X, y: 52, width: CELL, height: CELL }),
        image({ name: 'img_unlock', skin: 'GameMain/img_lock.png', x: ICON_X + 36, y: 84 }),
        embed(PropsView, { name: 'cell_unlock', x: ICON_X, y: 52 }),
        label({ name: 'lb_tower', ...text.body, x: WORDS_X, y: 74 }),
      ]),
      box({ name: 'box_specialitem', y: 324, width: middle.width }, [
        heading('镇塔之宝'),
        embed(PropsView, { name: 'cell_special', x: ICON_X, y: 52 }),
        richText({ name: 'lb_itemname', ...text.body, x: WORDS_X, y: 58 }),
        label({ name: 'lb_num', ...text.body, x: WORDS_X, y: 88 }),
      ]),
      image({ name: 'img_max', skin: 'RuneTower/summit.png', centerX: 0, y: 110, visible: false }),
      label({
        name: 'lb_top',
        ...text.heading,
        text: '已通关全部层数',
        y: 330,
        width: middle.width,
        align: 'center',
        visible: false,
      }),
    ]),

    box(right, [
      image({ skin: 'Common/panel.png', width: right.width, height: right.height }),
      box({ y: gap.edge }, [heading('通关排行', right.width)]),
      rankList({ name: 'list_rank', x: 14, y: 68, width: 366, height: 330, columns: ['名字', '层数'] }),
      image({ skin: 'Common/line.png', left: gap.edge, right: gap.edge, y: 420 }),
      label({ ...text.caption, text: '我的排名：', x: gap.wide, y: 452 }),
      label({ name: 'lb_rank', ...text.value, x: 123, y: 452 }),
      label({
        name: 'lb_look',
        ...text.body,
        color: color.link,
        underline: true,
        text: '查看全部',
        right: gap.wide,
        y: 439,
        height: gap.thumb,
        valign: 'middle',
        mouseEnabled: true,
      }),
    ]),

    box(foot, [
      image({ skin: 'Common/row.png', width: foot.width, height: foot.height }),
      label({ name: 'lb_hint', ...text.caption, x: gap.wide, centerY: 0 }),
      sideButton({ name: 'btn_combatnum', label: '扫 荡', singleClick: true, right: 188, centerY: 0 }),
      mainButton({ name: 'btn_combat', label: '挑 战', right: gap.edge, centerY: 0 }),
    ]),
  ]),
);
