import type { MonsterTempVo } from '../../world/scene/MonsterTempVo';

/** What a map offers: its `reviveType`. */
export const ReviveType = { both: 0, pointOnly: 1, spotOnly: 2 } as const;

/** Of what it has just lost, a boss of the open land has so much back as soon as all who fought it lie dead. */
export const RECOVERED = { share: 0.9, words: '九成' } as const;
/** Those of the halls: they keep their wounds. */
export const isForMany = ({ subType }: Pick<MonsterTempVo, 'subType'>) => !!subType;
