import { box, image, view } from '../../../kit/display/layout';
import { mainPlaces, menuCell } from '../../../ui/main/mainPlaces';

/** The buttons count leftwards from here; the arrow stands right of it. */
const origin = { x: 6 * menuCell.width, y: 0 };

export const MainMenuUI = view(
  'ui.main.MainMenuUI',
  box({ ...mainPlaces.menu, mouseThrough: true }, [
    box({ name: 'box_buttons', ...origin }),
    box({ name: 'box_functions', ...origin }),
    box({ name: 'mcPosition', ...origin, ...menuCell }),
    image({ name: 'img_point', skin: 'GameMain/RedPoint.png', x: origin.x + 30, y: 6, visible: false }),
  ]),
);
