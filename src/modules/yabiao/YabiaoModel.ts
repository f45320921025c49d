import type { TaskStatusEnum } from '#proto/task';
import { readLater } from '../../core/tables/readLater';
import { type YabiaoConfig, yabiaoTables, type YabiaoTempVo } from './tables';
import { payOf } from './terms';

/** The escort, as the server has told it. */
export class YabiaoModel extends readLater(yabiaoTables) {
  curQuality = 0;
  leftCount = 0;
  startTime = 0;
  /** `ACCEPTED` while an escort is under way; none until the server has told. */
  status: TaskStatusEnum | undefined;
  /** Percent of the reward that robbers have taken. */
  lost = 0;
  /** Robbers bar the cart's way. */
  isHeld = false;
  /** The tile where the server has last seen the cart, once the player was away from it. */
  biaochePos: { readonly mapId: string; readonly x: number; readonly y: number } | undefined;

  private _byQuality: Record<number, YabiaoTempVo | undefined> | undefined;

  get yabiaoVos(): Record<number, YabiaoTempVo | undefined> {
    return (this._byQuality ??= Object.fromEntries(this.yabiaoArrs.map((row) => [row.quality, row])));
  }

  get yabiaoConfig(): YabiaoConfig {
    return this.configRows[0];
  }

  get cart(): YabiaoTempVo | undefined {
    return this.yabiaoVos[this.curQuality];
  }

  /** What it pays as it is now: money and prestige. */
  get pay(): string[] {
    return this.cart ? payOf(this.cart, this.lost) : [];
  }
}
