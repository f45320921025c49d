import {
  type BossFollowData,
  BossFollowEnum,
  type PersonBossData,
  type YeWaiBossData,
  type YeWaiBossFollowTipsData,
} from '#proto/copymap';
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { gameSetNumber } from '../../../core/helpers/gameSetNumber';
import { MessageManager } from '../../../core/MessageManager';
import { SECOND } from '../../../core/timeUnits';
import { timer } from '../../../kit/time/Timer';
import { UIManager } from '../../../ui/UIManager';
import { personalBossOf } from '../personal/personalBossOf';
import { type FieldKind, fieldKinds, FirstChallenge, BOSSBATTLETIP, BossSetting } from '../terms';

/** Watched; due, so that the tip shows it; dismissed for this revival, or until the server tells of that boss again. */
type TipState = 'KeepCheck' | 'Tiped' | 'NoTip';

export interface BossBattleTipVo {
  readonly type: BossFollowEnum;
  readonly bossid: string;
  state: TipState;
  /** The revival that it is about. */
  time?: number;
}

type Entry = PersonBossData | YeWaiBossData;

export const tipKey = (type: BossFollowEnum, bossId: string) => `${type}_${bossId}`;

export function faceOf({ type, bossid }: BossBattleTipVo): { name: string; head?: string } {
  if (type === BossFollowEnum.PERSON) {
    const { name, head } = personalBossOf(bossid);
    return { name, head: head && `${Global.iconBossHeadPath}${head}.png` };
  }
  const row = Global.model.battleBoss.getFieldBossVoById(bossid);
  return { name: row?.bossName ?? '', head: row && `${Global.monsterHeadPath}${row.bossIcon}.png` };
}

const kindOf = (type: BossFollowEnum) => fieldKinds.find(({ follow }) => follow === type);

const withEntry = <T extends Entry>(list: readonly T[], entry: T): T[] =>
  list.some(({ id }) => id === entry.id)
    ? list.map((one) => (one.id === entry.id ? entry : one))
    : [...list, entry];

/** A hunt has no end for which the tip could wait. */
function foretell(tip: BossBattleTipVo) {
  const { autoPlay, tips } = Global.model;
  if (autoPlay.myState === GameEnum.AUTO_FIGHT) tips.showCommonTip(`你关注的${faceOf(tip).name}即将刷新`);
}

/** The bosses that the player follows. It opens their tip shortly before one revives. */
export class BossFollows {
  followList: readonly BossFollowData[] = [];
  personBoss: readonly PersonBossData[] = [];
  worldBoss: YeWaiBossFollowTipsData | undefined;
  abyssBoss: YeWaiBossFollowTipsData | undefined;
  /** By `tipKey`, the oldest first. */
  readonly followTipVoDic = new Map<string, BossBattleTipVo>();

  constructor(private readonly _canBuy: (type: number) => boolean) {}

  /** Milliseconds before a revival at which its tip comes. */
  get reliveTime(): number {
    return gameSetNumber(BossSetting.BossFollowListTipsTime, 0) * SECOND;
  }

  get bossTipLv(): number {
    return gameSetNumber(BossSetting.BossFollowListTipsOpenLv, 0);
  }

  get firstDue(): BossBattleTipVo | undefined {
    return [...this.followTipVoDic.values()].find(({ state }) => state === 'Tiped');
  }

  isFollowed(type: BossFollowEnum, id: string): boolean {
    return this.followList.some(
      ({ bossFollowType, bossId }) => bossFollowType === type && bossId.includes(id),
    );
  }

  entryOf({ type, bossid }: BossBattleTipVo): Entry | undefined {
    return this.entriesOf(type).find(({ id }) => id === bossid);
  }

  mergePerson(entry: PersonBossData) {
    this.personBoss = withEntry(this.personBoss, entry);
  }

  /** The kind's counts, and its one boss that has changed. */
  mergeField({ field }: FieldKind, news: YeWaiBossFollowTipsData) {
    const known = this[field]?.yeWaiBossData;
    const [entry] = news.yeWaiBossData;
    this[field] = known ? { ...news, yeWaiBossData: entry ? withEntry(known, entry) : known } : news;
  }

  /** Also a dismissed tip may come again. */
  watchAgain(type: BossFollowEnum, bossId: string) {
    const tip = this.followTipVoDic.get(tipKey(type, bossId));
    if (tip) tip.state = 'KeepCheck';
  }

  /** Looks now, and again when the next boss will be due. */
  loopCheckBossTip() {
    if (Global.model.user.lv < this.bossTipLv) return;
    this.checkBossTip();
    timer.clear(this, this.loopCheckBossTip);
    const waits = this.waits();
    if (waits.length) timer.once(Math.max(SECOND, Math.min(...waits)), this, this.loopCheckBossTip);
  }

  checkBossTip() {
    for (const [key, { type, bossid }] of this.followTipVoDic)
      if (!this.isFollowed(type, bossid)) this.followTipVoDic.delete(key);
    for (const type of [BossFollowEnum.PERSON, BossFollowEnum.WORLD, BossFollowEnum.ABYSS])
      this.checkKind(type);

    if (!this.firstDue) UIManager.hide(BOSSBATTLETIP);
    else if (UIManager.isShow(BOSSBATTLETIP)) MessageManager.event(EventEnum.BossTipRefresh);
    else UIManager.show(BOSSBATTLETIP);
  }

  private checkKind(type: BossFollowEnum) {
    for (const entry of this.entriesOf(type)) {
      if (!this.isFollowed(type, entry.id)) continue;
      const key = tipKey(type, entry.id);
      const tip = this.followTipVoDic.get(key) ?? { type, bossid: entry.id, state: 'KeepCheck' };
      this.followTipVoDic.set(key, tip);
      if (tip.state === 'NoTip' && tip.time === entry.time) continue;
      tip.time = entry.time;
      const left = entry.time - Global.serverTime;
      const isDue = this.canFight(type, entry) && left > 0 && left < this.reliveTime;
      if (isDue && tip.state !== 'Tiped') foretell(tip);
      tip.state = isDue ? 'Tiped' : 'KeepCheck';
    }
  }

  /** Milliseconds until each thing that may make a tip due: a count comes back, or a boss is about to revive. */
  private waits(): number[] {
    const now = Global.serverTime;
    const waits: number[] = [];
    for (const kind of fieldKinds) {
      const state = this[kind.field];
      if (state && !state.isResetCountMax && !this.hasCount(kind))
        waits.push(Math.max(state.resetCd - now, 0));
    }
    for (const tip of this.followTipVoDic.values()) {
      const entry = this.entryOf(tip);
      if (!entry || tip.state !== 'KeepCheck' || !this.canFight(tip.type, entry)) continue;
      const wait = entry.time - this.reliveTime - now;
      // At 0 it is due in the next millisecond.
      if (wait >= 0) waits.push(wait);
    }
    return waits;
  }

  /** A first challenge needs no count. */
  private canFight(type: BossFollowEnum, entry: Entry): boolean {
    if (entry.firstChallenge !== FirstChallenge.USED) return true;
    const kind = kindOf(type);
    return kind ? this.hasCount(kind) : 'leftCount' in entry && entry.leftCount > 0;
  }

  private hasCount({ field, type }: FieldKind): boolean {
    return (this[field]?.leftCount ?? 0) > 0 || this._canBuy(type);
  }

  private entriesOf(type: BossFollowEnum): readonly Entry[] {
    const kind = kindOf(type);
    return kind ? (this[kind.field]?.yeWaiBossData ?? []) : this.personBoss;
  }
}
