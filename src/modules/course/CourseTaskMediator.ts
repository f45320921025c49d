/*
 * A window with one page, imported on demand.
 */
import { UIModule } from '../../ui/frame/UIModule';

export class CourseTaskMediator extends UIModule {
  protected override readonly pages = [async () => (await import('./CoursePage')).CoursePage];
}
