/*
 * Lays out the bar as one row of 500 by 50: four sentence pictures, a box with the seconds, and
 * the button. The x values are only first places, because `GoldGodCountDown` centres the sentence
 * and its partner anew for each phase. It also sets which of the parts are visible, so the first
 * sentence shows only until then. The number font has digits alone, without a sign or a point.
 */
import { box, fontClip, image, view } from '../../kit/display/layout';
import { goldButton } from '../../ui/widgets/controls';

/** One of the four sentences shows at a time, with the seconds or the button beside it. */
const sentence = { centerY: 0, visible: false } as const;

export const GoldGodCountDownUI = view(
  'ui.modules.ActivityTrack.GoldGodCountDownUI',
  box({ width: 500, height: 50, mouseThrough: true }, [
    image({ name: 'img_desc1', skin: 'ActivityTrack/img_goldGod1.png', centerY: 0 }),
    image({ name: 'img_desc2', skin: 'ActivityTrack/img_goldGod2.png', ...sentence }),
    image({ name: 'img_desc3', skin: 'ActivityTrack/img_goldGod3.png', ...sentence }),
    image({ name: 'img_desc4', skin: 'ActivityTrack/img_goldGod4.png', ...sentence }),
    box({ name: 'box_time', x: 260, width: 76, height: 50, visible: false }, [
      fontClip({ name: 'fc_time', skin: 'ActivityTrack/sz.png', sheet: '0123456789', right: 30, centerY: 0 }),
      image({ skin: 'ActivityTrack/s.png', right: 0, centerY: 0 }),
    ]),
    goldButton({ name: 'btn_goBoss', label: '前往战斗', x: 370, centerY: 0, width: 130, height: 46 }),
  ]),
);
