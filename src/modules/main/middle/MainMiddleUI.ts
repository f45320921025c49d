import { box, view } from '../../../kit/display/layout';
import { mainPlaces, menuCell } from '../../../ui/main/mainPlaces';

const whole = { left: 0, right: 0, top: 0, bottom: 0 };

/** The table's "left" is the right edge of the screen, and its "right" stands beside the tasks. */
export const MainMiddleUI = view(
  'ui.main.MainMiddleUI',
  box({ ...whole, mouseThrough: true }, [
    box({ name: 'rightContent', ...whole }, [
      box({ name: 'box_side', ...mainPlaces.sideButton }),
      box({ name: 'box_activities', ...mainPlaces.activities }),
    ]),
    box({ name: 'leftContent', ...mainPlaces.sideGrid }),
    box({ name: 'box_bottom', ...mainPlaces.bottomButton }),
    // The steps of the grid, and of the activities.
    box({ name: 'mcPositionLeft', width: menuCell.width, height: menuCell.height + 7 }),
    box({ name: 'mcPositionRight', width: menuCell.width + 6, height: menuCell.height + 12 }),
  ]),
);
