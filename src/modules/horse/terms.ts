// What the client and the realm agree on.
import type { Attribute } from '../../core/attributes/AttributeModel';
import { PropertyType } from '../../core/attributes/PropertyType';
import { GameEnum } from '../../core/GameEnum';
import type { TbHorse } from './tables';

/** Its window. */
export const HORSE_SUIT = 'HorseSuit';

export const horseSystems = { window: GameEnum.ID_Horse, mounts: 23_121, skins: 23_122 } as const;

export const horseDots = { up: 'Horse_up', suit: 'Horse_suit', skins: 'Horse_1' } as const;

/** The two effects of a suit node. The first counts in hundredths of a percent; the second names its attributes. */
export const suitBuffs = { damage: 'SK_horseSuitBuff1', attributes: 'SK_horseSuitBuff2' } as const;

/** The worn type while a skin is worn, and the other way round. */
export const NONE_WORN = -1;

export const isSpeed = ({ key }: Attribute) => key === PropertyType.MOVESPEED;

/** Nobody gets on dead, or in a fight with another player. Off he may always. */
export const mayMount = (he: { death: boolean; pkCombat: boolean }) => !he.death && !he.pkCombat;

type Rows = Readonly<Record<number, TbHorse | undefined>>;

/** The row that a filled bar leads to. The last one may have a bar to fill, too. */
export function rowAfter(rows: Rows, { id, horseId }: TbHorse): TbHorse | undefined {
  const next = rows[id + 1];
  return next?.horseId === horseId ? next : undefined;
}

interface Stand {
  readonly rowId: number;
  readonly progress: number;
}

/** What a promotion has gained, over all bars that it has filled. */
export function gainBetween(rows: Rows, from: Stand, to: Stand): number {
  let gain = to.progress - from.progress;
  for (let id = from.rowId; id < to.rowId; id++) gain += rows[id]?.totalValue ?? 0;
  return Math.max(0, gain);
}

export const TIP_HORSE_RULES = 820;
export const HORSE_STARS = 5;
