import { create, type DescMessage, type MessageInitShape } from '@bufbuild/protobuf';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { SpriteTypeEnum } from '#proto/base';
import { AttackResultEnum, PlayerDataSchema, SC4_BroadcastSpriteSchema } from '#proto/common';
import { PropertyType } from '#proto/property';
import {
  CS351_UseSkillSchema,
  CS368_YinchangSchema,
  SC351_UseSkillSchema,
  SC352_StopUseSkillSchema,
  SC357_ReliveSchema,
  SC368_YinchangSchema,
  SC369_CearCDSchema,
} from '#proto/skill';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { CDManager } from '../../core/helpers/CDManager';
import { MessageManager } from '../../core/MessageManager';
import { MapCfgClientVo } from '../../core/tables/MapCfgClientVo';
import { MonsterTempVo } from '../../core/tables/MonsterTempVo';
import { TbBloodEffect } from '../../core/tables/TbBloodEffect';
import { TbSkill } from '../../core/tables/TbSkill';
import { giveModels, tableOf } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { makeRoleFile } from '../../kv3d/testing/makeRole';
import { picture, serveFiles } from '../../kv3d/testing/memoryFiles';
import { settle } from '../../kv3d/testing/settle';
import { ClientSocket } from '../../net/ClientSocket';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { startAuto } from '../auto/startAuto';
import { ComponentConst } from '../entity/ComponentConst';
import { EntityMgr } from '../entity/EntityMgr';
import { EntityState } from '../entity/EntityState';
import { EntityUtils } from '../entity/EntityUtils';
import type { GameEntity } from '../entity/GameEntity';
import { SceneCharUtil } from '../entity/SceneCharUtil';
import { SpriteProxy } from '../entity/SpriteProxy';
import { MapEditorConfig } from '../map/MapEditorConfig';
import { MapModel } from '../map/MapModel';
import { testGrid } from '../map/testGrid';
import { PointUtils } from '../nav/PointUtils';
import { JumpProxy } from '../path/JumpProxy';
import { SceneModel } from '../scene/SceneModel';
import { SystemMgr } from '../SystemMgr';
import { bystanders } from '../testBystanders';
import { GameView3d } from '../view/GameView3d';
import { CastRequests } from './cast/CastRequests';
import { SkillEffect } from './display/SkillEffect';
import { BloodEffect, MOST_NUMBERS } from './results/BloodEffect';
import { SkillConfigManager } from './skills/SkillConfigManager';
import { SkillManager } from './skills/SkillManager';
import { startCombat } from './startCombat';
import { SkillUtils } from './targets/SkillUtils';

await testStage();
startAuto();
let now = performance.now();
vi.spyOn(performance, 'now').mockImplementation(() => now);
vi.spyOn(console, 'warn').mockReturnValue();
const sent = vi.spyOn(ClientSocket, 'send').mockReturnValue();
const listen = vi.spyOn(ClientSocket, 'listen').mockReturnValue();
const shown = vi.spyOn(UIManager, 'show').mockReturnValue();
const stopSound = vi.fn();
startCombat();
void SpriteProxy.instance;
const listeners = [...listen.mock.calls];

function receive<T extends DescMessage>(schema: T, fields: MessageInitShape<T>) {
  const [, caller, method] = listeners.find(([type]) => type === schema)!;
  method.call(caller, create(schema, fields));
}

const actions = ['stand', 'run', 'attack_01', 'attack_02', 'injured', 'die'];
const files = {
  'skin.png': picture('#fff'),
  'role/wolf_base.txt': makeRoleFile({ url: 'role/wolf_base.txt', texture: 'skin.png', actions }),
};
const scene = SceneModel.instace;
const wolfKind = { id: '7', name: '狼', res: 'wolf', monsterScale: 1, monstertag: [''], title: '' };
Object.defineProperties(scene, {
  mapCfgClient: { value: { m: new MapCfgClientVo() } },
  monsterTemps: { value: tableOf(MonsterTempVo, 'id', [wolfKind]) },
});
const world = new GameView3d();
const numberStyle = {
  speed: '100,100,100,100',
  points: '0,0,0,0,0,0',
  scaleInfo: '1,1,1,1',
  alphaInfo: '1,1,1,0',
};
const { ZSCOMM, UNDERATTACK, AVOID } = AttackResultEnum;

const SKILL = '120000';
const SWING = "7^0^0^1^0^[0,'',0,'attack_01,2,1~attack_02,2,1',1,0,600,0,0,0]";
const BLOW = '17^0^300^0^0^[1,0]';
const skills: Record<string, TbSkill> = {};

/** The one skill of these tests. */
function teach({
  role = 1,
  shows = `${SWING}#${BLOW}`,
  chant = '',
  ...row
}: Partial<TbSkill> & { role?: number; shows?: string; chant?: string } = {}) {
  const plain = {
    id: Number(SKILL),
    distance: 200,
    rangeType: 'T12',
    rangePars: `${SpriteTypeEnum.MONSTER};circle;300;1;2`,
  };
  skills[SKILL] = Object.assign(
    new TbSkill(),
    plain,
    { clientPar: `0|0||||${role}|1|0||0|1|${shows}|${chant}` },
    row,
  );
  SkillConfigManager.decodeSkillConfig(skills[SKILL]);
  SkillManager.init([], []);
  CDManager.setCD(SKILL, -1);
}

let mgr: EntityMgr;
let systems: SystemMgr;
let player: GameEntity;

beforeEach(async () => {
  if (mgr) mgr.mainCharKey = '';
  for (const { key } of mgr?.list ?? []) mgr.safeRemoveEntity(key);
  mgr = new EntityMgr();
  systems = new SystemMgr();
  serveFiles(files);
  const own = create(PlayerDataSchema, { vocation: 2, commonData: { id: 'me' } });
  const data = Object.assign(own, {
    base: { [PropertyType.moveSpeed]: 300, [PropertyType.nowHp]: 100, [PropertyType.nowMp]: 0 },
  });
  giveModels({
    ...bystanders,
    quickBar: { initData() {} },
    music: { playSound() {}, stopSound },
    scene,
    world,
    systems,
    settings: { isOn: () => false },
    jumpProxy: JumpProxy.instance,
    entityMgr: mgr,
    entityUtils: new EntityUtils(),
    sceneCharUtil: new SceneCharUtil(),
    skill: { getAttackSkillid: () => SKILL },
    user: { id: 'me', data, isCanMove: true, getGameSetVo: () => undefined },
    fashion: { fashionIdToModel: {} },
    horse: { horseList: new Map() },
    horseManager: { swapRide() {} },
    tabBase: {
      tbMapPublicData: {},
      tbHorseSkinData: {},
      tbTeleportData: {},
      tbSkillData: skills,
      tbBloodEffectData: tableOf(
        TbBloodEffect,
        'id',
        [ZSCOMM, UNDERATTACK, AVOID].map((id) => ({ id, ...numberStyle })),
      ),
    },
  });
  MessageManager.event(EventEnum.SWITCH_MAP);
  PointUtils.ground = MapModel.instance;
  MapModel.instance.mapID = 'm';
  const lines = Array.from({ length: 60 }, () => '.'.repeat(60));
  MapModel.instance.build({ config: new MapEditorConfig(testGrid(...lines)), miniMap: '', trigger: null });
  systems.ready = Global.isSocketConnect = Global.showParticle = true;
  player = Global.model.entityUtils.createMainChar();
  player.positionComponent.moveTo(762.5, 762.5);
  player.renderComponent.initModelD('wolf');
  await figures();
  player.getComponent(ComponentConst.MOTION, true).playIdleAnimation();
  teach();
  run(20);
  sent.mockClear();
  shown.mockClear();
});

/** Waits for everybody's model. */
async function figures() {
  const areThere = async () => {
    // The engine reads a file in the time that frames leave it.
    run(20);
    await settle(1);
    return mgr.list.every(({ renderComponent }) => renderComponent.char.hasAnimation('injured'));
  };
  await vi.waitUntil(areThere, { interval: 1, timeout: 30_000 });
}

function run(ms: number) {
  for (let time = 0; time < ms; time += 20) {
    timer.update((now += 20));
    systems.run(now);
  }
}

/** A wolf with 100 health, so many tiles from the player. */
function wolf(id: string, x: number, y = 0, group = ''): GameEntity {
  const propertyInfo = [{ type: PropertyType.nowHp, value: 100 }];
  const commonData = { id, group, propertyInfo, point: { x: 30 + x, y: 30 + y } };
  receive(SC4_BroadcastSpriteSchema, {
    list: [{ type: SpriteTypeEnum.MONSTER, monsterData: { templateId: '7', commonData } }],
  });
  return mgr.getEntity(id)!;
}

async function selectedWolf(x = 4, y = 0) {
  const target = wolf('w', x, y);
  await figures();
  return (Global.model.selection.selectEntity = target);
}

const casting = () => player.getComponent(ComponentConst.SKILL, true);
const cast = () => casting().useSkill(SKILL, true);
const motionOf = (entity: GameEntity) => entity.getComponent(ComponentConst.MOTION)!.currMotion;
const sentOf = <T extends DescMessage>(schema: T) =>
  sent.mock.calls
    .filter(([type]) => type === schema)
    .map(([, fields]) => create(schema, fields as MessageInitShape<T>));
const requests = () => sentOf(CS351_UseSkillSchema);
const numbers = () => BloodEffect.flying.map(({ kind }) => kind);

type Result = Exclude<MessageInitShape<typeof SC351_UseSkillSchema>, { $typeName: string }>;
function result(attackResultData: Result['attackResultData'], fields: Result = {}) {
  const realId = requests().at(-1)?.realId;
  receive(SC351_UseSkillSchema, { id: 'me', skillId: SKILL, result: 1, realId, attackResultData, ...fields });
}
const hit = (id: string, curHp: number, more: object = {}) => ({ id, curHp, status: 1, ...more });

describe("the player's cast", () => {
  test('health and numbers come with the answer, the flinch with the blow; his own element is no miss', async () => {
    const target = await selectedWolf();
    expect(cast()).toBe(true);
    result([{ id: 'me', curHp: 100, nuqi: 7 }, hit('w', 60)]);
    result([{ id: 'me', curHp: 101 }]);
    expect([target.dataInfo!.curHp, numbers(), player.dataInfo!.player!.nuqi]).toEqual([60, [ZSCOMM], 7]);
    run(280);
    expect(motionOf(target)).toBe('stand');
    run(40);
    expect(motionOf(target)).toBe('injured');

    run(400);
    expect([casting().hasSkillContorl, numbers()]).toEqual([false, []]);
    CDManager.setCD(SKILL, -1);
    cast();
    expect(motionOf(player)).toBe('attack_02');
  });

  test('who asks for a blow again while it is shown stands when it has ended', async () => {
    await selectedWolf();
    cast();
    result([hit('w', 60)]);
    expect(cast()).toBe(true);
    player.renderComponent.char.updateFrame(5000);
    expect(motionOf(player)).toBe('stand');
  });

  test('two answers before the blow are both played, and one after it at once', async () => {
    await selectedWolf();
    const others = ['a', 'b', 'c'].map((id) => wolf(id, 5));
    await figures();
    cast();
    result([hit('a', 1)]);
    result([hit('b', 1)]);
    run(320);
    result([hit('c', 1)]);
    expect(others.map(motionOf)).toEqual(['injured', 'injured', 'injured']);
  });

  test('a request that is out refuses the next until its answer or its time-out; none is out without a target', async () => {
    teach({ shows: '8^0^0' });
    const again = () => {
      run(200);
      CDManager.setCD(SKILL, -1);
      return cast();
    };
    expect([cast(), again(), requests()]).toEqual([true, true, []]);
    await selectedWolf();
    expect([again(), again()]).toEqual([true, false]);
    result([], { result: 0 });
    expect([again(), again()]).toEqual([true, false]);
    run(2000);
    expect(again()).toBe(true);
  });

  test.each([
    [20, 0],
    [0, -20],
    [-13, 13],
    [0, 7],
  ])('one walk towards a target at %i, %i brings it into range', async (x, y) => {
    await selectedWolf(x, y);
    expect([cast(), casting().hasSkillContorl, requests()]).toEqual([true, false, []]);
    run(3000);
    cast();
    expect(requests()).toMatchObject([{ targetId: ['w'], chooseTargetId: 'w' }]);
  });

  test('without a selection he aims ahead, also at the far edge of the map, and selects whom he hits', () => {
    teach({ role: 5, distance: 50 });
    wolf('w', 28, 26);
    player.positionComponent.moveTo(1400, 1400);
    player.positionComponent.angle = 90;
    cast();
    expect(requests()[0].mousePoint).toMatchObject({ x: 1450, y: 1400 });
    expect(Global.model.selection.selectEntity?.key).toBe('w');
  });

  test('a chant is told first, and lasts as its display does', async () => {
    teach({ chantTime: 9000 });
    await selectedWolf();
    cast();
    run(480);
    expect([sentOf(CS368_YinchangSchema).length, requests().length]).toEqual([1, 0]);
    run(40);
    expect([requests().length, player.infoComponent.posture]).toEqual([1, 0]);
  });

  test.each([
    ['begins when the cast has ended', false, 34],
    ['is dropped with a broken cast', true, 30],
  ])('a walk that is ordered during a cast %s', async (_name, isBroken, row) => {
    await selectedWolf();
    cast();
    result([]);
    systems.findPathSystem.currMapFindPath(null, { x: 30, y: 34 });
    run(300);
    expect(player.positionComponent.tile_y).toBe(30);
    if (isBroken) {
      player.breakCurAction();
      CDManager.setCD(SKILL, -1);
      cast();
    }
    run(2000);
    expect(player.positionComponent.tile_y).toBe(row);
  });

  test('a map switch ends it, with its request and the hits that wait', async () => {
    const target = await selectedWolf();
    cast();
    result([hit('w', 50)]);
    CastRequests.sent(player.dataInfo!.vocation);
    MessageManager.event(EventEnum.SWITCH_MAP);
    expect([casting().hasSkillContorl, numbers()]).toEqual([false, []]);
    run(400);
    expect(motionOf(target)).not.toBe('injured');
    CDManager.setCD(SKILL, -1);
    expect(cast()).toBe(true);
  });

  test('the server can end a cool-down', () => {
    teach({ cdTime: 60_000 });
    cast();
    run(800);
    expect(cast()).toBe(false);
    receive(SC369_CearCDSchema, { skillId: `${SKILL}001` });
    expect(cast()).toBe(true);
  });

  test('of too many, the selected and the nearest enemies are taken', () => {
    const [far] = [wolf('far', 9), wolf('middle', 5), wolf('near', 2), wolf('friend', 1, 0, 'friend')];
    const origin = player.getCurrent2DPoint();
    const taken = (preferred?: GameEntity) =>
      SkillUtils.getRangeTarget(SkillManager.getSkillTemplate(SKILL), {
        caster: player,
        aim: origin,
        origin,
        preferred,
      }).map(({ key }) => key);
    expect([taken(), taken(far)]).toEqual([
      ['near', 'middle'],
      ['far', 'near'],
    ]);
  });
});

describe('a display', () => {
  test.each([
    ['an unknown kind', '5^0^0'],
    ['an empty entry', `#${BLOW}`],
    ['an entry that waits for nobody', `${BLOW}#17^1^0^9^8`],
    ['an entry for another variant', `${SWING}#17^1^1^9^1`],
    ['a clip for nobody', "7^0^0^0^0^[3,'',0,'attack_01,2,1',0,0,0]"],
    ['a move of an unknown kind', "0^0^0^0^0^[0,'',0,0,0,1,0,9]"],
  ])('ends with %s', (_name, shows) => {
    teach({ shows });
    cast();
    run(800);
    expect(casting().hasSkillContorl).toBe(false);
  });

  test('lets a charge wait for the end of a clip, and take its time', async () => {
    teach({ shows: `${SWING}#0^2^0^2^1^[0,'',0,0,0,0.5,0,0]` });
    await selectedWolf(8);
    cast();
    const way = [600, 200, 400].map((ms) => (run(ms), player.positionComponent.x - 762.5));
    expect(way).toEqual([0, expect.closeTo(100, -1.5), expect.closeTo(183)]);
  });

  test('that is broken still removes its effect, and ends its sound', () => {
    const fog = "1^0^0^0^0^[6,'tp',0,'fog','a','','0;0;0',1,0,'0;0;0',1,0]";
    teach({ shows: `${fog}#2^0^900^0^0^['a']#9^0^900^0^0^['hum']` });
    cast();
    expect(SkillEffect.find('mea')?.name).toBe('ef/fog');
    player.breakCurAction();
    expect(SkillEffect.count).toBe(0);
    expect(stopSound.mock.calls).toEqual([['sound/skill/hum']]);
  });

  test('jolts the view for those whom it concerns, and as far as they want it', async () => {
    const jolts = [vi.spyOn(world, 'shake'), vi.spyOn(world, 'blur')].map((jolt) => jolt.mockReturnValue());
    const counts = () => jolts.map((jolt) => jolt.mock.calls.splice(0).length);
    teach({ shows: '14^0^0^0^0^[6,240,4]#12^0^0^0^0^[0.1,300]' });
    await selectedWolf();
    const bite = (victim: string) => result([hit(victim, 50)], { id: 'w', currentPoint: { x: 34, y: 30 } });
    cast();
    expect(counts()).toEqual([1, 1]);
    bite('nobody');
    expect(counts()).toEqual([0, 0]);
    Global.showParticle = false;
    bite('me');
    expect(counts()).toEqual([1, 0]);
  });

  describe.each([
    ['at its end', () => run(900)],
    ['when it is broken', () => player.breakCurAction()],
  ])('takes back %s', (_when, end) => {
    const double = () => mgr.getEntity('meghost')?.getCurrent2DPoint().x;
    const isShown = () => mgr.getEntity('w')!.renderComponent.visible;
    const size = () => player.positionComponent.scale;

    test.each([
      ['a double', "3^0^0^0^0^['ghost',2]#4^0^600^0^0^['ghost']", double, 762.5],
      ['that its targets are hidden', "10^0^0^0^0^[3,'',0]#11^0^600^0^0^[3,'',0]", isShown, false],
      ["the caster's size", "18^0^0^0^0^[0,'',0,2,600]", size, 2],
    ])('%s', async (_name, shows, look, meanwhile) => {
      teach({ shows });
      await selectedWolf();
      const before = look();
      cast();
      run(300);
      expect(look()).toBe(meanwhile);
      end();
      expect([look(), casting().hasSkillContorl]).toEqual([before, false]);
    });

    test('a lent weapon', () => {
      const held = vi.spyOn(player.renderComponent.char, 'setWeapon').mockReturnValue();
      teach({ shows: '16^0^0^0^0^[77]#16^0^600^0^0^[0]' });
      cast();
      run(300);
      expect(held).toHaveBeenLastCalledWith(77);
      end();
      expect(held).not.toHaveBeenLastCalledWith(77);
    });
  });

  test.each([
    ['a pull off the feet needs none', 6, 'die'],
    ['a knock-back is a plain hit', 3, 'injured'],
  ])('without a point, %s', async (_name, type, motion) => {
    const target = await selectedWolf();
    const place = target.getCurrent2DPoint();
    result([hit('w', 50, { type })]);
    run(60);
    expect([motionOf(target), target.getCurrent2DPoint()]).toEqual([motion, place]);
  });

  test.each([
    ['a knock-back', 3, 200],
    ['a hit-fly', 4, 200],
    ['a pull', 5, 200],
    ['a pull off the feet', 6, 0],
  ])('%s takes a while, and leaves its target standing', async (_name, type, way) => {
    const target = await selectedWolf();
    const { x, y } = target.positionComponent;
    result([hit('w', 50, { type, point: { x: Math.round(x) + 200, y: Math.round(y) } })]);
    run(60);
    expect(target.positionComponent.x).toBeLessThan(x + 150);
    run(3000);
    expect([target.positionComponent.x - x, motionOf(target), target.renderComponent.char.py]).toEqual([
      expect.closeTo(way, -0.5),
      'stand',
      0,
    ]);
  });
});

describe('others', () => {
  test("a monster's cast ends its chant and lands at its blow; a tick of its buff lands at once", async () => {
    teach({ chant: "7^0^0^0^0^[0,'',0,'attack_02,0,1',0,0,5000]" });
    const monster = await selectedWolf();
    receive(SC368_YinchangSchema, { id: 'w', skillId: SKILL });
    receive(SC352_StopUseSkillSchema, { id: 'w', skillId: SKILL });
    expect(motionOf(monster)).toBe('attack_02');
    result([hit('me', 90)], { id: 'w', currentPoint: { x: 32, y: 30 } });
    expect([motionOf(monster), monster.positionComponent.tile_x, motionOf(player)]).toEqual([
      'attack_01',
      32,
      'stand',
    ]);
    run(320);
    expect(motionOf(player)).toBe('injured');

    player.getComponent(ComponentConst.MOTION)!.playIdleAnimation();
    result([hit('me', 90)], { id: 'w', buffId: 'poison' });
    expect([motionOf(player), numbers()]).toEqual(['injured', [UNDERATTACK, AVOID]]);
  });

  test('a result goes on past an entity without data, and past a skill that no table knows', () => {
    mgr.createEntity('bare');
    const target = wolf('w', 3);
    result([hit('bare', 1), hit('w', 5)], { skillId: '999999' });
    expect(target.dataInfo!.curHp).toBe(5);
  });

  test('numbers are capped', () => {
    wolf('w', 3);
    for (let hp = 0; hp < 90; hp++) result([hit('w', hp)]);
    expect(numbers()).toHaveLength(MOST_NUMBERS);
  });
});

describe('a death', () => {
  const life = { curHp: 100, maxHp: 100, point: { x: 40, y: 40 } };

  test('takes a monster out of the selection; it lies, fades, and may return', async () => {
    const monster = await selectedWolf();
    const { renderComponent: render } = monster;
    result([hit('w', 0, { death: true })]);
    receive(SC352_StopUseSkillSchema, { id: 'w', skillId: SKILL });
    run(1900);
    expect([Global.model.selection.selectEntity, motionOf(monster), render.visible]).toEqual([
      undefined,
      'die',
      true,
    ]);
    run(200);
    expect(render.visible).toBe(false);

    receive(SC357_ReliveSchema, { id: 'w', ...life });
    // Once more, and back while it fades.
    result([hit('w', 0, { death: true })]);
    run(1700);
    receive(SC357_ReliveSchema, { id: 'w', ...life });
    run(1000);
    expect([render.visible, render.mouseEnabled, render.char.alpha, motionOf(monster)]).toEqual([
      true,
      true,
      1,
      'stand',
    ]);
  });

  test("ends the player's cast and holds him until he revives", async () => {
    await selectedWolf();
    cast();
    result([hit('me', 0, { death: true })], { id: 'w' });
    const { fsm } = player.getComponent(ComponentConst.FSM)!;
    run(1000);
    expect([casting().hasSkillContorl, fsm.currStateName, motionOf(player)]).toEqual([
      false,
      EntityState.DIE,
      'die',
    ]);
    expect(shown).toHaveBeenCalledWith(UIEnum.RELIVE);
    receive(SC357_ReliveSchema, { id: 'me', ...life });
    expect([fsm.currStateName, motionOf(player), player.positionComponent.tile_x]).toEqual([
      EntityState.IDLE,
      'stand',
      40,
    ]);
  });

  test('takes a rider off his mount, and he falls', () => {
    const { char } = player.renderComponent;
    char.mountid = 1;
    result([hit('me', 0, { death: true })], { id: 'w' });
    expect([char.mountid, motionOf(player)]).toEqual([0, 'die']);
  });

  test("of another player at the player's hand is told by name", () => {
    const playerData = {
      vocation: 1,
      commonData: { id: 'other', name: '书生', propertyInfo: [{ type: PropertyType.nowHp, value: 9 }] },
    };
    receive(SC4_BroadcastSpriteSchema, { list: [{ type: SpriteTypeEnum.PLAYER, playerData }] });
    const told = vi.fn();
    for (const event of [EventEnum.MY_KILL_OTHER, EventEnum.SCENE_OBJ_HURT, EventEnum.HURT_OTHER_OR_ME]) {
      MessageManager.once(event, null, told);
    }
    result([hit('other', 0, { death: true })]);
    expect(told.mock.calls).toEqual([['书生'], [], []]);
  });
});
