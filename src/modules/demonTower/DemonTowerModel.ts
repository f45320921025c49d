import { GameEnum } from '../../core/GameEnum';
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

  /** Nothing is left to do on the storey but to claim its reward for tokens, which leads up. */
  get isDone(): boolean {
    const { held, needed } = this.tokens;
    return this.bossStatus && !!this.row?.npcId && held >= needed;
  }

  goToKeeper() {
    if (this.row?.npcId) Global.model.assist.exeLink(GameEnum.MOVE_NPC, [this.row.npcId]);
  }
}
