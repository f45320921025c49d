// What a map lets one do, by its row. The client shows it, and the server holds to it.
import { GameEnum } from '../../core/GameEnum';
import type { MapCfgClientVo } from './MapCfgClientVo';

type Row<Field extends keyof MapCfgClientVo> = Partial<Pick<MapCfgClientVo, Field>> | undefined;

/**
 * A dungeon, the lair of a boss, or the ground of a timed activity: it has a way out of its own, and no other. Nobody goes on
 * with his tasks there, follows a link or helps elsewhere.
 */
export const isDungeon = (map: Row<'copyType'>) => (map?.copyType ?? 0) > GameEnum.MAP_COPY_TYPE_NORMAL;

/** The scroll to the main city works; of the dungeons, only in those that say so. */
export const allowsReturn = (map: Row<'copyType' | 'backcity'>) => !isDungeon(map) || map?.backcity === 1;
