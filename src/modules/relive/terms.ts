import type { MapCfgClientVo } from '../../world/scene/MapCfgClientVo';
import { isDungeon } from '../../world/scene/mapKinds';
import type { MonsterTempVo } from '../../world/scene/MonsterTempVo';

/** What a map offers: its `reviveType`. */
export const ReviveType = { both: 0, pointOnly: 1, spotOnly: 2 } as const;

/**
 * Of what it has just lost, a boss has so much back from who has fallen and gets up elsewhere, if nobody else who has hurt it is
 * there. Who only walks away, or gets up where he fell, finds it as it was.
 */
export const RECOVERED = { share: 0.9, words: '九成' } as const;
/** Not those of the halls and dungeons: they may take many lives to fell. */
export const mayRecover = (
  { subType }: Pick<MonsterTempVo, 'subType'>,
  map: Pick<MapCfgClientVo, 'copyType'> | undefined,
) => !subType && !isDungeon(map);
