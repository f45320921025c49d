import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { removeFrom } from '../../core/helpers/lists';
import { checkIdEnoughByStr, checkIsEnough } from '../../core/helpers/requirements';
import { MessageManager } from '../../core/MessageManager';
import type { TbMainMenu } from '../../core/tables/TbMainMenu';
import { ShowType, type TbSysOpen } from '../../core/tables/TbSysOpen';
import type { Image } from '../../kit/display/Image';
import { MainMenus } from './MainMenus';
import { refusalOf } from './refusals';

/** What a closed system waits for. */
export const WaitsFor = { LEVEL: 0, TASK: 1, OTHER: 2 } as const;
export type WaitsFor = (typeof WaitsFor)[keyof typeof WaitsFor];

const awaited: Record<string, WaitsFor | undefined> = {
  checkLevel: WaitsFor.LEVEL,
  checkLv: WaitsFor.LEVEL,
  checkLv2: WaitsFor.LEVEL,
  checkTask: WaitsFor.TASK,
};

/**
 * Which systems of the game are open to the player, and which of their buttons show. A system without a row is closed.
 * It judges every row when it is made: don't ask for it before the player's data is there.
 */
export class SystemPremModel {
  /** Systems whose buttons stand on the main screen. */
  readonly mainShowSysIds: number[] = [];

  // The opening that is being shown; the model only holds these.

  curActSysID = 0;
  /** The icon that flies from the popup to the menu, and the button that it flies to. */
  flyIcon?: Image;
  curSysGroupID = 0;

  private readonly _open = new Set<number>();
  /** Closed systems, with all that each waits for. */
  private readonly _waiting = new Map<number, WaitsFor[]>();
  private readonly _sysBtnIsShow = new Map<number, boolean>([[GameEnum.ID_ZHUAN_SHENG, false]]);
  private readonly _clicked = new Set<string>();
  private _menus?: MainMenus;

  constructor() {
    for (const { id, showType } of Object.values(Global.model.tabBase.tbSysOpenData)) {
      if (showType === ShowType.WHEN_TOLD) this.setSysBtn(id, false);
      if (this.isSatisfyTerm(id)) this._open.add(id);
      else this.setSysClose(id);
    }
  }

  // ---------------------------------------------------------------- open or closed

  /**
   * With `showTip`, which stands for a press, a closed system says what is missing. If nothing is, the press does its deed:
   * the opening may have to wait behind a fight.
   */
  checkSysOpen(id: number, showTip = false): boolean {
    const mayEnter = this._open.has(id) || (showTip && this.isSatisfyTerm(id));
    if (mayEnter && showTip) Global.model.openings.openNow(id);
    if (mayEnter) return true;
    const row = showTip && termsOf(id);
    const [tip, ...values] = (row && refusalOf(id, row)) || [];
    if (tip) Global.model.tips.showTip(tip, null, ...values);
    return false;
  }

  /** Whether its terms hold now. Its button and the main line wait until its opening has been shown; a press doesn't. */
  isSatisfyTerm(id: number): boolean {
    const row = termsOf(id);
    return !!row && checkIsEnough(row.terms, row.termValues);
  }

  /** Of those that wait for this, the ones whose terms all hold now. They wait no longer: the caller opens them. */
  getCurrentActSys(kind: WaitsFor): number[] {
    const ready = [...this._waiting]
      .filter(([id, kinds]) => kinds.includes(kind) && this.isSatisfyTerm(id))
      .map(([id]) => id);
    for (const id of ready) this._waiting.delete(id);
    return ready;
  }

  /** Closes the systems on the main screen whose terms hold no longer, until they do again, and names them. */
  get needCloseAct(): number[] {
    const ended = this.mainShowSysIds.filter((id) => !this.isSatisfyTerm(id));
    for (const id of ended) this.setSysClose(id);
    return ended;
  }

  setSysOpen(id: number) {
    this._open.add(id);
  }

  setSysClose(id: number) {
    this._open.delete(id);
    const kinds = rowOf(id)?.terms.map((term) => awaited[term] ?? WaitsFor.OTHER) ?? [];
    this._waiting.set(id, kinds);
  }

  get curBaseData(): TbSysOpen | undefined {
    return rowOf(this.curActSysID);
  }

  // ---------------------------------------------------------------- buttons

  /** Whether the table lets the system's button show. */
  checkBtnShowOnly(id: number): boolean {
    const row = rowOf(id);
    if (!row || row.showType === ShowType.WHEN_OPEN) return this.checkSysOpen(id);
    if (row.showType === ShowType.ALWAYS || row.showType === ShowType.WHEN_TOLD) return true;
    return checkIdEnoughByStr(row.showType, row.showValue);
  }

  /** Whether the button has not been switched off. */
  checkIsShowBtn(id: number): boolean {
    return this._sysBtnIsShow.get(id) ?? true;
  }

  setSysBtn(id: number, shown = false) {
    this._sysBtnIsShow.set(id, shown);
  }

  /** The same, and tells the menus. */
  switchSysBtn(id: number, shown: boolean) {
    this.setSysBtn(id, shown);
    MessageManager.event(EventEnum.SYS_OPEN_NO_PLAY, id, shown);
  }

  addShowAct(id: number) {
    if (!this.mainShowSysIds.includes(id)) this.mainShowSysIds.push(id);
  }

  deleShowAct(id: number) {
    removeFrom(this.mainShowSysIds, id);
  }

  // ---------------------------------------------------------------- the main menu

  getMainMenuByPos(pos: number): readonly TbMainMenu[] | undefined {
    return this.menus.byPos.get(pos);
  }

  /** The members that are open and shown. */
  getMainMenuByGroup(group: number): TbMainMenu[] {
    const members = this.menus.byGroup.get(group) ?? [];
    return members.filter(({ id }) => this.checkSysOpen(id) && this.checkIsShowBtn(id));
  }

  /** What the button of a group stands for: nothing (0), its only member, or the group. */
  getGroupDisPlayID(group: number): number {
    const [first, second] = this.getMainMenuByGroup(group);
    return second ? group : (first?.id ?? 0);
  }

  private get menus(): MainMenus {
    return (this._menus ??= new MainMenus(Object.values(Global.model.tabBase.tbMainMenuData)));
  }

  // ---------------------------------------------------------------- what the player has looked at

  /** By any key: a system's id, a tab's red-dot key, or a feature's own. */
  checkIsClickTarget(key: string | number): boolean {
    return this._clicked.has(String(key));
  }

  setTargetClick(key: string | number, value = true) {
    if (value) this._clicked.add(String(key));
    else this._clicked.delete(String(key));
  }

  /** The system is marked as new until its button is clicked. */
  checkIsShowMark(id: number): boolean {
    return !!Global.model.tabBase.tbMainMenuData[id]?.markInfo && !this.checkIsClickTarget(id);
  }

  /** The player has opened this system: the mark on its button goes. */
  know(id: number) {
    if (!this.checkIsShowMark(id)) return;
    this.setTargetClick(id);
    MessageManager.event(EventEnum.SYS_OPEN_CHANGE_MARK, id);
  }
}

function rowOf(id: number): TbSysOpen | undefined {
  return Global.model.tabBase.tbSysOpenData[id];
}

/** What he has to meet. */
const termsOf = (id: number) => rowOf(id)?.termsFor(Global.model.user.userData?.openedSystems);
