/*
 * Lays out the VIP trial page: the floor list on the left, and beside it two boxes over the same
 * area, one for a locked floor and one for an open floor. Both start hidden until
 * `VipCopyMediator` has a floor to show and makes one of them visible. Sizes shared with that
 * class are exported, so that paging and reward spacing follow the layout.
 */
import { box, button, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { FloorCell, floorCell, ProgressCell, rewardCell, StageCard, stageCard } from './cells';

/**
 * Sets the width of the card list and also the page size by which `VipCopyMediator` scrolls, so
 * the two cannot drift apart.
 */
export const STAGES_IN_VIEW = 3;
/**
 * Also the length that `VipCopyMediator` divides among the rewards.
 */
export const BAR_WIDTH = 620;
/**
 * The floor cell with the list's margin of 12 on both sides.
 */
const LEFT = floorCell.width + 24;
const main = {
  x: LEFT + gap.item,
  width: pageSize.width - LEFT - gap.item,
  height: pageSize.height,
} as const;
const arrow = { y: 180, width: 46, height: 56 } as const;
/**
 * Fills the width below the stage cards; the bar and its rewards are placed relative to it.
 */
const foot = { y: stageCard.height + gap.item, width: main.width, height: 156 } as const;
const BAR_X = 150;

/**
 * The reward list is anchored by its right edge, half a cell beyond the end of the bar, which puts
 * the middle of the last reward exactly over that end. Since the mediator changes the list's width
 * with the number of rewards, anchoring it on the left would lose this. The card list's width
 * counts one gap of 5 fewer than cards, so three cards fit without a remainder.
 */
export const VipCopyUI = view(
  'ui.modules.CopyHall.VipCopyUI',
  box(pageSize, [
    image({ skin: 'Common/panel.png', width: LEFT, height: pageSize.height }),
    list({
      name: 'list_copy',
      cell: FloorCell,
      x: 12,
      y: 12,
      width: floorCell.width,
      height: 556,
      repeatX: 1,
      spaceY: 6,
    }),

    box({ name: 'box_canNot', ...main, visible: false }, [
      image({ skin: 'bigImage/VipCopy/locked.png', width: main.width, height: main.height }),
      image({ skin: 'Common/band.png', centerX: 0, y: 470, width: 620, height: 56 }),
      label({ name: 'lb_cannot', ...text.title, y: 483, width: main.width, align: 'center' }),
    ]),

    box({ name: 'box_can', ...main, visible: false }, [
      list({
        name: 'list_guanqia',
        cell: StageCard,
        centerX: 0,
        width: STAGES_IN_VIEW * (stageCard.width + 5) - 5,
        height: stageCard.height,
        sideways: true,
        repeatY: 1,
        spaceX: 5,
        selectEnable: false,
      }),
      button({ name: 'btn_left', skin: 'Common/btn_left.png', ...arrow, x: 0 }),
      button({ name: 'btn_right', skin: 'Common/btn_right.png', ...arrow, right: 0 }),
      box(foot, [
        image({ skin: 'Common/panel.png', width: foot.width, height: foot.height }),
        label({ ...text.caption, text: '当前关卡数：', x: gap.wide, y: 40 }),
        label({ name: 'lb_guanqia', ...text.title, x: gap.wide, y: 76, width: 96, align: 'center' }),
        box({ name: 'box_bar', x: BAR_X, y: 116, width: BAR_WIDTH, height: 20 }, [
          image({ skin: 'Common/barBg.png', x: -3, width: BAR_WIDTH + 6, height: 20 }),
          image({ name: 'img_value', skin: 'Common/barGold.png', y: 3, width: BAR_WIDTH, height: 14 }),
        ]),
        list({
          name: 'list_progress',
          cell: ProgressCell,
          right: main.width - BAR_X - BAR_WIDTH - rewardCell.width / 2,
          y: 20,
          width: BAR_WIDTH,
          height: rewardCell.height,
          sideways: true,
          repeatY: 1,
        }),
      ]),
    ]),
  ]),
);
