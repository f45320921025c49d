// For tests: time passes for those who stand on a map, and each moment tells what has changed.
import { create, type DescMessage, type MessageInitShape } from '@bufbuild/protobuf';
import { vi } from 'vitest';
import { SpriteTypeEnum } from '#proto/base';
import { SC4_BroadcastSpriteSchema } from '#proto/common';
import { CS351_UseSkillSchema, SC351_UseSkillSchema } from '#proto/skill';
import { EventEnum } from '../src/core/EventEnum';
import { Global } from '../src/core/Global';
import { CDManager } from '../src/core/helpers/CDManager';
import { MessageManager } from '../src/core/MessageManager';
import type { Node } from '../src/kit/display/Node';
import { timer } from '../src/kit/time/Timer';
import { Scene_data } from '../src/kv3d/base/Scene_data';
import type { CombineParticle } from '../src/kv3d/effect/CombineParticle';
import { makeRoleFile } from '../src/kv3d/testing/makeRole';
import { picture, serveFiles } from '../src/kv3d/testing/memoryFiles';
import { settle } from '../src/kv3d/testing/settle';
import { ClientSocket } from '../src/net/ClientSocket';
import { messageId } from '../src/net/messageId';
import { CastRequests } from '../src/world/combat/cast/CastRequests';
import { SkillEffect } from '../src/world/combat/display/SkillEffect';
import { BloodEffect } from '../src/world/combat/results/BloodEffect';
import { ComponentConst } from '../src/world/entity/ComponentConst';
import type { GameEntity } from '../src/world/entity/GameEntity';
import { MapConst } from '../src/world/map/MapConst';
import { contentOf } from './contentOf';
import { inWords } from './inWords';
import { listen } from './pressed';
import { comeAlone, people, type Who } from './sceneField';

/**
 * Five such steps of 20 ms make one `MOMENT`.
 */
const FRAME = 20;
/** Milliseconds between two looks. */
const MOMENT = 100;
/**
 * `injured` must stay among them, because `gather` takes a figure for loaded once it has that
 * motion.
 */
const MOTIONS =
  'stand run walk attack_01 attack_02 skill_01 skill_02 skill_03 injured die gather_down jump'.split(' ');
const SKIN = 'skin.png';
/** What a blow takes, and leaves. */
const [HURT, LEFT] = [70, 530];

/** Everybody has a figure that can do all. */
function serveFigures() {
  // Every figure wears the same white picture, and its file is made on demand with one bone and
  // all motions. Any other address gets undefined.
  const file = (url: string) => {
    if (url.endsWith(SKIN)) return picture('#fff');
    if (url.endsWith('_base.txt'))
      return makeRoleFile({ url, texture: SKIN, actions: MOTIONS, bones: 1, sides: 3 });
    return undefined;
  };
  // The proxy answers for whatever address is read, so no list of files is needed. Only reading is
  // answered: `in` or `Object.keys` would find nothing.
  serveFiles(new Proxy({}, { get: (_, url: string) => file(url) }));
}

/** The same in each run. */
let now = 1e7;

/** From here on time passes only by `run`. */
export function stopClocks() {
  // Code that asks for the time itself must see the same clock as `timer`, or the two would drift
  // apart and each run would differ.
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  serveFigures();
}

/**
 * Time goes in whole frames and is rounded up: `run(50)` passes 60 ms. What the timer has due
 * happens before the scene draws its frame.
 */
export function run(ms: number) {
  for (let passed = 0; passed < ms; passed += FRAME) {
    timer.update((now += FRAME));
    Global.model.world.myScene.upFrame(false);
  }
}

type Facts = ReadonlyMap<string, string>;

/**
 * A hidden node hides its children too, so nothing below it is read. A node's own texts come
 * before those of its children.
 */
function* textsOn(node: Node): Generator<unknown> {
  if (!node.visible) return;
  yield* contentOf(node);
  for (const child of node.children) yield* textsOn(child);
}

/** Map pixels from whom it belongs to. */
function placeOfHead({ headComponent, isMain, positionComponent }: GameEntity): string {
  // For the main character the camera's corner is added, for others nothing, so that both are
  // measured on the map. With a scale of 2, a box at 300, a corner at 1000 and himself at 790, the
  // first number is 10.
  const { x, y } = headComponent['_box'];
  const { x: left, y: top } = isMain ? Global.model.world.getCameraTopPoint() : { x: 0, y: 0 };
  const from = [
    x + left / MapConst.MAP_SCALE - positionComponent.x,
    y + top / MapConst.MAP_SCALE - positionComponent.y,
  ];
  return from.map(Math.round).join(', ');
}

/** Nothing for those who stand on it. */
function placeOfShadow(entity: GameEntity): string {
  const shadow = entity.getComponent(ComponentConst.SHADOW)?.['_shadow'];
  if (!shadow) return '';
  const { x, y } = entity.positionComponent;
  const from = [shadow.x - x, shadow.y - y].map(Math.round);
  // A shift that rounds to 0, 0 counts as none, so less than half a pixel is not told.
  return from.some(Boolean) ? from.join(', ') : '';
}

/** How somebody is, but for where he stands. */
function howIs(entity: GameEntity): Facts {
  const { dataInfo, headComponent, infoComponent, renderComponent } = entity;
  const { char, modelID, mouseEnabled } = renderComponent;
  const facts = {
    does: entity.getComponent(ComponentConst.MOTION)?.currMotion,
    state: entity.getComponent(ComponentConst.FSM)?.fsm.currStateName,
    health: dataInfo?.curHp,
    'is dead': dataInfo?.death,
    wears: entity
      .getComponent(ComponentConst.BUFF)
      ?.buffs.map(({ id }) => id)
      .join(' '),
    posture: infoComponent.posture,
    head: [...textsOn(headComponent['_box'])].filter(Boolean).join(' '),
    'head from him': placeOfHead(entity),
    'shadow from him': placeOfShadow(entity),
    looks: modelID,
    'can be tapped': mouseEnabled,
    scale: char.pScale,
    'looks towards': Math.round(char.pRotationY / 15) * 15,
    'is seen': char.visible,
  };
  // Only null and undefined become empty here. Health of 0 stays "0" and a false stays "false", so
  // both are told as such and not as "nothing".
  return new Map(Object.entries(facts).map(([name, value]) => [name, String(value ?? '')]));
}

/** What he is at, and whom he means. */
function planOf(): Facts {
  const { autoPlay, selection, scene, drops } = Global.model;
  const { plan } = autoPlay;
  const facts = {
    mode: plan.mode,
    'is led by': plan.by,
    means: selection.selectEntity?.key,
    'is struck by': scene.hurtMeIDs.join(' '),
    'sees loot': drops.isDrop,
  };
  // Unlike in `howIs`, 0 and false become empty as well, so a plan that ends reads "nothing".
  return new Map(Object.entries(facts).map(([name, value]) => [name, String(value || '')]));
}

const howAllAre = () =>
  new Map([
    ['he', planOf()] as const,
    ...Global.model.entityMgr.list.map((one) => [one.key, howIs(one)] as const),
  ]);

/**
 * Whoever comes or goes gets one line without his facts. For those who stay, each changed fact is
 * told with its new value only, as in `me health 530`.
 */
function* changesOf(before: ReadonlyMap<string, Facts>, now: ReadonlyMap<string, Facts>): Generator<string> {
  for (const key of new Set([...before.keys(), ...now.keys()])) {
    const [was, is] = [before.get(key), now.get(key)];
    if (!is) yield `${key} has gone`;
    else if (!was) yield `${key} comes`;
    else
      for (const name of new Set([...was.keys(), ...is.keys()]))
        if (was.get(name) !== is.get(name)) yield `${key} ${name} ${is.get(name) || 'nothing'}`;
  }
}

/**
 * `tileOf` is a constant declared further down, which works because this is called only after the
 * module has run.
 */
const placesOfAll = () =>
  new Map(
    Global.model.entityMgr.list.map(({ key, positionComponent: { pixel_x, pixel_y } }) => [
      key,
      tileOf(pixel_x, pixel_y),
    ]),
  );

/** What comes with a cast beside those who stand there. */
const said: string[] = [];
/**
 * The words told when an effect began, kept for the line that tells of its end. An empty text
 * means that it was added but not yet told.
 */
const effects = new Map<CombineParticle, string>();

/**
 * Steps of 25 pixels, rounded to the nearest: 740 gives 30.
 */
const tileOf = (x: number, y: number) => `${Math.round(x / 25)}, ${Math.round(y / 25)}`;
/**
 * From `particleresources/skill/a_byte.txt` remains `skill/a`. An address of another form is told
 * whole.
 */
const nameOf = (url: string) => /particleresources\/(.*?)_byte\.txt/.exec(url)?.[1] ?? url;
const ownerOf = (target: unknown) =>
  Global.model.entityMgr.list.find(({ renderComponent }) => renderComponent.char === target)?.key;

export function hearTheRest() {
  const { world, music } = Global.model;
  const { particleManager } = world.myScene;
  const add = particleManager.addParticle.bind(particleManager);
  vi.spyOn(particleManager, 'addParticle').mockImplementation((effect) => {
    add(effect);
    effects.set(effect, '');
  });
  // Shaking, blurring and sounds are only told and no longer done, whereas effects above are still
  // added.
  vi.spyOn(world, 'shake').mockImplementation((...how) => void said.push(`all shakes ${how.join(' ')}`));
  vi.spyOn(world, 'blur').mockImplementation(
    ({ x, y }, ...how) => void said.push(`all blurs around ${tileOf(x, y)}: ${how.join(' ')}`),
  );
  vi.spyOn(music, 'playSound').mockImplementation((name) => void said.push(`sounds ${name}`));
}

/** Those that have begun or ended since. */
function* effectNews(): Generator<string> {
  // A Map allows entries to be deleted or rewritten while it is walked through. An effect that
  // began and ended between two looks gets only the line for its end, under its bare name.
  for (const [effect, known] of effects) {
    if (effect.hasDestory) {
      effects.delete(effect);
      yield `${known || nameOf(effect.url)} ends`;
    } else if (!known) {
      const owner = ownerOf(effect.bindTarget);
      const { x, z } = effect.bindVecter3d;
      // An effect bound to somebody's figure is told by his key, any other by its tile, for which
      // the depth is turned back into map pixels.
      const place = owner ? `on ${owner}` : `at ${tileOf(x, -z / Scene_data.SCALE_Z)}`;
      const words = `${nameOf(effect.url)} ${place}`;
      effects.set(effect, words);
      yield effect.bindScale.x === 1 ? words : `${words}, ${Math.round(effect.bindScale.x * 100)} %`;
    }
  }
}

const numbers = new Set<BloodEffect>();
function* numberNews(): Generator<string> {
  // The set remembers which numbers were told, as one may fly through several looks.
  for (const one of BloodEffect.flying)
    if (!numbers.has(one)) {
      numbers.add(one);
      yield `a number flies: ${one.kind} ${one.number.visible ? one.number.value : ''}`;
    }
}

/** Told in each frame, or of windows that come when they do. */
const UNTOLD = /^(MY_POS_CHANGE|UPDATE_STAGE_DISPLAY|WINDOWS_LOADING|SHOW|SHOW_MDR)$/;
const LONGEST = 60;

function hearEvents(): () => void {
  const { dispatcher } = MessageManager;
  const { event } = dispatcher;
  // The event is noted before it is passed on, so events fired by its listeners stand after it.
  // The function returned puts the old method back.
  dispatcher.event = (type, data) => {
    if (!UNTOLD.test(type)) said.push(`fires ${type} ${inWords(data).slice(0, LONGEST)}`.trim());
    return event.call(dispatcher, type, data);
  };
  return () => void (dispatcher.event = event);
}

/** The realm strikes whomever he aims at. */
function answerCasts(answers: (() => void)[]) {
  const { send } = ClientSocket;
  ClientSocket.send = ((schema, fields) => {
    // The request goes its usual way first, and only casts get an answer as well.
    send.call(ClientSocket, schema, fields);
    if (schema.name !== CS351_UseSkillSchema.name) return;
    const { id, skillId, realId, targetId = [] } = fields as MessageInitShape<typeof CS351_UseSkillSchema>;
    // The blow is queued and not struck here, so it never lands while the cast is still being
    // sent. Without targets it is a blow that hits nobody.
    answers.push(() => strike({ id, skillId, realId }, targetId));
  }) as typeof send;
}

/** A blow as the realm tells of it. */
export function strike(
  cast: { id?: string; skillId?: string; realId?: string; targetPoint?: { x: number; y: number } },
  targets: readonly string[],
  curHp = LEFT,
) {
  // All targets are left with the same health, and 0 means death for each.
  const attackResultData = targets.map((id) => ({
    id,
    status: 1,
    curHp,
    resultType: 0,
    shuxingHp: HURT,
    death: !curHp,
  }));
  hear(SC351_UseSkillSchema, { result: 1, ...cast, attackResultData });
}

export function hear<T extends DescMessage>(schema: T, fields: MessageInitShape<T>) {
  // The message goes straight to its handler without passing through bytes. A message that nobody
  // handles throws here.
  ClientSocket.websocket['handlers'].get(messageId(schema))!.runWith(create(schema, fields));
}

/** Does it, and tells moment by moment what becomes of it; no time passes if it answers that it `isOver`. */
export function becomesOf(act: () => { isOver: boolean } | void, lasts: number): string[] {
  const lines: string[] = [];
  const answers: (() => void)[] = [];
  const stops = [listen((what) => said.push(what), true), hearEvents()];
  answerCasts(answers);
  // Whatever was noted while everybody gathered does not belong to this scene.
  said.length = 0;
  const places = placesOfAll();
  let before = howAllAre();
  const { isOver } = act() ?? {};
  // The end is included, so 1500 ms mean 16 looks, from 0.0 to 1.5. One more moment runs after the
  // last look, and of it only the final places are told.
  for (let time = 0; time <= lasts; time += MOMENT) {
    const now = howAllAre();
    const news = [...said.splice(0), ...changesOf(before, now), ...effectNews(), ...numberNews()];
    before = now;
    // Only the first line of a look bears its time, as " 1.5". The others are indented by as much.
    news.forEach((one, i) => lines.push(`${i ? '    ' : (time / 1000).toFixed(1).padStart(4)}  ${one}`));
    if (isOver) break;
    // Answers come after the look, so a cast is told before its blow. `splice(0)` takes those that
    // wait now, and casts made while they strike are left for the next look.
    for (const answer of answers.splice(0)) answer();
    run(MOMENT);
  }
  for (const stop of stops) stop();
  // Places are compared as tiles, so a smaller shift is not told. Someone who came during the
  // scene had no place before and is listed too.
  for (const [key, place] of placesOfAll())
    if (places.get(key) !== place) lines.push(`In the end ${key} stands at ${place}`);
  return lines;
}

const { PET, ELF, BIAOCHE } = SpriteTypeEnum;

/** These come as the player's own. */
function companions(kinds: readonly Who[], hunts: boolean) {
  const playerId = 'me';
  const { currentMapID: mapId } = Global.model.scene;
  const common = (id: Who) => ({ id, name: id, lv: 50, mapId, point: { x: 29, y: 28 }, propertyInfo: [] });
  // Only these three can be asked for in `own`. The cast below hides any other kind, whose record
  // would be undefined.
  const records = {
    pet: {
      type: PET,
      petData: {
        commonData: common('pet'),
        playerId,
        avatarPetId: 1,
        petMoveSpeed: 200,
        petAttackMode: Number(hunts),
      },
    },
    elf: { type: ELF, elfData: { commonData: common('elf'), playerId, avatarElfId: 1, moveSpeed: 220 } },
    cart: {
      type: BIAOCHE,
      biaoCheData: { commonData: common('cart'), playerId, quality: 2, MoveSpeed: 100 },
    },
  };
  hear(SC4_BroadcastSpriteSchema, { list: kinds.map((kind) => records[kind as keyof typeof records]) });
}

let before: typeof Global.model.user.data | undefined;

/** Everybody stands there as at first, with nothing left to happen; his pet `hunts` unless it only helps. */
export async function gather(own: readonly Who[] = [], hunts = true) {
  const { autoPlay, drops, enmity, fightClock, scene, selection } = Global.model;
  vi.mocked(Math.random).mockReturnValue(0.5);
  MessageManager.event(EventEnum.SWITCH_MAP);
  autoPlay.leave();
  autoPlay.halt();
  autoPlay.endStop();
  autoPlay.autoTask = false;
  fightClock['_foes'].clear();
  // However early the next scene looks, the last blow then lies infinitely far back.
  fightClock['_blowAt'] = -Infinity;
  selection.selectEntity = undefined;
  scene['_hurtUntil'].clear();
  // Emptied in place, so whoever holds this array sees it empty too.
  scene.hurtMeIDs.length = 0;
  // The delayed removal belongs to the last scene and would otherwise reach into the next.
  timer.clear(scene, scene['delHurtMeID']);
  drops.removeAll();
  enmity.removeObj();
  const { data } = Global.model.user;
  // Copied at the first call only, before any scene has changed the data. The second copy below
  // keeps nested changes, such as a raised attack, out of the saved one.
  before ??= structuredClone(data);
  Object.assign(data, structuredClone(before));
  SkillEffect.removeAll();
  BloodEffect.removeAll();
  CastRequests.clearAll();
  CDManager['allCDs'].clear();
  comeAlone();
  companions(own, hunts);
  people();
  const { entityMgr, systems } = Global.model;
  entityMgr.getMainChar()!.renderComponent.initModelD('fss_nan_0');
  // A motion every figure made above has, so having it shows that the figure has loaded.
  const isThere = () =>
    entityMgr.list.every(({ renderComponent }) => renderComponent.char.hasAnimation('injured'));
  // Nobody does anything until all are there, however long that takes.
  systems.ready = false;
  // Each try passes a frame and then lets pending work go on. After 501 tries, about 10 seconds on
  // the stopped clock, it names the first who still lacks a figure.
  for (let tries = 0; !isThere(); tries++) {
    if (tries > 500)
      throw new Error(
        `${entityMgr.list.find(({ renderComponent }) => !renderComponent.char.hasAnimation('injured'))!.key} has no figure`,
      );
    run(FRAME);
    await settle(1);
  }
  systems.ready = true;
  // With everybody ready, one moment passes before the scene. The effects and numbers it brings
  // are forgotten below, so they are not told as news.
  run(MOMENT);
  effects.clear();
  numbers.clear();
}
