/*
 * Holds what the server has told of personal and shared bosses, and answers from it and the tables
 * which of them can be fought and whether more challenges can be bought. The server's maps are
 * only read here and are filled from outside. The states of the rare types are a snapshot, so
 * `updateRareBossTypeInfos` has to run after the info of a type changes. A challenge goes through
 * `challengeWorldBossHandler`, which remembers the boss and checks the conditions, and then
 * through `enterHandler`, which sends the request.
 */
import type * as copymap from '#proto/copymap';
import { Global } from '../../core/Global';
import { groupBy } from '../../core/helpers/groupBy';
import { checkIsEnough } from '../../core/helpers/requirements';
import { Lang } from '../../core/Lang';
import { single } from '../../core/single';
import { readLater } from '../../core/tables/readLater';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { UIEnum } from '../../ui/UIEnum';
import { isKeptFromDungeons } from '../../world/scene/isKeptFromDungeons';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { BossFollows } from './follow/BossFollows';
import { bossTables, type TbBossDiamond, type WorldBossDataVo } from './tables';
import type { TbFieldBoss } from './TbFieldBoss';
import { allowanceOf, FirstChallenge, TIP_COOLING, valueForType } from './terms';

const TIP_NO_FIGHTS_LEFT = 603;
const TEXT_USE_ITEM = 3455;

export const RareStatus = { IDLE: 1, READY: 2 } as const;

export interface RareBossTypeVo {
  readonly type: number;
  /** Ready while a count is left and one of its bosses can be fought. */
  readonly status: number;
}

/**
 * The undefined is deliberate: a type or boss that has not been told of has no entry, and readers
 * must allow for that.
 */
type ById<T> = Record<string | number, T | undefined>;

/** All bosses as the server has told of them. */
export class BattleBossModel extends readLater(bossTables) {
  static get instance(): BattleBossModel {
    return single(BattleBossModel);
  }

  /**
   * The arrow function asks anew at each call, so the answer follows later purchases and changes
   * of nobility.
   */
  readonly follows = new BossFollows((type) => this.getCanBuyBossTimesByType(type));

  /** By type; the entries then by boss. */
  readonly serverFieldBossInfos: ById<copymap.SC1048_YeWaiBossInfo> = {};
  /**
   * `isFree` reads from here, while the challenge and the rare types read the `list` of the infos
   * above. Both must be kept in step, or they will disagree about the same boss.
   */
  readonly serverFieldBossDatas: ById<ById<copymap.YeWaiBossData>> = {};
  fieldBossRemindInfo: readonly string[] = [];
  rareBossTypeInfos: readonly RareBossTypeVo[] = [];
  personalBossInfo: readonly copymap.PersonBossData[] = [];
  /** "item,count" of the last victory. */
  personalBossReward: readonly string[] = [];

  /**
   * Lets `enterHandler` run later, after a confirmation for example. It is set before the count
   * and the pause are checked, so a refused attempt also leaves its boss here.
   */
  private _tryEnterWorldBossData: TbFieldBoss | undefined;
  /**
   * Built at the first request and then kept, so later changes to the table would not show.
   */
  private _fieldBossDatas: Map<number, TbFieldBoss[]> | undefined;

  // ---------------------------------------------------------------- types of world bosses

  get worldBossArr(): WorldBossDataVo[] {
    return this.worldBossRows.filter(({ isShow }) => isShow === 1);
  }

  get worldBossVos(): ById<WorldBossDataVo> {
    return Object.fromEntries(this.worldBossArr.map((row) => [row.bossType, row]));
  }

  /** Also of a type without a tab. */
  getBossTypeName(bossType: number): string | undefined {
    return this.worldBossRows.find((row) => row.bossType === bossType)?.name;
  }

  battleBossSubTypeIndex(subType: number): number {
    // A position among the shown types, not among all rows; -1 for a type without a tab.
    return this.worldBossArr.findIndex(({ bossType }) => bossType === subType);
  }

  // ---------------------------------------------------------------- personal bosses

  getPersonalBossByType(type: number): copymap.PersonBossData[] {
    // An entry without a row in the table drops out, because its type is then undefined.
    return this.personalBossInfo.filter(({ id }) => {
      const row = this.personalBossDic[id];
      return row?.type === type && checkIsEnough(row.checkFun, row.checkParam);
    });
  }

  /**
   * The boss's id is also the key of its map. An unknown map means no.
   */
  canChallenge({ id, time, leftCount }: copymap.PersonBossData): boolean {
    const map = Global.model.tabBase.tbMapPublicData[id];
    return leftCount > 0 && time <= Global.serverTime && !!map?.checkCanEnter(false);
  }

  get bossDiamondRecoverArr(): TbBossDiamond[] {
    return Object.values(Global.model.tabBase.tbBossDiamondData);
  }

  // ---------------------------------------------------------------- shared bosses

  getConfig(key: string): string {
    // An unknown key gives an empty text, so callers can split or parse it without a check.
    return Global.model.tabBase.tbFieldBossConfigData[key]?.value ?? '';
  }

  getLimit(type: number): number {
    return Number(valueForType(this.getConfig('NumberLimit'), type));
  }

  /** The item that adds a challenge. */
  getItemId(type: number): string {
    return valueForType(this.getConfig('itemId'), type);
  }

  get rareBossTypeNames(): string[] {
    return this.getConfig('RareBossTypeName').split(',');
  }

  get fieldBossDatas(): ReadonlyMap<number, readonly TbFieldBoss[]> {
    // Sorted before grouping, so that the bosses of each type come in the order of their index.
    return (this._fieldBossDatas ??= groupBy(
      fieldRows().sort((a, b) => a.index - b.index),
      ({ type }) => type,
    ));
  }

  getFieldBosssByType(type: number): readonly TbFieldBoss[] {
    return this.fieldBossDatas.get(type) ?? [];
  }

  /**
   * The table is keyed by boss id, so finding one by its map takes a search through all rows.
   */
  getFieldBossVo(mapId: string): TbFieldBoss | undefined {
    return fieldRows().find((row) => row.mapId === mapId);
  }

  getFieldBossVoById(id: string): TbFieldBoss | undefined {
    return Global.model.tabBase.tbFieldBossData[id];
  }

  checkFieldBossCaneEnter({ id, time }: copymap.YeWaiBossData): boolean {
    return time <= Global.serverTime && !!this.getFieldBossVoById(id)?.checkCanEnter();
  }

  /** It lives, and the player's first challenge of it is still open. */
  isFree({ type, id }: TbFieldBoss): boolean {
    // A boss that the server has not told of is not free, since its entry is undefined.
    const entry = this.serverFieldBossDatas[type]?.[id];
    return entry?.firstChallenge === FirstChallenge.OPEN && entry.time <= Global.serverTime;
  }

  /**
   * Replaces the entry of one type and keeps the list sorted: with 1 and 3 present, an update of 2
   * gives 1, 2, 3. The array is a new one, so whoever holds the old one doesn't see the change. A
   * type without info counts as idle.
   */
  updateRareBossTypeInfos(type: number) {
    const info = this.serverFieldBossInfos[type];
    const isReady =
      !!info && info.leftCount > 0 && info.list.some((one) => this.checkFieldBossCaneEnter(one));
    const others = this.rareBossTypeInfos.filter((one) => one.type !== type);
    const status = isReady ? RareStatus.READY : RareStatus.IDLE;
    this.rareBossTypeInfos = [...others, { type, status }].sort((a, b) => a.type - b.type);
  }

  /**
   * Undefined until `updateRareBossTypeInfos` has run for the type.
   */
  getRareBossTypeByType(type: number): RareBossTypeVo | undefined {
    return this.rareBossTypeInfos.find((one) => one.type === type);
  }

  /** At the player's own nobility, unless another level is named. */
  getCanBuyBossTimesByType(type: number, nobleLv?: number): boolean {
    const { noble, shop } = Global.model;
    // Purchases are counted by item and not by type, so types that share an item also share the
    // count.
    const bought = shop.limitShopCount.get(`FASTBUY_${this.getItemId(type)}`) ?? 0;
    return noble.purchasesLeft(allowanceOf(type), bought, nobleLv) > 0;
  }

  /** At the highest nobility, at least. */
  canAddEntry(type: number): boolean {
    // Decides whether an offer makes sense at all: a player whose own level allows no more may
    // still be shown what a higher one would.
    return this.getCanBuyBossTimesByType(type, Global.model.noble.MaxLv);
  }

  /** Uses the item that adds a challenge, or sells it. */
  offerEntry(type: number) {
    const { props, tips } = Global.model;
    const itemId = this.getItemId(type);
    if (props.getPropCount(itemId) > 0) tips.showUserItemTip(itemId, Lang.get(TEXT_USE_ITEM));
    else tips.showFastBuy(itemId);
  }

  /**
   * The countdown only matters below the limit. With a limit of 3, a count of 3 hides it, while a
   * count of 2 shows it as long as the reset lies ahead.
   */
  resetCountDownVisible(type: number): boolean {
    const info = this.serverFieldBossInfos[type];
    if (!info || info.isResetCountMax || info.leftCount >= this.getLimit(type)) return false;
    return info.resetCd > Global.serverTime;
  }

  /** Goes to a shared boss, or tells why not. Who goes to help another needs no count. */
  challengeWorldBossHandler(row: TbFieldBoss | undefined, enterNow = true, forMySelf = true): boolean {
    if (!row?.checkCanEnter(true)) return false;
    this._tryEnterWorldBossData = row;
    const { tips } = Global.model;
    // Without the server's info neither pause nor count is known, so the attempt ends here without
    // a tip.
    const info = this.serverFieldBossInfos[row.type];
    if (!info) return false;
    // An empty count stops only those who have used their first challenge of this boss. With 0
    // left and the first one open, the player still gets in; a boss missing from the list also
    // counts as not fought.
    const hasFought = info.list.find(({ id }) => id === row.id)?.firstChallenge === FirstChallenge.USED;
    // The pause comes before the count and holds for helpers too, as `forMySelf` is not asked
    // here.
    if (info.enterCd > Global.serverTime) tips.showTip(TIP_COOLING, null, this.getConfig('CoolingTime'));
    else if (forMySelf && info.leftCount <= 0 && hasFought) {
      tips.showTip(TIP_NO_FIGHTS_LEFT);
      if (this.canAddEntry(row.type)) this.offerEntry(row.type);
    } else if (!isKeptFromDungeons()) {
      // With `enterNow` false nothing is sent, yet the result is still true: the checks are
      // passed, and the caller has to follow with `enterHandler(true)`.
      this.enterHandler(enterNow);
      return true;
    }
    return false;
  }

  enterHandler(yes: boolean) {
    // The boss stays remembered after a no, so a later yes would still go to it.
    const row = this._tryEnterWorldBossData;
    if (yes && row) SceneProxy.instance.sendSwitchMapFree(row.transferId, UIEnum.BATTLE_BOSS);
  }

  // ---------------------------------------------------------------- red dots

  getBossSubHongdianValue(tab = 0): number {
    return HongdianManager.instance.getHongdianNum(`${UIEnum.BATTLE_BOSS}_${tab}`);
  }
}

/**
 * Each call makes a new array, so the sorting above doesn't touch the table.
 */
const fieldRows = () => Object.values(Global.model.tabBase.tbFieldBossData);
