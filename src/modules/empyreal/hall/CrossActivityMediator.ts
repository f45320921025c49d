/*
 * Shows a page with one tab and an empty box, and lends that box to the tower's activity view.
 * Opening passes `box_activity` to EmpyrealActivityMediator as the place to stand in, and hiding
 * takes that view down before the page itself. The page keeps no activity data of its own.
 */
import { box, tab, view } from '../../../kit/display/layout';
import { AppModule } from '../../../ui/AppModule';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { color, fontSize, gap } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { EmpyrealActivityMediator } from './EmpyrealActivityMediator';

const CrossActivityUI = view(
  'ui.modules.CrossHall.CrossActivityUI',
  box(pageSize, [
    box({ name: 'box_activity', ...pageSize }),
    tab({
      name: 'list_activity',
      skin: 'Common/tab.png',
      labels: '九天至尊塔',
      labelSize: fontSize.body,
      labelColors: color.bright,
      x: gap.edge,
      y: gap.edge,
      selectedIndex: 0,
    }),
  ]),
);

/** The activities of all servers. The tower is the only one. */
export class CrossActivityMediator extends UIBase<InstanceType<typeof CrossActivityUI>> {
  override get mdrName() {
    return 'CrossActivityMediator';
  }

  protected override initMdr() {
    this._view = new CrossActivityUI();
  }

  protected override opened() {
    AppModule.getInstance().showView(EmpyrealActivityMediator, [this._view.box_activity]);
  }

  /**
   * The hosted view was shown through AppModule, so it has to be hidden there as well.
   */
  override hide() {
    AppModule.getInstance().hideView(EmpyrealActivityMediator);
    super.hide();
  }
}
