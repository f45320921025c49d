import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { readLater } from '../../core/tables/readLater';
import type { Node } from '../../kit/display/Node';
import { warnMissing } from '../../kit/host/warnMissing';
import { type NoticeOperateVo, noticeTable } from './NoticeOperateVo';
import { addRedDot, removeRedDot } from './redDot';

/** Red dots that go out once the player has looked. */
export const ONCE_HONGDIAN = 1;

const Tables = readLater({ noticeVos: noticeTable });

interface Entry {
  readonly key: string;
  readonly value: number;
}

/** Where a key shows: on the main screen only while it calls. */
interface Bound {
  readonly node: Node;
  readonly isOnMainScreen: boolean;
}

const usualSkin = 'GameMain/RedPoint.png';

/**
 * The red dots. A key is a window's name, or that name, "_" and a page; its value comes from the server or from
 * the client's own tests. A key with children is lit by any of them. Bound nodes follow their keys.
 */
export class HongdianManager extends Single {
  static get instance(): HongdianManager {
    return single(HongdianManager);
  }

  constructor() {
    super();
    MessageManager.on(EventEnum.NEW_DAY, this, this.forgetKnown);
    // The round buttons that have called him on one map stand until he comes to the next.
    MessageManager.on(EventEnum.MAP_COMPLETED, this, () => MessageManager.event(EventEnum.NOTICE_OPERATE));
  }

  private readonly _tables = new Tables();
  private readonly _values = new Map<string, number>();
  /** Dots that go out once the player has looked. */
  private readonly _once = new Map<string, number>();
  /** What was lit in a window when the player left it: he knows of it. */
  private readonly _known = new Map<string, number>();
  private readonly _nodes = new Map<string, Bound>();
  private _byServerKey: Record<string, NoticeOperateVo> | undefined;
  private _byPage: Map<string, NoticeOperateVo[]> | undefined;
  private _parents: Map<string, string[]> | undefined;

  /** By key. */
  get noticeVos(): Record<string, NoticeOperateVo> {
    return this._tables.noticeVos;
  }

  /** By the server's key (`oid`). */
  get noticeOids(): Record<string, NoticeOperateVo> {
    if (this._byServerKey) return this._byServerKey;
    const rows = this.rows;
    const found = Object.fromEntries(rows.filter(({ oid }) => oid).map((row) => [row.oid, row]));
    if (rows.length) this._byServerKey = found;
    return found;
  }

  getNoticesByMdrname(mdrName: string): readonly NoticeOperateVo[] {
    if (!this._byPage && this.rows.length) {
      this._byPage = new Map();
      for (const row of this.rows) addTo(this._byPage, row.mobileMdrName || row.MdrName, row);
    }
    return (mdrName && this._byPage?.get(mdrName)) || [];
  }

  // ---------------------------------------------------------------- values

  /** 0 when there is none, and while the system whose button carries the dot is closed. */
  getHongdianNum(key: string): number {
    const [first] = this.litWithin(key);
    if (!first) return 0;
    const [own, value] = first;
    return own === key ? value : 1;
  }

  checkIsShowHongDian(key: string): boolean {
    return this.getHongdianNum(key) > 0;
  }

  checkIsHongDianByMdrName(mdrName: string): boolean {
    return this.getNoticesByMdrname(mdrName).some(({ id }) => this.calls(id));
  }

  /**
   * The one rule of what calls the player on the main screen: there is more behind this key than when he last left its window, or
   * its system is new. What calls stands in sight, or lights what hides it. What he has looked at is lit in its window alone.
   * Whatever else is to call him, an offer or a ripe gift, does so by a dot.
   */
  calls(key: string): boolean {
    if (this.isNew(key)) return true;
    for (const [own, value] of this.litWithin(key)) if (value > (this._known.get(own) ?? 0)) return true;
    return false;
  }

  /** The player leaves a window. */
  look(window: string) {
    if (!this.calls(window)) return;
    if (this.isNew(window)) Global.model.systemPrem.know(this.noticeVos[window].sysID);
    for (const [own, value] of this.litWithin(window)) this._known.set(own, value);
    this.drawMenu();
  }

  private isNew(key: string): boolean {
    const row = this.noticeVos[key];
    return !!row?.sysID && this.isOpen(row) && Global.model.systemPrem.checkIsShowMark(row.sysID);
  }

  private *litWithin(key: string): Generator<readonly [key: string, value: number]> {
    const row = this.noticeVos[key];
    if (row && !this.isOpen(row)) return;
    const own = this._values.get(key) || this._once.get(key);
    if (own) yield [key, own];
    for (const child of row?.childIDs ?? []) yield* this.litWithin(child);
  }

  /** Another day brings it anew. */
  private forgetKnown() {
    if (!this._known.size) return;
    this._known.clear();
    this.drawMenu();
  }

  /** Only the main screen's dots go by what he knows of. */
  private drawMenu() {
    for (const [key, { isOnMainScreen }] of this._nodes) if (isOnMainScreen) this.draw(key);
    MessageManager.event(EventEnum.NOTICE_OPERATE);
  }

  /** The page of the first lit tab of a window; 0 when none is lit. */
  getMdrHongDianIndexByName(name: string): number {
    for (const key of this.noticeVos[name]?.childIDs ?? []) {
      const page = /_(\d+)$/.exec(key)?.[1];
      if (page && this.checkIsShowHongDian(key)) return Number(page);
    }
    return 0;
  }

  changeHongDian(key: string, lit: boolean) {
    this.changeHongDianValue(key, lit ? 1 : 0);
  }

  changeHongDianValue(key: string, value: number) {
    this.updateHongdianList([{ key, value }]);
  }

  /** `force` redraws also what did not change. */
  updateHongdianList(list: readonly Entry[], force = false, type?: number) {
    const values = type === ONCE_HONGDIAN ? this._once : this._values;
    const changed = new Set<string>();
    for (const { key, value } of list) {
      if (!force && values.get(key) === value) continue;
      if (value && !this.noticeVos[key]) warnMissing('dot', key);
      values.set(key, value);
      if (value < (this._known.get(key) ?? 0)) this._known.set(key, value);
      changed.add(key);
    }
    if (!changed.size) return;
    // Grows while it is walked: what lights a dot may light further ones above.
    for (const key of changed) {
      for (const parent of this.parentsOf(key)) {
        this._values.delete(parent);
        changed.add(parent);
      }
    }
    for (const key of changed) this.draw(key);
    MessageManager.event(EventEnum.NOTICE_OPERATE);
  }

  // ---------------------------------------------------------------- nodes

  /** Shows a key on a node from now on, in place of the node it had. */
  addHongdianBind(key: string, node: Node, isOnMainScreen = false) {
    if (!this.noticeVos[key]) return;
    this._nodes.set(key, { node, isOnMainScreen });
    this.draw(key);
  }

  /** A dot that shows stays. */
  removeHongdianBind(key: string) {
    this._nodes.delete(key);
  }

  showHongdian(node: Node, skin = '', x = 40, y = 10) {
    addRedDot(node, skin || usualSkin, x, y);
  }

  /** Shows or removes a dot; in the node's upper right corner unless told. */
  setHongdian(node: Node, isLit: boolean, x = node.width - 22, y = 0) {
    if (isLit) this.showHongdian(node, '', x, y);
    else this.removeHongdian(node);
  }

  removeHongdian(node: Node) {
    removeRedDot(node);
  }

  private draw(key: string) {
    const bound = this._nodes.get(key);
    if (!bound) return;
    const { node, isOnMainScreen } = bound;
    const row = this.noticeVos[key];
    const [x = 40, y = 10] = row.pos[0] ? row.pos.map(Number) : [];
    const isLit = isOnMainScreen ? this.calls(key) : this.checkIsShowHongDian(key);
    // Its mark says so already.
    if (isLit && !this.isNew(key)) this.showHongdian(node, row.img, x, y);
    else this.removeHongdian(node);
  }

  // ---------------------------------------------------------------- rows

  private get rows() {
    return Object.values(this.noticeVos);
  }

  private isOpen({ BtnInfo }: NoticeOperateVo) {
    const { systemPrem } = Global.model;
    const system = Number(BtnInfo);
    return !system || (systemPrem.checkSysOpen(system) && systemPrem.checkIsShowBtn(system));
  }

  private parentsOf(key: string): readonly string[] {
    if (!this._parents && this.rows.length) {
      this._parents = new Map();
      for (const { id, childIDs } of this.rows) for (const child of childIDs) addTo(this._parents, child, id);
    }
    return this._parents?.get(key) ?? [];
  }
}

function addTo<T>(groups: Map<string, T[]>, key: string, value: T) {
  const group = groups.get(key);
  if (group) group.push(value);
  else groups.set(key, [value]);
}
