/*
 * Shows a notice for one activity and leads from it to the daily window. The activity passes
 * through show to the base class and comes back in opened, which fills the view. Being open and
 * being visible are separate here: the kind of map decides only whether the view is seen, while a
 * click or the end of the activity closes it.
 */
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { CloseHandle } from '../../../ui/CloseHandle';
import { layers } from '../../../ui/layers';
import { LayoutManager } from '../../../ui/LayoutManager';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import type { HuodongTempVo } from '../../daily/HuodongTempVo';
import { NewActivityOpenUI } from './NewActivityOpenUI';

const ARENA_PAGE = '3';
/** From the lower right corner of the stage. */
const PLACE = { x: -82, y: -422 };
/**
 * The type admits undefined so that a missing current map can be looked up too; it isn't in the
 * list, so it doesn't hide the notice.
 */
const HIDDEN_IN: readonly (number | undefined)[] = [
  GameEnum.MAP_COPY_TYPE_PRIVATE,
  GameEnum.MAP_COPY_TYPE_MATERIAL,
  GameEnum.MAP_COPY_TYPE_EXP,
  GameEnum.MAP_COPY_TYPE_RUNE_TOWER,
  GameEnum.MAP_COPY_TYPE_ARENA,
  GameEnum.MAP_COPY_TYPE_TRIAL,
];

/** A small notice on the main screen that an activity has opened. The game announces it by `ActivityPushModule`. */
export class NewActivityOpenModule extends UIBase<
  InstanceType<typeof NewActivityOpenUI>,
  HuodongTempVo | undefined
> {
  constructor() {
    super(layers.layHudContainer);
  }

  /**
   * Without an argument it falls back on the activity already held, and with neither nothing
   * opens.
   */
  override show(activity = this._params) {
    if (activity) super.show(activity);
  }

  protected override initMdr() {
    const ui = (this._view = new NewActivityOpenUI());
    ui.btn_go.on('click', this, this.go);
    new CloseHandle(this, ui.but_close);
  }

  protected override registerN() {
    LayoutManager.add(this._view, 2, 2, PLACE.x, PLACE.y);
    this.subscribe(EventEnum.MAP_COMPLETED, this.followMap);
    this.subscribe(EventEnum.NEW_ACTIVITY_CLOSE, this.activityClosed);
  }

  protected override opened(activity: HuodongTempVo | undefined) {
    this._view.lb_name.text = activity?.huodongName ?? '';
    this._view.img_icon.skin = activity?.iconUrl ?? '';
    // The notice may open in the middle of a map, with no MAP_COMPLETED to set its visibility.
    this.followMap();
  }

  private activityClosed([id]: string[]) {
    if (id === this._params?.id) this.hide();
  }

  private followMap() {
    const { scene } = Global.model;
    // The view is only made invisible, not closed, so the subscription lasts and the next suitable
    // map brings the notice back.
    this._view.visible =
      !scene.isInDungeon && !HIDDEN_IN.includes(scene.currentMap?.copyType) && !scene.isFiledOrRareCopy;
  }

  private go() {
    Global.model.assist.exeLink(GameEnum.OPEN, [UIEnum.DAILY, ARENA_PAGE]);
    this.hide();
  }
}
