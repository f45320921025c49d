import type { MonsterTempVo } from '../../world/scene/MonsterTempVo';

/** What a map offers: its `reviveType`. */
export const ReviveType = { both: 0, pointOnly: 1, spotOnly: 2 } as const;

/** Of what it has just lost, a boss of the open land has so much back once who fell alone before it has gone to the revive point. */
export const RECOVERED = 0.5;
/** Those of the halls are for many, and keep their wounds. */
export const keepsWounds = ({ subType }: Pick<MonsterTempVo, 'subType'>) => !!subType;
