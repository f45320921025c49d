import { SpriteTypeEnum } from '#proto/base';
import type { Place } from '../../../src/core/helpers/tiles';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import type { SpriteInfo } from '../scene/Sprite';
import type { Traveller } from '../scene/Traveller';
import { rowsOf } from '../tables';
import { Companion } from './Companion';

/** Of its owner's speed. */
const SPEED = 1.15;

/** It fetches its owner's loot. */
export class Elf extends Companion {
  readonly pace = this.owner.speed * SPEED;

  /** `look`: a row of the elves' table. */
  constructor(
    owner: Traveller,
    readonly look: number,
  ) {
    super(owner, { x: 5, y: 2 });
  }

  get mayFetch(): boolean {
    return !!rowsOf(sharedTables.tbMapPublicData)[this.map.facts.id]?.isElvesCanDrop;
  }

  /** It flies over everything, but only to where one can stand. */
  protected canGo(leg: readonly Place[]): boolean {
    return leg.every(({ x, y }) => !this.map.ground.grid.isSolid(x, y));
  }

  describe(): SpriteInfo {
    const { commonData, player, look, pace } = this;
    return {
      type: SpriteTypeEnum.ELF,
      elfData: { commonData, playerId: player.id, avatarElfId: look, moveSpeed: pace },
    };
  }
}
