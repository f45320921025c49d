import { Global } from '../../../core/Global';
import { checkIsEnough } from '../../../core/helpers/requirements';
import type { TbElvesBase } from '../../../core/tables/TbElvesBase';

export class PetElvesVo {
  /** Their current row. */
  ID: number;
  /** They are owned. */
  isActivation: boolean;
  /** By `skillID`: not 0 while active; for a skill that runs out, its end in server time. */
  skillData: Record<string, number | undefined> = {};
  /** The player leaves picking up to them. */
  playerNoPickItem = false;
  isActivateLevelUp = false;

  /** `elfId`: their row, or 0 for who has none. */
  constructor(elfId: number) {
    this.isActivation = elfId > 0;
    this.ID = this.isActivation ? elfId : 1;
  }

  /** Without a row of their own they look as at the start. */
  get baseData(): TbElvesBase {
    const rows = Global.model.tabBase.tbElvesBaseData;
    return rows[this.ID] ?? rows[1];
  }

  get nextData(): TbElvesBase | undefined {
    return Global.model.tabBase.tbElvesBaseData[this.ID + 1];
  }

  get isCanUp(): boolean {
    const { costType, costValue } = this.baseData;
    return !!this.nextData && checkIsEnough([costType], [costValue]);
  }
}
