import type { MonsterData, PlayerData } from '#proto/common';

/** Whom automatic play may attack. */
export const ENMITY_TYPE_PLAYER = 1;
export const ENMITY_TYPE_MON = 2;

/** Somebody in view whom automatic play may choose to attack. */
export class EnmityVo {
  // Set by each scoring.
  /** For being what the main task asks for. */
  appointDstV = 0;
  /** Tiles: how far the search goes. */
  findMaxPos = 0;
  /** For being near; below 0 beyond the search. */
  enmityDstV = 0;
  ignore = false;
  /** The highest wins; 0 never does. */
  allEnmity = 0;

  constructor(
    readonly id: string,
    readonly data: PlayerData | MonsterData,
    /** `ENMITY_TYPE_PLAYER` or `ENMITY_TYPE_MON`. */
    readonly enmityType: number,
    readonly enmityBV: number,
  ) {}

  /** Beyond the search only who is named counts: or a fight left alone would stray over the whole map. */
  upDatecalcEnmity() {
    const isOut = this.ignore || (this.enmityDstV < 0 && !this.appointDstV);
    this.allEnmity = isOut ? 0 : this.enmityBV + this.appointDstV + this.enmityDstV;
  }
}
