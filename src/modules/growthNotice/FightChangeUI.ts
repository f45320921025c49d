/*
 * Lays out the notice of changed power: a ground, a point of no size for the effect, and a box
 * with word and digits. FightChangeMediator sets the box's place and width when the digits are
 * resized.
 */
import { box, fontClip, image, view } from '../../kit/display/layout';

export const FightChangeUI = view(
  'ui.tips.FightChangeUI',
  box({ width: 499, height: 188, mouseEnabled: false }, [
    image({ skin: 'bigImage/GrowthNotice/powerGround.png', y: 34, width: 499, height: 120 }),
    box({ name: 'box_effect', x: 250, y: 94, width: 0, height: 0 }),
    box({ name: 'boxFight', x: 130, y: 62, width: 240, height: 64 }, [
      image({ skin: 'GameMain/powerWord.png', x: -16, centerY: 0 }),
      fontClip({
        name: 'fc_1',
        skin: 'GameMain/powerChangeNum.png',
        sheet: '0123456789+-',
        value: '+120',
        x: 108,
        centerY: 0,
      }),
    ]),
  ]),
);
