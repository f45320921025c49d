/*
 * Lays a bar over a square background; anchored by its own middle at 64, 64, it can turn in place.
 */
import { box, image, view } from '../kit/display/layout';

const SIZE = 128;

export const UILoadingUI = view(
  'ui.UILoadingUI',
  box({ width: SIZE, height: SIZE }, [
    image({ skin: 'Common/ModuleLoadingBg.png', width: SIZE, height: SIZE }),
    image({
      name: 'mcRotation',
      skin: 'Common/ModuleLoadingBar.png',
      x: SIZE / 2,
      y: SIZE / 2,
      anchorX: 0.5,
      anchorY: 0.5,
    }),
  ]),
);
