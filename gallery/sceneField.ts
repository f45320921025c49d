// For tests: one of each kind that may stand on a map, and what has become of them, in words.
import { create } from '@bufbuild/protobuf';
import { vi } from 'vitest';
import { ResultTypeEnum, SpriteTypeEnum } from '#proto/base';
import { AttackResultEnum, AttackResultEnumSchema, SC4_BroadcastSpriteSchema } from '#proto/common';
import { PropertyType, PropertyTypeSchema } from '#proto/property';
import { tellFeatures } from '../src/app/game/features';
import { BuffType } from '../src/core/BuffType';
import { Global } from '../src/core/Global';
import { Image } from '../src/kit/display/Image';
import { Node } from '../src/kit/display/Node';
import { TextNode } from '../src/kit/display/TextNode';
import { ClientSocket } from '../src/net/ClientSocket';
import { setUpCombat } from '../src/world/combat/startCombat';
import { ComponentConst } from '../src/world/entity/ComponentConst';
import type { Components } from '../src/world/entity/Components';
import { letOthersCome } from '../src/world/entity/figure/heroFirst';
import type { GameEntity } from '../src/world/entity/GameEntity';
import { SpriteProxy } from '../src/world/entity/SpriteProxy';
import { MapEditorConfig } from '../src/world/map/MapEditorConfig';
import { MapLoader } from '../src/world/map/MapLoader';
import { MapModel } from '../src/world/map/MapModel';
import { testGrid } from '../src/world/map/testGrid';
import { PointUtils } from '../src/world/nav/PointUtils';
import { SceneModel } from '../src/world/scene/SceneModel';
import { contentOf } from './contentOf';
import type { Known } from './followsOf';
import { inWords } from './inWords';

/**
 * Tiles along each side. Those who come stand at x 30 to 42, well inside.
 */
const SIZE = 60;
/** Two numbers, so that none passes for the other. */
const [MY_X, MY_Y] = [30, 33];

/** Their keys, as notes call them. */
export const KEYS = ['me', 'player', 'monster', 'plant', 'pet', 'elf', 'cart'] as const;
export type Who = (typeof KEYS)[number];

/**
 * Keys that are whole numbers come in ascending order, whatever order the table was written in. An
 * empty table gives undefined.
 */
const firstKey = (table: object) => Object.keys(table)[0];

/** What each is in the tables. */
export function templates(): Partial<Record<Who, string>> {
  const { scene } = Global.model;
  return { monster: firstKey(scene.monsterTemps), plant: firstKey(scene.caijiTemplate) };
}

/** The features begin, with nobody to ask, and whoever is sent to another map never arrives. */
export function standOnMap() {
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(ClientSocket, 'send').mockReturnValue();
  // This promise never settles, so whoever awaits it neither goes on nor fails.
  vi.spyOn(MapLoader, 'loadMapConfig').mockReturnValue(new Promise(() => {}));
  tellFeatures('prepare');
  tellFeatures('start');
  setUpCombat(Global.model.user.userData as never);
  const scene = SceneModel.instace;
  const mapId = firstKey(scene.mapCfgClient);
  // Both models must name the same map, as the messages made below take their mapId from here.
  scene.currentMapID = MapModel.instance.mapID = mapId;
  scene.currentMap = scene.mapCfgClient[mapId];
  // The monster marks the ground, as bosses do.
  scene.monsterTemps[firstKey(scene.monsterTemps)].buffVisible = [`${BuffType.MANNER}quake`];
  // Sixty equal rows of sixty equal signs: no tile differs from another, so where somebody stands
  // changes nothing.
  const grid = testGrid(...Array.from({ length: SIZE }, () => '.'.repeat(SIZE)));
  MapModel.instance.build({ config: new MapEditorConfig(grid), miniMap: '', trigger: null });
  PointUtils.ground = MapModel.instance;
  Global.model.systems.ready = Global.isSocketConnect = true;
}

/**
 * Those who come get these in their messages, the hero gets them straight into his base, and
 * factsOf reads back just these types.
 */
const properties = {
  [PropertyType.maxHp]: 1000,
  [PropertyType.nowHp]: 600,
  [PropertyType.maxMp]: 500,
  [PropertyType.nowMp]: 400,
  [PropertyType.moveSpeed]: 250,
};
/**
 * Object.entries makes strings of the keys, but the message wants the type as a number.
 */
const propertyInfo = Object.entries(properties).map(([type, value]) => ({ type: Number(type), value }));

/**
 * A function, because the map is known only after standOnMap. The index in KEYS gives the place:
 * "player" stands at x 32, "cart" at 42, and 30 is left to the hero.
 */
const common = (id: Who) => ({
  id,
  name: id,
  lv: 50,
  mapId: SceneModel.instace.currentMapID,
  point: { x: MY_X + KEYS.indexOf(id) * 2, y: MY_Y },
  propertyInfo,
});

/** All of them come, one beside the other. */
export function people() {
  const { monster = '', plant = '' } = templates();
  const { PLAYER, MONSTER, COLLECTION, PET, ELF, BIAOCHE } = SpriteTypeEnum;
  const playerId = 'player';
  const list = [
    {
      type: PLAYER,
      playerData: {
        commonData: { ...common('player'), familyId: 'f1', familyName: '华山剑宗', familyOffice: 2 },
        vocation: 2,
        sex: 2,
        nobleLv: 2,
        huoyueduId: 3,
        teamId: 't1',
      },
    },
    { type: MONSTER, monsterData: { commonData: common('monster'), templateId: monster, direction: 3 } },
    { type: COLLECTION, monsterData: { commonData: common('plant'), templateId: plant, direction: 90 } },
    { type: PET, petData: { commonData: common('pet'), playerId, avatarPetId: 1, petMoveSpeed: 200 } },
    { type: ELF, elfData: { commonData: common('elf'), playerId, avatarElfId: 1, moveSpeed: 220 } },
    { type: BIAOCHE, biaoCheData: { commonData: common('cart'), playerId, quality: 2, MoveSpeed: 100 } },
  ];
  // The handler gets a whole message, with defaults for all that the list leaves out, as if it had
  // been heard. The brackets reach a method that is not public.
  SpriteProxy.instance['spriteViewMsgHandler'](create(SC4_BroadcastSpriteSchema, { list }));
}

/** The player stands there, alone. */
export function comeAlone() {
  const { entityMgr, entityUtils, user } = Global.model;
  // The id is set before the hero is made, for allFacts finds him only under the key "me".
  user.data.commonData.id = 'me';
  // Forgotten before the loop, which takes the old hero off with all the others.
  entityMgr.mainCharKey = '';
  for (const { key } of entityMgr.list) entityMgr.safeRemoveEntity(key);
  user.data.base ??= {};
  // Written again each time, so that what a message did to these five numbers is undone. Other
  // entries of base stay.
  Object.assign(user.data.base, properties);
  const me = entityUtils.createMainChar();
  Object.assign(me.positionComponent, { tile_x: MY_X, tile_y: MY_Y });
  letOthersCome();
}

/** They hold the engine or others, follow from the rest, or come with files. */
const ASIDE =
  /^(entity|parent|scene|listeners?|entries|player|sp|followers|manager|box|base|width|height|scale|rotation|translucent|sceneVisible|onStage|meshVisible|is[A-Z]\w*ed|isIdentity|inView|isOver|needCheckView|curentAction|defaultAction|completeState|complete|bikeAction|fileScale|roleUrl|nextRole|wingDisplay|hasBody|tile[XY]|lastBlock[XY]|tittleHeight|.*([tT]ime|Frame|UID|uuid))$/;
/** Its place follows from its entity's. */
const OF_HEAD = /^head [xy]$/;
/** Where each entity keeps them: that needs no telling. */
const USUAL = /^(render char|info data data|info data|render|info|motion|position|fsm fsm currState) /;
/**
 * How many names may follow that of the component. At depth 0 an object is no longer entered, but
 * a plain value is still told.
 */
const DEPTH = 3;
/**
 * Facts with these words are left out, so a value that falls to 0 is told as "no more". The
 * numbers from base do not pass through here.
 */
const NOTHING = ['', '0', 'false'];

/** All that stands on it, named or not: a name, a bar, a sign. */
function* signsOf(node: Node): Generator<unknown> {
  // A hidden node hides its children too, whatever they say.
  if (!node.visible) return;
  yield* contentOf(node);
  if (node instanceof TextNode) yield node.color;
  // A width that is negative, NaN or undefined fails this test, and the picture then tells none.
  if (node instanceof Image && node['_width'] >= 0) yield `${Math.round(node.width)} wide`;
  for (const child of node.children) yield* signsOf(child);
}

function* facts(value: unknown, path: string, depth = DEPTH): Generator<[string, string]> {
  if (typeof value === 'function') return;
  if (value instanceof Node) {
    // This case must come before that of plain objects, or the fields of a node would be told
    // instead of what it shows.
    const words = [...signsOf(value)].filter(Boolean).join(' ');
    if (words) yield [path, words];
  } else if (typeof value !== 'object' || !value || Array.isArray(value)) {
    // Arrays and null end here as well: a list is told whole, not entry by entry.
    const words = inWords(value);
    if (!NOTHING.includes(words)) yield [path, words];
  } else if (depth && !ArrayBuffer.isView(value) && !('key' in value && 'entityType' in value)) {
    // Whatever has both key and entityType is an entity and is not entered, or one would be told
    // among the facts of another. Typed arrays are passed over too.
    const parts = value instanceof Map ? [...value] : Object.entries(value);
    for (const [key, part] of parts) {
      const name = String(key).replace(/^_/, '');
      // Names with "$" are the marks that protobuf puts on its messages.
      if (!ASIDE.test(name) && !name.startsWith('$')) yield* facts(part, `${path} ${name}`, depth - 1);
    }
  }
}

/** By what it is a fact of: "motion currMotion" is "run". */
export function factsOf(entity: GameEntity): Map<string, string> {
  const parts = Object.entries(ComponentConst).flatMap(([name, kind]) => {
    const part = entity.getComponent(kind as keyof Components);
    return part ? [...facts(part, name.toLowerCase())] : [];
  });
  const { base = {} } = entity.dataInfo ?? {};
  const numbers = Object.keys(properties).map(Number);
  // "info data name" is shortened to "name". Where two facts end up with one name the later wins,
  // so the numbers from base, which come last, replace any of that name from a component.
  return new Map([
    ...parts.flatMap(([name, words]) =>
      OF_HEAD.test(name) ? [] : [[name.replace(USUAL, ''), words] as const],
    ),
    ...numbers.map((type) => [PropertyType[type], inWords(base[type])] as const),
  ]);
}

/** Of those who have come, not of the map. */
export function allFacts() {
  const { list } = Global.model.entityMgr;
  return new Map(list.flatMap((one) => (KEYS.includes(one.key as Who) ? [[one.key, factsOf(one)]] : [])));
}

/** What a message about one of them says in these fields. */
export function toldOf(who: Who): Known {
  // Only monster and plant have a template of their own. For all the others "own" falls back to
  // that of the plant.
  const { plant = '', [who]: own = plant } = templates();
  const { currentMapID: mapId } = SceneModel.instace;
  const { buffConfig, skill, user } = Global.model;
  // A buff that keeps its bearer from moving. If the table has none, this throws before any
  // message is made.
  const [buff] = Object.entries(buffConfig.parseConfig()).find(([, { displayPar }]) => !displayPar.canMove)!;
  const skillId = skill.getAttackSkillid(user.data.vocation);
  // Three rows below where they stand. As a list it becomes a path: 30,33, then 31,36, then 36,36.
  const point = { x: MY_X + 1, y: MY_Y + 3 };
  const other = who === 'player' || who === 'me' ? 'monster' : 'player';
  // Fields are looked up here by name. The numbers differ by kind, 700 or 1000 and more, so a note
  // shows which entry it came from. Every attack result falls on the one it is about, and at last
  // the other is killed.
  const told: Record<string, unknown> = {
    result: ResultTypeEnum.SUCCESS,
    id: who,
    playerId: who,
    chrId: who,
    targetId: other,
    templateId: own,
    mapId,
    skillId,
    propertyInfo: PropertyTypeSchema.values.map(({ number }) => ({ type: number, value: 700 + number })),
    info: { id: buff, uuid: 'buff', lastTime: 5000, count: 2 },
    attackResultData: [
      ...AttackResultEnumSchema.values.map(({ number }) => ({
        id: who,
        resultType: number,
        status: 1,
        curHp: 300,
        shuxingHp: 1000 + number,
      })),
      { id: other, resultType: AttackResultEnum.CRIT, status: 1, curHp: 0, shuxingHp: 999, death: true },
    ],
  };
  // Points are known by their message, not by their name, since many fields hold one.
  return ({ fieldKind, localName, message }) => {
    if (message?.name === 'SpritePoint')
      return fieldKind === 'list' ? [{ x: MY_X, y: MY_Y }, point, { ...point, x: MY_X + 6 }] : point;
    const value = told[localName];
    // A single value is wrapped for a list: a repeated "id" gets ["monster"]. An unknown name
    // stays undefined.
    return fieldKind === 'list' && !Array.isArray(value) ? value && [value] : value;
  };
}

/** A line for each of whom something has changed. */
export function changesSince(before: ReadonlyMap<string, ReadonlyMap<string, string>>): string[] {
  const now = allFacts();
  // Keys of both sides are walked, so those who went and those who came are both found.
  return [...new Set([...before.keys(), ...now.keys()])].flatMap((key) => {
    const [was, is] = [before.get(key), now.get(key)];
    if (!is) return `${key} has gone`;
    const names = new Set([...(was?.keys() ?? []), ...is.keys()]);
    // If nowHp goes from 600 to 300, this gives "nowHp 300". For one who was not there before,
    // every fact is news.
    const news = [...names].flatMap((name) =>
      was?.get(name) === is.get(name) ? [] : `${name} ${is.get(name) ?? 'no more'}`,
    );
    return news.length ? `${key}${was ? '' : ' comes'}: ${news.join(', ')}` : [];
  });
}
