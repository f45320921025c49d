import type { MonsterData, PlayerData } from '#proto/common';
import { EIGHTH, SceneEntityData } from './SceneEntityData';

/** A player, or a robot of the arena, which the server describes as a monster. */
export class ScenePlayerData extends SceneEntityData<PlayerData | MonsterData> {
  override get player(): PlayerData | undefined {
    return this.data.$typeName === 'msg.common.PlayerData' ? this.data : undefined;
  }

  override get templateId(): string {
    return this.data.$typeName === 'msg.common.MonsterData' ? this.data.templateId : '';
  }

  /** The server tells which way robots look, but not players. */
  override get direction(): number {
    return this.data.$typeName === 'msg.common.MonsterData' ? this.data.direction * EIGHTH : 0;
  }

  /** 1 warrior, 2 mage, 3 Taoist. */
  override get vocation(): number {
    return this.data.vocation;
  }

  /** 0 for men, 1 for women. */
  override get sex(): number {
    return this.data.sex;
  }

  override get teamId(): string {
    return this.player?.teamId ?? '';
  }

  override get pickItem(): number {
    return this.player?.pickItem ?? 0;
  }
  override set pickItem(value: number) {
    if (this.player) this.player.pickItem = value;
  }
}
