/*
 * Lays out a heading picture and, at 64 from the top, the number whose skin `CopyReadyMediator`
 * changes.
 */
import { box, image, view } from '../../../kit/display/layout';

export const CopyReadyUI = view(
  'ui.modules.GameMain.CopyReadyUI',
  box({ width: 300, height: 260 }, [
    image({ skin: 'GameMain/copyReady.png', centerX: 0 }),
    image({ name: 'img_countDown', skin: 'GameMain/copyReadyCount01.png', centerX: 0, y: 64 }),
  ]),
);
