import { TaskStatusEnum } from '#proto/task';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import {
  HuoYueDuTaskMainEnum as Main,
  type HuoyueduTaskVo,
  useServerBuyCountType,
  useServerLeftCountType,
} from './tables';

/** Of a task whose entries the server counts: what the player can still do today. */
export const BuyStatus = { LEFT: 0, CAN_BUY: 1, NEEDS_NOBILITY: 2, NOTHING: 3 } as const;

/** The allowances of the nobility that add purchases to a main type, as `copyWithNoble` numbers them. */
export const buyCountTypeToGuizuMap: Record<number, readonly number[] | undefined> = {
  [Main.MATERIALCOPY]: [4, 5, 6, 7, 8],
  [Main.ARENA]: [9],
  [Main.EXPCOPY]: [3],
  [Main.WORLDBOSS]: [1],
  [Main.ABYSSBOSS]: [2],
};

/** What is added to `sort`, by `buyStatus` and by `status`. */
const BUY_ORDER = [1000, 1100, 1200, 3000];
const STATUS_ORDER = [100, 1000, 0, 3000];

/** A daily task with what the server has told of it. */
export class HuoyueduTaskViewVo {
  readonly id: number;
  readonly sort: number;
  status: TaskStatusEnum;
  /** Times done today. */
  count = 0;
  buyStatus: number = BuyStatus.LEFT;
  /** Entries left; or purchases left; or the further purchases of a noble level, and that level. */
  countInfo: number[] = [];

  constructor(readonly baseData: HuoyueduTaskVo) {
    this.id = baseData.id;
    this.sort = baseData.sort;
    this.status = baseData.isOpen ? TaskStatusEnum.ACCEPTED : TaskStatusEnum.NONE;
  }

  get hasServerCount(): boolean {
    return useServerLeftCountType.includes(this.baseData.taskMainType);
  }

  /** Rewards to claim first, what is over last. */
  get realSort(): number {
    return this.sort + (this.hasServerCount ? BUY_ORDER[this.buyStatus] : STATUS_ORDER[this.status]);
  }

  setCounts(left: number, buyable: number) {
    [this.buyStatus, ...this.countInfo] = this.judge(left, buyable);
  }

  private judge(left: number, buyable: number): [buyStatus: number, ...countInfo: number[]] {
    const { taskMainType } = this.baseData;
    if (left) return [BuyStatus.LEFT, left];
    if (!useServerBuyCountType.includes(taskMainType)) return [BuyStatus.NOTHING, 0];
    if (buyable) return [BuyStatus.CAN_BUY, buyable];

    const { noble } = Global.model;
    const steps = (buyCountTypeToGuizuMap[taskMainType] ?? [])
      .flatMap((column) => noble.copyWithNoble[column] ?? [])
      .filter((allowance) => contributions.dungeonsWithAllowance?.[allowance]?.isOpen() ?? true)
      .map((allowance) => noble.getGuiziAddInfoByType(allowance))
      .filter(([more]) => more > 0);
    if (!steps.length) return [BuyStatus.NOTHING, 0];
    const lowest = Math.min(...steps.map(([, lv]) => lv));
    const total = steps.reduce((sum, [more, lv]) => sum + (lv === lowest ? more : 0), 0);
    return [BuyStatus.NEEDS_NOBILITY, total, lowest];
  }
}
