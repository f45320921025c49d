import { box, image } from '../../kit/display/layout';

export const SLOT = 62;

/**
 * The place of a worn piece: a box that takes its cell, over the sign that shows while it is empty. `sign` is a file
 * of the atlas "Equipment".
 */
export const slot = <const B extends string, const I extends string>(
  [name, picture]: readonly [box: B, picture: I],
  sign: string,
  [x, y]: readonly [x: number, y: number],
) =>
  box({ x, y, width: SLOT, height: SLOT }, [
    image({ skin: 'GameMain/Cell_01.png' }),
    image({ name: picture, skin: `Equipment/${sign}.png`, centerX: 0, centerY: 0, alpha: 0.35 }),
    box({ name, width: SLOT, height: SLOT }),
  ]);
