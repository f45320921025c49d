// What the client and the realm agree on.
import { GameEnum } from '../../core/GameEnum';

/** Its window. */
export const HORSE_SUIT = 'HorseSuit';

export const horseSystems = { window: GameEnum.ID_Horse, mounts: 23_121, skins: 23_122 } as const;

export const horseDots = { up: 'Horse_up', suit: 'Horse_suit', skins: 'Horse_1' } as const;

/** The two effects of a suit node. The first counts in hundredths of a percent; the second names its attributes. */
export const suitBuffs = { damage: 'SK_horseSuitBuff1', attributes: 'SK_horseSuitBuff2' } as const;

/** The worn type while a skin is worn, and the other way round. */
export const NONE_WORN = -1;

export const TIP_HORSE_RULES = 820;
export const HORSE_STARS = 5;
