// What of the engine's files is ready before it is needed, what whoever comes keeps in use, and what he leaves behind.
import type { MessageInitShape } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { SpriteTypeEnum } from '#proto/base';
import {
  SC159_NoticeToLeaveSchema,
  SC301_BroadcastDropItemSchema,
  SC353_UpdateAttributeSchema,
  SC4_BroadcastSpriteSchema,
  type SpriteDataSchema,
} from '#proto/common';
import { SC306_RemoveDropItemSchema } from '#proto/item';
import { PropertyType } from '#proto/property';
import { SC368_YinchangSchema } from '#proto/skill';
import { EventEnum } from '../src/core/EventEnum';
import { Global } from '../src/core/Global';
import { MessageManager } from '../src/core/MessageManager';
import type { Node } from '../src/kit/display/Node';
import { stage } from '../src/kit/stage/Stage';
import { timer } from '../src/kit/time/Timer';
import { encodeGroup, ItemType } from '../src/kv3d/files/GroupFile';
import { encodeObj } from '../src/kv3d/files/ObjFile';
import { encodeRole } from '../src/kv3d/files/RoleFile';
import { fileSection, imageSection, SectionTag } from '../src/kv3d/files/sections';
import { LoadManager } from '../src/kv3d/res/LoadManager';
import { effectBytes, facet, key } from '../src/kv3d/testing/makeEffect';
import { makeRole, MATERIAL } from '../src/kv3d/testing/makeRole';
import { picture, serveFiles } from '../src/kv3d/testing/memoryFiles';
import { caches, collect, settle } from '../src/kv3d/testing/settle';
import { SkillManager } from '../src/world/combat/skills/SkillManager';
import { TrapConfigManager } from '../src/world/combat/trap/TrapConfigManager';
import { ComponentConst } from '../src/world/entity/ComponentConst';
import { isBossKind } from '../src/world/entity/data/SceneMonsterData';
import './inWilds';
import { gather, hear, run, strike } from './playedField';
import { listen } from './pressed';

const FRAME = 20;
/**
 * Cuts all before the last of these folders: "x/y/role/a.txt" becomes "role/a.txt". An address
 * without one stays as it is.
 */
const nameOf = (url: string) => url.replace(/^.*\/(?=(role|model|particleresources|texture|material)\/)/, '');

const glow = effectBytes(facet({ materialUrl: MATERIAL, keys: [key(0), key(30)] }));

/** Each figure has a picture of its own, and a glow in its hand. */
function figure(url: string) {
  // Both the picture and the glow are named after the figure, so each figure has entries of its
  // own in the caches. By their endings fileOf knows what to answer when they are asked for in
  // turn.
  const role = makeRole({
    url,
    texture: `texture/${nameOf(url)}.png`,
    actions: ['stand', 'run', 'attack_01', 'injured', 'die'],
    bones: 1,
    sides: 3,
  });
  role.skin.meshes[0]!.particleAry = [{ url: `${nameOf(url)}_glow_byte.txt`, socketName: 'hand' }];
  return encodeRole(role);
}

/** A mesh of its own. */
function held(url: string) {
  // The mesh lies in the group itself, under a name made from the address, so two things held
  // never share one.
  const objUrl = `${nameOf(url)}.obj`;
  const obj = {
    version: 20,
    name: '',
    collisions: [],
    vertices: new Float32Array(15),
    indices: new Uint16Array(3),
  };
  return encodeGroup({
    version: 4,
    images: imageSection(),
    meshes: fileSection(SectionTag.OBJS_TYPE, [{ name: objUrl, bytes: encodeObj(obj) }]),
    materials: fileSection(SectionTag.MATERIAL_TYPE),
    particles: fileSection(SectionTag.PARTICLE_TYPE),
    isGroup: false,
    items: [{ types: ItemType.PREFAB_TYPE, objUrl, materialUrl: MATERIAL }],
  });
}

/**
 * The endings are tried before the folder, so a picture or glow from a model folder does not
 * become a mesh. An address that fits nothing gets undefined.
 */
function fileOf(url: string) {
  if (url.endsWith('.png')) return picture('#fff', 4);
  if (url.endsWith('_byte.txt')) return glow;
  if (url.includes('/model/')) return held(url);
  return url.endsWith('_base.txt') ? figure(url) : undefined;
}

// No list of files is needed: each is made when its address is asked for.
serveFiles(new Proxy({}, { get: (_, url: string) => fileOf(url) }));

const isLoading = () => LoadManager.getInstance()._loadThreadList.some(({ idle }) => !idle);

/** Time passes only while no file is on its way. */
async function pass(ms: number) {
  // A thousand milliseconds are fifty steps. Each step settles at least once, since a file that
  // has arrived may ask for others, and then again until no loader is busy. A load that never
  // ended would hold the test here.
  for (let passed = 0; passed < ms; passed += FRAME) {
    run(FRAME);
    do await settle(1);
    while (isLoading());
  }
}

type Counts = Map<string, number>;

/**
 * A new map at each call, so an earlier count stays as it was when two are compared. Entries that
 * nobody uses are left out.
 */
function inUse(): Counts {
  return new Map(
    caches().flatMap((cache) =>
      [...cache._dic].flatMap(([url, { useNum }]): [string, number][] =>
        useNum ? [[`${cache.constructor.name} ${nameOf(url)}`, useNum]] : [],
      ),
    ),
  );
}

/** By how much each has grown or, below 0, shrunk. */
function* more(now: Counts, before: Counts) {
  // From 2 to 3 gives 1, and from 2 to none gives -2. What is equal on both sides is not told.
  for (const what of new Set([...now.keys(), ...before.keys()])) {
    const change = (now.get(what) ?? 0) - (before.get(what) ?? 0);
    if (change) yield `  ${what} ${change}`;
  }
}

const nodesOf = (node: Node): Node[] => [node, ...node.children.flatMap(nodesOf)];

/** All that grows with those who are there. */
function heldBy(): Counts {
  // Starts from the files in use and adds timers, listeners, nodes and what the scene lists, all
  // in one map, so that more can compare everything at once.
  const counts = inUse();
  const add = (what: string, count = 1) => void counts.set(what, (counts.get(what) ?? 0) + count);
  for (const { caller, method } of timer.entries) add(`timer of ${caller?.constructor.name}: ${method.name}`);
  for (const [type, list] of MessageManager.dispatcher.listeners) add(`hears ${type}`, list.length);
  for (const node of nodesOf(stage)) add(`node ${node.constructor.name}`);
  const { myScene } = Global.model.world;
  // These may be 0, which more treats like a missing entry.
  add('roles', myScene.displayRoleList.length);
  add('meshes', myScene.displaySpriteList.length);
  add('effects', myScene.particleManager.particleList.length);
  return counts;
}

/**
 * Read as soon as the module runs, so the world must stand by then. Imports run before this,
 * inWilds among them.
 */
const { PLAYER, MONSTER, COLLECTION, PET, ELF, BIAOCHE, TRAP } = SpriteTypeEnum;
const { entityMgr, entityUtils, figures, scene } = Global.model;
/**
 * Whoever comes in a story has this one key, so the one before must be gone first.
 */
const KEY = 'x';
const TILE = { x: 31, y: 34 };

const propertiesOf = (values: object) =>
  Object.entries(values).map(([type, value]) => ({ type: Number(type), value: Number(value) }));
const commonData = {
  id: KEY,
  name: KEY,
  lv: 50,
  mapId: scene.currentMapID,
  point: TILE,
  propertyInfo: propertiesOf({ [PropertyType.nowHp]: 10, [PropertyType.maxHp]: 10 }),
};
const come = (one: MessageInitShape<typeof SpriteDataSchema>) =>
  hear(SC4_BroadcastSpriteSchema, { list: [one] });
/**
 * All three are sent together, and zeros lay everything down.
 */
const dress = (id: string, weapon: number, wing: number, horse: number) =>
  hear(SC353_UpdateAttributeSchema, {
    id,
    propertyInfo: propertiesOf({
      [PropertyType.avatorWeaponId]: weapon,
      [PropertyType.avatorWingId]: wing,
      [PropertyType.avatorHorseId]: horse,
    }),
  });
const player = () => come({ type: PLAYER, playerData: { commonData, vocation: 2, sex: 1 } });
const monster = (templateId: string) => come({ type: MONSTER, monsterData: { commonData, templateId } });
const firstOf = <T>(table: Record<string, T>) => Object.values(table)[0];
const boss = Object.keys(scene.monsterTemps).find(isBossKind)!;

/** Who comes or what is done, and how it ends unless the realm takes it away. */
const stories: Record<string, () => void | (() => void)> = {
  'another player': player,
  'another player who takes his weapon, his wings and his horse'() {
    player();
    dress(KEY, 5, 870, 1);
  },
  'another player who changes all that, and lays it down'() {
    player();
    dress(KEY, 5, 870, 1);
    // Both timers end within the 1000 milliseconds that the test lets pass, so when it counts he
    // has laid all down.
    timer.once(300, null, () => dress(KEY, 6, 871, 2));
    timer.once(600, null, () => dress(KEY, 0, 0, 0));
  },
  'the hero, with his own'() {
    // The hero stays when the others leave, so this story has to undo itself.
    dress('me', 5, 870, 1);
    return () => dress('me', 0, 0, 0);
  },
  'a monster': () => monster('20001'),
  'a boss who is chosen'() {
    monster(boss);
    // Chosen only after he has come, for he is looked up by his key.
    Global.model.selection.selectEntity = entityMgr.getEntity(KEY);
  },
  'a monster that falls'() {
    monster('20001');
    strike({ id: 'me', skillId: '110000' }, [KEY], 0);
  },
  'a plant': () =>
    come({ type: COLLECTION, monsterData: { commonData, templateId: firstOf(scene.caijiTemplate).id } }),
  'his pet': () => come({ type: PET, petData: { commonData, playerId: 'me', avatarPetId: 1 } }),
  'his elf': () => come({ type: ELF, elfData: { commonData, playerId: 'me', avatarElfId: 1 } }),
  'his cart': () => come({ type: BIAOCHE, biaoCheData: { commonData, playerId: 'me', quality: 2 } }),
  'a trap': () =>
    come({
      type: TRAP,
      trapData: { commonData, id: KEY, templateId: [...TrapConfigManager['_kinds'].keys()][0] },
    }),
  'one of the people here': () => void entityUtils.createNPC(firstOf(scene.npcVos)),
  'a gate': () => void entityUtils.createTeleport(firstOf(scene.teleportMap)![0]),
  'an effect of the map': () => void entityUtils.createSceneEffect(firstOf(scene.sceneEffect)![0]),
  loot() {
    const item = [{ id: KEY, itemId: 'I0100001', endPoint: TILE, count: 1 }];
    hear(SC301_BroadcastDropItemSchema, { mapId: scene.currentMapID, item });
    // It goes by a message of its own, with the id under which it came.
    return () => hear(SC306_RemoveDropItemSchema, { id: KEY });
  },
  'a figure in a window'() {
    const figure = figures.make();
    figure.dress({ role: 'zs_nan_0', weapon: 500005, wing: 870 });
    Global.model.world.addMovieDisplay(figure);
    return () => {
      // Taken out of the scene before it is destroyed, while it still knows which scene that is.
      figure._scene!.removeMovieDisplay(figure);
      figure.destory();
    };
  },
  'a figure that a window expects': () => figures.expectMonster(boss),
};

/** Whoever is there goes, and what is kept for a while with him. */
async function leave() {
  // The hero is passed over, so what he has in use stays in the counts on both sides.
  for (const { key, isMain } of entityMgr.list) if (!isMain) hear(SC159_NoticeToLeaveSchema, { id: key });
  run(3000);
  // Files on their way are awaited before collect runs, so that none arrives after it and is
  // counted as still held.
  await pass(100);
  collect();
}

const skills = Object.values(Global.model.tabBase.tbSkillData).filter(({ clientPar }) => clientPar);

/** Each by who can do it, with its chant and its blow. */
function castAll() {
  const { user } = Global.model;
  // The tile 31, 34 times 25 on both axes: 775 and 850.
  const targetPoint = { x: 31 * 25, y: 34 * 25 };
  for (const { id, pro, chantTime } of skills) {
    const skillId = String(id);
    // A skill with a pro is done by the player to the monster, any other the other way round.
    const [by, target] = pro ? ['player', 'monster'] : ['monster', 'player'];
    if (chantTime) hear(SC368_YinchangSchema, { id: by, skillId, point: targetPoint, receiveId: [target] });
    // The whole chant passes before the blow falls. Without a chant no time passes.
    run(chantTime);
    strike({ id: by, skillId, targetPoint }, [target]);
    if (pro) {
      // The hero does the same skill himself, with the vocation that it belongs to. He keeps the
      // last one when all is done.
      user.data.vocation = pro;
      entityMgr.getMainChar()!.getComponent(ComponentConst.SKILL, true).useSkill(skillId, true);
    }
    // Time for one skill to play out before the next begins.
    run(1500);
  }
}

/** What has changed since, with a title. */
function told(title: string, now: Counts, before: Counts): string[] {
  // Without changes not even the title is told, so a story that ends as it began adds no line for
  // its end.
  const lines = [...more(now, before)];
  return lines.length ? [title, ...lines] : [];
}

const kept = (lines: readonly string[], name: string) =>
  expect(
    `${lines.join('\n')}\n`,
    'Something else is kept on the map. Is it meant? Then npm run accept',
  ).toMatchFileSnapshot(`kept/${name}.txt`);

// Nothing opens.
listen(() => {});

test('the effects of what one can do are ready before he does it, and stay so', async () => {
  await gather();
  await leave();
  const lines: string[] = [];
  const { data } = Global.model.user;
  // He has loaded the page anew where no monster comes.
  for (const job of [1, 2, 3]) {
    // Counted anew for each job, after the one before. So the lines show what a change of job adds
    // and, below 0, what it lets go.
    const before = inUse();
    data.vocation = job;
    const learned = skills.filter(({ pro }) => pro === job).map(({ id }) => ({ id: String(id), lv: 1 }));
    // The first knows only how to strike.
    SkillManager.init(job === 1 ? [] : (learned as never));
    // The event comes after the skills are set, so whoever hears it finds the new ones.
    MessageManager.event(job === 1 ? EventEnum.MAP_SEEN : EventEnum.ROLE_SKILL_UPDATE);
    await leave();
    lines.push(...told(`job ${job}`, inUse(), before));
    if (job > 1) continue;
    // Only the first job gets here. It is counted again, to tell what it needs for its first
    // strike from what its learned skills add.
    const first = inUse();
    SkillManager.init(learned as never);
    MessageManager.event(EventEnum.ROLE_SKILL_UPDATE);
    await leave();
    lines.push(...told('and with all that it can learn', inUse(), first));
  }
  await kept(lines, 'ahead');
});

test('whoever comes has the files that he had in use, and leaves nothing behind', async () => {
  await gather();
  // What is made once for all is there.
  dress('me', 0, 0, 0);
  const lines: string[] = [];
  for (const [name, act] of Object.entries(stories)) {
    await leave();
    // Both counts below are compared with this one, so the second shows what remains after he has
    // gone, not merely what went with him.
    const before = heldBy();
    const end = act();
    // Files are awaited at each step, so what he uses has loaded when it is counted.
    await pass(1000);
    lines.push(...told(name, heldBy(), before));
    // Only some stories end by themselves. For the rest it is enough that all leave.
    end?.();
    await leave();
    lines.push(...told('and when it is over', heldBy(), before));
  }
  await kept(lines, 'comings');
});

test('nothing is left of any skill', async () => {
  const { autoPlay, selection } = Global.model;
  const rest = async () => {
    // The hero must neither fight on by himself nor keep a target, or the counts would hold what
    // he is doing now.
    autoPlay.halt();
    selection.selectEntity = undefined;
    run(5000);
    await pass(100);
  };
  await gather();
  // The files come with the first time, and are played once they are there.
  castAll();
  await rest();
  await rest();
  // Counted after a whole first round, so what is made once and then kept is on both sides. Only
  // what grows or shrinks with the second round fails the test.
  const before = heldBy();
  castAll();
  await rest();
  expect([...more(heldBy(), before)]).toEqual([]);
});
