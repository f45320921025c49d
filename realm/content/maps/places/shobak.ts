import { PkModeEnum } from '#proto/base';
import { GameEnum } from '../../../../src/core/GameEnum';
import { ReviveType } from '../../../../src/modules/relive/terms';
import { type CopyGround, copyMap, copySpots } from '../copyMaps';
import type { Gate } from '../layout/MapLayout';
import type { Places } from '../Places';

const { MAP_ID_SHOBAK: CITY, MAP_ID_SHOBAK_PALACE: PALACE } = GameEnum;
const [INWARD, OUTWARD] = [31_010, 31_011];

const ground = (id: string, name: string, kind: CopyGround, gate: Gate) =>
  copyMap({
    id,
    name,
    ground: kind,
    copyType: GameEnum.MAP_COPY_TYPE_SHOBAK,
    level: 80,
    config: { pkmodes: String(PkModeEnum.FAMILY), reviveType: ReviveType.pointOnly },
    rules: { autoAttackPlayer: 1 },
    gates: [gate],
  });

export default {
  maps: [
    ground(CITY, '王城', 'altar', {
      id: INWARD,
      at: copySpots.far,
      arrival: copySpots.middle,
      targetMap: PALACE,
      targetGate: OUTWARD,
    }),
    ground(PALACE, '皇宫', 'towerFloor', {
      id: OUTWARD,
      at: copySpots.left,
      arrival: copySpots.entrance,
      targetMap: CITY,
      targetGate: INWARD,
    }),
  ],
} satisfies Places;
