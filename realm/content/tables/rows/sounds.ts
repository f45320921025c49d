/*
 * Lists the music of every map and the short effects of the interface, all in one sound table.
 * Maps are keyed by their own id, effects by a name.
 */
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import { maps } from '../../maps';
import { tunes } from '../../sounds/tunes';
import { rows } from '../rows';

/** Milliseconds before a sound is heard again. */
const PAUSE = 200;
/** Loot shares one pause, and is not heard behind a window. */
const loot = { type: 1, par: 1, cd: 400 };

/**
 * A map's own `music` wins, even over a tune of its resource. Otherwise any map with a copyType
 * plays 'battle', as does one whose resource has no tune.
 */
export default [
  rows(sharedTables.tbSoundVoData, [
    ...maps.map(({ id, resource, music, config }) => ({
      id,
      res: `bgm/${music ?? (config?.copyType || !(resource in tunes) ? 'battle' : resource)}`,
    })),
    { id: 'opt_1', res: 'sound/drawWeapon', cd: PAUSE },
    { id: 'opt_2', res: 'sound/open', cd: PAUSE },
    { id: 'opt_3', res: 'sound/putOn', cd: PAUSE },
    { id: 'opt_5', res: 'sound/dropItem', ...loot },
    { id: 'opt_6', res: 'sound/close', cd: PAUSE },
    { id: 'opt_8', res: 'sound/dropTreasure', cd: 1000 },
    { id: 'opt_10', res: 'sound/dropCoins', ...loot },
    { id: 'opt_13', res: 'sound/unlock', cd: 1000 },
    { id: 'opt_14', res: 'sound/victory', cd: 3000 },
    { id: 'opt_15', res: 'sound/dropGear', ...loot },
    { id: 'setelement_1', res: 'sound/reward', cd: 1000 },
    { id: 'tranfer', res: 'sound/transfer', cd: 1000 },
  ]),
];
