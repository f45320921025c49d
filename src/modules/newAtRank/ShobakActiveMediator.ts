/*
 * Introduces the siege with its time, description and rewards, and has a button that opens the
 * siege window. The texts come from the activity tables and the siege model when the page opens,
 * and it subscribes to no events. It is laid out in the size shared by the pages of the ranking
 * window.
 */
import { Global } from '../../core/Global';
import { box, image, label, view } from '../../kit/display/layout';
import { MainId } from '../../ui/activity/terms';
import { color, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { mainButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { rankPageSize } from './MeiritehuiMediator';

const { width } = rankPageSize;

/**
 * The picture takes the upper 270 and the panel runs from 278 to 580. The description keeps 40
 * free on both sides.
 */
const ShobakUI = view(
  'ui.modules.OpenActivity.ShobakUI',
  box(rankPageSize, [
    image({ skin: 'bigImage/OpenActivity/siege.jpg', width, height: 270 }),
    image({ skin: 'Common/panel.png', y: 278, width, height: 302 }),
    label({ name: 'lb_time', ...text.value, color: color.enough, centerX: 0, y: 300 }),
    label({
      name: 'lb_desc',
      ...text.body,
      x: 40,
      y: 338,
      width: width - 80,
      align: 'center',
      wordWrap: true,
    }),
    rewardRow({ name: 'list_ward', y: 394, width, names: true }),
    mainButton({ name: 'enter_btn', label: '前往攻城', centerX: 0, y: 504 }),
  ]),
);

/** Introduces the siege, and leads to its window. */
export class ShobakActiveMediator extends UIBase<InstanceType<typeof ShobakUI>> {
  override get mdrName() {
    return 'ShobakActiveMediator';
  }

  protected override initMdr() {
    this._view = new ShobakUI();
    this._view.enter_btn.on('click', this, () => UIManager.show(UIEnum.SHOBAK_SHOW));
  }

  protected override opened() {
    const { _view: ui } = this;
    const { tabBase, openActivity } = Global.model;
    // An id without rows in the table adds nothing to the list, so one siege may be absent.
    const rows = [MainId.FIRST_SIEGE, MainId.SECOND_SIEGE].flatMap(
      (id) => tabBase.tbMainActivityData[id] ?? [],
    );
    // The first siege comes first in the list, so it wins when both rows qualify. When neither
    // does, the first row is still shown, and with no rows at all the texts stay empty.
    const row = rows.find((one) => one.viewType > 0 || openActivity.checkMainCondition(one)) ?? rows.at(0);
    ui.lb_time.text = Global.model.shobak.whenFought;
    ui.lb_desc.text = row?.activityDesc ?? '';
    // The rewards are read here from the clientParam of the event's first entry, a field that
    // holds a text number on the contest page.
    ui.list_ward.showItems(openActivity.getSubDataByMainid(row?.id ?? '')?.[0].clientParam ?? '');
  }
}
