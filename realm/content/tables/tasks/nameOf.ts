import { maps } from '../../maps';

/** Of a person on one of the maps. */
export const nameOf = (npcId: number | string): string =>
  maps.flatMap(({ npcs }) => npcs).find(({ id }) => id === Number(npcId))!.name;
