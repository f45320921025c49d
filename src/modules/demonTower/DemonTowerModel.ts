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

  /** The last boss has fallen: nobody keeps the top, and nothing is above it. */
  get isTopped(): boolean {
    const isTop = !Global.model.tabBase.tbDemonTowerData[this.storey + 1];
    return this.bossStatus && isTop && !!this.row && !this.row.npcId;
  }

  /** Of what the single claim costs. */
  get tokens(): { name: string; held: number; needed: number } {
    const { props } = Global.model;
    const [itemId = '', count] = this.row?.needToken.split(',') ?? [];
    const name = props.itemVos[itemId]?.name ?? '';
    return { name, held: props.getPropCount(itemId), needed: parseInt(count) || 0 };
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
