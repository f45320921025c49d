/*
 * Lays out a strip with three hint pictures in one place, a button to follow the hint and one to
 * close it.
 */
import { box, button, image, view } from '../../kit/display/layout';
import { fontSize, gap } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';

const size = { width: 520, height: 52 } as const;
/**
 * Left of the middle, since the buttons take the right end: btn_active covers 370 to 470 of the
 * 520.
 */
const hint = { centerX: -52, centerY: 0 } as const;

/**
 * Just one picture may be visible at a time. Their order is top-up, gift, card, the same in which
 * the mediator looks through the bonuses.
 */
export const ExpTrailTipsUI = view(
  'ui.modules.ExpCopyTrack.ExpTrailTipsUI',
  box({ ...size, mouseThrough: true }, [
    image({ skin: 'ExpTrail/veil.png', ...size }),
    image({ name: 'img_tip1', skin: 'ExpTrail/hintTopUp.png', ...hint }),
    image({ name: 'img_tip2', skin: 'ExpTrail/hintGift.png', ...hint, visible: false }),
    image({ name: 'img_tip3', skin: 'ExpTrail/hintCard.png', ...hint, visible: false }),
    mainButton({
      name: 'btn_active',
      label: '激 活',
      labelSize: fontSize.body,
      width: 100,
      height: gap.thumb,
      right: 50,
      centerY: 0,
    }),
    button({ name: 'btn_close', skin: 'Common/btn_close.png', right: 0, centerY: 0 }),
  ]),
);
