import type { MonsterData, PlayerData } from '#proto/common';
import { PropertyType } from '#proto/property';
import { SceneEntityData } from './SceneEntityData';

/** A player, or a robot of the arena, which the server describes as a monster. */
export class ScenePlayerData extends SceneEntityData<PlayerData | MonsterData> {
  override get player(): PlayerData | undefined {
    return this.data.$typeName === 'msg.common.PlayerData' ? this.data : undefined;
  }

  override get templateId(): string {
    return this.data.$typeName === 'msg.common.MonsterData' ? this.data.templateId : '';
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

  /** His home server. */
  get serverId(): string {
    return this.player?.serverId ?? '';
  }
  get areaId(): number {
    return this.player?.areaId ?? 0;
  }
  get specialPoint(): number {
    return this.player?.specialPoint ?? 0;
  }
  get combat(): number {
    return this.player?.combat ?? 0;
  }
  /** He is fighting another player. */
  get pkCombat(): boolean {
    return this.player?.pkCombat ?? false;
  }
  /** What killing other players has brought upon him. */
  get pkValue(): number {
    return this.player?.pkValue ?? 0;
  }
  get pkvalue(): number {
    return this.player?.pkValue ?? 0;
  }
  set pkvalue(value: number) {
    if (this.player) this.player.pkValue = value;
  }
  /** Rage. */
  get nuqi(): number {
    return this.player?.nuqi ?? 0;
  }
  set nuqi(value: number) {
    if (this.player) this.player.nuqi = value;
  }
  /** His pet and his elf are out; 0 when they are not. */
  get petout(): number {
    return this.player?.petOut ?? 0;
  }
  set petout(value: number) {
    if (this.player) this.player.petOut = value;
  }
  get elfout(): number {
    return this.player?.elfOut ?? 0;
  }
  set elfout(value: number) {
    if (this.player) this.player.elfOut = value;
  }

  get isRide(): boolean {
    return !!this.base[PropertyType.isRideHorse];
  }

  override get pickItem(): number {
    return this.player?.pickItem ?? 0;
  }
  override set pickItem(value: number) {
    if (this.player) this.player.pickItem = value;
  }
}
