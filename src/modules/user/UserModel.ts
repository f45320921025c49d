import type { PlayerData } from '#proto/common';
import type { SC2_PlayerLogin } from '#proto/login';
import { PropertyType } from '#proto/property';
import { TaskStatusEnum } from '#proto/task';
import { TEXT_LEVEL, TEXT_REBIRTH, TIP_SHORT, TIP_SHORT_OF_GOLD } from '../../core/commonWords';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { rebornLevel } from '../../core/helpers/rebornLevel';
import { Lang } from '../../core/Lang';
import { pageFunction } from '../../core/page';
import { single } from '../../core/single';
import { readLater } from '../../core/tables/readLater';
import { TaskConditionType } from '../../core/tasks/TaskConditionType';
import { Trace } from '../../core/Trace';
import { Browser } from '../../kit/host/Browser';
import { LoginModel } from '../../net/login/LoginModel';
import { ComponentConst } from '../../world/entity/ComponentConst';
import { userTables, type ZhuanshengVo, type TopUpVo } from './tables';

const HOLDING_BUFFS = ['SK_jingjichang', 'SK_PalsyBuff', 'SK_DingShenBuff'];

/** The player's record, with the server's properties by their number. */
export interface OwnPlayerData extends PlayerData {
  commonData: NonNullable<PlayerData['commonData']>;
  base: Record<number, number>;
}

/** The player's login reply, kept whole and brought up to date by the messages that follow. */
export interface UserData extends SC2_PlayerLogin {
  playerData: OwnPlayerData;
}

/** The player's own state, as the server tells it, and what several features share about the player. */
export class UserModel extends readLater(userTables) {
  static get instance(): UserModel {
    return single(UserModel);
  }

  /** Nothing before the player's login; a reconnect replaces it. */
  userData?: UserData;

  private _topUpVoDic?: Record<string, TopUpVo | undefined>;

  // Shared by several features; the model only holds them. A reconnect leaves them as they are.

  /** Skill gift packs that the player has bought. */
  skillGiftBagKeys: string[] = [];
  /** Those that bring no skill he lacks, and something he can't use: they are not sold to him. */
  uselessGiftBags: string[] = [];
  /** Items that the server reports as used. */
  UseItemInfoMap?: string[];
  readonly isMobile = Browser.onMobile;

  // Who the player is.

  get data(): OwnPlayerData {
    return this.userData!.playerData;
  }

  get id(): string {
    return this.data.commonData.id;
  }

  get playerName(): string {
    return this.data.commonData.name;
  }

  get death(): boolean {
    return !!Global.model.entityMgr.getMainChar()?.dataInfo?.death;
  }

  /** Not while he is dead, or held by a buff. */
  get isCanMove(): boolean {
    const buffs = Global.model.entityMgr.getMainChar()?.getComponent(ComponentConst.BUFF);
    return !this.death && !HOLDING_BUFFS.some((id) => buffs?.getBuffByResId(id));
  }

  get lv(): number {
    return this.data.commonData.lv;
  }

  get currentExp(): number {
    const { currentExp = 0, zhuanshengExp = 0 } = this.userData ?? {};
    return currentExp + zhuanshengExp;
  }

  get maxZsLv(): number {
    return Math.max(0, ...Object.keys(this.zhuanshengVos).map(Number));
  }

  getZhuanshengVo(rebirths: number): ZhuanshengVo | undefined {
    return this.zhuanshengVos[rebirths];
  }

  /** Rebirths and level; each rebirth takes its level cap off the level shown. */
  get roleLvStr(): string {
    const { zhuanshengLv } = this.userData!;
    const cap = this.getZhuanshengVo(zhuanshengLv - 1)?.kadengji;
    return cap === undefined ? levelText(this.lv) : levelText(this.lv - cap, zhuanshengLv);
  }

  /** No experience raises him any more: only a rebirth does. */
  get isAtCap(): boolean {
    return this.lv >= this.levelCap;
  }

  /** The highest level before his next rebirth. */
  get levelCap(): number {
    return this.getZhuanshengVo(this.userData?.zhuanshengLv ?? 0)?.levelCap ?? Infinity;
  }

  /** The same for any level, as if every rebirth below it had been taken. */
  getRoleLvStrByLv(lv: number, ji = true): string {
    const reborn = this.rebornLevel(lv);
    return levelText(reborn.lv, reborn.rebirths, ji);
  }

  /** Of gear, and of whoever may wear it: "未转生", or "3转". */
  rebirthText(rebirths: number): string {
    return rebirths ? rebirths + Lang.get(TEXT_REBIRTH) : '未转生';
  }

  /** "80/100", or "0转80/1转12": as soon as one side counts rebirths, both do. */
  levelProgress(...levels: readonly [lv: number, target: number]): string {
    const all = levels.map((lv) => this.rebornLevel(lv));
    const isReborn = all.some(({ rebirths }) => rebirths);
    return all.map(({ lv, rebirths }) => (isReborn ? rebirths + Lang.get(TEXT_REBIRTH) : '') + lv).join('/');
  }

  private rebornLevel(lv: number) {
    return rebornLevel(lv, (rebirths) => this.getZhuanshengVo(rebirths)?.kadengji);
  }

  get lilianValue(): number {
    return this.data.base[PropertyType.lilian] ?? 0;
  }

  /** The player rides. */
  get isRiseIng(): boolean {
    const { base } = this.data;
    return base[PropertyType.avatorHorseId] > 0 || base[PropertyType.equippedSkin] > 0;
  }

  /** Most lists and menus show everybody with the face of the first calling. */
  getroleicon(sex: number, job = 1): string {
    return `${Global.RoleIconPath}Head${sex}${job}.png`;
  }

  /** The picture of a title; empty for none. */
  getTitltUrl(fenghaoID: number | string, job: number): string {
    return (Number(fenghaoID) && Global.model.equipment.fenghaoLvs[fenghaoID]?.titleStr[job - 1]) || '';
  }

  /** The gifts of the hosting platform that were taken. */
  get takePlats() {
    return this.userData?.platformData;
  }

  // What the player has.

  /** The goods by what they bring: "e_PetLease-1". */
  get topUpVoDic() {
    return (this._topUpVoDic ??= Object.fromEntries(
      Object.values(this.topUpVo).map((row) => [
        `${row.doSomethingMagicName}-${row.doSomethingMagicParam}`,
        row,
      ]),
    ));
  }

  get gold(): string {
    return String(this.userData!.gold);
  }

  /** Bound money. */
  get money(): string {
    return String(this.userData!.bindMoney);
  }

  get heavenlyCoin(): string {
    return String(this.userData!.heavenlyCoin);
  }

  get todayTopUp(): number {
    return this.userData!.everyDayRecharge;
  }

  checkLvEnough(lv: number): boolean {
    return this.lv >= lv;
  }

  checkGoldEnough(gold: number): boolean {
    return this.userData!.gold >= gold;
  }

  checkMoneyEnough(money: number): boolean {
    return this.userData!.bindMoney >= money;
  }

  /** Tells that gold is short, and leads to the top-up on yes. The handler hears either answer, and before that. */
  diamondNotEnoughTip(callBack?: (yes: boolean) => void) {
    const { assist, tips } = Global.model;
    tips.showTip(TIP_SHORT_OF_GOLD, (yes) => {
      callBack?.(yes);
      if (yes) assist.toLink(GameEnum.LINK_ID_TOP_UP);
    });
  }

  /** Starts a payment in the hosting page. What comes of it, the server tells. */
  topUp(num: number, diamondNum = 0, goodsId = 0) {
    const { props, tips } = Global.model;
    if (num > props.getPropCount(props.TOPUP_ITEM)) {
      tips.showTip(TIP_SHORT, null, props.TOPUP_ITEM);
      tips.showFastBuy(props.TOPUP_ITEM, 0, num - props.getPropCount(props.TOPUP_ITEM));
      return;
    }
    const { serverId } = LoginModel.instance;
    pageFunction('dopay')?.(
      Global.userid,
      serverId,
      num,
      this.lv,
      this.playerName,
      this.id,
      diamondNum,
      goodsId,
    );
  }

  showChargeWindow() {
    Global.model.assist.toLink(GameEnum.LINK_ID_TOP_UP);
  }

  // Settings.

  getGameSetVo(key: string) {
    return this.gameSet[key];
  }

  /** Gold per unit of currency. */
  get chargeRatio(): number {
    return Number(this.getGameSetVo('chargeRatio')?.value);
  }

  // The main task.

  get curTaskVo() {
    return this.taskVos[this.userData?.taskData?.id ?? ''];
  }

  get mainTaskStatus(): TaskStatusEnum {
    return this.userData?.taskData?.status ?? TaskStatusEnum.NONE;
  }

  /** The kind of monster that it asks for: automatic fighting prefers that. */
  get appointMonBaseID(): string {
    const row = this.curTaskVo;
    const isHunting = row?.conditiontype === TaskConditionType.KILL;
    return isHunting && this.mainTaskStatus === TaskStatusEnum.ACCEPTED ? row.conditionpars[0] : '';
  }

  get mainTaskOver(): boolean {
    return this.curTaskVo?.next === '0' && this.mainTaskStatus === TaskStatusEnum.SUBMIT;
  }

  /** The last words of a chapter are said to him. Once they are, it is over as soon as the server knows. */
  get hearsEnd(): boolean {
    const next = this.curTaskVo?.next;
    const isLast = next === '0' || !!this.taskVos[next]?.beginsChapter;
    return isLast && this.mainTaskStatus === TaskStatusEnum.COMPLETED;
  }

  /** It doesn't lead him on: it is over, or at the first task of a later chapter, to which he goes when he is sent. */
  get mainTaskRests(): boolean {
    return this.mainTaskOver || !!this.curTaskVo?.isSequel;
  }

  /** The title of the chapter that another evening brings. */
  get sequel(): string | undefined {
    const { curTaskVo: last, mainTaskOver, taskVos } = this;
    if (!mainTaskOver) return undefined;
    return Object.values(taskVos).find(({ sortID }) => sortID === last.sortID + 1)?.title;
  }

  /** The link that leads on from where the main task stands. */
  get mainTaskLink(): { word: string; params: readonly string[] } | undefined {
    const row = this.curTaskVo;
    if (!row) return undefined;
    const isRunning = this.mainTaskStatus === TaskStatusEnum.ACCEPTED;
    return isRunning
      ? { word: row.link1, params: row.linkpars1 }
      : { word: row.link2, params: row.linkpars2 };
  }

  /** Answers whether a link ran. With `checkMove`, only a walk to a person or to monsters does. */
  goOnTask(needOpen: boolean, checkMove = false): boolean {
    const { mainTaskLink: link, mainTaskStatus: status } = this;
    if (!link || status === TaskStatusEnum.SUBMIT) return false;
    if (status === TaskStatusEnum.COMPLETED && !this.curTaskVo.npc) return false;
    const word = link.word.toLowerCase();
    if (checkMove && word !== GameEnum.MOVE_NPC && word !== GameEnum.MOVE_KILL) return false;
    if (word === GameEnum.LINK && isToBeAnnounced(this.linkVos[Number(link.params[0])]?.sysID)) return false;
    return Global.model.assist.exeLink(link.word, link.params, needOpen);
  }

  checkTaskIsComplete(taskID: string): boolean {
    const current = this.userData?.taskData;
    if (current && taskID === current.id) return current.status > TaskStatusEnum.COMPLETED;
    const task = this.taskVos[taskID];
    const currentTask = this.curTaskVo;
    if (!task) Trace.error(`不存在任务id：${taskID}`);
    if (!currentTask) {
      Trace.error(`不存在任务id：${current?.id}`);
      return true;
    }
    // Where he has chosen another way, the step that he has handed in is another, too.
    const isHandedIn = this.mainTaskStatus > TaskStatusEnum.COMPLETED;
    return !!task && task.sortID < currentTask.sortID + Number(isHandedIn);
  }
}

/** The main line leads to a system only when its opening has been shown, and tries again then. */
function isToBeAnnounced(system: number | undefined): boolean {
  const { systemPrem } = Global.model;
  return !!system && !systemPrem.checkSysOpen(system) && systemPrem.isSatisfyTerm(system);
}

function levelText(lv: number, rebirths = 0, withUnit = true): string {
  const reborn = rebirths ? rebirths + Lang.get(TEXT_REBIRTH) : '';
  return reborn + lv + (withUnit ? Lang.get(TEXT_LEVEL) : '');
}
