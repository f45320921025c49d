/*
 * Builds one map for each VIP floor and a single one for all trial bosses. Both kinds share the
 * settings in trial and turn their table rows into lone bosses of wave 0 through waiting.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { TRIAL_MAP, trialBosses, vipFloors } from '../../tables/trials';
import { copyMap, loneBoss } from '../copyMaps';
import type { Places } from '../Places';

const trial = { music: 'tower', copyType: GameEnum.MAP_COPY_TYPE_TRIAL, config: { autoTime: 1000 } };
/**
 * Asks only for the boss part of a row, so floor stages fit as well.
 */
const waiting = ({ boss: { id, of, level } }: Pick<(typeof trialBosses)[number], 'boss'>) => ({
  ...loneBoss(id, ...of, level),
  wave: 0,
});

export default {
  maps: [
    ...vipFloors.map(({ place, mapId, ground, stages }) =>
      copyMap({ ...trial, id: mapId, name: `侠名试炼${place}层`, ground, monsters: stages.map(waiting) }),
    ),
    copyMap({
      ...trial,
      id: TRIAL_MAP,
      name: '首领试炼',
      ground: 'altar',
      monsters: trialBosses.map(waiting),
    }),
  ],
} satisfies Places;
