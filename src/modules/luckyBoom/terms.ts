import { names } from '../../core/names';
/** Its windows. */
export const LUCKYBOOMDROP = 'LuckyBoom_drop';
export const LUCKYBOOM = 'LuckyBoom_hud';

/** The system of the windfalls. */
export const ID_BIGBOMM_ICON = 30_120;

/**
 * How much more energy still brings a drop today: `earned` counts those that have come already, `energy` is what the
 * next one has.
 */
export const usefulEnergy = (earned: number, energy: number, limit: number, ring: number) =>
  Math.max(0, (limit - earned) * ring - energy);

/** The settings with the texts that describe it, and with the ways to more, as label and link. */
export const LuckySetting = names(['luckyequip', 'access']);
