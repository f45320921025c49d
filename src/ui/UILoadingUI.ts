import { box, image, view } from '../kit/display/layout';

export const UILoadingUI = view(
  'ui.UILoadingUI',
  box({ width: 206, height: 206 }, [
    image({ skin: 'Common/ModuleLoadingBg.png', width: 206, height: 206 }),
    image({
      name: 'mcRotation',
      skin: 'prevLoad/ModuleLoadingBar.png',
      x: 103,
      y: 103,
      anchorX: 0.5,
      anchorY: 0.5,
    }),
  ]),
);
