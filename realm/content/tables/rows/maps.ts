import { ColorUtils } from '../../../../src/core/ColorUtils';
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import { isDungeon } from '../../../../src/world/scene/mapKinds';
import { sceneTables } from '../../../../src/world/scene/tables';
import { type MapFacts, maps } from '../../maps';
import { layouts } from '../../maps/layout/layouts';
import { LONE_RETURN } from '../../maps/layout/soonBack';
import { DREAM_CAVE, DREAM_WILD } from '../../maps/places/dream';
import { figureOf, headOf } from '../figures';
import { greetingOf } from '../greetings';
import { rows } from '../rows';
import { IDOL } from '../skills/monsterSkills';
import { strengthOf } from '../skills/strength';
import { speechOf, speechRows } from '../speech';

/** Pixels of a tile. */
const TILE = 25;
export const tile = ([x, y]: readonly [number, number]): [number, number] => [
  Math.floor(x / TILE),
  Math.floor(y / TILE),
];

/** Everything on characters. */
const ALL_SHOWN = '1;1;1;1;1;1;1;1;1;0';
/** By `DisplayFlag`: the menu is folded, so that the quit button shows; the tracker has the tasks' place; and no activity calls. */
const IN_DUNGEON = '1;1;0;0;1;1;0;1;0;0';
/** The menu is folded, so that the world has room. */
const OUTSIDE = '1;1;1;0;1;1;1;1;1;0';
const BOSS = 3;
/** Of a monster's name. */
const HOSTILE = '#ff9d8a';
const SPEED = 160;
/** The column is one byte. */
const LAST_PLACE = 127;

const kinds = new Map<string, MapFacts['monsters'][number]>();

function kindOf(ground: MapFacts['monsters'][number]) {
  if (!kinds.has(ground.id)) kinds.set(ground.id, ground);
  const known = kinds.get(ground.id)!;
  const [first, second] = [known, ground].map(({ name, kind, level, count, template = {} }) =>
    [name, kind, `level ${level}`, count === 1 ? 'boss' : 'one of many', JSON.stringify(template)].join(', '),
  );
  if (first !== second) throw new Error(`Monster ${known.id} can't be both (${first}) and (${second})`);
  return known;
}

export const spawns = maps.flatMap((map) =>
  map.monsters.map((ground, i) => ({
    id: `${map.id}${String(i + 1).padStart(2, '0')}`,
    map,
    ground,
    kind: kindOf(ground),
  })),
);

/** The first row of the respawn table that brings a template. */
export const spawnOf = (monsterId: string) => spawns.find(({ kind }) => kind.id === monsterId)?.id;

const openMaps = [...layouts.map(({ id }) => id), DREAM_WILD, DREAM_CAVE];

/** Everybody on the open maps can be teleported to, by a transfer with his own id. */
export const hasTransfers = (map: MapFacts) => openMaps.includes(map.id);

export const monsterKinds = [...kinds.values()];

/** The bosses of the open maps: the story leads to each of them. */
const lords = new Set(
  spawns.flatMap(({ map, kind }) => (kind.count === 1 && hasTransfers(map) ? kind.id : [])),
);

export default [
  rows(
    sceneTables.mapCfgClient,
    maps.map((map) => ({
      id: map.id,
      name: map.name,
      res: map.resource,
      autoMainTask: true,
      chatId: map.id,
      mapBgm: map.resource,
      // As the painted shadows fall: to the right and away from the eye.
      lightPos: { x: -800, y: 1400, z: -450 },
      canfly: 1,
      randomfly: 1,
      backcity: 1,
      ...map.config,
    })),
  ),
  rows(
    sharedTables.tbMapPublicData,
    maps.map((map, i) => ({
      id: map.id,
      sortid: Math.min(i + 1, LAST_PLACE),
      functionNum: '0',
      showBeauty: 1,
      heroFight: '1',
      elvesType: '1;1',
      autoAttackPlayer: 0,
      mainDisplayState: isDungeon(map.config) ? IN_DUNGEON : OUTSIDE,
      avatarDisplayState: ALL_SHOWN,
      autoUseItem: '1;1;1',
      mainDisplayBtnState: '1;1;1;1',
      groupPar: '0',
      // The healer is out of reach of a dungeon.
      bloodReturn: Number(!isDungeon(map.config)),
      ...map.rules,
    })),
  ),
  rows(
    sharedTables.tbTeleportData,
    maps.flatMap((map) =>
      map.gates.map((gate) => {
        const target = maps.find(({ id }) => id === gate.targetMap)!;
        const [x, y] = tile(gate.at);
        const [targetx, targetY] = tile(target.gates.find(({ id }) => id === gate.targetGate)!.arrival);
        return { id: String(gate.id), mapId: map.id, x, y, targetMapId: target.id, targetx, targetY };
      }),
    ),
  ),
  rows(
    sceneTables.npcVos,
    maps.flatMap((map) =>
      map.npcs.map((npc) => ({
        id: npc.id,
        name: npc.name,
        type: 1,
        res: figureOf(npc.role).model,
        map: map.id,
        pos: tile(npc.at).map(String),
        // The map counts from the right against the clock, the table from above with it.
        dir: (10 - npc.dir) % 8,
        showLittleMapName: 1,
        bubbling: speechOf(npc.role),
        talk: greetingOf(npc.id),
        npctransfer_id: hasTransfers(map) ? npc.id : 0,
        ...npc.row,
      })),
    ),
  ),
  rows(sceneTables.bubbing, speechRows),
  rows(
    sceneTables.monsterTemps,
    monsterKinds.map(({ id, kind, name, level, count, template }) => {
      const isBoss = count === 1;
      const { model, size } = figureOf(kind);
      return {
        id,
        name,
        res: model,
        lv: level,
        quality: isBoss ? BOSS : 0,
        hpPbCount: isBoss ? 5 : 1,
        mainType: 1,
        ...strengthOf(level, model, isBoss, lords.has(id)),
        movespeed: SPEED,
        monsterScale: size,
        ...(isBoss && { title: 'boss' }),
        // Among many of them the hero's white name is found.
        monstertag: ['', isBoss ? ColorUtils.ORANGE_TEXT : HOSTILE],
        bigBloodType: isBoss ? 2 : 0,
        bossHead: headOf(model),
        corpseLastTime: 2000,
        bubblid: speechOf(kind),
        montransfer_npc: spawns.some((one) => one.kind.id === id && hasTransfers(one.map)) ? id : '',
        ...template,
      };
    }),
  ),
  // It lives on no map, and does nothing: it is summoned, with a share of its master's life.
  rows(sceneTables.monsterTemps, [
    {
      id: IDOL,
      name: '护法石像',
      res: figureOf('shiyong').model,
      lv: 60,
      hpPbCount: 1,
      mainType: 1,
      hp: '1',
      monsterScale: 0.9,
      monstertag: ['', ColorUtils.ORANGE_TEXT],
      bossHead: headOf(figureOf('shiyong').model),
    },
  ]),
  rows(
    sceneTables.mosterresPawn,
    spawns.map(({ id, map, ground, kind }) => ({
      id,
      mapid: map.id,
      pos: tile(ground.at).map(String),
      monstermodelid: kind.id,
      revivetime: ground.count === 1 ? String(LONE_RETURN) : '12000',
      showLittleMap: 1,
      ...ground.respawn,
    })),
  ),
];
