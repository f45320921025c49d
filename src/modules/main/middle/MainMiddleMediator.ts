/*
 * Builds the HUD's system buttons and activity icons and keeps them in position. Events about
 * systems and activities first change the sets of buttons, and onUpDateBtnPos then works out where
 * those that remain belong. A completed map empties both keepers of places before that pass. Whole
 * areas are shown or hidden separately, by display flags, so a hidden area keeps its buttons and
 * their layout. initMdr has to fill _containers before the first layout, which looks up each
 * button's parent there.
 */
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { TbMainMenu } from '../../../core/tables/TbMainMenu';
import { HOUR, MINUTE } from '../../../core/timeUnits';
import type { Node } from '../../../kit/display/Node';
import { layers } from '../../../ui/layers';
import { FixedPlaces } from '../../../ui/main/FixedPlaces';
import type { MenuRecord } from '../../../ui/main/MainBtnBase';
import { MainBtnTime } from '../../../ui/main/MainBtnTime';
import { DisplayFlag, isToBeSeen } from '../../../ui/main/MainPart';
import { placeButton } from '../../../ui/main/placeButton';
import { UIBase } from '../../../ui/UIBase';
import { LinePlaces } from '../menu/layOutLines';
import { MenuButtons } from '../MenuButtons';
import { MainMiddleUI } from './MainMiddleUI';

const { POS_TYPE_LEFT, POS_TYPE_REIGHT, POS_TYPE_BOTTOM_CENTER, POS_TYPE_MIDDLE } = GameEnum;

const LINK_ACTIVITIES = 358;
const rightPageNum = 3;
/** Rows of this kind stand first on their line. */
const LEADING_TYPE = 3;

/**
 * The test is a function so that each call reads the current map-track state, not the one at load
 * time.
 */
const grid = { flag: DisplayFlag.SIDE_GRID, when: () => !Global.model.scene.isShowMapTrack };
const columns = { flag: DisplayFlag.ACTIVITIES };

/**
 * A row of the leading type against another gives -1 or 1 and so decides at once; two of the same
 * standing give 0 and fall through to their sort values.
 */
const onSortTbMenu = (a: TbMainMenu, b: TbMainMenu) =>
  Number(b.fType === LEADING_TYPE) - Number(a.fType === LEADING_TYPE) || a.sort - b.sort;

/** What runs for hours is news only when it begins. */
const BEGINNING = 15 * MINUTE;

/**
 * Decides which activities stay visible while the main menu is folded. One from 12:00 to 13:00
 * counts for its whole run; one from 12:00 to 15:00 counts only up to 12:15. Menu rows have no
 * such times and never count.
 */
function isNews(record: MenuRecord): boolean {
  if (record instanceof TbMainMenu) return false;
  const { closeTime, openTime } = record;
  return closeTime - openTime <= HOUR || Global.serverTime <= openTime + BEGINNING;
}

/** The system buttons at the sides and the foot of the screen, and one for each activity that runs or soon will. */
export class MainMiddleMediator extends UIBase<InstanceType<typeof MainMiddleUI>> {
  /**
   * Reading mdrName here works because it is a getter on the prototype, already there when fields
   * are initialised.
   */
  private readonly _buttons = new MenuButtons({ dotsOf: this.mdrName, prefix: 'MAIN_BTN' });
  private readonly _activityObj = new Map<string, MainBtnTime>();
  private readonly _activityPlaces = new FixedPlaces<MainBtnTime>();
  private _linePlaces = new LinePlaces();
  /** By the place that a row names. */
  private _containers: Record<number, Node | undefined> = {};

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'MainMiddleMediator';
  }

  /** What the guide hangs its pointer on. */
  getGuideMdrByType(type: string): Node {
    return type === '1' ? this._view.leftContent : this._view.rightContent;
  }

  protected override initMdr() {
    const { dailyLogic, mainMenu, systemPrem } = Global.model;
    const ui = (this._view = new MainMiddleUI());
    this._containers = {
      [POS_TYPE_LEFT]: ui.leftContent,
      [POS_TYPE_REIGHT]: ui.box_side,
      [POS_TYPE_BOTTOM_CENTER]: ui.box_bottom,
    };
    // Object.keys yields strings, so each place is turned back into a number. This gives every
    // container's place an empty record before any row is supplied.
    for (const place of Object.keys(this._containers)) mainMenu.menuBtnObj[Number(place)] = {};
    MessageManager.on(EventEnum.SYS_OPEN_NO_PLAY, this, this.onUpDateMenu);
    MessageManager.on(EventEnum.CHANGE_SYS_BTN_STATE, this, this.onUpDateBtnStateBySysID);
    MessageManager.on(EventEnum.NOTICE_OPERATE, this, this.onUpDateBtnPos);
    // The second argument of forEach keeps `this` bound inside the handler. The layout runs once
    // after the whole batch, not once for each id.
    MessageManager.on(EventEnum.ACTIVITY_PRE_ICON_SHOW, this, (ids) => {
      ids.forEach(this.showActivityBtn, this);
      this.onUpDateBtnPos();
    });
    MessageManager.on(EventEnum.ACTIVITY_PRE_ICON_HIDE, this, (ids) => {
      ids.forEach(this.hideActivityBtn, this);
      this.onUpDateBtnPos();
    });
    MessageManager.on(EventEnum.MAP_COMPLETED, this, this.arrangeAnew);
    const { SHOW_OR_HIDE_MAIN, MAP_COMPLETED, YABIAO_START, YABIAO_END } = EventEnum;
    for (const event of [SHOW_OR_HIDE_MAIN, MAP_COMPLETED, YABIAO_START, YABIAO_END]) {
      MessageManager.on(event, this, this.onUpDateDisplayState);
    }
    // The results are ignored here, since one layout follows the loop whatever was added. A place
    // without rows counts as an empty list.
    for (const place of [POS_TYPE_MIDDLE, POS_TYPE_BOTTOM_CENTER]) {
      for (const row of systemPrem.getMainMenuByPos(place) ?? []) this.supplyData(row);
    }
    this.onUpDateBtnPos();
    // Comes after the activity listeners are registered, so that an id announced during this call
    // would find its handler.
    dailyLogic.startDailyCheck(true);
  }

  protected override opened() {
    this.onUpDateDisplayState();
  }

  protected override initHongdianBind() {
    this._buttons.bindDots();
  }

  private onUpDateDisplayState() {
    this._view.leftContent.visible = isToBeSeen(grid);
    // rightContent holds box_side as well as box_activities, so this flag also governs the system
    // buttons at the side.
    this._view.rightContent.visible = isToBeSeen(columns);
  }

  // ---------------------------------------------------------------- systems

  private onUpDateMenu(sysID: number, isOpen = true) {
    // An unknown system gives an undefined mainID and so no row. Rows whose place has no container
    // are dropped too, and the layout is redone only if the button set reports a change.
    const { tbSysOpenData, tbMainMenuData } = Global.model.tabBase;
    const row = tbMainMenuData[tbSysOpenData[sysID]?.mainID];
    if (!row || !this._containers[row.posType]) return;
    if (isOpen ? this.supplyData(row) : this._buttons.closeData(row.id)) this.onUpDateBtnPos();
  }

  private supplyData({ id }: TbMainMenu): boolean {
    // The first-charge row never gets a button here, and false tells the caller that nothing
    // changed.
    return id !== GameEnum.ID_FIRST_CHARGE && !!this._buttons.supplyData(id);
  }

  private onUpDateBtnStateBySysID(sysID: number, isShow: boolean) {
    const button = this._buttons.get(sysID);
    if (button) button.visible = isShow;
  }

  // ---------------------------------------------------------------- activities

  private showActivityBtn(id: string) {
    const { assist, daily } = Global.model;
    const activity = daily.huodongVos[id];
    // An id may be announced twice: the second time its button exists already and nothing happens.
    // An id without activity data is ignored.
    if (!activity || this._activityObj.has(id)) return;
    // The button has no position yet; the listener's onUpDateBtnPos gives it one after the batch.
    const button = this._view.box_activities.addChild(new MainBtnTime(activity, 1));
    button.name = `MAIN_ACTIVITY${id}`;
    button.on('click', this, () => {
      daily.seekActivity(id);
      assist.toLink(LINK_ACTIVITIES);
    });
    this._activityObj.set(id, button);
  }

  private hideActivityBtn(id: string) {
    const button = this._activityObj.get(id);
    if (!button) return;
    // Taken out of the map before it is destroyed, so that the layout after the batch no longer
    // meets it.
    this._activityObj.delete(id);
    button.remove();
    button.destroy();
  }

  private arrangeAnew() {
    // The keepers must be emptied before the layout; otherwise it would settle the buttons against
    // the places of the previous map.
    this._linePlaces = new LinePlaces();
    this._activityPlaces.forget();
    this.onUpDateBtnPos();
  }

  /** The grid's lines grow from the screen's edge; the activities fill one column after another. */
  private onUpDateBtnPos() {
    const { leftContent, mcPositionLeft: cell, mcPositionRight: step } = this._view;
    const { mainMenu } = Global.model;
    const { standing } = this._buttons;
    for (const row of this._buttons.rows) {
      const button = this._buttons.get(row.id)!;
      // A row that no longer stands only leaves the display. Its button is kept, and is attached
      // again once the row is back among the standing ones.
      if (!standing.includes(row)) button.removeSelf();
      else if (!button.parent) this._containers[row.posType]?.addChild(button);
    }
    // filter returns a new array, so sorting it leaves the order of `standing` alone.
    const inGrid = standing.filter(({ posType }) => posType === POS_TYPE_LEFT).sort(onSortTbMenu);
    for (const line of new Set(inGrid.map(({ lines }) => lines))) {
      // Picks one line's ids out of the sorted list, so they keep their order within the line.
      const ids = inGrid.flatMap(({ id, lines }) => (lines === line ? id : []));
      this._linePlaces
        .in(line)
        .settle(ids)
        .forEach((id, place) => {
          const x = leftContent.width - (place + 1) * cell.width;
          if (id) placeButton(this._buttons.get(id)!, x, (line - 1) * cell.height);
        });
    }
    const activities = [...this._activityObj.values()].sort((a, b) => a.sort - b.sort);
    // Visibility is set before the filter below reads it, so a hidden activity takes up no place.
    for (const button of activities) button.visible = mainMenu.isShowMainMenu || isNews(button.baseData);
    this._activityPlaces.settle(activities.filter(({ visible }) => visible)).forEach((button, i) => {
      // Fills downwards first, three to a column: index 4 gives column 1 and row 1, the middle of
      // the second column.
      const [x, y] = [Math.floor(i / rightPageNum) * step.width, (i % rightPageNum) * step.height];
      if (button) placeButton(button, x, y);
    });
  }
}
