import { Global } from '../../core/Global';
import type { TbDemonTower } from './tables';

export class DemonTowerModel {
  /** The server has told of a storey. */
  dataInit = false;
  /** The server time at which the activity ends. */
  endTime = 0;
  storey = 0;
  /** The storey's reward may be claimed. */
  bossStatus = false;

  get row(): TbDemonTower | undefined {
    return Global.model.tabBase.tbDemonTowerData[this.storey];
  }

  /** The last boss has fallen: nobody keeps the top. */
  get isTopped(): boolean {
    return this.bossStatus && !!this.row && !this.row.npcId;
  }

  /** Of what the single claim costs. */
  get tokens(): { held: number; needed: number } {
    const [itemId = '', count] = this.row?.needToken.split(',') ?? [];
    return { held: Global.model.props.getPropCount(itemId), needed: parseInt(count) || 0 };
  }
}
