// What the player and others do on the map, moment by moment.
import { expect, test, vi } from 'vitest';
import { SC820_PetLeaseSchema } from '#proto/activity';
import { PkModeEnumSchema } from '#proto/base';
import { SC23_ZeroRefreshTimeSchema, SC301_BroadcastDropItemSchema } from '#proto/common';
import { PropertyType } from '#proto/property';
import {
  SC351_UseSkillSchema,
  SC359_PlayerRebirthSchema,
  SC368_YinchangSchema,
  SC392_UpdateBuffSchema,
} from '#proto/skill';
import { Global } from '../src/core/Global';
import type { TbSkill } from '../src/core/tables/TbSkill';
import { timer } from '../src/kit/time/Timer';
import { ComponentConst } from '../src/world/entity/ComponentConst';
import { BOSS_QUALITY } from '../src/world/entity/data/SceneMonsterData';
import { MapConst } from '../src/world/map/MapConst';
import { MapModel } from '../src/world/map/MapModel';
import { MouseService } from '../src/world/scene/MouseService';
import { SceneProxy } from '../src/world/scene/SceneProxy';
import './inWilds';
import { becomesOf, gather, hear, strike } from './playedField';
import { templates, type Who } from './sceneField';

const { TILE_SIZE } = MapConst;
const { entityMgr, tabBase, selection, autoPlay, scene, systems, user } = Global.model;

const me = () => entityMgr.getMainChar()!;
const press = (id: string | number) =>
  me().getComponent(ComponentConst.SKILL, true).useSkill(String(id), true);
const select = (who: Who) => (selection.selectEntity = entityMgr.getEntity(who));

/** What happens, for how long one watches, and who of them is the player's own. */
interface Scene {
  act(): void;
  lasts?: number;
  own?: readonly Who[];
  /** His pet only helps. */
  helps?: boolean;
  /** What is so before they come, until the end that it answers. */
  where?(): () => void;
  /** Called "it" in the note: others may do the same. */
  by?: string;
}

/** What is still to come in a scene goes with it. */
const later = {};
const skills = Object.values(tabBase.tbSkillData).filter(({ clientPar }) => clientPar);

/**
 * The `!` holds only for skills that have `clientPar`. For any other id this is undefined, and
 * `castOf` throws as it takes it apart.
 */
const skillOf = (id: number) => skills.find((skill) => skill.id === id)!;

/** A cast of somebody else, with its chant. */
function castOf(id: Who, { id: skill, chantTime }: TbSkill, target: Who) {
  const skillId = String(skill);
  // The place is read when the cast begins. A target that walks on during the chant is still
  // struck, but the blow names the ground where it stood before.
  const { tile_x: x, tile_y: y } = entityMgr.getEntity(target)!.positionComponent;
  const point = { x: x * TILE_SIZE, y: y * TILE_SIZE };
  if (chantTime) hear(SC368_YinchangSchema, { id, skillId, point, receiveId: [target] });
  // A skill without a chant strikes after 1 ms and not within the call, so the blow comes as time
  // passes and not inside `act`. Under `later` it is dropped if the next scene begins first.
  timer.once(chantTime || 1, later, () => strike({ id, skillId, targetPoint: point }, [target]));
}

/**
 * A skill with a `pro` gives two scenes, one cast by the player and one by another player. One
 * without gives a single scene, cast by a monster.
 */
const casts = skills.flatMap((skill): [string, Scene][] => {
  const { id, name, pro } = skill;
  const own: Scene = {
    act() {
      // The vocation has to fit the skill before it is pressed. `gather` puts the old one back for
      // the next scene.
      user.data.vocation = pro;
      select('monster');
      press(id);
    },
  };
  // Another player aims at the monster, while a monster aims at the player himself.
  const others: Scene = { act: () => castOf(pro ? 'player' : 'monster', skill, pro ? 'monster' : 'me') };
  // The blow falls only when the chant is over, so the chant is added to the time watched: 800 ms
  // of it make 2300 ms.
  const lasts = (skill.chantTime || 0) + 1500;
  return [
    ...(pro ? [[`${name} (${id}) of the player`, { ...own, lasts }] as [string, Scene]] : []),
    [`${name} (${id}) of ${pro ? 'another player' : 'a monster'}`, { ...others, lasts }],
  ];
});

/**
 * The id comes from `x` alone, as `d27` for 27, so things that fall in one scene need different
 * columns.
 */
const fall = (itemId: string, x: number) =>
  hear(SC301_BroadcastDropItemSchema, {
    mapId: scene.currentMapID,
    item: [{ id: `d${x}`, itemId, endPoint: { x, y: 33 }, count: 1 }],
    pickup: true,
  });

/**
 * Each key is the title under which the scene stands in the snapshot. A scene without `lasts` is
 * watched for 1000 ms, and one without `own` has no companions.
 */
const plans: Record<string, Scene> = {
  'he fights by himself': { act: () => autoPlay.startAutoFight(), lasts: 2500 },
  'he fights among loot': {
    act() {
      fall('I0100001', 27);
      autoPlay.startAutoFight();
    },
    lasts: 2500,
  },
  'a monster strikes him': {
    act: () => castOf('monster', skillOf(200000), 'me'),
    lasts: 2500,
  },
  'another player strikes him': { act: () => castOf('player', skills[0], 'me'), lasts: 2500 },
  'he is sent to a place': { act: () => void autoPlay.moveToTarget(scene.currentMapID, 40, 35), lasts: 3000 },
  'he is sent there, and told to stop': {
    act() {
      autoPlay.moveToTarget(scene.currentMapID, 40, 35);
      // He has been on his way for a second by then, so the halt meets him while the order still
      // runs.
      timer.once(1000, later, () => autoPlay.halt());
    },
    lasts: 2000,
  },
  'he is sent there, and falls': {
    act() {
      autoPlay.moveToTarget(scene.currentMapID, 40, 35);
      // The last argument is the health left: with 0, `strike` also marks the blow as deadly.
      timer.once(1000, later, () => strike({ id: 'monster', skillId: '200000' }, ['me'], 0));
    },
    lasts: 3000,
  },
  'his pet helps': { act: () => autoPlay.startAutoFight(), lasts: 1500, own: ['pet'] },
  'his elf fetches what has fallen': {
    act() {
      user.data.pickItem = 2;
      fall('I0100001', 27);
      fall('I0102001', 26);
    },
    lasts: 4000,
    own: ['elf'],
  },
  'all his companions follow him': {
    act: () => void autoPlay.moveToTarget(scene.currentMapID, 50, 40),
    lasts: 3000,
    own: ['pet', 'elf', 'cart'],
  },
  'his pet, which only helps, follows him': {
    act: () => void autoPlay.moveToTarget(scene.currentMapID, 50, 40),
    lasts: 4000,
    own: ['pet'],
    helps: true,
  },
  'he dies, and is woken here': {
    act() {
      strike({ id: 'monster', skillId: '200000' }, ['me'], 0);
      timer.once(1000, later, () => hear(SC359_PlayerRebirthSchema, { point: { x: 35, y: 35 } }));
    },
    lasts: 2000,
  },
  'a monster far above him marks the ground on which he fights': {
    act() {
      autoPlay.startAutoFight();
      castOf('monster', skillOf(200200), 'me');
    },
    lasts: 1500,
  },
  'one of his strength does': {
    act() {
      // Only his attack differs from the scene before. It is changed before the fight begins, and
      // `gather` copies the saved data back afterwards.
      user.data.base[PropertyType.maxAttack] = 1e6;
      autoPlay.startAutoFight();
      castOf('monster', skillOf(200200), 'me');
    },
    lasts: 4000,
  },
  'he presses a skill from afar': {
    act() {
      // The monster is moved twenty tiles away before it is selected and the skill pressed, so
      // distance is the first thing that the skill meets.
      entityMgr.getEntity('monster')!.positionComponent.tile_x += 20;
      select('monster');
      press(110000);
    },
    lasts: 3000,
  },
  'he presses one after the other': {
    act() {
      select('monster');
      me().getComponent(ComponentConst.SKILL, true);
      autoPlay.strike('110100');
      // The second skill is asked for 300 ms after the first, which tells what becomes of a wish
      // that comes so soon after another.
      timer.once(300, later, () => autoPlay.strike('110200'));
    },
    lasts: 2500,
  },
  'he fells a monster': {
    act: () => strike({ id: 'me', skillId: '110000' }, ['monster'], 0),
    lasts: 3000,
  },
  'somebody beside him speaks': {
    act() {
      scene.isEnterGame = true;
      // `vi.mocked` only changes the type, so `Math.random` must be a mock already. The 0 lasts
      // for this scene, as `gather` sets 0.5 again.
      vi.mocked(Math.random).mockReturnValue(0);
      // The map needs at least one such person whose first `bubbling` is not empty. Without one
      // this is undefined despite the `!`.
      const talker = Object.values(scene.npcVos).find(({ bubbling }) => bubbling[0])!;
      entityMgr.removeEntity('monster');
      Global.model.entityUtils.createNPC(talker);
    },
    lasts: 9000,
  },
  'he reads the scrolls that he holds, and leaves': {
    act() {
      const asks = SceneProxy.instance;
      asks.sendUseHuiChengFu();
      asks.sendUseRandomFu();
      asks.sendUseRandomFu();
      asks.exitWorldBossMap();
      // The first three targets will do. With `lasts` at 100 there are two looks, at 0 and at 100
      // ms, enough for what is asked for at once.
      for (const id of Object.keys(scene.transferData).slice(0, 3)) asks.sendSwitchMapFree(id);
      asks.myReliveRqst('me', 1);
    },
    lasts: 100,
  },
  'midnight comes': { act: () => hear(SC23_ZeroRefreshTimeSchema, {}), lasts: 100 },
  'he gets another pet on loan': {
    act: () => hear(SC820_PetLeaseSchema, { playerId: 'me', index: 2 }),
    lasts: 500,
    own: ['pet'],
  },
};

/**
 * The brackets reach a method that is not open to other classes, so a renamed method may show only
 * when the test runs.
 */
const tap = (who: Who) => MouseService.instance['onSpriteDown'](entityMgr.getEntity(who)!);
/**
 * Each mode is tried on three kinds of target. The second tap comes 500 ms after the first, when
 * the target may be selected already.
 */
const taps = Object.fromEntries(
  PkModeEnumSchema.values.flatMap(({ number, name }) =>
    (['player', 'monster', 'plant'] as const).map((who): [string, Scene] => [
      `in mode ${name} he taps ${who} twice`,
      {
        act() {
          user.data.attackMode = number;
          tap(who);
          timer.once(500, later, () => tap(who));
        },
        lasts: 1000,
      },
    ]),
  ),
);

/** Any monster that comes is a boss. */
function amongBosses(): () => void {
  // The template is shared by all monsters of its kind, so it must change before `gather` lets
  // them come. The function returned has to run before the next group, or its monsters would be
  // bosses too.
  const { monster = '' } = templates();
  const kind = scene.monsterTemps[monster];
  const { quality } = kind;
  kind.quality = BOSS_QUALITY;
  return () => (kind.quality = quality);
}

/** A monster strikes him, and he strikes back or not; then he is told to. */
const fights: Scene = {
  act() {
    castOf('monster', skillOf(200000), 'me');
    timer.once(1500, later, () => autoPlay.startAutoFight());
  },
  lasts: 3000,
};

/**
 * These say nothing of bosses themselves: `groups` adds `amongBosses` to each as its `where`.
 */
const bosses: Record<string, Scene> = {
  'a boss strikes him, and he fights by himself': fights,
  'he has fought, and a boss comes in his way': { act: () => autoPlay.startAutoFight(), lasts: 1500 },
  'he taps a boss': { act: () => tap('monster'), lasts: 1500 },
  'he fells a boss': { act: () => strike({ id: 'me', skillId: '110000' }, ['monster'], 0), lasts: 3000 },
  'his pet sees a boss': { act() {}, lasts: 1500, own: ['pet'] },
  'a boss marks the ground on which he stands': {
    act: () => castOf('monster', skillOf(200200), 'me'),
    lasts: 3000,
  },
};

/** One map of each kind. */
const kinds = Object.values(scene.mapCfgClient).filter(
  ({ copyType, autoTime }, i, all) =>
    all.findIndex((one) => one.copyType === copyType && one.autoTime === autoTime) === i,
);

/**
 * Only the ids and the configuration change, and the three fields must agree. People and figures
 * are left to `gather`, which has to come after this. The function returned goes back to the map
 * that was current at the call.
 */
function on(id: string): () => void {
  const before = scene.currentMapID;
  const stand = (mapId: string) => {
    scene.currentMapID = MapModel.instance.mapID = mapId;
    scene.currentMap = scene.mapCfgClient[mapId];
  };
  stand(id);
  return () => stand(before);
}

/** What may be another thing there. */
const there: Record<string, Scene> = {
  'he fights by himself among bosses': { act: () => autoPlay.startAutoFight(), lasts: 1500 },
  'another player strikes him down': {
    act: () => strike({ id: 'player', skillId: String(skills[0].id) }, ['me'], 0),
    lasts: 1500,
  },
  'he is sent to the town, and reads his scrolls': {
    act() {
      void autoPlay.moveToTarget('1001', 40, 35);
      const asks = SceneProxy.instance;
      asks.sendUseHuiChengFu();
      asks.sendUseRandomFu();
      asks.exitWorldBossMap();
    },
    lasts: 500,
  },
};

/**
 * Each scene is played once on each kind of map: three scenes and eight kinds would make 24.
 */
const elsewhere = Object.entries(there).flatMap(([title, one]) =>
  kinds.map(({ id, name }): [string, Scene] => [
    `${title}: ${name}`,
    {
      ...one,
      // Both changes outlive the scene unless they are undone, so their ends are gathered into
      // one.
      where() {
        const ends = [on(id), amongBosses()];
        return () => ends.forEach((end) => end());
      },
    },
  ]),
);

/** What each does to him who wants to go somewhere, and then to strike. */
const buffs = Object.entries(Global.model.buffConfig.parseConfig()).map(
  ([id, { buffName }]): [string, Scene] => [
    `he bears ${buffName} (${id})`,
    {
      act() {
        // The id serves as `uuid` too, so `by` can replace both with "it". Buffs that do the same
        // then give the same words and are told once.
        hear(SC392_UpdateBuffSchema, { id: 'me', info: { id, uuid: id, lastTime: 1000, count: 1 } });
        void autoPlay.moveToTarget(scene.currentMapID, 40, 35);
        // He is sent off first and presses 500 ms later, so one scene shows what the buff does to
        // his walk and to his blow.
        timer.once(500, later, () => press(110000));
      },
      lasts: 2500,
      by: id,
    },
  ],
);

/** By the numbers of the messages. */
const throws = { 'thrown back': 3, 'thrown up': 4, 'drawn near': 5, 'pulled down': 6 };
/**
 * The texts are both the end of the title and the case that `act` compares with, so changing one
 * here changes both.
 */
const [LIVES, WALKS, FALLS] = ['', ' on his way', ', and felled in the air'];

/**
 * Four throws, three who are thrown and three ways to go on make 36 scenes.
 */
const blows = Object.entries(throws).flatMap(([how, type]) =>
  (['me', 'player', 'monster'] as const).flatMap((who) =>
    [LIVES, WALKS, FALLS].map((then): [string, Scene] => [
      `${who} is ${how}${then}`,
      {
        act() {
          // The player is struck by the monster, and the others by the player.
          const id = who === 'me' ? 'monster' : 'me';
          const one = entityMgr.getEntity(who)!;
          const { x, y } = one.positionComponent;
          // The walk has to begin before the blow is heard, or nobody would be on his way when it
          // throws him.
          if (then === WALKS) systems.findPathSystem.entityMove(one, { x: 45, y: 40 });
          // `strike` sends neither `type` nor `point`, so the blow is built here. The point lies
          // 60 pixels to the left and 80 further down: from 700, 700 he is thrown to 640, 780.
          const hit = {
            id: who,
            status: 1,
            curHp: 530,
            shuxingHp: 70,
            type,
            point: { x: x - 60, y: y + 80 },
          };
          hear(SC351_UseSkillSchema, { result: 1, id, skillId: '200000', attackResultData: [hit] });
          if (then === FALLS)
            timer.once(who === 'me' ? 500 : 100, later, () => strike({ id, skillId: '200000' }, [who], 0));
        },
        lasts: 1500,
      },
    ]),
  ),
);

/**
 * Each key names a snapshot: `blows` is kept in `played/blows.txt`. After a renaming the old file
 * stays, until `notes.test.ts` misses its word in the code.
 */
const groups = {
  casts,
  plans: Object.entries(plans),
  taps: Object.entries(taps),
  bosses: Object.entries(bosses).map(([title, one]): [string, Scene] => [
    title,
    { ...one, where: amongBosses },
  ]),
  elsewhere,
  blows,
  buffs,
};

test.for(Object.entries(groups))('what follows in %s', async ([name, scenes]) => {
  // What is the same for several is told once.
  const titles = new Map<string, string[]>();
  for (const [title, { act, lasts = 1000, own, helps, where, by = 'it' }] of scenes) {
    // A blow or a tap planned beyond the end of the last scene would otherwise fall into this one.
    timer.clearAll(later);
    // This comes before `gather`, so that whoever comes finds the other map or the other quality
    // in place.
    const end = where?.();
    // A pet that `helps` is one that does not hunt, hence the negation.
    await gather(own, !helps);
    const lines = becomesOf(act, lasts).map((line) => `\n  ${line}`);
    // Ids that differ between scenes without meaning anything are made alike: the current map
    // becomes `this`, and the scene's own `by` becomes "it". Without this, equal scenes would have
    // different words and not be joined.
    const words = lines
      .join('')
      .replaceAll(`mapId:${scene.currentMapID}`, 'mapId:this')
      .replace(new RegExp(`\\b${by}\\b`, 'g'), 'it');
    // The words are the key, so a later scene with the same outcome only adds its title to the
    // first.
    titles.set(words, [...(titles.get(words) ?? []), title]);
    // Not earlier: the words above replace the id of the current map, which this may set back.
    end?.();
  }
  // A Map keeps the order in which keys were first set, so the snapshot follows the order of the
  // scenes.
  await expect(
    [...titles].map(([words, of]) => `${of.join('\n')}${words}\n`).join(''),
    'Something else happens on the map. Is it meant? Then npm run accept',
  ).toMatchFileSnapshot(`played/${name}.txt`);
});
