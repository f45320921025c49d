import { box, image, view } from '../../kit/display/layout';

const whole = { left: 0, right: 0, top: 0, bottom: 0 };
/** Its top stands 260 px above the foot of the stage. */
const hint = { width: 240, height: 170, bottom: 90 };

export const GameRestUI = view(
  'ui.tips.GameRestUI',
  // No tap closes it, so it must not keep the player's taps from the game.
  box({ ...whole, mouseEnabled: false }, [
    image({ name: 'img_bg', skin: 'bigImage/FrameBg02.png', sizeGrid: '10,10,10,10', alpha: 0.5, ...whole }),
    box({ name: 'box_touch', centerX: 0, ...hint }, [
      image({ name: 'img_touch', skin: 'Common/TipIcon01.png', centerX: 0 }),
      image({ skin: 'Common/TipFont.png', centerX: 0, y: 129 }),
    ]),
  ]),
);
