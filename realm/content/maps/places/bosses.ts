import { GameEnum } from '../../../../src/core/GameEnum';
import { EntryPrice } from '../../../../src/modules/battleBoss/terms';
import {
  type Boss,
  bossItems,
  BossType,
  fieldBosses,
  personalBosses,
  TICKETLESS,
  welfareBosses,
  welfareGold,
  worldTypes,
} from '../../bosses';
import { strengthOf } from '../../tables/skills/strength';
import { copyMap, copySpots, wayHome } from '../copyMaps';
import type { MonsterGround } from '../layout/MapLayout';
import type { Places, SharedMap } from '../Places';

/** A shared boss has so many times the health of another. */
const SHARED_HEALTH = 1.75;
/** Rows of the colour table: the name and the condition of a map that can be entered, and of one that can't. */
const LIST_COLOURS = '1;bossMapOpen,bossMapShut;bossTermsMet,bossTermsUnmet';

/** So far from the entrance that whoever arrives, or revives there, looks around first. */
const posts = [
  [900, 880],
  [1660, 880],
] as const;

const monsterOf = ({ id, kind, name, level }: Boss, template: MonsterGround['template']): MonsterGround => ({
  id,
  kind,
  name,
  level,
  template,
  count: 1,
  at: copySpots.middle,
  radius: 0,
});

function solo(boss: Boss, subType: number, price?: [kind: string, param: string | number]): SharedMap {
  const { mapId: id, mapName: name, ground, level } = boss;
  return copyMap({
    id,
    name,
    ground,
    level,
    music: 'boss',
    copyType: GameEnum.MAP_COPY_TYPE_PERSONAL_BOSS,
    config: { autoTime: 1000 },
    rules: price && { enterCheckFunc: `checkLv;${price[0]}`, enterCheckParam: `${level};${price[1]}` },
    monsters: [{ ...monsterOf(boss, { subType }), wave: 1 }],
  });
}

function shared(boss: Boss, subType: number, copyType: number): SharedMap {
  const { mapId: id, mapName: name, ground, level, kind } = boss;
  const hp = String(Math.round(Number(strengthOf(level, kind, true).hp) * SHARED_HEALTH));
  return copyMap({
    id,
    name,
    ground,
    level,
    music: 'boss',
    copyType,
    config: { autoTime: 1000 },
    // As in other dungeons, but without the side buttons: the helpers from the guild are listed in their place.
    rules: { mainDisplayState: '1;0;0;0;1;1;0;1;0;0' },
    monsters: [{ ...monsterOf(boss, { subType, hp, hpPbCount: 10 }), wave: 0 }],
  });
}

function open(boss: Boss, subType: number): SharedMap {
  const { mapId: id, mapName: name, ground, level } = boss;
  return {
    id,
    name,
    ground,
    music: 'boss',
    config: { autoMainTask: false, autoTime: 1000 },
    rules: {
      enterCheckFunc: 'checkLv',
      enterCheckParam: String(level),
      sortid: Number(id) % 100,
      otherParam: LIST_COLOURS,
    },
    npcs: [wayHome(id)],
    monsters: posts.map((at) => ({
      ...monsterOf(boss, { subType }),
      at,
      radius: 60,
    })),
  };
}

export default {
  maps: [
    ...personalBosses.map((boss, i) =>
      solo(boss, BossType.PERSONAL, i < TICKETLESS ? undefined : [EntryPrice.ITEM, `${bossItems.ticket},1`]),
    ),
    ...welfareBosses.map((boss, i) => solo(boss, BossType.WELFARE, [EntryPrice.GOLD, welfareGold(i)])),
    ...fieldBosses.flatMap(({ bosses, subType, copyType }) =>
      bosses.map((boss) => shared(boss, subType, copyType)),
    ),
    ...worldTypes.flatMap(({ bosses, bossType }) => bosses.map((boss) => open(boss, bossType))),
  ],
} satisfies Places;
