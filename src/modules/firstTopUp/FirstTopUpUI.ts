/*
 * Lays out the first top-up window: a preview stage on the left, the day strip with its rewards on
 * the right, and below them one spot shared by several buttons and marks. Parts carry names so
 * that the code driving the window can fill and show them. Whatever depends on the state of a day
 * starts hidden.
 */
import { box, embed, image, label, list, view } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { color, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { figureBox } from '../../ui/widgets/FigureBox';
import { payButton } from '../../ui/widgets/PayButton';
import { powerPlate } from '../../ui/widgets/PowerPlate';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { daySize, FirstTopUpItemRender } from './FirstTopUpItemRender';

const { top, side } = dialogInset;
/**
 * The preview fills the left side below the frame's title; the boxes inside it are placed relative
 * to this corner, not to the window.
 */
const stage = { x: side, y: top, width: 400, height: 486 } as const;
/**
 * The right column, 446 to 1000 across, shared by the reward panel and the hint at the bottom.
 */
const offer = { x: 446, width: 554 } as const;
/**
 * Centred under the offer: (554 - 240) / 2 = 157, so x is 603. The free, pay and receive buttons
 * and the expired label all lie exactly here, which is why they start hidden: two shown at once
 * would overlap.
 */
const action = { x: offer.x + 157, y: 440, width: 240, height: 56 } as const;
/**
 * Room for four day cells and the three gaps between them; the last gap is taken off again because
 * nothing follows the fourth cell.
 */
const STRIP = 4 * (daySize.width + gap.item) - gap.item;

export const FirstTopUpUI = view(
  'ui.modules.FirstTopUp.FirstTopUpUI',
  box({ width: 1030, height: 570 }, [
    dialogFrame('FirstCharge/title.png'),
    box(stage, [
      image({ skin: 'bigImage/FirstCharge/stage.png', width: stage.width, height: stage.height }),
      figureBox({ name: 'model', x: 20, y: 70, width: 360, height: 370 }),
      box({ name: 'box_effect', x: 200, y: 250 }, []),
      image({ name: 'showImg', centerX: 0, centerY: 0 }),
      image({ name: 'img_name', centerX: 0, y: gap.wide }),
      powerPlate({ name: 'box_power', centerX: 0, bottom: gap.edge, visible: false }),
    ]),
    list({
      name: 'listBtn',
      cell: FirstTopUpItemRender,
      x: offer.x,
      y: top,
      width: STRIP,
      height: daySize.height,
      sideways: true,
      repeatY: 1,
      spaceX: gap.item,
    }),
    embed(FirstTopUpItemRender, { name: 'btn_finally', right: side, y: top, visible: false }),
    box({ ...offer, y: 140, height: 284 }, [
      image({ skin: 'Common/panel.png', width: offer.width, height: 284 }),
      image({ name: 'img_advert', centerX: 0, centerY: -86 }),
      image({ skin: 'Common/band.png', centerX: 0, y: 112 }),
      label({ name: 'lb_kind', ...text.value, y: 118, width: offer.width, align: 'center' }),
      rewardRow({ name: 'itemList', y: 172, width: offer.width, names: true, effect: '11015' }),
    ]),
    mainButton({ name: 'freeBtn', singleClick: true, label: '免费领取', ...action, visible: false }),
    payButton({ name: 'topUpBtn', ...action, visible: false }),
    mainButton({ name: 'receiveBtn', singleClick: true, label: '领取奖励', ...action, visible: false }),
    label({
      name: 'isOverdue',
      ...text.title,
      color: color.faint,
      ...action,
      align: 'center',
      valign: 'middle',
      text: '已过期',
      visible: false,
    }),
    image({ name: 'img_has', skin: 'Common/HasReceived.png', x: action.x + 82, y: action.y, visible: false }),
    label({ ...text.hint, ...offer, y: 512, align: 'center', text: '通过首充界面充值才能领取奖励' }),
  ]),
);
