/*
 * Lays out the lucky box dialog: the prizes at the left, the cards at the right, and below them
 * the countdown, the cost of the next flip and a hint. The two lists are fed differently: a prize
 * cell gets the whole prize, while a card gets only its position and asks the model. Neither list
 * can be selected, as a card handles its own press.
 */
import type { LuckBoxItem } from '#proto/luckbox';
import { itemInfo } from '../../core/helpers/itemInfo';
import { box, dialog, image, label, list, richText } from '../../kit/display/layout';
import { View } from '../../kit/display/View';
import { WheelPrize } from '../../ui/cells/WheelPrize';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { color, gap, text } from '../../ui/theme';
import { countDown } from '../../ui/widgets/CountDown';
import { LuckBoxRender } from './LuckBoxRender';

const { top, side } = dialogInset;
const prizes = { x: side, y: top, width: 290, height: 456 } as const;
/**
 * The side of a prize cell. Three make 252, which leaves 19 on either side of the panel of 290,
 * and 19 is the list's `x`.
 */
const PLACE = 84;

class PrizeCell extends View {
  private readonly _prize = this.addChild(new WheelPrize());

  constructor() {
    super();
    this.size(PLACE, PLACE);
    this._prize.pos(PLACE / 2, PLACE / 2);
  }

  set dataSource(prize: LuckBoxItem | undefined) {
    // The second argument turns true once the prize has a position, that is, once its card was
    // flipped.
    this._prize.show(prize && itemInfo(prize.id, prize.count), !!prize?.position);
  }
}

/**
 * `box_effect` has the same origin as `list_icon` and comes after it. The mediator can therefore
 * place the effect by the card's own coordinates, and it is drawn above the cards. Whoever moves
 * one must move the other.
 */
export const LuckBoxUI = dialog(
  'ui.modules.LuckBox.LuckBoxUI',
  box({ width: 904, height: 616 }, [
    dialogFrame('LuckBox/title.png'),
    box(prizes, [
      image({ skin: 'Common/panel.png', width: prizes.width, height: prizes.height }),
      image({ skin: 'Common/band.png', centerX: 0, y: gap.edge, width: 260, height: 32 }),
      label({ ...text.heading, text: '盒中宝物', y: 21, width: prizes.width, align: 'center' }),
      list({
        name: 'list_show',
        cell: PrizeCell,
        x: 19,
        y: 66,
        width: 3 * PLACE,
        height: 372,
        repeatX: 3,
        spaceY: 10,
        selectEnable: false,
      }),
    ]),
    list({
      name: 'list_icon',
      cell: LuckBoxRender,
      x: 334,
      y: top + 4,
      width: 536,
      height: 448,
      repeatX: 4,
      spaceX: gap.item,
      spaceY: gap.item,
      selectEnable: false,
    }),
    box({ name: 'box_effect', x: 334, y: top + 4 }),
    label({ ...text.caption, text: '活动倒计时：', x: 44, y: 528 }),
    countDown({ name: 'lb_time', x: 164, y: 528 }),
    label({ ...text.caption, text: '当前消耗：', x: 470, y: 528 }),
    image({ name: 'img_icon', x: 574, y: 519, width: 36, height: 36 }),
    label({ name: 'lb_xiaohao', ...text.value, x: 616, y: 528 }),
    richText({
      ...text.hint,
      html: `每次开启礼盒<font color="${color.gold}">消耗幸运币</font>，礼盒倒计时结束自动关闭`,
      y: 566,
      width: 904,
      align: 'center',
    }),
  ]),
);
