import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { TbMainMenu } from '../../core/tables/TbMainMenu';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { isToStand } from '../../ui/main/isToStand';
import { MainBtnBase } from '../../ui/main/MainBtnBase';
import { MainBtnTime } from '../../ui/main/MainBtnTime';

export interface MenuButtonsOptions {
  /** The name under which the table of red dots lists those of these buttons. */
  readonly dotsOf: string;
  /** With the row that the button shows; `mainMenuLink` when absent. */
  readonly onClick?: (systemId: number) => void;
  /** Before the id in a button's name; "btn" when absent. */
  readonly prefix?: string;
  /** Second buttons of systems that have theirs elsewhere: always plain, and known to nobody else. */
  readonly areCopies?: boolean;
}

/**
 * The buttons that a part of the main screen builds from the main-menu table, by their rows' ids. It makes and drops
 * them, and keeps icon, mark, count and red dot of each true for the life of the page. The part places them.
 */
export class MenuButtons {
  private readonly _buttons = new Map<number, MainBtnBase>();

  constructor(private readonly _options: MenuButtonsOptions) {
    MessageManager.on(EventEnum.SYS_OPEN_CHANGE_ICON, this, (id) => this.get(id)?.onUpDateIcon());
    MessageManager.on(EventEnum.SYS_OPEN_CHANGE_MARK, this, this.onUpDateMark);
  }

  /** The buttons that are to be seen over the world: all of an unfolded menu, else only those with a red dot that calls the player. */
  get standing(): TbMainMenu[] {
    const isUnfolded = Global.model.mainMenu.isShowMainMenu;
    return this.rows.filter(({ id }) => isUnfolded || this.dotKeys(id).some(isToStand));
  }

  get(id: number): MainBtnBase | undefined {
    return this._buttons.get(id);
  }

  /** Of the buttons, in the order in which they were made. */
  get rows(): TbMainMenu[] {
    return [...this._buttons.keys()].map((id) => Global.model.tabBase.tbMainMenuData[id]);
  }

  /** Makes the button of a row. Nothing when it has one, or when its system is closed or switched off. */
  supplyData(id: number): MainBtnBase | undefined {
    const { mainMenu, systemPrem, tabBase } = Global.model;
    const row = tabBase.tbMainMenuData[id];
    if (!row || this.get(id) || !systemPrem.checkSysOpen(id) || !systemPrem.checkIsShowBtn(id))
      return undefined;
    const button = this.make(row);
    button.name = `${this._options.prefix ?? 'btn'}${id}`;
    this._buttons.set(id, button);
    const count = button.kind?.count;
    if (count) MessageManager.on(count.changesWith, button, button.onUpDateLable);
    if (this.isListed(row)) {
      (mainMenu.menuBtnObj[row.posType] ??= {})[id] = button;
      systemPrem.addShowAct(id);
    }
    this.bindDots();
    return button;
  }

  /** Drops the button of a row, and tells whether there was one. */
  closeData(id: number): boolean {
    const { mainMenu, systemPrem, tabBase } = Global.model;
    const button = this.get(id);
    if (!button) return false;
    for (const key of this.dotKeys(id)) HongdianManager.instance.removeHongdianBind(key);
    this._buttons.delete(id);
    MessageManager.dispatcher.offAllCaller(button);
    button.remove();
    button.destroy();
    const row = tabBase.tbMainMenuData[id];
    if (this.isListed(row)) {
      delete mainMenu.menuBtnObj[row.posType]?.[id];
      systemPrem.deleShowAct(id);
    }
    return true;
  }

  closeAll() {
    for (const { id } of this.rows) this.closeData(id);
  }

  /** Call it in place of `initHongdianBind` of the part. */
  bindDots() {
    const dots = HongdianManager.instance;
    for (const { id, BtnInfo } of dots.getNoticesByMdrname(this._options.dotsOf)) {
      const button = this.get(Number(BtnInfo));
      if (button) dots.addHongdianBind(id, button, true);
    }
  }

  /** Whether what that row opens calls him, with or without a button. */
  calls(id: number): boolean {
    return this.dotKeys(id).some((key) => HongdianManager.instance.calls(key));
  }

  private dotKeys(id: number): string[] {
    const notices = HongdianManager.instance.getNoticesByMdrname(this._options.dotsOf);
    return notices.filter(({ BtnInfo }) => Number(BtnInfo) === id).map((notice) => notice.id);
  }

  private make(row: TbMainMenu): MainBtnBase {
    const { areCopies, onClick = (id) => Global.model.mainMenu.mainMenuLink(id) } = this._options;
    const own = !areCopies && contributions.menuButtons?.[row.modName]?.make?.(row);
    if (own) return own;
    const isTimed = !areCopies && row.fType === GameEnum.MAIN_BTN_TYPE_TIME;
    const button = isTimed ? new MainBtnTime(row) : new MainBtnBase(row);
    button.on('click', this, () => onClick(button.row!.id));
    return button;
  }

  /** Icons of new systems fly to the listed buttons, and the guide points at them. */
  private isListed(row: TbMainMenu): boolean {
    return !this._options.areCopies && row.posType !== GameEnum.POS_TYPE_BOTTOM;
  }

  /** A group's button may show the row that was clicked. A dot waits behind a mark. */
  private onUpDateMark(id: number) {
    for (const button of this._buttons.values()) if (button.row?.id === id) button.onUpDateMark();
    this.bindDots();
  }
}
