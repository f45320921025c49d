/*
 * Lays out the boss first-kill page: a column of type tabs, a scrolling column of boss cells
 * between two arrow buttons, a large figure in the middle and a reward panel on the right. It
 * holds only layout: sizes, places, skins and fixed words. Nodes that change carry a name, and
 * whoever drives the page fills the lists, sets the texts and answers the buttons through those
 * names. Several named nodes share one spot, so the driver has to choose which of them is visible.
 */
import { box, button, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { countDown } from '../../ui/widgets/CountDown';
import { figureBox } from '../../ui/widgets/FigureBox';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { hoursFormat } from './activityTime';

/**
 * Shared by the tab cell and its list, so that the two keep one width. The list's height of 174
 * holds three tabs with their gaps: 3 * (52 + 6).
 */
const type = { width: 104, height: 52 } as const;
const WIDTH = 320;
/**
 * Spans the whole panel, so centred lines need no x of their own.
 */
const centred = { width: WIDTH, align: 'center' } as const;
/**
 * The label is as high as the band, 32, so that its middle alignment falls on the band's middle; y
 * counts from the top of the panel.
 */
const heading = (words: string, y: number) =>
  box({ y }, [
    image({ skin: 'Common/band.png', x: 10, width: WIDTH - 20, height: 32 }),
    label({ ...text.heading, ...centred, text: words, height: 32, valign: 'middle' }),
  ]);

/**
 * A cell with its gap takes 82 + 5 = 87, so 403 shows four cells and 55 pixels of a fifth, which
 * hints that the column scrolls on.
 */
export const BOSS_LIST_HEIGHT = 403;
/** The place of the sign below the reward for taking part. */
export const JOIN_SIGN_Y = 66;

/**
 * The button only paints the tab. With its mouse off it takes no press itself and leaves that to
 * the cell around it.
 */
const TypeUI = view(
  'ui.modules.GoldRecovery.BossTypeUI',
  box(type, [
    button({ name: 'btn', skin: 'Common/tab.png', ...type, mouseEnabled: false }),
    label({ name: 'lb_type', ...text.value, ...type, align: 'center', valign: 'middle' }),
  ]),
);

/**
 * The portrait sits 6 inside the frame on each side: 6 + 70 + 6 = 82. Children are drawn in order,
 * so the kill sign lies over the portrait and the selection frame over both.
 */
export const BossCellUI = view(
  'ui.modules.GoldRecovery.BossCellUI',
  box({ width: 82, height: 82 }, [
    image({ skin: 'GameMain/Cell_01.png', width: 82, height: 82 }),
    image({ name: 'img_boss', x: 6, y: 6, width: 70, height: 70 }),
    image({ name: 'sp_kill', skin: 'GoldRecovery/yijisha.png', centerX: 0, bottom: 2 }),
    image({ name: 'img_select', skin: 'Common/xuanzhong.png', width: 82, height: 82 }),
  ]),
);

/**
 * In the right panel lb_sysTime and lb_endless lie on the same spot, and so nearly do btn_opt and
 * img_receive; show one of each pair, or they overprint. The arrow skins point sideways and are
 * turned by 90 degrees to suit a vertical list.
 */
export const BossFirstKillUI = view(
  'ui.modules.GoldRecovery.BossFirstKillUI',
  box(pageSize, [
    image({ skin: 'bigImage/GoldRecovery/bg_bossKill.jpg', ...pageSize }),
    list({
      name: 'list_bossType',
      cell: TypeUI,
      x: gap.edge,
      y: 88,
      width: type.width,
      height: 174,
      spaceY: 6,
    }),
    button({ name: 'btn_prev', skin: 'Common/btn_left.png', x: 197, y: 40, rotation: 90 }),
    list({
      name: 'list_boss',
      cell: BossCellUI,
      x: 132,
      y: 88,
      width: 82,
      height: BOSS_LIST_HEIGHT,
      spaceY: 5,
    }),
    button({ name: 'btn_next', skin: 'Common/btn_right.png', x: 197, y: 500, rotation: 90 }),

    figureBox({ name: 'box_boss', x: 240, y: 90, width: 460, height: 440 }),
    box({ name: 'box_bossNameInfo', x: 310, y: gap.edge, width: 320, height: 64 }, [
      image({ skin: 'Common/title.png', width: 320, height: 64 }),
      image({ name: 'img_bossName', centerX: 0, centerY: 0 }),
    ]),
    box({ name: 'box_canyu', x: 630, y: 440, width: 62, height: 100 }, [
      label({ ...text.overlay, text: '参与奖', y: -24, width: 62, align: 'center' }),
      image({ skin: 'Common/row.png', width: 62, height: 62 }),
      rewardRow({ name: 'canyu', width: 62 }),
      image({ name: 'img_statusCanyu', centerX: 0, y: JOIN_SIGN_Y }),
    ]),

    box({ right: gap.edge, y: gap.edge, width: WIDTH, height: pageSize.height - 2 * gap.edge }, [
      image({ skin: 'Common/panel.png', left: 0, right: 0, top: 0, bottom: 0 }),
      label({ ...text.caption, text: '首领首杀倒计时：', x: gap.wide, y: gap.wide }),
      countDown({ name: 'lb_sysTime', format: hoursFormat, x: 198, y: gap.wide }),
      label({ name: 'lb_endless', ...text.body, color: color.enough, text: '长期开放', x: 198, y: gap.wide }),
      heading('首杀奖励', 64),
      rewardRow({ name: 'list_item1', y: 106, width: WIDTH }),
      label({ name: 'lb_firstKillName', ...text.body, x: gap.wide, y: 186 }),
      label({
        name: 'lb_firstKillTime',
        ...text.body,
        x: gap.wide,
        y: 186 + gap.line,
        width: WIDTH - 2 * gap.wide,
      }),
      label({ ...text.hint, ...centred, text: '（首杀奖励通过邮件发放）', y: 252 }),
      heading('击杀奖励', 300),
      rewardRow({ name: 'list_item2', y: 342, width: WIDTH }),
      countDown({ name: 'lb_refreshTime', ...centred, format: hoursFormat, endText: '', y: 436 }),
      mainButton({ name: 'btn_opt', singleClick: true, centerX: 0, y: 472 }),
      image({ name: 'img_receive', skin: 'Common/labelReceived.png', centerX: 0, y: 470 }),
    ]),
  ]),
);
