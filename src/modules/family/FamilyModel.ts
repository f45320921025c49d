import type * as family from '#proto/family';
import type { RankInfo } from '#proto/rank';
import { type TaskData, TaskStatusEnum } from '#proto/task';
import { TEXT_HUNDRED_MILLION, TEXT_TEN_THOUSAND } from '../../core/commonWords';
import type { PlayerOption } from '../../core/FriendsEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { refuse } from '../../core/helpers/checks';
import { Lang } from '../../core/Lang';
import { single } from '../../core/single';
import { readLater } from '../../core/tables/readLater';
import { settingsOf } from '../../core/tables/simpleRecords';
import { type FamilyLvVo, type FamilyTaskVo, type TbFamilyShare, familyTables } from './tables';
import { FamilyApplyStatus, FamilyPosition, FamilyQuanxian, FamilyTip } from './terms';

const UNRANKED = -1;

export type MyFamily = family.FamilyInfo & {
  /** The player's position. */
  myOffice: number;
  /** His own guild money. */
  myMoney: number;
};

export interface FamilyShareRankVo {
  readonly id: string;
  /** The place, from 1; -1 for the player while he has none. */
  index: number;
  readonly RankInfo: RankInfo;
}

/** The player's guild, what he does in it, and the rules. Whether he has one at all is told by `UserModel`. */
export class FamilyModel extends readLater(familyTables) {
  static get instance(): FamilyModel {
    return single(FamilyModel);
  }

  static sortMember(a: family.FamilyData, b: family.FamilyData): number {
    return (
      Number(!!a.status) - Number(!!b.status) || a.rank - b.rank || b.power - a.power || b.count - a.count
    );
  }

  static sortFamily(a: family.FamilyInfo, b: family.FamilyInfo): number {
    return b.zhandouli - a.zhandouli || b.lv - a.lv || b.count - a.count;
  }

  /** The newest first. */
  static sortEvent(a: Pick<family.FamilyItemData, 'time'>, b: Pick<family.FamilyItemData, 'time'>): number {
    return b.time - a.time;
  }

  /** The key of a red dot. */
  readonly Family_Invite = 'Family_Invite';

  myFamily: MyFamily | undefined;
  memberDatas: family.FamilyData[] | undefined;
  applyDatas: family.FamilyData[] | undefined;
  familyEventList: family.FamilyItemData[] | undefined;
  familyWelcomeInfo: family.SC884_FamilyWelcome | undefined;

  familyDatas: family.FamilyInfo[] | undefined;
  /** The server time before which the player may join no guild. */
  backFamilyTime: number | undefined;
  lastOneKeyApplyTime = 0;
  /** The oldest first. */
  inviteFamilyInfo: family.SC874_NoticebeInvite[] = [];

  /** Not 0 once the day's salary is taken. */
  isAwardSalary: number | undefined;
  /** The activity points, as the guild's salary counts them. */
  curHasHuoYueDu: number | undefined;
  hongbaoList: family.FamilyHongbaoData[] | undefined;
  hongbaoRecordList: family.FamilyHongbaoRecordData[] | undefined;
  /** What the player has taken from red packets today, and the extra that waits for him. */
  hasRewardHongbao: number | undefined;
  exRewardHongbao: number | undefined;

  /** Who has topped up so much today gets the extra. */
  get hasToppedUpForExtra(): boolean {
    return Global.model.user.todayTopUp >= Number(this.familyConfig.hongbaoExtraRechargeCondition);
  }

  taskIds: string[] | undefined;
  /** The place in `taskIds` of the task that is taken; -1 for none. */
  curTaskIndex: number | undefined;
  curTaskData: TaskData | undefined;
  familyTaskCount: number | undefined;
  familyTaskRefreshCount: number | undefined;
  isCompleteOnceTask: boolean | undefined;

  personalFamilyMoney: number | undefined;
  xinfaLevel: number | undefined;

  curfamilyShareValue = 0;
  myFamilyShareRank: FamilyShareRankVo | undefined;
  familyShareList: FamilyShareRankVo[] | undefined;

  private _config: Record<string, string> | undefined;

  /** Goes on with his task: to its monsters while it runs, and then to its reward. */
  goTask() {
    const { id = '', status } = this.curTaskData ?? {};
    if (status === TaskStatusEnum.COMPLETED) Global.model.familyProxy.send879_FamilyTaskSubmit();
    else if (this.familyTask[id]) this.goForTask(this.familyTask[id]);
  }

  /** Leads to where a task is done, and answers whether that may be. He is paid there. */
  goForTask({ id, MagicParam }: FamilyTaskVo): boolean {
    const isAt = (status: TaskStatusEnum) =>
      this.curTaskData?.id === id && this.curTaskData.status === status;
    return Global.model.assist.toLink(Number(MagicParam), true, [], {
      isRunning: () => isAt(TaskStatusEnum.ACCEPTED),
      takeReward: () => isAt(TaskStatusEnum.COMPLETED) && this.goTask(),
    });
  }

  /** Forgets what belongs to the guild that the player was in. */
  clear() {
    this.myFamily =
      this.memberDatas =
      this.applyDatas =
      this.familyEventList =
      this.familyWelcomeInfo =
        undefined;
    this.hongbaoList = this.hongbaoRecordList = undefined;
    this.taskIds = this.curTaskIndex = this.curTaskData = undefined;
    this.myFamilyShareRank = this.familyShareList = undefined;
  }

  // ---------------------------------------------------------------- tables

  get familyConfig(): Record<string, string> {
    return (this._config ??= settingsOf(this.configRows));
  }

  get familyLvArr(): FamilyLvVo[] {
    return Object.values(this.familyLvs).sort((a, b) => a.lv - b.lv);
  }

  /** Of the player's guild. */
  get myLvVo(): FamilyLvVo | undefined {
    return this.myFamily && this.familyLvs[this.myFamily.lv];
  }

  getPositionName(position: number | string): string {
    return this.familyPosition[position]?.name ?? '';
  }

  // ---------------------------------------------------------------- texts

  getFamilyNotice(notice: string): string {
    return notice || this.familyConfig.defaultNotice;
  }

  convertPower(power: number): string {
    if (power > 100_000_000) return Math.floor(power / 1_000_000) / 100 + Lang.get(TEXT_HUNDRED_MILLION);
    return power >= 10_000 ? Math.floor(power / 100) / 100 + Lang.get(TEXT_TEN_THOUSAND) : String(power);
  }

  /** "12/20" */
  getCountText({ count, lv }: family.FamilyInfo): string {
    return `${count}/${this.familyLvs[lv]?.totalNum ?? 0}`;
  }

  // ---------------------------------------------------------------- joining

  getApplyStatus(guild: family.FamilyInfo): FamilyApplyStatus {
    if ((this.backFamilyTime ?? 0) > Global.serverTime) return FamilyApplyStatus.PUNISH;
    if (guild.count >= (this.familyLvs[guild.lv]?.totalNum ?? 0)) return FamilyApplyStatus.FULL;
    if (!this.checkFamilyCondition(guild.applyLevel, guild.applyZhandouli)) return FamilyApplyStatus.CAN_NOT;
    return guild.apply ? FamilyApplyStatus.IS_APPLY : FamilyApplyStatus.NONE;
  }

  checkFamilyCondition(level: number, power: number): boolean {
    const { user } = Global.model;
    return user.lv >= level && (user.userData?.power ?? 0) >= power;
  }

  isRepeatInviteFamily(inviterId: string, familyId: string): boolean {
    return this.inviteFamilyInfo.some(({ realId, id }) => realId === inviterId && id === familyId);
  }

  // ---------------------------------------------------------------- positions

  /** 0, which has no rights, until the guild's record has come. */
  get myOffice(): number {
    return this.myFamily?.myOffice ?? 0;
  }

  checkQuanxian(position: number, right: number): boolean {
    return this.familyPosition[position]?.grants(right) ?? false;
  }

  /** Of the player's own position. */
  hasRight(right: number): boolean {
    return this.checkQuanxian(this.myOffice, right);
  }

  /** For a member in that position. */
  getMemberOptions(position: number): PlayerOption[] {
    const options: PlayerOption[] = ['VIEW_EQUIP', 'ADD_FRIEND', 'ADD_BLACKLIST'];
    if (Global.model.systemPrem.checkSysOpen(GameEnum.ID_TEAM)) options.push('INVITE_TEAM');
    if (position > this.myOffice && this.hasRight(FamilyQuanxian.KICK_MEMBER)) options.push('EXPEL_FAMILY');
    return options;
  }

  /** What the player may give a member in that position. His own stands first, and means handing it over. */
  getMemberPositionOptions(position: number): number[] {
    const { myOffice } = this;
    if (position <= myOffice) return [];
    const lower = Object.values(FamilyPosition).filter((one) => one > myOffice && one !== position);
    return [
      ...(this.hasRight(FamilyQuanxian.TRANSFER_POSITION) ? [myOffice] : []),
      ...(this.hasRight(FamilyQuanxian.EDIT_POSITION) ? lower : []),
    ];
  }

  /** True when the menu may close. */
  optFamilyPosition(id: string, name: string, position: number, chosen: number): boolean {
    return chosen === this.myOffice
      ? this.transferFamilyPosition(id, name, position)
      : this.editFamilyPosition(id, position, chosen);
  }

  editFamilyPosition(id: string, position: number, chosen: number): boolean {
    if (!this.hasRight(FamilyQuanxian.EDIT_POSITION) || chosen < this.myOffice)
      return refuse(FamilyTip.MAY_NOT_APPOINT);
    if (position < this.myOffice) return refuse(FamilyTip.ABOVE_APPOINTING);
    Global.model.familyProxy.send858_familyAppointPosition(id, chosen);
    return true;
  }

  transferFamilyPosition(id: string, name: string, position: number): boolean {
    if (!this.hasRight(FamilyQuanxian.TRANSFER_POSITION)) return refuse(FamilyTip.MAY_NOT_TRANSFER);
    if (position < this.myOffice) return refuse(FamilyTip.ABOVE_TRANSFER);
    const { familyProxy, tips } = Global.model;
    const answered = (yes: boolean) => yes && familyProxy.send862_familyLeaderChange(id);
    tips.showTip(FamilyTip.ASK_TRANSFER, answered, this.getPositionName(this.myOffice), name);
    return true;
  }

  // ---------------------------------------------------------------- activities

  /** Today's. */
  get tasksLeft(): number {
    return Number(this.familyConfig.familyTaskCount) - (this.familyTaskCount ?? 0);
  }

  isHongbaoMax(): boolean {
    return (this.hasRewardHongbao ?? 0) >= Number(this.familyConfig.dayHongbaoMax);
  }

  get hongbaoMoneyName(): string {
    return Global.model.props.getMoneyNameByType(this.familyConfig.hongbaoMoneyType);
  }

  // ---------------------------------------------------------------- sharing

  /** Those that are claimed come last. */
  get familyShareArr(): TbFamilyShare[] {
    return Object.values(this.familyShare).sort((a, b) => a.sort - b.sort);
  }

  setShareRewardState({ id, status }: Pick<family.FamilyShareRewardVo, 'id' | 'status'>) {
    const row = this.familyShare[id];
    if (row) row.status = status;
  }

  setListShareRewardState(states: readonly Pick<family.FamilyShareRewardVo, 'id' | 'status'>[]) {
    for (const state of states) this.setShareRewardState(state);
  }

  setFamilyShareList(ranks: readonly RankInfo[]) {
    this.familyShareList = ranks.map((rank, i) => ({ id: rank.id, index: i + 1, RankInfo: rank }));
    const own = this.familyShareList.find(({ id }) => id === Global.model.user.id);
    if (this.myFamilyShareRank) this.myFamilyShareRank.index = own?.index ?? UNRANKED;
  }

  get curFamilyShareBossName(): string | undefined {
    const { battleBoss, user } = Global.model;
    const rule = Object.values(this.familyShareRule).find((one) => one.holds(user.lv));
    return rule && battleBoss.worldBossVos[rule.monsterType]?.name;
  }
}
