/*
 * Runs the system menu at the top right: which buttons there are, where they stand and whether the
 * menu is folded. A change of a system goes through MenuButtons to layOutLines, and from there to
 * positions, visibility and at last the red dots. The fold state is kept in the shared
 * `isShowMainMenu`, which unfold writes; the player's own choice goes before the map's display
 * flag. Buttons beyond a line's room stay hidden in the container, and MainExtendSysMediator
 * offers copies of them.
 */
import { TIP_LEAVE_FIRST } from '../../../core/commonWords';
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { Button } from '../../../kit/display/Button';
import { storage } from '../../../kit/host/Storage';
import { stage } from '../../../kit/stage/Stage';
import { timer } from '../../../kit/time/Timer';
import { MediatorDisPlayManager } from '../../../ui/effects/MediatorDisPlayManager';
import { layers } from '../../../ui/layers';
import { systemIconUrl } from '../../../ui/main/MainBtnBase';
import { DisplayFlag, hasDisplayFlag } from '../../../ui/main/MainPart';
import { menuCell, menuDot } from '../../../ui/main/mainPlaces';
import { placeButton } from '../../../ui/main/placeButton';
import { UIBase } from '../../../ui/UIBase';
import { UIHelper } from '../../../ui/UIHelper';
import { MENU_UNFOLDED } from '../MainMenuModel';
import { MenuButtons } from '../MenuButtons';
import { isNormalMap } from '../NormalMapWindows';
import { FunctionBar } from './FunctionBar';
import { CELLS_OF_A_LINE, layOutLines, type Line, LinePlaces } from './layOutLines';
import { MainExtendSysMediator } from './MainExtendSysMediator';
import { MainMenuUI } from './MainMenuUI';

const { ID_ARROW, POS_TYPE_TOP } = GameEnum;

/**
 * While the player is in a dungeon, a click on one of these gives only a tip.
 */
const dungeonSystems: readonly number[] = [
  GameEnum.ID_FUBEN,
  GameEnum.ID_VIP_SHILIAN,
  GameEnum.ID_DENGJISHILIAN,
  GameEnum.ID_CAILIAOFUBEN,
  GameEnum.ID_BOSS,
];
/** By line: no two buttons have one name. */
const overflowIcons: Record<number, string> = { 2: 'gengduo2' };
/** The arrow is drawn smaller than its cell, and takes only the room up to the map box. */
const arrowArea = { x: 13, y: 0, width: 52, height: 64 };

/** The lines of system buttons at the top right. Folded by its arrow, it shows where they begin; in a dungeon, the functions there. */
export class MainMenuMediator extends UIBase<InstanceType<typeof MainMenuUI>> {
  /**
   * The initialiser can already read `mdrName`, since that is a getter on the prototype and needs
   * no field.
   */
  private readonly _buttons = new MenuButtons({ dotsOf: this.mdrName, onClick: (id) => this.onClick(id) });
  /**
   * By line number. A button is made when its line first overflows, and is afterwards only hidden
   * and shown.
   */
  private readonly _overflowButtons = new Map<number, Button>();
  /**
   * The result of the last layout, from which the popup takes its ids and the overflow buttons
   * their dots.
   */
  private _lines = new Map<number, Line>();
  /**
   * Carries each button's place from one layout to the next; a new one lets the gaps close.
   */
  private _places = new LinePlaces();
  private _functions!: FunctionBar;
  /** How the player has left it: on normal maps for good, in a dungeon until he goes. */
  private readonly _choices = new Map<boolean, boolean>();

  constructor() {
    super(layers.layHudContainer);
    // Only the choice for normal maps is stored. Without one the map's flag decides.
    const left = storage.get(MENU_UNFOLDED);
    if (left) this._choices.set(true, left === 'true');
  }

  override get mdrName() {
    return 'MainMenuMediator';
  }

  protected override initMdr() {
    const { mainMenu, systemPrem } = Global.model;
    this._view = new MainMenuUI();
    this._functions = new FunctionBar(this._view.box_functions);
    MediatorDisPlayManager.moreSysType = MainExtendSysMediator;
    mainMenu.menuBtnObj[POS_TYPE_TOP] = {};
    for (const { id } of systemPrem.getMainMenuByPos(POS_TYPE_TOP) ?? []) this.supplyData(id);
    this.onUpDateMobileBtnPos();
    MessageManager.on(EventEnum.SYS_OPEN_NO_PLAY, this, this.onUpDateMenu);
    MessageManager.on(EventEnum.SHOW_OR_HIDE_MAIN, this, this.onUpDateDisplayState);
    MessageManager.on(EventEnum.MAP_COMPLETED, this, () => {
      this._choices.delete(false);
      this._places = new LinePlaces();
      this.onUpDateDisplayState();
      // unfold lays out only when the fold state changes, so the fresh places need this call of
      // their own.
      this.onUpDateMobileBtnPos();
    });
    MessageManager.on(EventEnum.NOTICE_OPERATE, this, this.onUpDateHongDian);
    MessageManager.on(UIBase.HIDE, this, this.takeDotsBack);
  }

  protected override opened() {
    this.onUpDateDisplayState();
  }

  protected override initHongdianBind() {
    this._buttons.bindDots();
  }

  // ---------------------------------------------------------------- which buttons there are

  private onUpDateMenu(systemId: number, isOpen = true) {
    const { tbSysOpenData, tbMainMenuData } = Global.model.tabBase;
    // Goes from the system by its `mainID` to the menu's row; a system without one gives undefined
    // and ends at the next check.
    const row = tbMainMenuData[tbSysOpenData[systemId]?.mainID];
    if (row?.posType !== POS_TYPE_TOP) return;
    // A member of a group, such as 301 in group 300, brings its head up to date. For any other row
    // the layout is spared when no button came or went.
    if (row.groupID > 0 && row.groupID !== row.id) this.onUpDateGroup(row.groupID);
    else if (!(isOpen ? this.supplyData(row.id) : this._buttons.closeData(row.id))) return;
    this.onUpDateMobileBtnPos();
    this.initHongdianBind();
  }

  /**
   * Returns true only if a button was supplied, which tells the callers whether there is something
   * new to place.
   */
  private supplyData(id: number): boolean {
    const row = Global.model.tabBase.tbMainMenuData[id];
    if (row?.posType !== POS_TYPE_TOP || !row.onShow || !this._buttons.supplyData(id)) return false;
    if (row.groupID === id) this.onUpDateGroup(id);
    return true;
  }

  /** A group's button looks and acts as its only member, and goes with the last. */
  private onUpDateGroup(head: number) {
    // This and supplyData call each other: a head just supplied comes back here, and the round
    // ends when supplyData returns false for it. Then the button takes the data of the row that
    // the group shows.
    const { systemPrem, tabBase } = Global.model;
    const shown = systemPrem.getGroupDisPlayID(head);
    if (!shown) this._buttons.closeData(head);
    else if (!this.supplyData(head)) this._buttons.get(head)?.upDateData(tabBase.tbMainMenuData[shown]);
  }

  // ---------------------------------------------------------------- where they stand

  private onUpDateMobileBtnPos() {
    const { box_buttons: container, mcPosition: cell } = this._view;
    // The arrow has a place of its own and must not use up a cell.
    const rows = this._buttons.rows.filter(({ id }) => id !== ID_ARROW);
    this._lines = layOutLines(rows, Global.model.mainMenu.isShowMainMenu, this._places);
    const placed = new Set<number>();
    // Collected before they are hidden, to tell below which overflow buttons are new on the
    // screen.
    const stood = [...this._overflowButtons.values()].filter(({ visible }) => visible);
    for (const button of stood) button.visible = false;
    for (const [number, { shown, overflow }] of this._lines) {
      const y = (number - 1) * cell.height;
      // Those that overflow wait unseen under their button, so that icons fly there.
      [...shown, ...overflow].forEach((id, index) => {
        // A gap kept by the layout: its index still counts, so the buttons after it do not move
        // up.
        if (id === undefined) return;
        // Index 0 stands one cell left of the origin. With 6 cells and 7 buttons, indexes 5 and 6
        // both come to minus 6 cells, where the overflow button is.
        const x = -Math.min(index + 1, CELLS_OF_A_LINE) * cell.width;
        const button = container.addChild(this._buttons.get(id)!);
        placeButton(button, x, y);
        button.visible = index < shown.length;
        placed.add(id);
      });
      if (!overflow.length) continue;
      const more = this.overflowButton(number).pos(-CELLS_OF_A_LINE * cell.width, y);
      more.visible = true;
      // Another stood there.
      if (!stood.includes(more)) stage.pointer.spare(more, container);
    }
    // All others wait by the arrow.
    for (const { id } of this._buttons.rows) {
      if (id === ID_ARROW || placed.has(id)) continue;
      container.addChild(this._buttons.get(id)!).pos(0, 0).visible = false;
    }
    if (this._buttons.rows.length) this.placeArrow();
    // The dots depend on the visibility set above, so they come last.
    this.onUpDateHongDian();
  }

  /** It comes with the first other button. */
  private placeArrow() {
    const { _view: ui } = this;
    Global.model.systemPrem.setSysBtn(ID_ARROW, true);
    this.supplyData(ID_ARROW);
    const arrow = this._buttons.get(ID_ARROW);
    // Every layout with buttons comes by here, but an arrow that already has a parent keeps its
    // place.
    if (!arrow || arrow.parent) return;
    arrow.hitArea = arrowArea;
    // Moved left by the 13 at which its hit area begins, so that the area starts exactly at
    // `mcPosition`. Taking the index of `img_point` puts the arrow beneath the dot.
    ui.addChildAt(arrow.pos(ui.mcPosition.x - arrowArea.x, ui.mcPosition.y), ui.getChildIndex(ui.img_point));
  }

  private overflowButton(line: number): Button {
    const known = this._overflowButtons.get(line);
    if (known) return known;
    const button = this._view.box_buttons.addChild(new Button());
    Object.assign(button, {
      name: `btn_more${line}`,
      skin: systemIconUrl(overflowIcons[line] ?? 'gengduo'),
      ...menuCell,
    });
    // Later, or this very click would count as one beside the popup.
    button.on('click', this, () => timer.callLater(this, this.showOverflow, [line, button]));
    this._overflowButtons.set(line, button);
    return button;
  }

  private showOverflow(line: number, button: Button) {
    // Read at the time of opening, as the line may have been laid out anew since the button was
    // made.
    const ids = this._lines.get(line)?.overflow ?? [];
    MediatorDisPlayManager.showMoreSysMediator(
      ids,
      (id: number) => this.onClick(id),
      button.localToGlobal(0, 0),
    );
  }

  // ---------------------------------------------------------------- folded or not

  private onUpDateDisplayState() {
    // `??` lets a choice of false stand, where `||` would pass it over for the map's flag.
    this.unfold(this._choices.get(isNormalMap()) ?? hasDisplayFlag(DisplayFlag.MENU_UNFOLDED));
    this._functions.onUpdateFuncContainer();
  }

  private unfold(isExpanded: boolean) {
    const { mainMenu, tabBase } = Global.model;
    // Has to be compared before the next line overwrites the state.
    const hasChanged = mainMenu.isShowMainMenu !== isExpanded;
    mainMenu.isShowMainMenu = isExpanded;
    const arrow = tabBase.tbMainMenuData[ID_ARROW];
    // The icon is set in the table's row, so this must come before the button updates its icon.
    if (arrow) arrow.dynamicIcon = isExpanded ? 'btn_MainArrow01' : 'btn_MainArrow02';
    this._buttons.get(ID_ARROW)?.onUpDateIcon();
    // On a normal map the container stays in view even when folded, for the first few buttons; in
    // a dungeon it gives way to the functions.
    this._view.box_buttons.visible = isExpanded || isNormalMap();
    this._functions.isShown = !isExpanded;
    // The layout still holds, but the container's visibility may have changed with the map, and
    // the dots go by it.
    if (!hasChanged) return this.onUpDateHongDian();
    this.onUpDateMobileBtnPos();
    // The screen's other buttons stand by the same.
    MessageManager.event(EventEnum.NOTICE_OPERATE);
  }

  private onUpDateHongDian() {
    const { box_buttons: container, img_point: point } = this._view;
    // In a hidden container a button may still be marked visible itself, so both are asked.
    const isHidden = (id: number) => !container.visible || !this._buttons.get(id)!.visible;
    point.visible =
      !Global.model.mainMenu.isShowMainMenu &&
      this._buttons.rows.some(({ id }) => isHidden(id) && this._buttons.calls(id));
    for (const [line, button] of this._overflowButtons) {
      // A line that no longer exists gives undefined, which `!!` turns into an unlit dot.
      const isLit = !!this._lines.get(line)?.overflow.some((id) => this._buttons.calls(id));
      UIHelper.showBtnRedPoint(button, isLit, menuDot.x, menuDot.y);
    }
  }

  /** The popup's buttons had them. */
  private takeDotsBack(window: UIBase) {
    // The popup binds its copies under this mediator's name, so the dots have to be bound again
    // here once it hides.
    if (window instanceof MainExtendSysMediator) this.initHongdianBind();
  }

  /**
   * Serves the menu's own buttons and, through showOverflow, the copies in the popup.
   */
  private onClick(id: number) {
    const { mainMenu, scene, tips } = Global.model;
    if (id === ID_ARROW) {
      const isExpanded = !mainMenu.isShowMainMenu;
      // Recorded before unfolding and under the kind of map, so that a later SHOW_OR_HIDE_MAIN
      // finds the choice and does not undo the click.
      this._choices.set(isNormalMap(), isExpanded);
      if (isNormalMap()) storage.set(MENU_UNFOLDED, String(isExpanded));
      this.unfold(isExpanded);
    } else if (dungeonSystems.includes(id) && scene.isInDungeon) {
      tips.showTip(TIP_LEAVE_FIRST);
    } else mainMenu.mainMenuLink(id);
  }
}
