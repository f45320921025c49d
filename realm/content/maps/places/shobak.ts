/*
 * Defines the city, the palace and a treasury. City and palace come from one helper and are joined
 * by two gates, each naming the other map and the other gate as its target. The treasury is a
 * plain map with its own entry check and a wayHome npc, and neither gate leads to it.
 */
import { PkModeEnum } from '#proto/base';
import { GameEnum } from '../../../../src/core/GameEnum';
import { ReviveType } from '../../../../src/modules/relive/terms';
import { type CopyGround, copyMap, copySpots, wayHome } from '../copyMaps';
import type { Gate } from '../layout/MapLayout';
import type { Places } from '../Places';

const { MAP_ID_SHOBAK: CITY, MAP_ID_SHOBAK_PALACE: PALACE } = GameEnum;
/**
 * Each id serves twice, as a gate's own id and as the targetGate of its partner, so both uses must
 * stay in step.
 */
const [INWARD, OUTWARD] = [31_010, 31_011];

/** Before the archway, between its lions and banners. */
const GATE: [x: number, y: number] = [copySpots.far[0], 700];

/** Where the guild that holds the castle hunts alone. */
export const TREASURY = '3003';
export const TREASURER = { id: '3101002', level: 85 };

/**
 * Holds what city and palace have in common, so a change of rules here reaches both. The treasury
 * does not pass through it.
 */
const ground = (id: string, name: string, kind: CopyGround, gate: Gate) =>
  copyMap({
    id,
    name,
    ground: kind,
    music: 'siege',
    copyType: GameEnum.MAP_COPY_TYPE_SHOBAK,
    level: 80,
    config: { pkmodes: String(PkModeEnum.FAMILY), reviveType: ReviveType.pointOnly, autoTime: 1000 },
    rules: { autoAttackPlayer: 1 },
    gates: [gate],
  });

export default {
  maps: [
    ground(CITY, '王城', 'citadel', {
      id: INWARD,
      at: GATE,
      arrival: copySpots.middle,
      targetMap: PALACE,
      targetGate: OUTWARD,
    }),
    ground(PALACE, '皇宫', 'palace', {
      id: OUTWARD,
      at: copySpots.left,
      arrival: copySpots.entrance,
      targetMap: CITY,
      targetGate: INWARD,
    }),
    {
      id: TREASURY,
      name: '王城宝库',
      ground: 'lair',
      config: { autoMainTask: false },
      rules: { enterCheckFunc: 'checkEnterSandCityMine', enterCheckParam: '0' },
      npcs: [wayHome(TREASURY)],
      monsters: [
        {
          id: '3101001',
          kind: 'stoneGuard',
          name: '宝库石卫',
          level: 80,
          count: 8,
          at: copySpots.middle,
          radius: 200,
        },
        {
          ...TREASURER,
          kind: 'warlord',
          name: '镇库大将',
          count: 1,
          at: copySpots.far,
          radius: 0,
        },
      ],
    },
  ],
} satisfies Places;
