import type { PrivilegeCardData } from '#proto/activity';
import { Global } from '../../core/Global';
import { Single } from '../../core/single';
import { VIPEnum } from './VIPEnum';

/** The privilege cards that the player holds, or has held. */
export class PrivilegeModel extends Single {
  readonly PRIVILEGE_TYPE = VIPEnum.PRIVILEGE_TYPE;
  /** None until the server has told. */
  cards: readonly PrivilegeCardData[] = [];

  /** Whether the card of that type runs. */
  getPrivilegeInfo(type: number): boolean {
    return this.cards.some(({ id, endTime }) => id === type && endTime > Global.serverTime);
  }
}
