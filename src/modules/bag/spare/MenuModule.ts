/*
 * Shows the actions that `MenuManager` offers for a record and runs the chosen one through
 * `props.runAction`. `opened` stores the record and its action ids, fills the list and places it;
 * a click looks up the id by its row, runs it and hides the menu. `runMain` goes the short way,
 * running the main action without showing the list. Both ways leave the record in `data`, where
 * `deMenu` finds it.
 */
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import type { Point } from '../../../kit/display/Node';
import { stage } from '../../../kit/stage/Stage';
import { timer } from '../../../kit/time/Timer';
import { AppModule } from '../../../ui/AppModule';
import { isTemplate, type ItemSource } from '../../../ui/cells/itemSource';
import { CheckPlayerUI, checkRow } from '../../../ui/CheckPlayerUI';
import { MediatorDisPlayManager } from '../../../ui/effects/MediatorDisPlayManager';
import { layers } from '../../../ui/layers';
import { UIBase } from '../../../ui/UIBase';
import { CommonResEnum } from '../../../ui/UIEnum';
import { UiModel } from '../../../ui/UiModel';
import { isEquipId } from '../Holdings';
import { MenuManager } from './MenuManager';

const {
  ITEM_TIP_SHIYONG: USE,
  EQUIP_TIP_CHUANDAI: WEAR,
  EQUIP_TIP_XIEXIA: TAKE_OFF,
  ITEM_TIP_QUCHU: TAKE_OUT,
} = GameEnum;

const FROM_POINTER = 30;

/** The desktop mode's list of what can be done with a record, beside the pointer. A phone has the tooltips' buttons. */
export class MenuModule extends UIBase<
  InstanceType<typeof CheckPlayerUI>,
  readonly [record: ItemSource, pointer: Point]
> {
  static get ins(): MenuModule {
    return AppModule.getInstance().viewOf(MenuModule);
  }

  data: ItemSource | undefined;
  /** Keeps the click that has opened it from closing it. */
  showTime = 0;
  /**
   * The action ids by row. Drawing and clicking both look up their row here, so this has to match
   * the list's array.
   */
  private typeData: readonly number[] = [];
  protected override _loadAssets = [`${UiModel.UI_PATH}${CommonResEnum.TIP_COMMON}.atlas`];

  constructor() {
    super(layers.layUiContainer);
  }

  override get mdrName() {
    return 'MenuModule';
  }

  getMenuArr(data: ItemSource): number[] {
    // The id alone decides which list applies, not the place where the record lies.
    return isEquipId(data.id) ? MenuManager.ins.equipMenuArr(data) : MenuManager.ins.itemMenuArr(data);
  }

  /** Runs an action on `data`, and shows nothing. */
  deMenu(action: number) {
    // A template is not a held record, so there is nothing to run an action on.
    if (this.data && !isTemplate(this.data)) Global.model.props.runAction(action, this.data);
  }

  /** What a double click does. */
  runMain(record: ItemSource) {
    const actions = this.getMenuArr(record);
    // The order here is the priority, not that of the menu: `[DESTROY, WEAR]` gives `WEAR`. When
    // none of the four is offered, the menu only hides.
    const main = [USE, WEAR, TAKE_OFF, TAKE_OUT].find((action) => actions.includes(action));
    // Has to be set before `deMenu`, which would otherwise act on the record of an earlier call.
    this.data = record;
    this.hide();
    if (main) this.deMenu(main);
  }

  protected override initMdr() {
    const { list_main } = (this._view = new CheckPlayerUI());
    list_main.selectEnable = false;
    // The picture's file is named by the action id, so a new action needs its own picture.
    list_main.renderHandler = (row, index) => (row.imgName.skin = `Tipscommon/${this.typeData[index]}.png`);
    list_main.clickHandler = (_row, index) => {
      this.deMenu(this.typeData[index]);
      this.hide();
    };
  }

  protected override opened([record, { x, y }]: readonly [ItemSource, Point]) {
    const ui = this._view;
    this.data = record;
    this.showTime = timer.now();
    this.typeData = this.getMenuArr(record);
    // With nothing to offer the menu closes before it is laid out.
    if (!this.typeData.length) return this.hide();
    ui.list_main.height = this.typeData.length * checkRow.height;
    ui.list_main.array = this.typeData;
    // The list's own `y` is the margin above it, and the same is added below.
    ui.height = ui.list_main.height + 2 * ui.list_main.y;
    // Opens upwards when it would pass the lower edge: with a stage height of 700, a menu of 120
    // at y 650 would reach 770, so it goes to 530 and ends at the pointer.
    ui.pos(x + FROM_POINTER, y + ui.height > stage.height ? y - ui.height : y);
    MediatorDisPlayManager.addsuspensionMdr(ui, this);
  }
}
