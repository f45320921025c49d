import { SpriteTypeEnum } from '#proto/base';
import type { Row } from '../../../../src/core/tables/record';
import {
  bulletDisplayColumn,
  type BulletDisplayPar,
  BulletKind,
} from '../../../../src/world/combat/bullet/BulletDisplayPar';
import {
  bulletTable,
  NEVER_STRIKES,
  type TbBullet,
  TO_THE_TARGET,
} from '../../../../src/world/combat/bullet/TbBullet';
import { rows } from '../rows';

/** How high a missile flies; a person is about 200 high. */
const CHEST = 110;

interface BulletFacts extends Partial<BulletDisplayPar> {
  /** Map pixels per second. */
  speed: number;
  /** Map pixels; without, it ends at its target. */
  distance?: number;
  /** How many monsters it shows its strike on. A monster's own must strike none: it would strike its fellows. */
  strikes?: number;
}

function bullet(
  id: string,
  name: string,
  { speed, distance, strikes, ...shows }: BulletFacts,
): Row<typeof TbBullet> {
  return {
    id,
    speed,
    distance: distance ?? TO_THE_TARGET,
    hitMaxCount: strikes ?? NEVER_STRIKES,
    hitRangePars: strikes ? String(SpriteTypeEnum.MONSTER) : '',
    clientPar: bulletDisplayColumn.write({
      effects: [`skill/${name}_flight`],
      typeId: BulletKind.STRAIGHT,
      midllePointY: CHEST,
      ...shows,
    }),
  };
}

const falling = { typeId: BulletKind.FALLING, midllePointY: 0 };

// Each has the id of its skill.
export default [
  rows(bulletTable, [
    bullet('110000', 'fireball', { speed: 1100 }),
    bullet('110100', 'iceSpear', { speed: 1300, distance: 480, strikes: 5, hitEffect: 'ef/skill/ice_hit' }),
    bullet('110300', 'fireRain', { ...falling, speed: 1300, finishEffect: 'ef/skill/fire_hit' }),
    bullet('130000', 'flyingSword', { speed: 1100, typeId: BulletKind.RETURNING }),
    bullet('130300', 'swordRain', { ...falling, speed: 1400, finishEffect: 'ef/skill/sword_hit' }),
    bullet('200100', 'spit', { speed: 800, midllePointY: 70 }),
  ]),
];
