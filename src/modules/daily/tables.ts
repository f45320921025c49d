import { Global } from '../../core/Global';
import { derivedAttributes, nested, rewards } from '../../core/tables/derived';
import { str, u32, u8 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { HuodongTempVo } from './HuodongTempVo';

/** `taskMainType` of a daily task. */
export const HuoYueDuTaskMainEnum = {
  BOUNTYTASK: 0,
  MATERIALCOPY: 1,
  PERSIONBOSS: 2,
  WELFAREBOSS: 3,
  ARENA: 4,
  EXPCOPY: 5,
  WORLDBOSS: 6,
  ABYSSBOSS: 7,
  DIAMONDSSHOP: 8,
  FAMILYSHOP: 9,
  BOSSOFFERREWARD: 10,
  DIAMONDSCOPY: 11,
  VIPTASK: 12,
  DEMONTOWER: 13,
  KILLDRAGON: 14,
  DIAMONDSGOD: 15,
  BESTINWORLD: 16,
  EVERYDAYLOGIN: 17,
  ESCORT: 18,
} as const;

const { MATERIALCOPY, PERSIONBOSS, WELFAREBOSS, ARENA, EXPCOPY, WORLDBOSS, ABYSSBOSS } = HuoYueDuTaskMainEnum;

/** Main types of which the server tells how many are left today; and those of which more can be bought. */
export const useServerLeftCountType: readonly number[] = [
  MATERIALCOPY,
  PERSIONBOSS,
  WELFAREBOSS,
  ARENA,
  EXPCOPY,
  WORLDBOSS,
  ABYSSBOSS,
];
export const useServerBuyCountType: readonly number[] = [MATERIALCOPY, ARENA, EXPCOPY, WORLDBOSS, ABYSSBOSS];

/** The tabs of the daily window, and the red dots of some. */
export const dailySystems = {
  tasks: 22_100,
  timed: 22_101,
  arena: 22_102,
  recovery: 22_103,
  offline: 22_104,
} as const;
export const DailyDot = { TASKS: 'Daily_0' } as const;

/** `count` of a task whose times are not shown. */
export const UNCOUNTED = 99_999;
/** `type` of message 724. */
export const HuoyueduOpt = { RISE: 0, CHEST: 2, TASK: 3 } as const;

const awards = (kinds: string, params: string) => (kinds ? rewards(kinds.split(';'), nested(params)) : []);

/** A medal: a rung of the ladder that activity points lead up. */
export class HuoyueduVo extends record(
  {
    id: u32,
    /** Its tier, which has a picture, and the number beside that. */
    phase: u32,
    grade: u32,
    name: str,
    /** All the points that the rise to the next one needs. */
    need: u32,
    magicName: str,
    magicPar: str,
    rewardMagicName: str,
    rewardMagicPar: str,
    /** A second set of rewards, which few have. */
    rewardMagicName1: str,
    rewardMagicPar1: str,
    res: str,
    /** Its medal. */
    res_yin: str,
  },
  {
    ...derivedAttributes,
    awardItems: (row) => awards(row.rewardMagicName, row.rewardMagicPar),
    officeAward: (row) => awards(row.rewardMagicName1, row.rewardMagicPar1),
  },
) {}

/** A daily task. */
export class HuoyueduTaskVo extends record(
  {
    id: u32,
    name: str,
    taskMainType: u32,
    /** 0 for one without a count. */
    taskType: u32,
    /** The word and the parameters of the link that leads to it. */
    task_trace: str,
    task_trace_param: str,
    /** "checkLv" with a level; else the parameter may name the timed activity whose points these are. */
    conditions: str,
    condition_params: str,
    /** How often a day, or `UNCOUNTED`. */
    count: u32,
    /** Points for each time. */
    add: u32,
    /** 0 for one that is never shown. */
    sort: u32,
    icon: str,
    describe: str,
    /** "item,count;…" */
    rewardPar: str,
    /** 1: its row carries a label. */
    showType: u32,
    /** Whether a task tracker may list it, in which place, and with which title and link text. */
    isInTask: u8,
    index: u8,
    preTask: str,
    taskNanme: str,
  },
  { reward: (row) => row.rewardPar.split(';') },
) {
  /** From which level on it can be done: its own, or that of its timed activity. */
  levelAmong(activities: Record<string, HuodongTempVo | undefined>): number {
    const { conditions, condition_params: param } = this;
    return Number(conditions === 'checkLv' ? param : (activities[param]?.openLv ?? 0));
  }

  get level(): number {
    return this.levelAmong(Global.model.daily.huodongVos);
  }

  get isOpen(): boolean {
    return Global.model.user.lv >= this.level;
  }

  /** `icon` is a system icon, with or without its ending. */
  get iconUrl(): string {
    return this.icon && Global.sysIcon + (this.icon.includes('.') ? this.icon : `${this.icon}.png`);
  }

  /** Its points come with each time. What is done but once a day pays them when it is claimed. */
  get paysEachTime(): boolean {
    return this.count > 1 || useServerLeftCountType.includes(this.taskMainType);
  }

  get isTasktype(): boolean {
    return this.taskType !== 0;
  }
}

/** A chest that the points of a day open. */
export class HuoyueduAwardVo extends record(
  { value: u32, rewardMagicName: str, rewardMagicPar: str },
  {
    rewardPar: (row) => row.rewardMagicPar.split(';'),
    awardItems: (row) => awards(row.rewardMagicName, row.rewardMagicPar),
  },
) {}

export const dailyTables = {
  huoyueduVos: byKey('huoyuedu_1', HuoyueduVo),
  huoyueduTaskVos: byKey('huoyuedu_2', HuoyueduTaskVo),
  huoyueduAwardVos: byKey('huoyuedu_3', HuoyueduAwardVo, 'value'),
  huodongVos: byKey('huodong_1', HuodongTempVo),
};
