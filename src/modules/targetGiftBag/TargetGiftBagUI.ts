/*
 * Lays out the gift pack window: a column of tabs on the left, and beside it the picture, text,
 * rewards, worth, countdown and buy button of one pack. TargetGiftBagModule reaches the parts by
 * the names given here, such as `list_title` and `lb_time`, so a name can only be changed in both
 * places. Apart from fixed captions, the content is written there too.
 */
import type { TargetGiftBagData } from '#proto/welfare';
import { box, dialog, image, label, list, richText, view } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { color, gap, text } from '../../ui/theme';
import { tabButton } from '../../ui/widgets/controls';
import { countDown } from '../../ui/widgets/CountDown';
import { leavingNote } from '../../ui/widgets/leavingNote';
import { payButton } from '../../ui/widgets/PayButton';
import { rewardRow } from '../../ui/widgets/RewardRow';

const { top, side } = dialogInset;
/**
 * Shared by the parts that show the pack: 176 and 614 make 790, which leaves 30 of the window's
 * 820 free on the right.
 */
const offer = { x: 176, width: 614 } as const;

const TargetGiftBagTabUI = view(
  'ui.modules.TargetGiftBag.TargetGiftBagTabUI',
  box({ width: 130, height: gap.thumb }, [tabButton({ name: 'btn_title' })]),
);

/** The window writes its caption. */
class TargetGiftBagTabRender extends TargetGiftBagTabUI {
  dataSource: TargetGiftBagData | undefined;
}

/**
 * The bought mark and the buy button overlap at the lower right; showPack makes just one of them
 * visible.
 */
export const TargetGiftBagUI = dialog(
  'ui.modules.TargetGiftBag.TargetGiftBagUI',
  box({ width: 820, height: 530 }, [
    dialogFrame('TargetGiftBag/title.png'),
    list({
      name: 'list_title',
      cell: TargetGiftBagTabRender,
      x: side,
      y: top,
      width: 130,
      height: 440,
      spaceY: gap.item,
    }),
    image({ skin: 'bigImage/TargetGiftBag/head.png', ...offer, y: top, height: 180 }),
    image({ skin: 'Common/panel.png', ...offer, y: 244, height: 186 }),
    richText({ name: 'lb_desc', ...text.body, ...offer, y: 262, align: 'center' }),
    rewardRow({ name: 'list_award', ...offer, y: 300, names: true }),
    label({ name: 'lb_worth', ...text.heading, color: color.gold, ...offer, y: 392, align: 'center' }),
    leavingNote({ x: side, y: 464, width: 130 }),
    label({ ...text.caption, x: offer.x, y: 462, text: '消失倒计时：' }),
    countDown({ name: 'lb_time', format: 'words', endText: '00:00:00', x: offer.x + 122, y: 462 }),
    payButton({ name: 'btn_buy', right: side, y: 444, width: 180 }),
    image({ name: 'img_yigoumai', skin: 'Common/HasBuy.png', right: 70, y: 440 }),
  ]),
);
