import { box, button, image, view } from '../../kit/display/layout';
import { gap } from '../../ui/theme';

export const WAY = { width: 140, height: 50 } as const;

export const WayToLevelUI = view(
  'ui.main.MainOnPhone.WayToLevelUI',
  box(WAY, [
    button({ name: 'btn', skin: 'ButtonTitle/btn_blue01.png', stateNum: 2, ...WAY }),
    image({ name: 'btnImg', centerX: 0, centerY: 0, mouseEnabled: false }),
  ]),
);

export const MainPhoneTaskUpLvProUI = view(
  'ui.main.MainOnPhone.MainPhoneTaskUpLvProUI',
  box({ width: WAY.width + 2 * gap.item, height: 120, mouseEnabled: true }, [
    image({ skin: 'NewGameMain/renwudi01.png', left: 0, right: 0, top: 0, bottom: 0 }),
    box({ name: 'list', x: gap.item, y: gap.item }),
  ]),
);
