import type { ElfData } from '#proto/common';
import { besideOwner } from './besideOwner';
import { SceneEntityData } from './SceneEntityData';

/** What an elf is doing (`curState`). */
export const ElvesState = { idle: 0, pick: 1, back: 2, follow: 3 } as const;

/** An elf: it follows a player and fetches what drops. */
export class SceneElvesData extends SceneEntityData<ElfData> {
  override get moveSpeed(): number {
    return besideOwner(this.data.playerId, this.data.moveSpeed);
  }
  override set moveSpeed(value: number) {
    this.data.moveSpeed = value;
  }
  get curState(): number {
    return this.data.curState;
  }
  set curState(value: number) {
    this.data.curState = value;
  }
}
