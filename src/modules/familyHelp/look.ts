// What the windows of help and thanks share.
import { Lang } from '../../core/Lang';
import { box, image } from '../../kit/display/layout';
import { bossKindOf } from './terms';

const KIND_TEXTS = [3897, 3898];

export const kindText = (boss: { type: number }) => Lang.get(KIND_TEXTS[bossKindOf(boss)]);

/** `img_head` in a round frame. */
export function portrait(x: number, y: number, size: number) {
  const face = Math.round(size * 0.8);
  return box({ x, y, width: size, height: size }, [
    image({ name: 'img_head', centerX: 0, centerY: 0, width: face, height: face }),
    image({ skin: 'NewGameMain/headFrame.png', width: size, height: size }),
  ]);
}
