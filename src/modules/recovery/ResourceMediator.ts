/*
 * Shows the recoveries on offer, or a note when there are none. It sends no request itself but
 * draws what the model holds, and draws it anew after a new list, a purchase or a change of level.
 * Opening the page also puts out the dots that called for it.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { box, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { ResourceRender } from './ResourceRender';
import { RECOVERY_DOT } from './tables';

/**
 * Shared by the list and the note, so that the note fills exactly the place of the empty list.
 */
const rows = { x: 260, width: pageSize.width - 260, height: 540 } as const;

const ResourceUI = view(
  'ui.modules.Daily.ResourceUI',
  box(pageSize, [
    image({ skin: 'bigImage/Daily/recovery.jpg', width: 250, height: pageSize.height }),
    list({
      name: 'list_1',
      cell: ResourceRender,
      ...rows,
      repeatX: 1,
      spaceY: 4,
      scrollBarSkin: 'Common/vscroll.png',
      elastic: 80,
      selectEnable: false,
    }),
    emptyNote({ name: 'img_noResource', ...rows, text: '昨日没有错过的奖励' }),
    label({
      ...text.caption,
      text: '仅可找回前一天奖励，找回后可额外购买奖励',
      x: rows.x,
      y: 552,
      width: rows.width,
      align: 'center',
    }),
  ]),
);

/** What was missed yesterday, and can be bought back. */
export class ResourceMediator extends UIBase<InstanceType<typeof ResourceUI>> {
  override get mdrName() {
    return 'ResourceMediator';
  }

  protected override initMdr() {
    this._view = new ResourceUI();
  }

  protected override registerN() {
    this.subscribe(EventEnum.RESOURCE_RECOVERY, this.refresh);
    this.subscribe(EventEnum.REFRESH_RESOURCE_RECOVERY, this.refresh);
    // A level can bring in further activities and move the listed ones to other rewards and
    // prices.
    this.subscribe(EventEnum.UPDATE_LV, this.refresh);
  }

  protected override opened() {
    this.refresh();
    // He knows what is on offer: the window need not open here again.
    const dots = HongdianManager.instance;
    // The dot's children go out with it. If the dot has no record, only its own key is changed.
    for (const key of [RECOVERY_DOT, ...(dots.noticeVos[RECOVERY_DOT]?.childIDs ?? [])])
      dots.changeHongDian(key, false);
  }

  private refresh() {
    const listed = Global.model.recovery.offers;
    this._view.list_1.array = listed;
    // Activities that are used up are still listed, so the note stays away while there are any.
    this._view.img_noResource.showIf(!listed.length);
  }
}
