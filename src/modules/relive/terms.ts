import type { MapCfgClientVo } from '../../world/scene/MapCfgClientVo';
import { isDungeon } from '../../world/scene/mapKinds';
import type { MonsterTempVo } from '../../world/scene/MonsterTempVo';

/** What a map offers: its `reviveType`. */
export const ReviveType = { both: 0, pointOnly: 1, spotOnly: 2 } as const;

/**
 * Of what it has just lost, a boss has so much back when somebody whom it has felled gets up, unless he pays for that or another
 * fights it then. Who only walks away finds it as it was.
 */
export const RECOVERED = { share: 0.5, words: '一半' } as const;
/** Not those of the halls and dungeons: they may take many lives to fell. */
export const mayRecover = (
  { subType }: Pick<MonsterTempVo, 'subType'>,
  map: Pick<MapCfgClientVo, 'copyType'> | undefined,
) => !subType && !isDungeon(map);
