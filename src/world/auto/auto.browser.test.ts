import { create } from '@bufbuild/protobuf';
import { describe, expect, onTestFinished, test, vi } from 'vitest';
import { PkModeEnum, SpriteTypeEnum } from '#proto/base';
import {
  CS156_StopMoveSchema,
  CS163_SwitchMapSchema,
  MonsterDataSchema,
  type PlayerData,
  PlayerDataSchema,
} from '#proto/common';
import {
  CS322_BatchPickItemSchema,
  SC306_RemoveDropItemSchema,
  SC324_ChangePermissionSchema,
} from '#proto/item';
import { PropertyType } from '#proto/property';
import { CS720_BiaoCheMoveSchema } from '#proto/task';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { ConfigModel } from '../../core/helpers/ConfigModel';
import { MessageManager } from '../../core/MessageManager';
import { single } from '../../core/single';
import type { TbSkill } from '../../core/tables/TbSkill';
import type { TbTeleport } from '../../core/tables/TbTeleport';
import { stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { MainRockerPhoneMediator } from '../../modules/main/rocker/MainRockerPhoneMediator';
import { UIManager } from '../../ui/UIManager';
import { SkillComponent } from '../combat/cast/SkillComponent';
import { FightClock } from '../combat/FightClock';
import { SkillConfigManager } from '../combat/skills/SkillConfigManager';
import { EnmityManager as WholeEnmity } from '../combat/spare/EnmityManager';
import { MarkedGround } from '../combat/targets/MarkedGround';
import { Component } from '../entity/Component';
import { ComponentConst } from '../entity/ComponentConst';
import { ComponentFactory } from '../entity/ComponentFactory';
import { BOSS_QUALITY } from '../entity/data/SceneMonsterData';
import { EntityState } from '../entity/EntityState';
import { EntityType } from '../entity/EntityType';
import type { GameEntity } from '../entity/GameEntity';
import { PosMoveProxy } from '../entity/PosMoveProxy';
import { useTeleport } from '../entity/states/useTeleport';
import { MapAreaId } from '../map/MapConfigFile';
import { MapConst } from '../map/MapConst';
import { MapEditorConfig } from '../map/MapEditorConfig';
import { MapModel } from '../map/MapModel';
import { testGrid } from '../map/testGrid';
import { FindPathManger } from '../path/FindPathManger';
import { SEL_TYPE_CLICK } from '../scene/selTypes';
import { BehaviorTree, FAILURE, priority, RUNNING, SUCCESS } from './BehaviorTree';
import { MainCharRunsAside, MainCharStepAside } from './nodes/danger';
import { MainCharAttack, MainCharFindEnemy, MainCharStandApart } from './nodes/fight';
import { groundDistance, isMoving, PickMode } from './nodes/measures';
import { arrive, at, beast, fall, placeOf, put, tell, testField } from './testField';

await testStage();
ComponentFactory.register(ComponentConst.SKILL, SkillComponent);
const { model } = Global;

/** The names of those events, as they are fired. */
function hear(...names: (keyof typeof EventEnum)[]) {
  const heard: string[] = [];
  for (const name of names) {
    const note = () => void heard.push(name);
    MessageManager.on(EventEnum[name], null, note);
    onTestFinished(() => MessageManager.off(EventEnum[name], null, note));
  }
  return heard;
}

const askedFor = ({ sent }: ReturnType<typeof testField>) =>
  sent(CS322_BatchPickItemSchema).map(({ id }) => id.join());
const elf = () =>
  arrive({
    type: SpriteTypeEnum.ELF,
    elfData: { commonData: at('elf', 11, 10), playerId: 'me', avatarElfId: 1, moveSpeed: 500 },
  });

describe('the modes', () => {
  test('take over from each other, and tell it unless the bottom bar only refreshes', () => {
    testField({ task: { myMove() {} } });
    const { autoPlay } = model;
    const heard = hear(
      'START_AUTO_MOVE',
      'STOP_AUTO_MOVE',
      'START_AUTO_FIGHT',
      'STOP_AUTO_FIGHT',
      'START_AUTO_YABIAO',
      'STOP_AUTO_YABIAO',
    );
    const told = (act: () => void) => (act(), heard.splice(0).join());
    expect(told(() => autoPlay.moveToTarget('m', 20, 10))).toBe('START_AUTO_MOVE');
    expect(told(() => autoPlay.swap())).toBe('STOP_AUTO_MOVE,START_AUTO_FIGHT');
    expect(told(() => autoPlay.startAutoFight('mainBottom'))).toBe('');
    expect(told(() => autoPlay.startAutoYabiao())).toBe('STOP_AUTO_FIGHT,STOP_AUTO_FIGHT,START_AUTO_YABIAO');
    expect(told(() => autoPlay.startAutoYabiao())).toBe('');
    expect(told(() => autoPlay.defend())).toBe('STOP_AUTO_YABIAO,START_AUTO_FIGHT');
    expect(told(() => autoPlay.startAutoYabiao(false))).toBe('STOP_AUTO_FIGHT');
    expect(told(() => autoPlay.stopAll())).toBe('STOP_AUTO_YABIAO');
  });

  test('what a boss asks of him is told on the way there, and within sight by its frame alone', () => {
    const showCommonTip = vi.fn();
    testField({ task: { moveAndKill() {} }, tips: { showCommonTip } });
    Object.assign(model.tabBase, { tbBuffBaseData: {} });
    const lord = { ...model.scene.monsterTemps.lord, quality: BOSS_QUALITY };
    Object.assign(model.scene.monsterTemps, { lord });
    const hunt = () => model.autoPlay.moveToTarget('m', 50, 10, 'lord', GameEnum.AUTO_MOVE_KILL);
    hunt();
    expect(showCommonTip).toHaveBeenCalledOnce();
    beast('lord', at('lord', 50, 10));
    hunt();
    expect(showCommonTip).toHaveBeenCalledOnce();
  });

  test('a stop for a blow or a cast gives the walker back to the hand', () => {
    testField({ task: { myMove() {} } });
    model.autoPlay.moveToTarget('m', 20, 10);
    PosMoveProxy.instance.send156();
    expect(model.autoPlay.myState).toBe(GameEnum.HAND_CONTROL);
  });

  test('a walk that has ended runs its handler once, and no later map takes it up', () => {
    const { run } = testField({
      task: {
        myMove: (_: string, x: number, y: number) =>
          model.systems.findPathSystem.currMapFindPath(null, { x, y }),
      },
    });
    const { autoPlay } = model;
    autoPlay.moveToTarget('m', 20, 10);
    const onEnd = (autoPlay.moveEndHandler = vi.fn());
    autoPlay.moveComplete(GameEnum.MOVE_STOP_TYPE_FINISH);
    expect(onEnd).not.toHaveBeenCalled();
    run(1500);
    expect(onEnd).toHaveBeenCalledExactlyOnceWith(GameEnum.MOVE_STOP_TYPE_FINISH);
    expect([autoPlay.myState, autoPlay.lastTarget]).toEqual([GameEnum.HAND_CONTROL, undefined]);
  });

  test('who steps aside from a blow fights on after it, for the same prey; but not who has died of it', () => {
    const { player, run } = testField({
      task: { moveAndKill() {} },
      skill: { getAutoPlayNextSkillId: () => '' },
    });
    const { autoPlay } = model;
    const aside = () => model.systems.findPathSystem.currMapFindPath(null, { x: 20, y: 10 });
    const step = () => {
      autoPlay.moveToTarget('m', 9, 9, 'boar', GameEnum.AUTO_MOVE_KILL);
      autoPlay.startAutoFight();
      const warned = vi.spyOn(MarkedGround.instance, 'warnedUntil', 'get');
      warned.mockReturnValue(timer.currTimer + 1000);
      autoPlay.stepAside(aside);
      warned.mockRestore();
      run(500);
    };
    beast('wolf', at('wolf', 10, 12));
    step();
    expect([placeOf(player)[0] > 12, model.selection.selectEntity]).toEqual([true, undefined]);
    run(600);
    expect([autoPlay.plan.aim?.targetID, model.selection.selectEntity?.key]).toEqual(['boar', 'wolf']);

    step();
    player.dataInfo!.death = true;
    MessageManager.event(EventEnum.MAIN_CHAR_DIED);
    run(1000);
    player.dataInfo!.death = false;
    run(2000);
    expect(autoPlay.myState).toBe(GameEnum.HAND_CONTROL);
  });

  test('who takes over on the way stands', () => {
    const { player, run } = testField();
    model.systems.findPathSystem.currMapFindPath(null, { x: 20, y: 10 });
    run(100);
    FindPathManger.ins.stop();
    expect(player.getComponent(ComponentConst.FSM)!.fsm.currStateName).toBe(EntityState.IDLE);
  });

  test.each([
    ['to fight', GameEnum.AUTO_MOVE_POS, GameEnum.AUTO_FIGHT],
    ['to leave his prey', GameEnum.AUTO_MOVE_KILL, GameEnum.HAND_CONTROL],
  ])('who is on his way when he is told %s does so where he is', (_what, targetType, state) => {
    const walk = (_map: string, x: number, y: number) =>
      model.systems.findPathSystem.currMapFindPath(null, { x, y });
    const { player, run } = testField({ task: { myMove: walk, moveAndKill: walk } });
    const { autoPlay } = model;
    autoPlay.moveToTarget('m', 20, 10, '1', targetType);
    run(100);
    expect(player.moveComponent.movePathArr).not.toEqual([]);
    autoPlay.swap();
    expect([autoPlay.myState, player.moveComponent.movePathArr]).toEqual([state, []]);
  });

  test('who is led to another foe has done with the one before', () => {
    const { player, run } = testField({ task: { moveAndKill() {} } });
    const { autoPlay, scene } = model;
    beast('wolf', at('old', 12, 10));
    beast('wolf', at('next', 40, 10));
    const foe = () => {
      autoPlay.startAutoFight();
      run(200);
      return scene.selectId;
    };
    const before = foe();
    autoPlay.moveToTarget('m', 40, 10, 'wolf', GameEnum.AUTO_MOVE_KILL);
    put(player, 38, 10);
    expect([before, foe()]).toEqual(['old', 'next']);
  });

  test('who stands already where his task leads him is on no errand afterwards', () => {
    testField({ task: { myMove: () => model.autoPlay.moveComplete(GameEnum.MOVE_STOP_TYPE_FINISH) } });
    const { autoPlay } = model;
    autoPlay.wishes.want('task', () => autoPlay.moveToTarget('m', 10, 10));
    expect([autoPlay.myState, autoPlay.plan.isErrand]).toEqual([GameEnum.HAND_CONTROL, false]);
  });

  test('who asks in vain for a way into a dungeon still knows whom he hunts', () => {
    testField();
    const { autoPlay } = model;
    autoPlay.startAutoFight();
    const aim = (autoPlay.plan.aim = { targetID: 'boar' } as never);
    autoPlay.lastTarget = undefined;
    expect(autoPlay.plan.aim).toBe(aim);
  });

  test('who is told to stop in a leap or a blow does not go on behind it', () => {
    const walk = (_map: string, x: number, y: number) =>
      model.systems.findPathSystem.currMapFindPath(null, { x, y });
    const leap = { targetX: 14, targetY: 10, offset: 'jump,200;end' };
    const { player, run } = testField({
      task: { moveAndKill: walk },
      jumps: { getJumpByTarget: () => leap },
    });
    const { autoPlay } = model;
    const hunt = () => autoPlay.moveToTarget('m', 30, 10, 'boar', GameEnum.AUTO_MOVE_KILL);

    hunt();
    player.moveComponent.clearPath();
    player.moveComponent.autoMapPath = [['m', 30, 10, 0]];
    player.getComponent(ComponentConst.FSM, true).switchState(EntityState.JUMP);
    run(100);
    autoPlay.swap();
    run(1000);
    expect(placeOf(player)).toEqual([14, 10]);

    const skill = player.getComponent(ComponentConst.SKILL, true);
    vi.spyOn(skill, 'isCanBreck').mockReturnValueOnce(false);
    hunt();
    autoPlay.swap();
    skill['skillControlFinish']();
    run(1000);
    expect(placeOf(player)).toEqual([14, 10]);
  });

  test.each([
    ['the button', () => model.autoPlay.swap()],
    ['his death', () => FindPathManger.ins.stop()],
  ])('a fight that %s has ended leaves no tree, and nothing that would begin it again', (_by, end) => {
    testField();
    const { autoPlay, entityMgr } = model;
    autoPlay.startAutoFight();
    autoPlay.moveEndHandler = () => autoPlay.startAutoFight();
    autoPlay.plan.aim = { targetID: 'boar' } as never;
    end();
    autoPlay.moveComplete(GameEnum.MOVE_STOP_TYPE_FINISH);
    // Nor does the next fight begin with his old prey.
    expect([autoPlay.myState, autoPlay.plan.aim]).toEqual([GameEnum.HAND_CONTROL, undefined]);
    expect(entityMgr.getMainChar()!.getComponent(ComponentConst.AI)).toBeUndefined();
  });
});

test('who steers past a teleport asks for it once, and again when he comes back', () => {
  const { player, run, sent } = testField();
  const { scene, systems } = model;
  const gate = { id: 'gate', x: 15, y: 10, targetMapId: 'n' };
  scene.teleportMap.m = [gate as NonNullable<ReturnType<typeof scene.isTeleport>>];
  scene.isRockerMoving = true;
  onTestFinished(() => void (scene.isRockerMoving = false));
  systems.findPathSystem.currMapFindPath(null, { x: 20, y: 10 });
  run(1500);
  expect([placeOf(player), sent(CS163_SwitchMapSchema)]).toEqual([[20, 10], [{ id: 'gate', mapId: 'm' }]]);
  systems.findPathSystem.currMapFindPath(null, { x: 15, y: 10 });
  run(1000);
  expect(sent(CS163_SwitchMapSchema)).toHaveLength(2);
});

describe('enmity', () => {
  test('prefers the monster of the task, else the nearest where it stands now, within the horizon', () => {
    const { run } = testField();
    const { enmity, user } = model;
    const heard = hear('CHANGE_SPRITE');
    const best = (job: number = GameEnum.JOB_TYPE_ZHANSHI) => enmity.findTargetID(job);
    beast('wolf', at('friend', 11, 10, { group: 'guards' }));
    beast('wolf', at('dead', 11, 10, { death: true }));
    const far = beast('boar', at('far', 40, 10));
    expect([best(), best(GameEnum.JOB_TYPE_PET)]).toEqual(['', 'far']);
    // A boss is worth the way, when nobody else is near.
    Object.defineProperty(beast('lord', at('boss', 45, 10)), 'isBoss', { value: true });
    expect(best()).toBe('boss');
    beast('wolf', at('first', 15, 10, { group: '0' }));
    beast('wolf', at('second', 10, 15));
    expect(best()).toBe('first');
    Object.assign(user, { appointMonBaseID: 'boar' });
    expect(best()).toBe('far');
    Object.assign(user, { appointMonBaseID: '' });
    put(far, 12, 10);
    expect(best()).toBe('far');
    run(20);
    expect(heard).toHaveLength(1);
  });

  test('lists the players that may be attacked, and takes them only where the map says so', () => {
    testField();
    const { enmity, scene, user } = model;
    for (const [id, x] of [
      ['far', 30],
      ['near', 12],
    ] as const) {
      arrive({ type: SpriteTypeEnum.PLAYER, playerData: { commonData: at(id, x, 10) } });
    }
    const whole = single(WholeEnmity);
    const rivals = () => whole.getCompetitors();
    expect(rivals()).toEqual([]);
    user.data.attackMode = PkModeEnum.NOLIMIT;
    scene.hurtMeID = 'far';
    const keys = [enmity.getTargetList(1), rivals()].map((list) => list.map(({ key }) => key).join());
    expect(keys).toEqual(['near,far', 'far,near']);
    expect(enmity.findTargetID(GameEnum.JOB_TYPE_ZHANSHI)).toBe('');
    Object.assign(scene.curMapPublic, { autoAttackPlayer: 1 });
    expect([GameEnum.JOB_TYPE_ZHANSHI, GameEnum.JOB_TYPE_PET].map((job) => enmity.findTargetID(job))).toEqual(
      ['near', ''],
    );
  });
});

test('who is there is known by his id, and the nearest enemy is found', () => {
  testField();
  const whole = single(WholeEnmity);
  whole.removeObj();
  const records = [
    create(PlayerDataSchema, { commonData: at('friend', 12, 10) }),
    create(MonsterDataSchema, { templateId: 'wolf', commonData: at('wolf', 14, 10) }),
  ];
  arrive({ type: SpriteTypeEnum.PLAYER, playerData: records[0] as PlayerData });
  beast('wolf', at('wolf', 14, 10));
  for (const record of records) whole.addSprite(record);
  expect([whole.allPlayer, whole.getEnmityDataById('wolf')]).toEqual([[records[0]], records[1]]);
  expect(whole.findTarget(GameEnum.JOB_TYPE_ZHANSHI)).toBe(records[1]);
});

test('an automatic fight turns from a person whom the player has talked to, to an enemy', () => {
  const { player } = testField();
  const person = put(model.entityMgr.createEntity('Npc7'), 11, 10);
  person.entityType = EntityType.NPC;
  beast('wolf', at('wolf', 14, 10));
  model.scene.setSelObj(SEL_TYPE_CLICK, person.key);
  expect(MainCharFindEnemy({ target: player, count: 1, time: 0 })).toBe(SUCCESS);
  expect(model.selection.selectEntity?.key).toBe('wolf');
});

test('behind a window, who is badly wounded takes on nobody who leaves him alone', () => {
  const { player } = testField();
  onTestFinished(() => void (UIManager.mainParts.isCovered = false));
  beast('wolf', at('wolf', 14, 10));
  const attacks = (curHp: number, isCovered: boolean) => {
    Object.assign(player.dataInfo!, { curHp, maxHp: 100 });
    UIManager.mainParts.isCovered = isCovered;
    model.selection.selectEntity = undefined;
    return MainCharFindEnemy({ target: player, count: 1, time: 0 });
  };
  expect([attacks(40, true), attacks(60, true), attacks(40, false)]).toEqual([FAILURE, SUCCESS, SUCCESS]);
});

test('who hunts passes the time with neighbours, but goes back before he strays', () => {
  const { player, run } = testField();
  const startAutoMove = vi.spyOn(model.autoPlay, 'startAutoMove').mockReturnValue(true);
  const pass = () => MainCharFindEnemy({ target: player, count: 1, time: 0 });
  const chosen = () => model.selection.selectEntity?.key;
  const wolf = beast('wolf', at('wolf', 18, 10));
  const hunt = { targetType: GameEnum.AUTO_MOVE_KILL, targetID: 'boar', targetMap: 'm', x: 12, y: 10 };
  model.autoPlay.plan.aim = { ...hunt, transfer: false };
  expect([pass(), chosen()]).toEqual([SUCCESS, wolf.key]);
  model.selection.selectEntity = undefined;
  put(player, 40, 10);
  expect([pass(), startAutoMove.mock.calls.length]).toEqual([FAILURE, 1]);
  beast('boar', at('boar', 45, 10));
  run(20);
  expect([pass(), chosen()]).toEqual([SUCCESS, 'boar']);
});

test('who holds the stick through a stun runs on after it, and not before', () => {
  const { player, run } = testField();
  const stick = new MainRockerPhoneMediator();
  stick['initMdr']();
  Object.assign(model.scene, { mouseDownPos: { x: stage.mouseX - 80, y: stage.mouseY } });
  let isFree = true;
  ComponentFactory.register(
    ComponentConst.BUFF,
    class extends Component {
      get canMove() {
        return isFree;
      }
    } as never,
  );
  player.addComponent(ComponentConst.BUFF);
  MessageManager.event(EventEnum.ROCK_MOUSE_DOWN);
  onTestFinished(() => {
    MessageManager.event(EventEnum.ROCK_MOUSE_UP);
    MessageManager.dispatcher.offAllCaller(stick);
  });
  run(200);
  isFree = false;
  player.moveComponent.clearPath();
  run(500);
  const [x] = placeOf(player);
  expect([x > 10, isMoving(player)]).toEqual([true, false]);
  isFree = true;
  run(500);
  expect(placeOf(player)[0]).toBeGreaterThan(x);
});

test('who runs on behind a gate is not led back by it, but who turns the stick round is', () => {
  const { run, sent } = testField();
  const { scene } = model;
  const stick = new MainRockerPhoneMediator();
  stick['initMdr']();
  const steer = (x: number, y: number) => {
    Object.assign(stage, { mouseX: scene.mouseDownPos.x + x, mouseY: scene.mouseDownPos.y + y });
    run(20);
    if (scene.currentMapID === 'n') useTeleport({ id: 'gate', targetMapId: 'm' } as TbTeleport);
    return sent(CS163_SwitchMapSchema).length;
  };
  const { mouseX, mouseY } = stage;
  MessageManager.event(EventEnum.ROCK_MOUSE_DOWN);
  onTestFinished(() => {
    MessageManager.event(EventEnum.ROCK_MOUSE_UP);
    MessageManager.dispatcher.offAllCaller(stick);
    Object.assign(stage, { mouseX, mouseY });
  });
  steer(-80, 0);
  scene.currentMapID = 'n';
  expect([steer(-80, 0), steer(-80, -60), steer(0, -80)]).toEqual([0, 0, 1]);
});

test('of his own accord neither he nor his pet attacks a boss of the open land, but he does so where only bosses live, and one that has come for him', () => {
  const { player } = testField();
  const { scene } = model;
  Object.assign(scene.monsterTemps.wolf, { quality: BOSS_QUALITY });
  beast('wolf', at('wolf', 14, 10));
  const attacks = () => MainCharFindEnemy({ target: player, count: 1, time: 0 });
  const whereLive = (...kinds: string[]) =>
    vi.spyOn(scene, 'monsterMap', 'get').mockReturnValue({
      m: kinds.map((monstermodelid) => ({ monstermodelid, pos: ['14', '10'] })) as never,
    });
  whereLive('wolf', 'boar');
  expect([attacks(), model.enmity.findTargetID(GameEnum.JOB_TYPE_PET)]).toEqual([FAILURE, '']);
  whereLive('wolf');
  expect(attacks()).toBe(SUCCESS);
  // Who has come where only those far above him live means them.
  Object.assign(scene.monsterTemps.wolf, { quality: 0, lv: 90 });
  Object.assign(model.user, { lv: 60 });
  model.selection.selectEntity = undefined;
  expect(attacks()).toBe(SUCCESS);
  whereLive('wolf', 'boar');
  model.selection.selectEntity = undefined;
  expect(attacks()).toBe(FAILURE);
  Object.assign(scene.monsterTemps.wolf, { quality: BOSS_QUALITY, lv: 0 });
  // His goddess has called it beside him.
  model.selection.selectEntity = undefined;
  whereLive('boar');
  expect(attacks()).toBe(SUCCESS);
});

test('with nobody in sight he seeks the nearest monsters; where none live, the fight ends', () => {
  const showCommonTip = vi.fn();
  const { player, run } = testField({ tips: { showCommonTip } });
  const { autoPlay, scene } = model;
  const startAutoMove = vi.spyOn(autoPlay, 'startAutoMove').mockReturnValue(true);
  autoPlay.startAutoFight();
  run(4000);
  expect(startAutoMove).not.toHaveBeenCalled();
  put(player, 40, 10);
  // Whom he has looked at keeps him from nothing.
  model.selection.selectEntity = arrive({
    type: SpriteTypeEnum.PLAYER,
    playerData: { commonData: at('friend', 41, 10) },
  });
  run(4000);
  expect(startAutoMove.mock.calls[0][0]).toMatchObject({ targetID: 'boar', targetMap: 'm', x: 12, y: 10 });
  // Those far above him live nearer.
  Object.assign(model.user, { lv: 60 });
  Object.assign(scene.monsterTemps.wolf, { lv: 90, quality: 0 });
  scene.monsterMap.m!.push({ monstermodelid: 'wolf', pos: ['17', '10'] } as never);
  run(4000);
  expect(startAutoMove.mock.lastCall![0]).toMatchObject({ targetID: 'boar' });
  scene.monsterMap.m!.pop();
  // Whom his task asks for comes first, and be it a boss far away.
  Object.assign(scene.monsterTemps.wolf, { quality: BOSS_QUALITY });
  scene.monsterMap.m!.push({ monstermodelid: 'wolf', pos: ['5', '50'] } as never);
  Object.assign(model.user, { appointMonBaseID: 'wolf' });
  run(4000);
  expect(startAutoMove.mock.lastCall![0]).toMatchObject({ targetID: 'wolf', x: 5, y: 50 });
  Object.assign(model.user, { appointMonBaseID: '' });

  delete scene.monsterMap.m;
  run(4000);
  expect([autoPlay.myState, showCommonTip.mock.calls.length]).toEqual([GameEnum.HAND_CONTROL, 1]);
});

test('who strikes at another player is done once that one is gone or safe, and hunts nobody else', () => {
  const { player, run } = testField({ tips: { showCommonTip() {} } });
  const { autoPlay, selection, user } = model;
  const meet = (id: string) =>
    arrive({ type: SpriteTypeEnum.PLAYER, playerData: { commonData: at(id, 12, 10) } });
  user.data.attackMode = PkModeEnum.NOLIMIT;
  beast('boar', at('boar', 15, 10));
  const strikesAt = (id: string, end: (rival: GameEntity) => void) => {
    const rival = (selection.selectEntity = meet(id));
    autoPlay.duel();
    run(500);
    expect([autoPlay.myState, selection.selectEntity]).toEqual([GameEnum.AUTO_FIGHT, rival]);
    end(rival);
    run(500);
    return autoPlay.myState;
  };
  const leave = ({ key }: GameEntity) => void model.entityMgr.removeEntity(key);
  expect(strikesAt('left', leave)).toBe(GameEnum.HAND_CONTROL);
  expect(strikesAt('fallen', ({ dataInfo }) => (dataInfo!.death = true))).toBe(GameEnum.HAND_CONTROL);
  const area = vi.spyOn(MapModel.instance, 'getServerArea');
  const reachSafety = () => void area.mockImplementation((x) => (x === 12 ? MapAreaId.SAFE_AREAID : 0));
  expect(strikesAt('safe', reachSafety)).toBe(GameEnum.HAND_CONTROL);
  area.mockRestore();
  expect(strikesAt('spared', () => (user.data.attackMode = PkModeEnum.PEACE))).toBe(GameEnum.HAND_CONTROL);
  expect([selection.selectEntity, placeOf(player)]).toEqual([undefined, [10, 10]]);

  user.data.attackMode = PkModeEnum.NOLIMIT;
  autoPlay.startAutoFight();
  expect(strikesAt('in the way', leave)).toBe(GameEnum.AUTO_FIGHT);
  expect(selection.selectEntity?.key).toBe('boar');
});

test('whom a truce holds back waits beside his foe, is told why now and then, and strikes once it is over', () => {
  const { player } = testField({ skill: { getAutoPlayNextSkillId: () => '1' } });
  const useSkill = vi
    .spyOn(player.getComponent(ComponentConst.SKILL, true), 'useSkill')
    .mockReturnValue(true);
  const truce = vi.fn((_foe: object, _tip: boolean) => true);
  contributions.truces = [truce];
  onTestFinished(() => void delete contributions.truces);
  model.selection.selectEntity = beast('boar', at('boar', 15, 10));
  const node = MainCharAttack();
  let time = 1;
  const passes = (count: number) => {
    let status = FAILURE as ReturnType<typeof node>;
    for (let i = 0; i < count; i++) status = node({ target: player, count: 1, time: (time += 100) });
    return status;
  };
  expect(passes(150)).toBe(SUCCESS);
  expect([useSkill.mock.calls.length, truce.mock.calls.filter(([, tip]) => tip).length]).toEqual([0, 2]);
  truce.mockReturnValue(false);
  expect(passes(2)).toBe(RUNNING);
  expect(useSkill).toHaveBeenCalled();
});

test('who strikes from where another player stands then goes aside, once for each enemy', () => {
  const { player, run } = testField();
  const friend = arrive({ type: SpriteTypeEnum.PLAYER, playerData: { commonData: at('friend', 10, 10) } });
  model.selection.selectEntity = beast('wolf', at('wolf', 15, 10));
  const skills = player.getComponent(ComponentConst.SKILL, true);
  const casts = vi.spyOn(skills, 'hasSkillContorl', 'get').mockReturnValue(true);
  const node = MainCharStandApart();
  const pass = () => node({ target: player, count: 1, time: 0 });
  expect(pass()).toBe(SUCCESS);
  casts.mockReturnValue(false);
  expect(pass()).toBe(RUNNING);
  run(1000);
  const [x, y] = placeOf(player);
  expect([Math.abs(y - 10) >= 2, Math.abs(Math.hypot(x - 15, y - 10) - 5) < 1]).toEqual([true, true]);
  put(friend, x, y);
  expect(pass()).toBe(SUCCESS);
});

function giveQuake() {
  vi.spyOn(SkillConfigManager, 'getSkillConfig').mockReturnValue({ chantTime: 2000 } as TbSkill);
  vi.spyOn(SkillConfigManager, 'getPropertyProxy').mockReturnValue({
    rangePars: [[], ['circle'], ['150']],
  } as never);
}

test('who fights by himself runs out of marked ground, and waits beside it until the blow has fallen', () => {
  const { player, run } = testField();
  giveQuake();
  const wolf = beast('wolf', at('wolf', 12, 10));
  const distance = () => groundDistance(player, wolf);
  const pass = () => MainCharStepAside({ target: player, count: 1, time: 0 });
  player.getComponent(ComponentConst.AI, true).initTree(new BehaviorTree(MainCharStepAside));
  MarkedGround.instance.mark(wolf, '200200');
  run(300);
  expect(distance()).toBeLessThan(60);
  run(1500);
  const outside = distance();
  expect(outside).toBeGreaterThan(150);
  run(500);
  expect([distance(), pass()]).toEqual([outside, RUNNING]);
  MarkedGround.instance.lift('wolf');
  expect(pass()).toBe(FAILURE);
});

test.for([
  // A heavy hero only just makes it from the middle.
  [150, 0],
  [150, 2],
  [250, 0],
  [250, 2],
  [250, -3],
  [400, 0],
  [400, 3],
])(
  'at speed %i he ends his blow and is out of the circle in time, %i tiles from its middle',
  ([speed, x]) => {
    const { player, run, base } = testField();
    base[PropertyType.moveSpeed] = speed;
    giveQuake();
    const wolf = beast('wolf', at('wolf', 12, 10));
    put(player, 12 + x, 10);
    // A blow that would go on for ever, but for whoever runs.
    const isHeld = vi.spyOn(player, 'tryBreakCurAction').mockReturnValue(false);
    player.getComponent(ComponentConst.AI, true).initTree(new BehaviorTree(MainCharStepAside));
    MarkedGround.instance.mark(wolf, '200200');
    run(1980);
    expect(groundDistance(player, wolf)).toBeGreaterThan(150);
    expect(isHeld).toHaveBeenCalled();
    MarkedGround.instance.lift('wolf');
  },
);

test('out of a circle that no straight way leaves he runs round the corner', () => {
  const { player, run } = testField();
  // A passage to the right, and from its end another one down.
  const rows = Array.from({ length: 30 }, () => `${'#'.repeat(14)}.${'#'.repeat(15)}`);
  rows.fill('#'.repeat(30), 0, 10);
  rows[10] = `${'#'.repeat(12)}...${'#'.repeat(15)}`;
  MapModel.instance.build({ config: new MapEditorConfig(testGrid(...rows)), miniMap: '', trigger: null });
  giveQuake();
  const wolf = beast('wolf', at('wolf', 12, 10));
  put(player, 12, 10).getComponent(ComponentConst.AI, true).initTree(new BehaviorTree(MainCharStepAside));
  MarkedGround.instance.mark(wolf, '200200');
  run(1980);
  expect(groundDistance(player, wolf)).toBeGreaterThan(150);
  MarkedGround.instance.lift('wolf');
});

test('a lord wants the hand of the player: from his circle the hero runs only where he is led, however short a way', () => {
  const { player, run } = testField();
  giveQuake();
  const tree = new BehaviorTree(priority(MainCharRunsAside, MainCharStepAside));
  const { autoPlay, systems } = model;
  const isSpared = (kind: string, tap?: () => void) => {
    const boss = beast(kind, at(kind, 12, 10));
    autoPlay.startAutoFight();
    put(player, 12, 10).getComponent(ComponentConst.AI, true).initTree(tree);
    MarkedGround.instance.mark(boss, '200200');
    run(500);
    tap?.();
    run(1480);
    MarkedGround.instance.lift(kind);
    return groundDistance(player, boss) > 150;
  };
  const tap = () => autoPlay.stepAside(() => systems.findPathSystem.currMapFindPath(null, { x: 13, y: 10 }));
  expect([isSpared('wolf'), isSpared('lord'), isSpared('lord', tap)]).toEqual([true, false, true]);
});

test('whose tap would lead him through the whole of a circle leaves it by the nearest way', () => {
  const { player, run, base } = testField();
  base[PropertyType.moveSpeed] = 120;
  giveQuake();
  const boss = beast('lord', at('lord', 12, 10));
  put(player, 16, 10);
  const { autoPlay, systems } = model;
  autoPlay.startAutoFight();
  const tree = new BehaviorTree(priority(MainCharRunsAside, MainCharStepAside));
  player.getComponent(ComponentConst.AI, true).initTree(tree);
  MarkedGround.instance.mark(boss, '200200');
  run(500);
  autoPlay.stepAside(() => systems.findPathSystem.currMapFindPath(null, { x: 3, y: 10 }));
  run(1480);
  expect(groundDistance(player, boss)).toBeGreaterThan(150);
  MarkedGround.instance.lift('lord');
});

test.for([
  ['behind a wall he leaves the circle by the nearest way', 12, 4, 8],
  ['far away he runs there, but no further than until the blow has fallen', 55, 20, 22],
] as const)('told to run to a place %s, and then fights on', ([, x, y, furthest]) => {
  const { player, run } = testField();
  const rows = Array.from({ length: 30 }, () => '.'.repeat(60));
  rows[8] = rows[8].replace(/^.{50}/, '#'.repeat(50));
  // The way round has a bend where it has just left the circle.
  rows.fill(`${'.'.repeat(22)}#${'.'.repeat(37)}`, 9, 14);
  MapModel.instance.build({ config: new MapEditorConfig(testGrid(...rows)), miniMap: '', trigger: null });
  giveQuake();
  const boss = beast('lord', at('lord', 12, 12));
  put(player, 13, 12);
  const { autoPlay, systems } = model;
  autoPlay.startAutoFight();
  const tree = new BehaviorTree(priority(MainCharRunsAside, MainCharStepAside));
  player.getComponent(ComponentConst.AI, true).initTree(tree);
  MarkedGround.instance.mark(boss, '200200');
  run(300);
  autoPlay.stepAside(() => systems.findPathSystem.currMapFindPath(null, { x, y }));
  run(1680);
  expect(groundDistance(player, boss)).toBeGreaterThan(150);
  MarkedGround.instance.lift('lord');
  run(200);
  expect([isMoving(player), groundDistance(player, boss) <= furthest * MapConst.TILE_SIZE]).toEqual([
    false,
    true,
  ]);
});

test('told to run while he is held, he does not go there when the blow has fallen', () => {
  const { player, run } = testField();
  giveQuake();
  const boss = beast('lord', at('lord', 12, 10));
  const { autoPlay, systems } = model;
  autoPlay.startAutoFight();
  player.getComponent(ComponentConst.AI, true).initTree(new BehaviorTree(MainCharRunsAside));
  MarkedGround.instance.mark(boss, '200200');
  const canMove = vi.spyOn(player.getComponent(ComponentConst.STATE, true), 'canMove').mockReturnValue(false);
  const paths = systems.findPathSystem;
  autoPlay.stepAside(() => paths.setOutWhenFree(() => paths.currMapFindPath(null, { x: 40, y: 10 })));
  run(1980);
  MarkedGround.instance.lift('lord');
  canMove.mockReturnValue(true);
  run(2000);
  expect(placeOf(player)).toEqual([10, 10]);
});

test('who is told to stop on marked ground runs on only where that leads out of it', () => {
  const { player, run } = testField();
  giveQuake();
  MarkedGround.instance.mark(beast('wolf', at('wolf', 12, 10)), '200200');
  const { autoPlay, systems } = model;
  const runsOn = (x: number) => {
    autoPlay.startAutoFight();
    systems.findPathSystem.currMapFindPath(null, { x, y: 10 });
    run(100);
    autoPlay.swap();
    return player.moveComponent.movePathArr.length > 0;
  };
  expect([runsOn(14), runsOn(30)]).toEqual([false, true]);
  MarkedGround.instance.lift('wolf');
});

test('a blow that would hold him on marked ground for too long is broken off', () => {
  const { player, run } = testField();
  giveQuake();
  const wolf = beast('wolf', at('wolf', 12, 10));
  vi.spyOn(player, 'tryBreakCurAction').mockReturnValue(false);
  player.getComponent(ComponentConst.AI, true).initTree(new BehaviorTree(MainCharStepAside));
  MarkedGround.instance.mark(wolf, '200200');
  run(700);
  expect(groundDistance(player, wolf)).toBeLessThan(60);
  run(1200);
  expect(groundDistance(player, wolf)).toBeGreaterThan(150);
  MarkedGround.instance.lift('wolf');
});

test('an automatic walk waits beside marked ground, of which the server is told, and then goes on', () => {
  const myMove = (_: string, x: number, y: number) => {
    const { plan } = model.autoPlay;
    plan.setOut = () => model.systems.findPathSystem.currMapFindPath(null, { x, y });
    plan.setOut();
  };
  const { player, run, sent } = testField({ task: { myMove } });
  giveQuake();
  const [wolf, boar] = [beast('wolf', at('wolf', 26, 10)), beast('boar', at('boar', 12, 24))];
  model.autoPlay.moveToTarget('m', 40, 10);
  const onEnd = (model.autoPlay.moveEndHandler = vi.fn());
  for (const beast of [boar, wolf]) MarkedGround.instance.mark(beast, '200200');
  run(1900);
  expect(groundDistance(player, wolf)).toBeGreaterThan(150);
  expect(sent(CS156_StopMoveSchema).map(({ point }) => point)).toEqual([
    { x: placeOf(player)[0], y: placeOf(player)[1] },
  ]);
  for (const beast of [boar, wolf]) MarkedGround.instance.lift(beast.key);
  expect(onEnd).not.toHaveBeenCalled();
  run(4000);
  expect([placeOf(player), onEnd.mock.calls.length]).toEqual([[40, 10], 1]);
});

test('who is led to a lord has arrived also in the middle of his circle, and begins to fight', () => {
  const { run } = testField();
  giveQuake();
  const { autoPlay, systems } = model;
  autoPlay.startAutoFight();
  const onEnd = (autoPlay.moveEndHandler = vi.fn());
  autoPlay.plan.setOut = () => systems.findPathSystem.currMapFindPath(null, { x: 14, y: 10 });
  autoPlay.plan.setOut();
  MarkedGround.instance.mark(beast('lord', at('lord', 12, 10)), '200200');
  run(1000);
  expect(onEnd).toHaveBeenCalledOnce();
  MarkedGround.instance.lift('lord');
});

describe('what begins by itself', () => {
  const skill = { getAutoPlayNextSkillId: () => '' };
  const state = () => [model.autoPlay.myState, model.selection.selectEntity?.key];
  const attack = (id: string) => MessageManager.event(EventEnum.MAIN_CHAR_ATTACKED, id);
  const inPeace = [GameEnum.HAND_CONTROL, undefined];

  test('who is attacked while he is left alone, or behind a window, strikes back until he has his peace', () => {
    onTestFinished(() => void (UIManager.mainParts.isCovered = false));
    const { run } = testField({ skill });
    const wolf = beast('wolf', at('wolf', 12, 10));
    beast('wolf', at('bystander', 13, 10));
    stage.event('down');
    run(2000);
    attack('wolf');
    run(200);
    expect(state()).toEqual(inPeace);
    // What he presses there is not meant for his hero.
    UIManager.mainParts.isCovered = true;
    run(200);
    expect(state()).toEqual([GameEnum.AUTO_FIGHT, 'wolf']);
    // He has wounded another, whose turn comes now.
    const boar = beast('boar', at('boar', 14, 10));
    FightClock.instance.strike(model.entityMgr.getMainChar(), boar);
    wolf.dataInfo!.death = true;
    run(3500);
    expect(state()).toEqual([GameEnum.AUTO_FIGHT, 'boar']);
    boar.dataInfo!.death = true;
    run(4500);
    expect(state()[0]).toBe(GameEnum.HAND_CONTROL);
  });

  test('who is told to stop stands, whoever bites him, whatever else the player does by hand, until he is plainly away or reads', () => {
    const { run } = testField({ skill });
    const { autoPlay } = model;
    const wolf = beast('wolf', at('wolf', 12, 10));
    autoPlay.startAutoFight();
    autoPlay.swap();
    model.scene.delSelObj();
    const onTask = vi.fn();
    autoPlay.wishes.want('task', onTask);
    for (let i = 0; i < 18; i++) {
      attack('wolf');
      run(3000);
    }
    expect([...state(), onTask.mock.calls.length]).toEqual([...inPeace, 0]);
    const isBitten = () => {
      run(4000);
      attack('wolf');
      run(200);
      return autoPlay.myState === GameEnum.AUTO_FIGHT;
    };
    stage.event('down');
    autoPlay.stopMove();
    autoPlay.strike('');
    expect(isBitten()).toBe(false);
    const reading = vi.spyOn(UIManager.mainParts, 'isCovered', 'get').mockReturnValue(true);
    expect(isBitten()).toBe(true);
    reading.mockRestore();

    autoPlay.swap();
    run(300_000);
    expect(isBitten()).toBe(true);
    wolf.dataInfo!.death = true;
  });

  test('who falls on an errand returns to it once he stands again, unless his task has moved on', () => {
    const { player, run } = testField({ skill, task: { moveAndKill() {}, myMove() {} } });
    const { autoPlay } = model;
    const die = () => {
      player.dataInfo!.death = true;
      MessageManager.event(EventEnum.MAIN_CHAR_DIED);
      run(5000);
      expect(autoPlay.myState).toBe(GameEnum.HAND_CONTROL);
      player.dataInfo!.death = false;
      run(3200);
    };
    autoPlay.moveToTarget('m', 12, 10, 'boar', GameEnum.AUTO_MOVE_KILL);
    die();
    expect([autoPlay.myState, autoPlay.plan.aim?.targetID]).toEqual([GameEnum.AUTO_FIGHT, 'boar']);
    autoPlay.wishes.want('task', () => autoPlay.moveToTarget('m', 20, 10));
    die();
    expect([autoPlay.myState, autoPlay.plan.by]).toEqual([GameEnum.AUTO_MOVE, 'task']);
  });
});

describe('loot', () => {
  test("is fetched nearest first; another's waits for its release, and keeps no task waiting", () => {
    const field = testField();
    const heard = hear('CONTINUE_TASK');
    fall('Ifar', 20, 10);
    fall('Inear', 14, 10);
    fall('Ihis', 11, 10, false);
    model.autoPlay.startAutoFight();
    field.run(2500);
    expect(askedFor(field)).toEqual(['Inear', 'Ifar']);
    tell(SC306_RemoveDropItemSchema, { id: 'Inear' });
    expect(model.drops.isDrop).toBe(true);
    tell(SC306_RemoveDropItemSchema, { id: 'Ifar' });
    expect([model.drops.isDrop, heard.length]).toEqual([false, 1]);
    tell(SC324_ChangePermissionSchema, { id: 'Ihis' });
    field.run(1500);
    expect(askedFor(field).at(-1)).toBe('Ihis');
  });

  test('that lies far behind is left, and keeps no task waiting', () => {
    const field = testField();
    const heard = hear('CONTINUE_TASK');
    fall('Ibehind', 30, 10);
    fall('Ihere', 12, 10);
    model.autoPlay.startAutoFight();
    field.run(2500);
    expect(askedFor(field)).toEqual(['Ihere']);
    tell(SC306_RemoveDropItemSchema, { id: 'Ihere' });
    expect([model.drops.isDrop, heard.length]).toEqual([false, 1]);
  });

  test('that no way leads to keeps nobody from the rest', () => {
    const field = testField();
    put(field.player, 58, 10);
    fall('Iisland', 63, 10);
    fall('Ihere', 50, 10);
    model.autoPlay.startAutoFight();
    field.run(1800);
    expect(askedFor(field)).toEqual(['Ihere']);
  });

  test('is fetched at the press of its button also by who has switched that off, or left it to his elf', () => {
    const field = testField({ settings: { isOn: () => false, getData: () => '0' } });
    model.user.data.pickItem = PickMode.ELF_ONLY;
    elf();
    fall('Ihere', 14, 10);
    model.autoPlay.defend();
    field.run(1500);
    expect(askedFor(field)).toEqual([]);
    model.autoPlay.fetchLoot();
    field.run(1500);
    expect(askedFor(field)).toEqual(['Ihere']);
  });

  test('falls unheard where he does not see it', () => {
    const field = testField();
    const sound = vi.spyOn(ConfigModel, 'playGameSound').mockReturnValue();
    fall('Ifar', 40, 10);
    field.run(600);
    expect(sound).not.toHaveBeenCalled();
    fall('Inear', 14, 10);
    field.run(600);
    expect(sound).toHaveBeenCalledOnce();
  });

  test('stays while the bag is full; a tap on it asks for all that lies there, also for who stands there already', () => {
    const field = testField();
    fall('Ia', 12, 10);
    fall('Ib', 13, 11);
    fall('Ibeyond', 16, 10);
    field.props.emptyCellNum = 0;
    model.autoPlay.startAutoFight();
    field.run(1500);
    model.autoPlay.stopAll();
    field.props.emptyCellNum = 1;
    const tap = () => {
      model.systems.findPathSystem.currMapFindPath(null, { x: 12, y: 10 });
      field.run(500);
    };
    tap();
    expect(askedFor(field)).toEqual(['Ia,Ib']);
    tap();
    expect(askedFor(field)).toEqual(['Ia,Ib', 'Ia,Ib']);
  });

  test('is asked for also when he lets go of the stick beside it, but what his filter leaves out only on top of it', () => {
    const field = testField();
    new MainRockerPhoneMediator()['initMdr']();
    fall('Iwanted', 14, 11);
    fall('Ijunk', 14, 9);
    vi.spyOn(model.drops, 'isCanPickUpDrop').mockImplementation((id) => id !== 'Ijunk');
    const steerTo = (x: number, y: number) => {
      MessageManager.event(EventEnum.ROCK_MOUSE_DOWN);
      put(field.player, x, y);
      MessageManager.event(EventEnum.ROCK_MOUSE_UP);
    };
    steerTo(14, 10);
    expect(askedFor(field)).toEqual(['Iwanted']);
    steerTo(14, 9);
    expect(askedFor(field).at(-1)).toBe('Iwanted,Ijunk');
  });

  test('that the server refuses stalls no elf, and is asked for ever more rarely', () => {
    const field = testField();
    elf();
    fall('Irefused', 14, 10);
    field.run(1500);
    fall('Ilongpassed', 40, 10);
    fall('Inext', 24, 10);
    field.run(3200);
    expect(askedFor(field)).toContain('Inext');
    expect(askedFor(field)).not.toContain('Ilongpassed');
    tell(SC306_RemoveDropItemSchema, { id: 'Inext' });
    field.run(25_000);
    expect(askedFor(field).filter((id) => id === 'Irefused').length).toBeLessThan(6);
  });

  test('goes in one batch as far as the bag has room, and shows again when that is refused', () => {
    const field = testField();
    field.base[PropertyType.elfOneKeyPickItem] = 1;
    field.props.emptyCellNum = 2;
    // A stranger has left his at the other end of the map.
    for (const id of ['Icoin7', 'Icoin8', 'Icoin9']) fall(id, 50, 10);
    for (const [i, id] of ['Icoin3', 'Iherb', 'Icoin2', 'Icoin1'].entries()) fall(id, 23 - i * 3, 10);
    field.run(1100);
    elf();
    field.run(200);
    const isShown = () => model.drops.getSprite('Icoin3')!.visible;
    expect([askedFor(field), isShown()]).toEqual([['Icoin1,Icoin3'], false]);
    field.props.emptyCellNum = 0;
    field.run(2100);
    expect(isShown()).toBe(true);
  });
});

test('an elf comes along, and hovers beside who has stopped, not in him', () => {
  const field = testField();
  const { entityMgr, systems } = model;
  elf();
  systems.findPathSystem.currMapFindPath(null, { x: 40, y: 10 });
  field.run(9000);
  const [x, y] = placeOf(entityMgr.getMainElvesChar()!);
  put(entityMgr.getMainChar()!, x, y);
  field.run(1500);
  expect([x > 30, Math.abs(placeOf(entityMgr.getMainElvesChar()!)[0] - x)]).toEqual([true, 5]);
});

describe('a cart', () => {
  const arrived = vi.fn();
  const isHeld = vi.fn(() => false);

  function escort(submitNpc: string, place?: { mapId: string; x: number; y: number }) {
    const field = testField();
    contributions.escort = {
      isUnderWay: () => true,
      isHeld,
      cart: () => ({ name: '', avatarUrl: 'cart', submitNpc }),
      reach: () => 8,
      place: () => place,
      found() {},
      arrived,
    };
    const biaoCheData = { commonData: at('cart', 22, 10), playerId: 'me', quality: 1, MoveSpeed: 150 };
    return { ...field, cart: arrive({ type: SpriteTypeEnum.BIAOCHE, biaoCheData }) };
  }

  test('waits for the player, goes with him to its goal, beside the person there, and offers the reward once', () => {
    const { cart, run } = escort('here', { mapId: 'm', x: 22, y: 10 });
    run(1000);
    expect(placeOf(cart)).toEqual([22, 10]);
    model.autoPlay.startAutoYabiao();
    run(8000);
    expect([placeOf(cart), model.autoPlay.myState]).toEqual([[37, 12], GameEnum.HAND_CONTROL]);
    expect(arrived).toHaveBeenCalledTimes(1);
  });

  test('does not run away from a player who stands still, and goes on when he has come', () => {
    const { cart, run, player, sent } = escort('here');
    put(player, 16, 10);
    run(1000);
    const heading = cart.positionComponent.angle;
    run(2000);
    // It rolls out, and stands where the realm has been told, with its face to its goal.
    const [stop] = sent(CS720_BiaoCheMoveSchema).at(-1)!.SpritePoint;
    expect([stop.x, placeOf(cart)]).toEqual([26, [stop.x, stop.y]]);
    expect(Math.abs(cart.positionComponent.angle - heading)).toBeLessThan(20);
    put(player, 24, 10);
    run(1000);
    expect(placeOf(cart)[0]).toBeGreaterThan(28);
  });

  test('waits while robbers hold it up; a fight begun then is for it alone', () => {
    const { cart, run } = escort('here', { mapId: 'm', x: 22, y: 10 });
    model.autoPlay.startAutoYabiao();
    isHeld.mockReturnValue(true);
    run(3000);
    expect(placeOf(cart)).toEqual([22, 10]);
    model.autoPlay.halt();
    model.autoPlay.startAutoFight();
    expect([model.autoPlay.plan.by, model.autoPlay.isOnHisOwn]).toEqual(['defence', false]);
    isHeld.mockReturnValue(false);
    run(3000);
    expect(placeOf(cart)[0]).toBeGreaterThan(22);
  });

  test('is still gone to when a blow has stopped its player on the way', () => {
    const { cart, run, player } = escort('here', { mapId: 'm', x: 30, y: 10 });
    model.entityMgr.removeEntity(cart.key);
    model.autoPlay.startAutoYabiao();
    run(300);
    model.systems.findPathSystem.stopEntityMove(player);
    const stopped = placeOf(player)[0];
    run(6000);
    expect([stopped < 24, placeOf(player)[0] > 24]).toEqual([true, true]);
  });

  test('seeks its route again when there was none, and asks once at the teleport', () => {
    const { run, sent } = escort('away');
    const search = vi.spyOn(model.systems.findPathSystem, 'search').mockReturnValue(null);
    model.autoPlay.startAutoYabiao();
    run(2000);
    search.mockReturnValue([['m', 35, 10, 0]]);
    model.scene.teleportMap.m = [{ id: 'gate', x: 35, y: 10 } as never];
    run(8000);
    expect(sent(CS163_SwitchMapSchema)).toEqual([{ id: 'gate', mapId: 'm', type: 1 }]);
  });
});
