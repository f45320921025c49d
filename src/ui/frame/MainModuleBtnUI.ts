import { box, button, image, view } from '../../kit/display/layout';

export const MainModuleBtnUI = view(
  'ui.MainModuleBtnUI',
  box({ width: 122, height: 60 }, [
    button({ name: 'btn', skin: 'Common/tab.png', width: 122, height: 54 }),
    image({ name: 'img_name', centerX: 0, y: 12 }),
  ]),
);
