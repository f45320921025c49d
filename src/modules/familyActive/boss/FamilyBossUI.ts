/*
 * Lays out the boss page: a stage with the figure, his name and the status line, and a panel with
 * three tabs above the button to the fight. The tabs steer a stack of only two pages, one for the
 * rewards and one that both rankings share. `FamilyBossMediator` picks the page and fills the
 * named parts.
 */
import { box, button, image, label, tab, view, viewStack } from '../../../kit/display/layout';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { figureBox } from '../../../ui/widgets/FigureBox';
import { lineup } from '../../../ui/widgets/Lineup';
import { rewardRow } from '../../../ui/widgets/RewardRow';
import { activityPage } from '../FamilyActiveUI';
import { damageRanking } from './damageRanking';

const { height } = activityPage;
/**
 * Width of the stage. Its parts are centred by it: the name, 320 wide, starts at (620 - 320) / 2 =
 * 150, and the figure leaves 70 at each side.
 */
const STAGE = 620;
const PANEL = activityPage.width - STAGE - gap.item;
/**
 * One size for the stack and its pages, so a change of tab moves nothing. The stack starts at 72
 * and ends at 444, which leaves 90 of the page's 534 for the button.
 */
const views = { width: PANEL - 2 * gap.edge, height: 372 } as const;

/**
 * One titled row of rewards. The `const` type parameter keeps the name as a literal type, so the
 * finished view knows its lists by name; a plain string would lose that.
 */
const rewards = <const N extends string>(title: string, name: N, y: number) =>
  box({ y, width: views.width }, [
    image({ skin: 'Common/band.png', width: views.width, height: 32 }),
    label({ ...text.heading, text: title, y: 5, width: views.width, align: 'center' }),
    rewardRow({ name, y: 60, width: views.width, names: true }),
  ]);

/**
 * The order of the labels in `tab_type` must match `rankings` in the mediator, which turns the
 * index of a tab into a kind. In the same way `item0` and `item1` are the pages 0 and 1 that
 * `showTab` selects.
 */
export const FamilyBossUI = view(
  'ui.modules.Family.FamilyBossUI',
  box(activityPage, [
    image({ skin: 'bigImage/FamilyActive/bossStage.jpg', width: STAGE, height }),
    figureBox({ name: 'box_boss', x: 70, y: 76, width: STAGE - 140, height: 420, turn: -15 }),
    image({ name: 'img_name', x: (STAGE - 320) / 2, y: gap.item, width: 320, height: 76 }),
    button({
      name: 'btn_help',
      skin: 'Common/btn_help.png',
      x: gap.edge,
      y: gap.edge,
      width: gap.thumb,
      height: gap.thumb,
    }),
    box({ name: 'box_status', y: height - 44, width: STAGE, height: 32 }, [
      image({ skin: 'Common/band.png', centerX: 0, width: 420, height: 32 }),
      lineup({ centerX: 0, y: 4 }, [
        label({ name: 'lb_status', ...text.heading }),
        label({ name: 'lb_time', ...text.heading, color: color.urgent }),
      ]),
    ]),

    box({ right: 0, width: PANEL, height }, [
      image({ skin: 'Common/panel.png', width: PANEL, height }),
      tab({
        name: 'tab_type',
        skin: 'Common/tab.png',
        labels: '首领奖励,宗门排行,个人排行',
        labelSize: fontSize.body,
        labelColors: color.bright,
        x: 27,
        y: gap.edge,
        space: gap.tight,
      }),
      viewStack({ name: 'vs_type', x: gap.edge, y: 72, ...views }, [
        box({ name: 'item0', ...views }, [
          rewards('宗门奖励', 'list_familyReward', 0),
          rewards('个人奖励', 'list_personReward', 190),
        ]),
        box({ name: 'item1', ...views }, [
          damageRanking({ ...views, rowHeight: gap.thumb, fontSize: fontSize.body }, 0, 0),
        ]),
      ]),
      mainButton({ name: 'btn_go', label: '前往挑战', centerX: 0, bottom: gap.edge }),
    ]),
  ]),
);
