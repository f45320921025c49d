/*
 * Lays out the pop-up that `AwardBaseMediator` fills and closes. The list has no size here because
 * the mediator computes it from the number of awards, and moves `box_award` to suit.
 */
import { box, button, dialog, image, label, list, richText } from '../../kit/display/layout';
import { PropsView } from '../cells/PropsView';
import { text } from '../theme';
import { countDown } from '../widgets/CountDown';

const size = { width: 842, height: 413 } as const;

/**
 * Five cells of 62 with gaps of 20 take 390, which fits the box's width of 400.
 */
export const ItemUseAwardTipUI = dialog(
  'ui.tips.ItemUseAwardTipUI',
  box(size, [
    image({ name: 'img_bg', skin: 'bigImage/ItemBox/award.png', ...size }),
    richText({ name: 'htm_award', ...text.body, centerX: 0, y: 114, width: 460, align: 'center' }),
    box({ name: 'box_award', centerX: 0, y: 185, width: 400, height: 170 }, [
      list({ name: 'list_award', cell: PropsView, spaceX: 20, spaceY: 10, elastic: 60, selectEnable: false }),
    ]),
    label({ name: 'guanbi', text: '自动关闭倒计时：', ...text.caption, x: 318, y: 346 }),
    countDown({ name: 'lb_CountDown', x: 480, y: 346 }),
    button({ name: 'btn_close', skin: 'Common/btn_close.png', right: 70, y: 52, width: 52, height: 52 }),
  ]),
);
