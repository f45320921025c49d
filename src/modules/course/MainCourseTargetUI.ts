/*
 * Gives the course's box the common target layout, with its own place and icon.
 */
import { view } from '../../kit/display/layout';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { targetBoxLayout } from '../../ui/main/TargetBox';

export const MainCourseTargetUI = view(
  'ui.main.MainOnPhone.MainCourseTargetUI',
  targetBoxLayout(mainPlaces.courseTarget, 'assets/ui/sysIconMobile/course.png'),
);
