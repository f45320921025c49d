import type { SC2610_ArenaInfo, SC2611_ArenaMatch } from '#proto/arena';
import { SpriteSexEnum } from '#proto/base';
import type { SC1066_CopyFightResult } from '#proto/copymap';
import type { HuoYueDuTaskData } from '#proto/huoyuedu';
import type { SC2360_GetShenWeiInfo } from '#proto/shenbing';
import type { RecoveryData } from '#proto/welfare';
import { ActivityIds } from '../../core/ActivityIds';
import { Global } from '../../core/Global';
import { single } from '../../core/single';
import { nested, rewards } from '../../core/tables/derived';
import { readLater } from '../../core/tables/readLater';
import type { TbArenaLevel } from '../../core/tables/TbArenaLevel';
import type { TbArenaRobot } from '../../core/tables/TbArenaRobot';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import type { HuodongTempVo } from './HuodongTempVo';
import { HuoyueduTaskViewVo } from './HuoyueduTaskViewVo';
import { BOUNTY_TASK_TYPE, DailyDot, dailyTables, type GodPowerVo } from './tables';

type TaskNews = Pick<HuoYueDuTaskData, 'id' | 'status' | 'completedCount'>;

const TIP_NOT_OPEN = 1584;
const TELLS_WHEN_CLOSED: readonly string[] = [
  ActivityIds.SIEGE,
  ActivityIds.SIEGE_AGAIN,
  ActivityIds.GUILD_FEAST,
];
const TRACKED_TASKS = 3;
/** So many offices ahead are searched for one with a second reward. */
const OFFICES_AHEAD = 19;
/** The bounty that stands for a band of levels, the highest first. */
const BOUNTY_BANDS = [
  [600, 'TD041'],
  [500, 'TD031'],
  [400, 'TD021'],
  [300, 'TD011'],
  [200, 'TD001'],
] as const;
const FIRST_GOD_POWER_BUFF = 'SK_shenwei1';

/** What the server has told of the day's play: activity points, timed activities, god power, the arena, recovery. */
export class DailyModel extends readLater(dailyTables) {
  static get instance(): DailyModel {
    return single(DailyModel);
  }

  // ---------------------------------------------------------------- activity points

  curOfficeLv = -1;
  curOfficeAwardIndex = -1;
  /** The points of all days, and of this one. */
  curTotalHuoyuedu = -1;
  dailyHuoyuedu = -1;
  /** The chests that were claimed today, by their `value`. */
  dayRewardMark: readonly number[] = [];
  /** The points as the guild's salary counts them. */
  curHasHuoYueDu: number | undefined;

  private _tasks: Map<number, HuoyueduTaskViewVo> | undefined;

  /** The counts are by task. A task that they leave out keeps what it had. */
  initTaskDatas(
    taskList: readonly TaskNews[],
    left: ReadonlyMap<number, number>,
    buyable: ReadonlyMap<number, number>,
  ) {
    const tasks = (this._tasks ??= new Map(
      Object.values(this.huoyueduTaskVos)
        .filter(({ sort }) => sort)
        .map((row) => [row.id, new HuoyueduTaskViewVo(row)]),
    ));
    for (const [id, count] of left) {
      const task = tasks.get(id);
      if (task?.hasServerCount) task.setCounts(count, buyable.get(id) ?? 0);
    }
    for (const { id, status, completedCount } of taskList) {
      const task = tasks.get(id);
      if (!task) continue;
      if (task.baseData.taskType === BOUNTY_TASK_TYPE)
        Global.model.bountyTask.bountyTaskCount = completedCount;
      if (task.baseData.isOpen) task.status = status;
      task.count = completedCount;
    }
  }

  updateTaskDatas({ id, status, completedCount }: TaskNews) {
    const task = this._tasks?.get(id);
    if (!task) return;
    task.status = status;
    task.count = completedCount;
  }

  /** None before the server has told. */
  get taskDatas(): HuoyueduTaskViewVo[] {
    return [...(this._tasks?.values() ?? [])].sort((a, b) => a.realSort - b.realSort);
  }

  get taskTrackDatas(): HuoyueduTaskViewVo[] | undefined {
    if (!this._tasks) return undefined;
    return [...this._tasks.values()]
      .filter(({ baseData: row, count }) => row.isInTask && row.isOpen && count !== row.count)
      .sort((a, b) => a.baseData.index - b.baseData.index)
      .slice(0, TRACKED_TASKS);
  }

  getTaskCount(id: number): number {
    return this._tasks?.get(id)?.count ?? 0;
  }

  /** The points that a timed activity brings. */
  getLimitActivity(id: string): number {
    return Object.values(this.huoyueduTaskVos).find((row) => row.condition_params === id)?.add ?? 0;
  }

  /** Of the chests, ascending. */
  get awardValues(): number[] {
    return Object.values(this.huoyueduAwardVos).map(({ value }) => value);
  }

  get nexOfficeAwardIndex(): number | undefined {
    const ahead = Array.from({ length: OFFICES_AHEAD }, (_, i) => this.curOfficeAwardIndex + i + 1);
    return ahead.find((index) => this.huoyueduVos[index]?.officeAward.length);
  }

  checkOfflineHongdian() {
    const waits = (Global.model.user.userData?.offlineRevenueTotalTime ?? 0) > 0;
    HongdianManager.instance.updateHongdianList([{ key: DailyDot.OFFLINE, value: waits ? 1 : 0 }]);
  }

  /** Nothing below the first band. */
  get bountyTaskreward() {
    const { bountyTask, user } = Global.model;
    const [, id = ''] = BOUNTY_BANDS.find(([level]) => user.lv >= level) ?? [];
    const row = bountyTask.getTaskRow(id);
    return row ? rewards(row.rewardIF, row.rewardPars) : [];
  }

  // ---------------------------------------------------------------- timed activities

  /** Activities whose buttons the server has closed. */
  readonly serverCloseStatus = new Set<string>();

  /** As the list of timed activities shows them, whatever the player's level. */
  get huodongArrs(): HuodongTempVo[] {
    return Object.values(this.huodongVos)
      .filter((row) => row.isShow !== '0' && row.checkOpenServerTime())
      .sort((a, b) => a.sort - b.sort);
  }

  checkIsOpen(id: string, isShowTip = false): boolean {
    const isOpen = !!this.huodongVos[id]?.isOpen;
    if (!isOpen && isShowTip && TELLS_WHEN_CLOSED.includes(id)) Global.model.tips.showTip(TIP_NOT_OPEN);
    return isOpen;
  }

  get nowShobakHuodong(): HuodongTempVo | undefined {
    return this.running(ActivityIds.SIEGE) ?? this.running(ActivityIds.SIEGE_AGAIN);
  }

  get nextShobakTime(): string {
    return (
      this.huodongVos[ActivityIds.SIEGE].nextOpenTime || this.huodongVos[ActivityIds.SIEGE_AGAIN].nextOpenTime
    );
  }

  get nowYabiao(): boolean {
    return this.checkIsOpen(ActivityIds.ESCORT);
  }

  get nowGoldGodHuodong(): HuodongTempVo | undefined {
    return this.running(ActivityIds.GOLD_GOD);
  }

  get nowDemonTowerActivity(): HuodongTempVo | undefined {
    return this.running(ActivityIds.DEMON_TOWER);
  }

  get nowBubblePoint(): HuodongTempVo | undefined {
    return this.running(ActivityIds.BUBBLE_POINT);
  }

  /** An activity while it is open; its `closeTime` is then up to date. */
  running(id: string): HuodongTempVo | undefined {
    return this.checkIsOpen(id) ? this.huodongVos[id] : undefined;
  }

  // ---------------------------------------------------------------- god power

  godPowerData: Pick<SC2360_GetShenWeiInfo, 'level' | 'exp'> | undefined;

  godPowerInfoInit(reply: SC2360_GetShenWeiInfo) {
    this.godPowerData = reply;
  }

  getCurLv(): number {
    return this.godPowerData?.level ?? 0;
  }

  getNextLv(): number {
    return this.getCurLv() + 1;
  }

  getMaxLv(): number {
    return Object.values(this.godPowerVos).at(-1)?.lv ?? 0;
  }

  getVoByLv(lv: number): GodPowerVo | undefined {
    return this.godPowerVos[Math.min(lv, this.getMaxLv())];
  }

  getPreviewArr(): GodPowerVo[] {
    return Object.values(this.godPowerVos).slice(1);
  }

  getTitleByLv(lv: number): string {
    return lv ? `${Global.uiModulesPath}daily/S${lv}.png` : '';
  }

  /** The bonus of a level, as a fraction. */
  getBuffValue(lv = this.getCurLv()): string {
    const [buffId] = (this.getVoByLv(lv)?.effect_param || FIRST_GOD_POWER_BUFF).split(',');
    return Global.model.buffConfig.getResByID(buffId)?.effectFirstMagicParam.split(';')[0] ?? '0';
  }

  // ---------------------------------------------------------------- the arena

  /** The tiers, as `level` of the arena's table numbers them. */
  readonly arenaCopper = 1;
  readonly arenaSilver = 2;
  readonly arenaGold = 3;
  readonly arenaKing = 4;
  /** In `matchRule`: a group of robots follows. */
  readonly arenaTypeRobot = '1';

  arenaInitInfo: SC2610_ArenaInfo | undefined;
  arenaMatchInfo: SC2611_ArenaMatch | undefined;
  /** Those who slide by in a match, the opponent last: robots by their ids, a player by the reply. */
  arenaMatchPlayer: (string | SC2611_ArenaMatch)[] | undefined;
  arenaResult: SC1066_CopyFightResult | undefined;
  isMatching = false;

  /** The first row of each tier. */
  getArenaLevelAward(): TbArenaLevel[] {
    const firsts: TbArenaLevel[] = [];
    for (const row of Object.values(Global.model.tabBase.tbArenaLevelData))
      if (row.level > (firsts.at(-1)?.level ?? 0)) firsts.push(row);
    return firsts;
  }

  /** The group of robots for the player's level in the arena. */
  getRobotId(): number {
    const rules = Global.model.tabBase.tbArenaLevelData[this.arenaInitInfo?.id ?? 0]?.matchRule ?? '';
    return Number(nested(rules, '|', '#').find(([type]) => type === this.arenaTypeRobot)?.[1] ?? 1);
  }

  getVoByRobotId(id: string): TbArenaRobot | undefined {
    return Object.values(Global.model.tabBase.tbArenaRobotData).find((row) => row.templateIds.includes(id));
  }

  /** Also by the id of its monster. */
  getSexByRobotId(id: string): number {
    const groups = Object.values(Global.model.tabBase.tbArenaRobotData);
    for (const column of ['templateIds', 'realTemplateIds'] as const) {
      const group = groups.find((row) => row[column].includes(id));
      if (group) return Number(group.sexs[group[column].indexOf(id)]);
    }
    return SpriteSexEnum.female;
  }

  getRoleImgBySex(sex: number): string {
    return `${Global.uiModulesPath}daily/character0${sex === SpriteSexEnum.female ? 1 : 2}.png`;
  }

  inLimitMap(mapId: string | number): boolean {
    const ids = Global.model.tabBase.tbArenaConfigData.limitMap?.content ?? '';
    return ids.split(/[,;|#]/).includes(String(mapId));
  }

  // ---------------------------------------------------------------- recovery

  /** What can be bought back of the days that were missed, by its id. */
  readonly resourceDic = new Map<number, RecoveryData>();
}
