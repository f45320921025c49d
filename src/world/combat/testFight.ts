/*
 * Runs fights without a server or a real clock. On loading, it replaces the clock and the socket,
 * starts combat once and keeps the listeners that registered. `startFight` then gives a test new
 * entities and systems on an open map. The test brings in wolves and answers through `receive`,
 * lets time pass with `run`, and reads what the client sent with `sentOf`. `startFight` has to
 * come first, since `mgr`, `systems` and `player` are unset until then.
 */
import { create, type DescMessage, type MessageInitShape } from '@bufbuild/protobuf';
import { vi } from 'vitest';
import { SpriteTypeEnum } from '#proto/base';
import { AttackResultEnum, PlayerDataSchema, SC4_BroadcastSpriteSchema } from '#proto/common';
import { PropertyType } from '#proto/property';
import { CS351_UseSkillSchema, SC351_UseSkillSchema } from '#proto/skill';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { CDManager } from '../../core/helpers/CDManager';
import { MessageManager } from '../../core/MessageManager';
import { TbBloodEffect } from '../../core/tables/TbBloodEffect';
import { TbSkill } from '../../core/tables/TbSkill';
import { giveModels, tableOf } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { makeRoleFile } from '../../kv3d/testing/makeRole';
import { picture, serveFiles } from '../../kv3d/testing/memoryFiles';
import { settle } from '../../kv3d/testing/settle';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { startAuto } from '../auto/startAuto';
import { ComponentConst } from '../entity/ComponentConst';
import { EntityMgr } from '../entity/EntityMgr';
import { EntityUtils } from '../entity/EntityUtils';
import type { GameEntity } from '../entity/GameEntity';
import { SceneCharUtil } from '../entity/SceneCharUtil';
import { SpriteProxy } from '../entity/SpriteProxy';
import { MapEditorConfig } from '../map/MapEditorConfig';
import { MapModel } from '../map/MapModel';
import { testGrid } from '../map/testGrid';
import { PointUtils } from '../nav/PointUtils';
import { JumpProxy } from '../path/JumpProxy';
import { MapCfgClientVo } from '../scene/MapCfgClientVo';
import { MonsterTempVo } from '../scene/MonsterTempVo';
import { SceneModel } from '../scene/SceneModel';
import { SystemMgr } from '../SystemMgr';
import { bystanders } from '../testBystanders';
import { GameView3d } from '../view/GameView3d';
import { BloodEffect } from './results/BloodEffect';
import { SkillConfigManager } from './skills/SkillConfigManager';
import { SkillManager } from './skills/SkillManager';
import { startCombat } from './startCombat';

// For tests of fights: a player with one skill, wolves, and a server that says what the test says.

await testStage();
startAuto();
/**
 * Time stands still except in `run`, and isn't set back between tests.
 */
let now = performance.now();
vi.spyOn(performance, 'now').mockImplementation(() => now);
vi.spyOn(console, 'warn').mockReturnValue();
const sent = vi.spyOn(ClientSocket, 'send').mockReturnValue();
/**
 * Has to stand before `startCombat`: `receive` finds only listeners whose registering this spy has
 * recorded.
 */
const listen = vi.spyOn(ClientSocket, 'listen').mockReturnValue();
vi.spyOn(UIManager, 'show').mockReturnValue();
export const stopSound = vi.fn();
startCombat();
void SpriteProxy.instance;
/**
 * A copy, so that clearing the mock later wouldn't lose the listeners.
 */
const listeners = [...listen.mock.calls];

/**
 * Hands the message at once to the first listener for its schema, with the listener's own `this`.
 * A schema that nobody listens for throws.
 */
export function receive<T extends DescMessage>(schema: T, fields: MessageInitShape<T>) {
  const [, caller, method] = listeners.find(([type]) => type === schema)!;
  method.call(caller, create(schema, fields));
}

/**
 * `figures` waits for `injured`, so that name has to stay among these.
 */
const actions = ['stand', 'run', 'attack_01', 'attack_02', 'injured', 'die'];
const files = {
  'skin.png': picture('#fff'),
  'role/wolf_base.txt': makeRoleFile({ url: 'role/wolf_base.txt', texture: 'skin.png', actions }),
};
const scene = SceneModel.instace;
const wolfKind = { id: '7', name: '狼', res: 'wolf', monsterScale: 1, monstertag: [''], title: '' };
// Defined on the object itself, these go before accessors of its class, even those without a
// setter, where an assignment would throw.
Object.defineProperties(scene, {
  fashionIdToModel: { value: {} },
  mapCfgClient: { value: { m: new MapCfgClientVo() } },
  monsterTemps: { value: tableOf(MonsterTempVo, 'id', [wolfKind]) },
});
export const world = new GameView3d();
const numberStyle = {
  speed: '100,100,100,100',
  points: '0,0,0,0,0,0',
  scaleInfo: '1,1,1,1',
  alphaInfo: '1,1,1,0',
};
export const { ZSCOMM, UNDERATTACK, AVOID } = AttackResultEnum;

export const SKILL = '120000';
export const SWING = "7^0^0^1^0^[0,'',0,'attack_01,2,1~attack_02,2,1',1,0,600,0,0,0]";
export const BLOW = '17^0^300^0^0^[1,0]';
const skills: Record<string, TbSkill> = {};

/** The one skill of these tests. */
export function teach({
  role = 1,
  shows = `${SWING}#${BLOW}`,
  chant = '',
  ...row
}: Partial<TbSkill> & { role?: number; shows?: string; chant?: string } = {}) {
  // Defaults, over which `row` wins: `teach({ distance: 50 })` replaces the 200. `role`, `shows`
  // and `chant` are kept out of `row` because they are written into `clientPar`.
  const plain = {
    id: Number(SKILL),
    distance: 200,
    rangeType: 'T12',
    rangePars: `${SpriteTypeEnum.MONSTER};circle;300;1;2`,
  };
  // Replaced within `skills`, the object that `startFight` hands out as `tbSkillData`, so a test
  // can teach again without giving new models.
  skills[SKILL] = Object.assign(
    new TbSkill(),
    plain,
    { clientPar: `0|0||||${role}|1|0||0|1|${shows}|${chant}` },
    row,
  );
  SkillConfigManager.decodeSkillConfig(skills[SKILL]);
  SkillManager.init([]);
  CDManager.setCD(SKILL, -1);
}

/**
 * Importers see the new value after each `startFight`; a constant copied from it keeps the old
 * one.
 */
export let mgr: EntityMgr;
export let systems: SystemMgr;
export let player: GameEntity;

/** Before each test: the player alone on an empty map, with the one skill. */
export async function startFight() {
  // Cleared first, so that no key counts as the main character's while the old entities go, the
  // former player among them.
  if (mgr) mgr.mainCharKey = '';
  for (const { key } of mgr?.list ?? []) mgr.safeRemoveEntity(key);
  mgr = new EntityMgr();
  systems = new SystemMgr();
  serveFiles(files);
  const own = create(PlayerDataSchema, { vocation: 2, commonData: { id: 'me' } });
  const data = Object.assign(own, {
    base: { [PropertyType.moveSpeed]: 300, [PropertyType.nowHp]: 100, [PropertyType.nowMp]: 0 },
  });
  // Has to come before `createMainChar`, which is reached through these models.
  giveModels({
    ...bystanders,
    music: { playSound() {}, stopSound },
    scene,
    world,
    systems,
    settings: { isOn: () => false },
    jumpProxy: JumpProxy.instance,
    entityMgr: mgr,
    entityUtils: new EntityUtils(),
    sceneCharUtil: new SceneCharUtil(),
    skill: { getAttackSkillid: () => SKILL, getAutoPlayNextSkillId: () => '' },
    user: { id: 'me', data, isCanMove: true, getGameSetVo: () => undefined },
    tabBase: {
      tbMapPublicData: {},
      tbTeleportData: {},
      tbSkillData: skills,
      tbBloodEffectData: tableOf(
        TbBloodEffect,
        'id',
        [ZSCOMM, UNDERATTACK, AVOID].map((id) => ({ id, ...numberStyle })),
      ),
    },
  });
  // Whoever listens hears of the change before this test's map is built.
  MessageManager.event(EventEnum.SWITCH_MAP);
  PointUtils.ground = MapModel.instance;
  MapModel.instance.mapID = 'm';
  const lines = Array.from({ length: 60 }, () => '.'.repeat(60));
  MapModel.instance.build({ config: new MapEditorConfig(testGrid(...lines)), miniMap: '', trigger: null });
  systems.ready = Global.isSocketConnect = Global.showParticle = true;
  player = Global.model.entityUtils.createMainChar();
  // The middle of tile (30, 30), as 30.5 × 25 = 762.5. `wolf` counts from the same tile.
  player.positionComponent.moveTo(762.5, 762.5);
  player.renderComponent.initModelD('wolf');
  await figures();
  player.getComponent(ComponentConst.MOTION, true).playIdleAnimation();
  teach();
  run(20);
  // Drops what the start has sent, so that `requests` begins empty.
  sent.mockClear();
}

/** Waits for everybody's model. */
export async function figures() {
  // Each look passes 20 milliseconds of game time, so timers and systems go on while a test waits.
  // A single entity without the motion `injured` keeps it waiting until the time limit.
  const areThere = async () => {
    // The engine reads a file in the time that frames leave it.
    run(20);
    await settle(1);
    return mgr.list.every(({ renderComponent }) => renderComponent.char.hasAnimation('injured'));
  };
  await vi.waitUntil(areThere, { interval: 1 });
}

/**
 * Goes in frames of 20 milliseconds, timers before systems, both with the same time. A part of a
 * frame counts as a whole one: `run(50)` passes 60.
 */
export function run(ms: number) {
  for (let time = 0; time < ms; time += 20) {
    timer.update((now += 20));
    systems.run(now);
  }
}

/** A wolf with 100 health, so many tiles from the player. */
export function wolf(id: string, x: number, y = 0, group = ''): GameEntity {
  // Counted from tile (30, 30), even if the player has walked since: an `x` of 4 gives tile 34.
  // The model comes later, so await `figures` before looking at motions.
  const propertyInfo = [{ type: PropertyType.nowHp, value: 100 }];
  const commonData = { id, group, propertyInfo, point: { x: 30 + x, y: 30 + y } };
  receive(SC4_BroadcastSpriteSchema, {
    list: [{ type: SpriteTypeEnum.MONSTER, monsterData: { templateId: '7', commonData } }],
  });
  return mgr.getEntity(id)!;
}

export async function selectedWolf(x = 4, y = 0) {
  const target = wolf('w', x, y);
  await figures();
  return (Global.model.selection.selectEntity = target);
}

export const casting = () => player.getComponent(ComponentConst.SKILL, true);
export const cast = () => casting().useSkill(SKILL, true);
export const motionOf = (entity: GameEntity) => entity.getComponent(ComponentConst.MOTION)!.currMotion;
/**
 * Made into messages again, so that fields which the sender left out read as their defaults.
 */
export const sentOf = <T extends DescMessage>(schema: T) =>
  sent.mock.calls
    .filter(([type]) => type === schema)
    .map(([, fields]) => create(schema, fields as MessageInitShape<T>));
export const requests = () => sentOf(CS351_UseSkillSchema);
export const numbers = () => BloodEffect.flying.map(({ kind }) => kind);

/**
 * Without the finished message type, plain fields remain, which can be spread.
 */
type Result = Exclude<MessageInitShape<typeof SC351_UseSkillSchema>, { $typeName: string }>;
/**
 * Answers the latest request by its `realId`, which stays unset if there was none. `fields` come
 * last, so a test may replace any of the values.
 */
export function result(attackResultData: Result['attackResultData'], fields: Result = {}) {
  const realId = requests().at(-1)?.realId;
  receive(SC351_UseSkillSchema, {
    id: 'me',
    mapId: 'm',
    skillId: SKILL,
    result: 1,
    realId,
    attackResultData,
    ...fields,
  });
}
/**
 * `curHp` is what remains, not the loss: `hit('w', 60)` leaves a wolf with 60.
 */
export const hit = (id: string, curHp: number, more: object = {}) => ({ id, curHp, status: 1, ...more });
