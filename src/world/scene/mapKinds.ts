// What a map lets one do, by its row. The client shows it, and the server holds to it.
import { GameEnum } from '../../core/GameEnum';
import type { MapCfgClientVo } from './MapCfgClientVo';

type Row<Field extends keyof MapCfgClientVo> = Partial<Pick<MapCfgClientVo, Field>> | undefined;

/**
 * A dungeon, the lair of a boss, or the ground of a timed activity: it has a way out of its own, and no other. Nobody goes on
 * with his tasks there, follows a link or helps elsewhere.
 */
export const isDungeon = (map: Row<'copyType'>) => (map?.copyType ?? 0) > GameEnum.MAP_COPY_TYPE_NORMAL;

/** The palace that a siege is about, and the city around it. Nobody forms a team there. */
export const siegeMaps: readonly string[] = [GameEnum.MAP_ID_SHOBAK_PALACE, GameEnum.MAP_ID_SHOBAK];

/** The scroll to the main city works; of the dungeons, only in those that say so. */
export const allowsReturn = (map: Row<'copyType' | 'backcity'>) => !isDungeon(map) || map?.backcity === 1;

/** So does the scroll to a random place: most dungeons have but one, and in the arena each arrival holds both anew. */
const allowsLeap = (map: Row<'copyType' | 'randomfly'>) => !isDungeon(map) || map?.randomfly === 1;

/** By `useMagicProId`: items that carry away who uses them. */
const carriers: Record<string, ((map: Row<keyof MapCfgClientVo>) => boolean) | undefined> = {
  M_Home: allowsReturn,
  M_RandomPlace: allowsLeap,
};

/** Whether an item with that effect takes its user elsewhere. */
export const carriesAway = (effect: string) => !!carriers[effect];

/** Whether an item with that effect works there. */
export const allowsUse = (effect: string, map: Row<keyof MapCfgClientVo>) => carriers[effect]?.(map) ?? true;
