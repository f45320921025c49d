/*
 * Plays fights in a browser world and checks what the server is sent and what is seen. A test
 * teaches a skill, places figures around the player, then casts or feeds in the server's messages
 * through result() and receive(). The fight's time passes in run(), so the order of these calls is
 * part of each case: an answer that arrives before the blow waits for it, and one that arrives
 * later shows at once. The tests share Global.model and spy on shared prototypes, which is why
 * several of them put back what they have changed.
 */
import { create } from '@bufbuild/protobuf';
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { PkModeEnum, SpriteTypeEnum } from '#proto/base';
import {
  AttackResultDataSchema,
  AttackResultEnum,
  CS156_StopMoveSchema,
  SC4_BroadcastSpriteSchema,
} from '#proto/common';
import { PropertyType } from '#proto/property';
import {
  CS368_YinchangSchema,
  SC352_StopUseSkillSchema,
  SC357_ReliveSchema,
  SC368_YinchangSchema,
  SC369_CearCDSchema,
} from '#proto/skill';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { CDManager } from '../../core/helpers/CDManager';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { Trace } from '../../core/Trace';
import { MainCharAttack } from '../auto/nodes/fight';
import { ComponentConst } from '../entity/ComponentConst';
import { SceneTrapData } from '../entity/data/SceneTrapData';
import { EntityState } from '../entity/EntityState';
import { EntityType } from '../entity/EntityType';
import type { GameEntity } from '../entity/GameEntity';
import { SkillDataConst } from '../entity/SkillDataConst';
import { MapEditorConfig } from '../map/MapEditorConfig';
import { MapModel } from '../map/MapModel';
import { testGrid } from '../map/testGrid';
import { CastRequests } from './cast/CastRequests';
import { SkillEffect } from './display/SkillEffect';
import { BloodEffect, MOST_NUMBERS } from './results/BloodEffect';
import { showChange } from './results/hitNumbers';
import { SkillManager } from './skills/SkillManager';
import { SkillVO } from './skills/SkillVO';
import { MarkedGround } from './targets/MarkedGround';
import { SkillUtils } from './targets/SkillUtils';
import {
  AVOID,
  BLOW,
  cast,
  casting,
  figures,
  hit,
  mgr,
  motionOf,
  numbers,
  player,
  receive,
  requests,
  result,
  run,
  selectedWolf,
  sentOf,
  SKILL,
  startFight,
  stopSound,
  SWING,
  systems,
  teach,
  UNDERATTACK,
  wolf,
  world,
  ZSCOMM,
} from './testFight';

/**
 * One entry of a display, in the form that teach() takes as "shows". Entries are joined with '#',
 * and the tests put this one behind SWING, so that the charge follows the swing.
 */
const CHARGE = "0^2^0^2^1^[0,'',0,0,0,0.5,0,0]";

beforeEach(startFight);

describe("the player's cast", () => {
  test('health and numbers come with the answer, the flinch with the blow; his own element is no miss', async () => {
    const target = await selectedWolf();
    expect(cast()).toBe(true);
    // The first answer carries the caster's own entry next to the hit. That entry, and the second
    // answer with nothing but it, must add no number: below, one ZSCOMM is all that shows.
    result([{ id: 'me', curHp: 100, nuqi: 7 }, hit('w', 60)]);
    result([{ id: 'me', curHp: 101 }]);
    // It comes late from the map that he has left.
    result([hit('w', 50)], { mapId: 'n' });
    // Health is 60 and not 50, since the answer for map 'n' is dropped. All this holds before any
    // time has passed, so health and numbers do not wait for the blow.
    expect([target.dataInfo!.curHp, numbers(), player.dataInfo!.player!.nuqi]).toEqual([60, [ZSCOMM], 7]);
    // The blow falls between 280 and 320 ms after the cast: the target still stands at the first
    // mark and flinches at the second. Other tests use run(320) to get just past it.
    run(280);
    expect(motionOf(target)).toBe('stand');
    run(40);
    expect(motionOf(target)).toBe('injured');

    run(400);
    expect([casting().hasSkillContorl, numbers()]).toEqual([false, []]);
    // A cool-down of -1 counts as over, so the next cast can be refused for other reasons only.
    // The second swing in a row then plays the second attack clip.
    CDManager.setCD(SKILL, -1);
    cast();
    expect(motionOf(player)).toBe('attack_02');
  });

  test('blows of his own traps have numbers, those of others do not', async () => {
    const target = await selectedWolf();
    const { entityMgr } = Global.model;
    // Built from the prototype, so that it passes as SceneTrapData without its constructor having
    // run. The owner must be writable, because the test hands the trap over to the player below.
    const trap = Object.create(SceneTrapData.prototype, { ownerId: { value: 'other', writable: true } });
    // The real lookup is taken before the spy replaces it. Calling entityMgr.getEntity inside the
    // mock would call the mock again without end. Just the key 'trap' is answered with the made-up
    // entity.
    const find = entityMgr.getEntity.bind(entityMgr);
    const found = vi
      .spyOn(entityMgr, 'getEntity')
      .mockImplementation((key) => (key === 'trap' ? ({ dataInfo: trap } as GameEntity) : find(key)!));
    const blow = create(AttackResultDataSchema, hit('w', 60));
    showChange(target, 'trap', blow);
    expect(numbers()).toEqual([]);
    trap.ownerId = 'me';
    showChange(target, 'trap', blow);
    expect(numbers()).toEqual([ZSCOMM]);
    found.mockRestore();
  });

  test('who asks for a blow again while it is shown stands when it has ended', async () => {
    await selectedWolf();
    cast();
    result([hit('w', 60)]);
    expect(cast()).toBe(true);
    // Moves the player's figure alone, far past the end of its clip, while the fight's own clock
    // stands still. Going back to standing must therefore come from the end of the clip.
    player.renderComponent.char.updateFrame(5000);
    expect(motionOf(player)).toBe('stand');
  });

  test('a bullet that the table lacks is reported, and the cast ends', async () => {
    const report = vi.spyOn(Trace, 'error').mockReturnValue();
    // The getter is replaced on the prototype, so every SkillVO that does not override it returns
    // these rows until mockRestore. The kind 'none' is the one that must lead to the single
    // report.
    const bullets = vi
      .spyOn(SkillVO.prototype, 'bulletPars', 'get')
      .mockReturnValue([['line'], ['none', '1']]);
    await selectedWolf();
    cast();
    run(1000);
    expect([report.mock.calls.length, casting().hasSkillContorl]).toEqual([1, false]);
    report.mockRestore();
    bullets.mockRestore();
  });

  test('two answers before the blow are both played, and one after it at once', async () => {
    await selectedWolf();
    const others = ['a', 'b', 'c'].map((id) => wolf(id, 5));
    await figures();
    cast();
    // Both answers arrive before the 320 ms mark and have to wait side by side, so the second must
    // not replace the first. The answer for 'c' comes after the blow, and no time passes before
    // its flinch is checked.
    result([hit('a', 1)]);
    result([hit('b', 1)]);
    run(320);
    result([hit('c', 1)]);
    expect(others.map(motionOf)).toEqual(['injured', 'injured', 'injured']);
  });

  test('a request that is out refuses the next until its answer or its time-out; none is out without a target', async () => {
    teach({ shows: '8^0^0' });
    // Leaves 200 ms between two casts and clears the cool-down, so that a refusal can come only
    // from the request that is still out.
    const again = () => {
      run(200);
      CDManager.setCD(SKILL, -1);
      return cast();
    };
    // Without a target both casts succeed and nothing is sent, so there is no request that could
    // refuse the second.
    expect([cast(), again(), requests()]).toEqual([true, true, []]);
    await selectedWolf();
    expect([again(), again()]).toEqual([true, false]);
    // An answer without hits and with result 0 also frees the next request.
    result([], { result: 0 });
    expect([again(), again()]).toEqual([true, false]);
    // The last request went out before the refused cast, so 200 + 2000 + 200 = 2400 ms have passed
    // when again() casts. No answer came, and the time-out alone must have freed it.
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
    // The cast reports true although it has only begun a walk: the player has no skill control yet
    // and nothing is sent. The skill itself needs the second cast below, after the walk.
    expect([cast(), casting().hasSkillContorl, requests()]).toEqual([true, false, []]);
    run(3000);
    cast();
    expect(requests()).toMatchObject([{ targetId: ['w'], chooseTargetId: 'w' }]);
  });

  // Distances are in tiles of 25 pixels, the expected way in pixels. At 8 tiles the wolf is 200
  // away and the charge covers 130, leaving 70. The giant of scale 2 stops it after 20, leaving
  // 180. From 2 tiles, or 50 pixels, 6 are covered.
  test.each([
    ['a wolf', 8, 1, 130],
    ['a giant', 8, 2, 20],
    ['a wolf that he has reached', 2, 1, 6],
  ])('a charge at %s ends before it, where both are seen', async (_, tiles, scale, way) => {
    teach({ shows: `${SWING}#${CHARGE}` });
    const { positionComponent } = await selectedWolf(tiles);
    positionComponent.scale = scale;
    const start = Math.round(player.positionComponent.x);
    cast();
    // A precision of -0.5 lets the value differ by less than 10^0.5 / 2, about 1.6 pixels.
    expect(requests()[0].mousePoint!.x - start).toBeCloseTo(way, -0.5);
  });

  test('a charge at a foe ahead, but out of reach, leads nearer first; who steers himself is refused', async () => {
    teach({ shows: `${SWING}#${CHARGE}` });
    wolf('w', 11);
    await figures();
    const { scene, selection } = Global.model;
    giveModels({ tips: { showCommonTip() {} } });
    scene.isRockerMoving = true;
    // With the joystick held the cast is refused and may not even select the wolf, so the refusal
    // leaves no trace in the selection.
    expect([cast(), selection.selectEntity]).toEqual([false, undefined]);
    scene.isRockerMoving = false;
    // The same cast on foot is accepted, but it is a walk at first: the request goes out only with
    // the cast after run(3000).
    expect([cast(), requests()]).toEqual([true, []]);
    run(3000);
    cast();
    expect(requests()).toMatchObject([{ chooseTargetId: 'w' }]);
  });

  test('a charge ends at a wall', async () => {
    teach({ shows: `${SWING}#${CHARGE}` });
    await selectedWolf(8);
    // A map of 60 rows with 60 tiles each, blocked in columns 34 and 35. The player stands in
    // column 30 and the wolf 8 tiles further on, so the wall lies between them.
    const lines = Array.from({ length: 60 }, () => `${'.'.repeat(34)}##${'.'.repeat(24)}`);
    MapModel.instance.build({ config: new MapEditorConfig(testGrid(...lines)), miniMap: '', trigger: null });
    cast();
    const { x } = requests()[0].mousePoint!;
    // The charge has to move him by more than one tile and still end before the wall, whose left
    // edge is at 34 * 25 = 850.
    expect([x > player.positionComponent.x + 25, x < 34 * 25]).toEqual([true, true]);
  });

  test('without a selection he aims ahead, also at the far edge of the map, and selects whom he hits', () => {
    teach({ role: 5, distance: 50 });
    wolf('w', 17, 26);
    player.positionComponent.moveTo(1400, 1400);
    player.positionComponent.angle = 90;
    cast();
    // At angle 90 he looks along x, so the skill's distance of 50 puts the aim at 1400 + 50 = 1450
    // and leaves y alone.
    expect(requests()[0].mousePoint).toMatchObject({ x: 1450, y: 1400 });
    expect(Global.model.selection.selectEntity?.key).toBe('w');
  });

  test('a skill that is pressed during a cast follows it, once', async () => {
    await selectedWolf();
    // Cool-downs end by this clock, and not while a busy machine holds up the test.
    const clock = vi.spyOn(Global, 'serverTime', 'get').mockReturnValue(Global.serverTime);
    // Registered here and not called at the end, so that the clock is also given back when an
    // expectation fails.
    onTestFinished(() => clock.mockRestore());
    const { autoPlay } = Global.model;
    cast();
    result([hit('w', 60)]);
    // This field holds the skill that was pressed. It stays set until the skill is cast or given
    // up, and the checks below read it to tell which of the two has happened.
    autoPlay.attackSkillId = SKILL;
    expect(cast()).toBe(true);
    CDManager.setCD(SKILL, Global.serverTime + 600);
    // The first cast is over by now or nearly so, but the cool-down still holds the pressed skill
    // back. It is kept and not dropped, since only 600 ms were left of it.
    run(580);
    expect([requests().length, autoPlay.attackSkillId]).toEqual([1, SKILL]);
    CDManager.setCD(SKILL, -1);
    run(40);
    // Sending the skill empties the field, which is what keeps one press from casting twice.
    expect([requests().length, autoPlay.attackSkillId]).toEqual([2, '']);
    result([hit('w', 40)]);
    // One more press, but this time the skill has long to cool down.
    autoPlay.attackSkillId = SKILL;
    cast();
    // With 5000 ms left the press is not worth keeping: it is dropped, no third request follows,
    // and the player is not surprised by a late cast.
    CDManager.setCD(SKILL, Global.serverTime + 5000);
    run(2000);
    expect([requests().length, autoPlay.attackSkillId]).toEqual([2, '']);
  });

  test('what he casts upon himself waits for no end of his way, and leads to no friend', async () => {
    const friend = Object.assign(wolf('friend', 25), { entityType: EntityType.PLAYER });
    await figures();
    Global.model.selection.selectEntity = friend;
    teach({ role: 0, distance: 0, rangeType: 'T10' });
    // Sends him on a long walk, so that the skill pressed below is due while he is still under
    // way. It must go out within 40 ms and not at the end of the walk.
    systems.findPathSystem.currMapFindPathFixPos(null, { x: 50, y: 30 }, 0);
    run(100);
    casting();
    Global.model.autoPlay.attackSkillId = SKILL;
    run(40);
    expect(requests()).toHaveLength(1);
    result([]);
    run(1000);
    // Now the skill has a reach, and the friend is still selected at 25 tiles, which is 625
    // pixels. A foe so far off would start a walk; here x must stay the same.
    teach({ distance: 100, rangeType: 'T10' });
    const { x } = player.positionComponent;
    cast();
    run(1000);
    expect([requests().length, player.positionComponent.x]).toEqual([2, x]);
  });

  test('who has pressed a skill is told that he lacks the mana; automatic play is not', async () => {
    const showCommonTip = vi.fn();
    // The cost is passed through unchanged, so the 10 that the mocked skill asks for is what he
    // lacks.
    giveModels({ tips: { showCommonTip }, skill: { manaFor: (_id: string, mana: number) => mana } });
    const costs = [
      vi.spyOn(SkillVO.prototype, 'costMagicList', 'get').mockReturnValue([SkillDataConst.CONDUM_MP]),
      vi.spyOn(SkillVO.prototype, 'costMagicListPar', 'get').mockReturnValue([['10']]),
    ];
    onTestFinished(() => costs.forEach((cost) => cost.mockRestore()));
    // Both calls are refused, but only cast(), which stands for the press, shows the tip. Calling
    // useSkill() directly, as automatic play does, adds no second one.
    expect([cast(), casting().useSkill(SKILL), showCommonTip.mock.calls]).toEqual([
      false,
      false,
      [['内力不足']],
    ]);
    // While the skill cools down a press is refused without a word about mana, so the count of
    // tips stays at one.
    CDManager.setCD(SKILL, Global.serverTime + 5000);
    cast();
    expect(showCommonTip).toHaveBeenCalledOnce();
  });

  test('a skill that is pressed in the air follows the landing', async () => {
    await selectedWolf();
    const state = player.getComponent(ComponentConst.STATE, true);
    state.isJumping = true;
    Global.model.autoPlay.attackSkillId = SKILL;
    // The cast is refused in the air, yet the pressed skill remains stored. It is not sent while
    // he jumps, and goes out within 40 ms of the landing.
    expect(cast()).toBe(false);
    run(100);
    expect(requests()).toEqual([]);
    state.isJumping = false;
    run(40);
    expect(requests()).toHaveLength(1);
  });

  test('a pressed skill comes before the choice of automatic play', async () => {
    await selectedWolf();
    const choose = vi.spyOn(Global.model.skill, 'getAutoPlayNextSkillId');
    const attack = MainCharAttack();
    const decide = () => attack({ target: player, count: 0, time: 1000 });
    decide();
    expect(choose).toHaveBeenCalledOnce();
    Global.model.autoPlay.attackSkillId = SKILL;
    // With a skill pressed, the node must cast it without asking for a choice: the count stays at
    // the one call of the first decide(), and one request is out.
    decide();
    expect([choose.mock.calls.length, requests().length]).toEqual([1, 1]);
  });

  test.each([
    ['on foot', false, ['near']],
    ['with the joystick', true, ['within']],
  ])('without a selection he strikes the nearest foe beside him, %s', async (_name, isSteering, struck) => {
    teach({ distance: 50 });
    // The friend is nearest but no foe, and 'near' at 5 tiles, or 125 pixels, is beyond the reach
    // of 50. On foot the first cast therefore walks, and the second strikes.
    for (const [id, x, y, group] of [
      ['friend', 1, 0, 'friend'],
      ['near', 0, 5, ''],
      ['far', 12, 0, ''],
    ] as const)
      wolf(id, x, y, group);
    // Who steers himself is not led anywhere, so he needs a foe within reach. This one stands at
    // 25 pixels and is struck by the first cast.
    if (isSteering) wolf('within', 0, 1);
    await figures();
    Object.assign(Global.model.scene, { isRockerMoving: isSteering });
    cast();
    expect(requests()).toHaveLength(isSteering ? 1 : 0);
    run(3000);
    if (!isSteering) cast();
    expect(requests().map(({ chooseTargetId }) => chooseTargetId)).toEqual(struck);
    Object.assign(Global.model.scene, { isRockerMoving: false });
  });

  test.each([
    ['has tapped him', false],
    ['strikes back', true],
  ])(
    'a player who is to be spared is not struck by who %s: the foe beside him is, or he is told why nobody is',
    async (_name, wantsRevenge) => {
      teach({ distance: 50 });
      const { scene } = Global.model;
      if (wantsRevenge) scene.hurtMeIDs.push('other');
      const other = Object.assign(wolf('other', 1), { entityType: EntityType.PLAYER });
      await figures();
      const { pkRelation, selection } = Global.model;
      // Makes every player one to be spared. The count of its calls shows how often the check was
      // asked, and so whether he was told again.
      const tells = vi.spyOn(pkRelation, 'mayStrike').mockClear().mockReturnValue(false);
      const strikeBeside = () => {
        selection.selectEntity = other;
        cast();
        return [selection.selectEntity?.key, tells.mock.calls.length];
      };
      // With nobody else near, the selection stays on the spared player, nothing is sent and no
      // cool-down begins.
      expect([strikeBeside(), requests(), CDManager.isReady(SKILL)]).toEqual([['other', 1], [], true]);
      wolf('near', 0, 1);
      await figures();
      // The foe beside him takes over the selection. The count is a running total: who merely
      // tapped the player is not asked about him again and stays at 1, while for revenge the check
      // runs a second time.
      expect(strikeBeside()).toEqual(['near', wantsRevenge ? 2 : 1]);
      scene.hurtMeIDs.length = 0;
    },
  );

  test.each([
    ['a herb', { entityType: EntityType.GATHER }],
    ['a man', { entityType: EntityType.NPC }],
  ])('%s that he has tapped is not struck: the foe beside him is, or the air', async (_name, kind) => {
    teach({ cdTime: 60_000 });
    const chosen = Object.assign(wolf('chosen', 3), kind);
    await figures();
    const { selection } = Global.model;
    selection.selectEntity = chosen;
    cast();
    // The blow into the air clears the selection and leaves the skill ready. With a cool-down of
    // 60 seconds, a started one could not have ended unnoticed.
    expect([requests(), selection.selectEntity, CDManager.isReady(SKILL)]).toEqual([[], undefined, true]);
    run(800);
    wolf('near', 0, 2);
    await figures();
    selection.selectEntity = chosen;
    cast();
    expect(requests()).toMatchObject([{ chooseTargetId: 'near' }]);
  });

  test('among players alone he strikes the nearest whom his mode lets him; without one, the blow costs no cool-down', async () => {
    teach({ cdTime: 60_000 });
    for (const [id, x] of [
      ['far', 3],
      ['near', 2],
    ] as const)
      wolf(id, x).entityType = EntityType.PLAYER;
    await figures();
    cast();
    // In the mode that the test begins with, neither player may be struck, so the blow goes into
    // the air. After the change to NOLIMIT the nearer one, at 2 tiles, is chosen and the cool-down
    // begins.
    expect([requests(), CDManager.isReady(SKILL)]).toEqual([[], true]);
    run(800);
    Global.model.user.data.attackMode = PkModeEnum.NOLIMIT;
    cast();
    expect([requests()[0].chooseTargetId, CDManager.isReady(SKILL)]).toEqual(['near', false]);
  });

  test('a chant is told first, and lasts as its display does', async () => {
    // The table says 9000 ms, but the skill follows between 480 and 520 ms. The display decides
    // how long a chant lasts, and the table's value does not stretch it.
    teach({ chantTime: 9000 });
    await selectedWolf();
    cast();
    run(480);
    expect([sentOf(CS368_YinchangSchema).length, requests().length]).toEqual([1, 0]);
    run(40);
    expect([requests().length, player.infoComponent.posture]).toEqual([1, 0]);
  });

  test.each([
    ['strikes who has come', 'late', [['late']], false],
    ['strikes nobody, and begins no cool-down', '', [], true],
  ])('a chant whose target has died %s', async (_name, other, struck, isReady) => {
    teach({ chantTime: 900, cdTime: 60_000 });
    await selectedWolf();
    cast();
    run(300);
    // The death is reported as the deed of a stranger, so it is no answer to the player's own
    // cast, which is still in its chant.
    result([hit('w', 0, { death: true })], { id: 'stranger' });
    if (other) wolf(other, 5);
    run(300);
    expect([requests().map(({ targetId }) => targetId), CDManager.isReady(SKILL)]).toEqual([struck, isReady]);
  });

  test('a chant that a stun has ended is not followed by its skill', async () => {
    teach({ chantTime: 900 });
    await selectedWolf();
    cast();
    run(300);
    // A stop that names another skill must leave the chant alone. Only the one that names the
    // skill being cast ends it and puts the posture back to 0.
    receive(SC352_StopUseSkillSchema, { id: 'me', skillId: '110000' });
    expect(casting().hasSkillContorl).toBe(true);
    receive(SC352_StopUseSkillSchema, { id: 'me', skillId: SKILL });
    expect([casting().hasSkillContorl, player.infoComponent.posture]).toEqual([false, 0]);
    run(600);
    expect(requests()).toEqual([]);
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
    // The order is held back while he casts: he is still in row 30. What becomes of it depends on
    // whether the cast ends by itself or is broken.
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
    // The first request has been answered, so another is marked as out. Without it, the successful
    // cast at the end would not show that the map switch clears requests.
    CastRequests.sent(player.dataInfo!.vocation);
    MessageManager.event(EventEnum.SWITCH_MAP);
    expect([casting().hasSkillContorl, numbers()]).toEqual([false, []]);
    run(400);
    expect(motionOf(target)).not.toBe('injured');
    CDManager.setCD(SKILL, -1);
    expect(cast()).toBe(true);
  });

  test('the server can end a cool-down', async () => {
    teach({ cdTime: 60_000 });
    await selectedWolf();
    cast();
    result([]);
    run(800);
    expect(cast()).toBe(false);
    // The message's skill id is three digits longer than SKILL, and still ends the cool-down of
    // SKILL.
    receive(SC369_CearCDSchema, { skillId: `${SKILL}001` });
    expect(cast()).toBe(true);
  });

  test('of too many, the selected and the nearest enemies are taken', () => {
    // Made out of order of distance, so that the result has to be sorted. The friend is nearest of
    // all and must not take one of the two places.
    const [far] = [wolf('far', 9), wolf('middle', 5), wolf('near', 2), wolf('friend', 1, 0, 'friend')];
    const origin = player.getCurrent2DPoint();
    const taken = (preferred?: GameEntity) =>
      SkillUtils.getRangeTarget(SkillManager.getSkillTemplate(SKILL), {
        caster: player,
        aim: origin,
        origin,
        preferred,
      }).map(({ key }) => key);
    // Two are taken here. The preferred entity comes first even though it is the farthest, and the
    // other place goes to the nearest, so 'middle' is left out.
    expect([taken(), taken(far)]).toEqual([
      ['near', 'middle'],
      ['far', 'near'],
    ]);
  });
});

describe('a display', () => {
  // Each row is a display with an entry that has nothing to show or cannot be played. If such an
  // entry were waited for, the cast would never end and the player would stay locked in it.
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
    teach({ shows: `${SWING}#${CHARGE}` });
    await selectedWolf(8);
    cast();
    // Measured from 762.5, the middle of tile 30, as 30.5 * 25. After 600 ms he has not moved,
    // after 800 ms he is about 100 pixels on, give or take 16, and after 1200 ms he has arrived at
    // 125. The comma runs the clock before the position is read.
    const way = [600, 200, 400].map((ms) => (run(ms), player.positionComponent.x - 762.5));
    expect(way).toEqual([0, expect.closeTo(100, -1.5), expect.closeTo(125)]);
  });

  test('that is broken still removes its effect, and ends its sound', () => {
    const fog = "1^0^0^0^0^[6,'tp',0,'fog','a','','0;0;0',1,0,'0;0;0',1,0]";
    teach({ shows: `${fog}#2^0^900^0^0^['a']#9^0^900^0^0^['hum']` });
    cast();
    expect(SkillEffect.find('me', 'a')?.name).toBe('ef/fog');
    // Breaks the cast at once, before the entries that remove the effect and end the sound have
    // had their turn. Whatever the display began must be cleared by the break itself.
    player.breakCurAction();
    expect(SkillEffect.count).toBe(0);
    expect(stopSound.mock.calls).toEqual([['sound/skill/hum']]);
  });

  test('jolts the view for those whom it concerns, and as far as they want it', async () => {
    const jolts = [vi.spyOn(world, 'shake'), vi.spyOn(world, 'blur')].map((jolt) => jolt.mockReturnValue());
    // Emptying the list of calls while counting makes each look report only what has happened
    // since the last one.
    const counts = () => jolts.map((jolt) => jolt.mock.calls.splice(0).length);
    teach({ shows: '14^0^0^0^0^[6,240,4]#12^0^0^0^0^[0.1,300]' });
    await selectedWolf();
    const bite = (victim: string) => result([hit(victim, 50)], { id: 'w', currentPoint: { x: 34, y: 30 } });
    cast();
    expect(counts()).toEqual([1, 1]);
    // A wolf that bites somebody else shakes nothing for the player. When it bites him he feels
    // the shake, but with particles turned off the blur is left out.
    bite('nobody');
    expect(counts()).toEqual([0, 0]);
    Global.showParticle = false;
    bite('me');
    expect(counts()).toEqual([1, 0]);
  });

  // Every case below runs once to its natural end and once broken off after 300 ms. Both ways must
  // undo the same things.
  describe.each([
    ['at its end', () => run(900)],
    ['when it is broken', () => player.breakCurAction()],
  ])('takes back %s', (_when, end) => {
    // The double's key is the caster's key followed by the name from the display. Before and after
    // the skill there is no such entity, so this gives undefined.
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
      // Only the last call counts: the figure must have been given something other than the lent
      // weapon, whichever that is.
      expect(held).not.toHaveBeenLastCalledWith(77);
    });
  });

  // These hits name no point to move to, so the target keeps its place. The kind alone then
  // decides the motion that is seen after 60 ms.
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
    // The point is 200 pixels to the right. After 60 ms the target must be short of 150, so it is
    // moved over time and not set down there. The pull off the feet ignores the point and ends
    // where it began.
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

test('thrown back in the middle of a walk, the player tells the server where he has landed', async () => {
  await selectedWolf();
  systems.findPathSystem.currMapFindPath(null, { x: 30, y: 50 });
  run(200);
  const { x, y } = player.getCurrent2DPoint();
  // Thrown 200 pixels to the left, which is 8 tiles, from about column 30 to 22. The walk must not
  // go on afterwards, or he would return to column 30.
  result([hit('me', 90, { type: 3, point: { x: x - 200, y } })], { id: 'w', currentPoint: { x: 34, y: 30 } });
  run(2000);
  const { tile_x, tile_y } = player.positionComponent;
  expect(tile_x).toBeLessThan(25);
  expect(sentOf(CS156_StopMoveSchema).at(-1)?.point).toMatchObject({ x: tile_x, y: tile_y });
});

describe('others', () => {
  test("a monster's cast ends its chant and lands at its blow; a tick of its buff lands at once", async () => {
    teach({ chant: "7^0^0^0^0^[0,'',0,'attack_02,0,1',0,0,5000]" });
    const monster = await selectedWolf();
    receive(SC368_YinchangSchema, { id: 'w', skillId: SKILL });
    // The stop does not cut off the chant of a monster on screen: it still shows attack_02. Its
    // cast, when the result arrives, is what ends it, and also moves the monster to column 32.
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
    // With a buff id there is no blow to wait for, so the flinch is checked without running the
    // clock. Health stays at the 90 of the first hit, and the second number is AVOID.
    result([hit('me', 90)], { id: 'w', buffId: 'poison' });
    // What others do to each other has no number.
    result([hit('w', 60)], { id: 'stranger', buffId: 'poison' });
    expect([motionOf(player), numbers()]).toEqual(['injured', [UNDERATTACK, AVOID]]);
  });

  test('what a boss marks stays marked while an idol heals him, until his blow', async () => {
    await selectedWolf();
    const lift = vi.spyOn(MarkedGround.instance, 'lift');
    // A result with a buff id is a tick and no cast, so it may not lift the marks. The next one
    // has none and lifts those of its caster.
    result([hit('w', 60)], { id: 'w', buffId: 'idolBlessing' });
    expect(lift).not.toHaveBeenCalled();
    result([hit('me', 90)], { id: 'w' });
    expect(lift).toHaveBeenCalledWith('w');
    lift.mockRestore();
  });

  test('from a chant nobody has to run but where the caster is known to spare who does', async () => {
    teach({ chantTime: 2000 });
    const { dataInfo } = await selectedWolf();
    const ground = MarkedGround.instance;
    // Sets what the monster's template shows, lets it chant, and notes whether any ground is
    // marked. The marks are lifted before returning, so that the second call is not answered by
    // those of the first.
    const marks = (...buffVisible: string[]) => {
      Object.assign(Global.model.scene.monsterTemps[dataInfo!.templateId], { buffVisible });
      receive(SC368_YinchangSchema, { id: 'w', skillId: SKILL });
      const isMarked = ground.isAnywhere;
      ground.lift('w');
      return isMarked;
    };
    expect([marks('manner_quake'), marks()]).toEqual([true, false]);
  });

  test('a chant that is told while its caster still swings is shown after the swing', async () => {
    teach({ chant: "7^0^0^0^0^[0,'',0,'attack_02,0,1',0,0,5000]" });
    const monster = await selectedWolf();
    result([hit('me', 90)], { id: 'w' });
    receive(SC368_YinchangSchema, { id: 'w', skillId: SKILL });
    expect(motionOf(monster)).toBe('attack_01');
    run(1000);
    expect(motionOf(monster)).toBe('attack_02');
  });

  test('a result goes on past an entity without data, and past a skill that no table knows', () => {
    mgr.createEntity('bare');
    const target = wolf('w', 3);
    // The entity without data comes first in the list and the skill id is unknown. Neither may
    // stop the loop before the wolf's health has been set to 5.
    result([hit('bare', 1), hit('w', 5)], { skillId: '999999' });
    expect(target.dataInfo!.curHp).toBe(5);
  });

  test('numbers are capped', () => {
    wolf('w', 3);
    // Ninety hits at one moment, each with a different health, so no time passes in which older
    // numbers could fade.
    for (let hp = 0; hp < 90; hp++) result([hit('w', hp)]);
    expect(numbers()).toHaveLength(MOST_NUMBERS);
  });

  test('numbers of one moment are read one above the other', () => {
    Object.assign(Global.model.tabBase.tbBloodEffectData[ZSCOMM], { num_url: 'digits.png' });
    const fly = () => {
      const effect = BloodEffect.creat();
      // The height is set by hand, as it is the step between the lines: three numbers started at
      // the same place end up at 0, -20 and -40.
      effect.number.size(100, 20);
      effect.start(ZSCOMM, '8', 0, 0);
      return effect;
    };
    const heights = [fly(), fly(), fly()];
    run(200);
    expect(heights.map(({ y }) => y)).toEqual([0, -20, -40]);
  });

  test('a number that is used again keeps nothing of the last hit', () => {
    const { tbBloodEffectData: rows } = Global.model.tabBase;
    const crit = AttackResultEnum.CRIT;
    Object.assign(rows[ZSCOMM], { num_url: 'digits.png', head_url: '' });
    // Inherits the columns of the plain row and adds the two pictures for the head, so that this
    // kind has more parts to show.
    rows[crit] = Object.assign(Object.create(rows[ZSCOMM]), {
      head_url: 'crit.png',
      headNum_url: 'small.png',
    });
    BloodEffect.removeAll();
    const shown = (kind: number) => {
      const effect = BloodEffect.creat();
      effect.start(kind, '8', 0, 0, { headNumber: 3 });
      const parts = effect.children.filter(({ visible }) => visible).length;
      BloodEffect.removeAll();
      return parts;
    };
    // The plain number between the two crits has to hide the extra parts of the one before it, and
    // the last crit has to show them again: 3, 1 and 3 visible children.
    expect([crit, ZSCOMM, crit].map(shown)).toEqual([3, 1, 3]);
    delete rows[crit];
  });
});

describe('a death', () => {
  const life = { curHp: 100, maxHp: 100, point: { x: 40, y: 40 } };

  test('takes a monster out of the selection; it lies, fades, and may return', async () => {
    const monster = await selectedWolf();
    const { renderComponent: render } = monster;
    result([hit('w', 0, { death: true })]);
    // A late stop for the dead monster's skill must not make it stand up.
    receive(SC352_StopUseSkillSchema, { id: 'w', skillId: SKILL });
    // It still lies in view after 1900 ms and is gone at 2100.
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
    // 1700 + 1000 ms is well past the moment at which it vanished the first time. Reviving must
    // therefore have called off the fading and restored its full alpha.
    run(1000);
    expect([render.visible, render.mouseEnabled, render.char.alpha, motionOf(monster)]).toEqual([
      true,
      true,
      1,
      'stand',
    ]);
  });

  test("ends the player's cast and holds him until he revives", async () => {
    const died = vi.fn();
    MessageManager.once(EventEnum.MAIN_CHAR_DIED, null, died);
    await selectedWolf();
    cast();
    result([hit('me', 0, { death: true })], { id: 'w' });
    const { fsm } = player.getComponent(ComponentConst.FSM)!;
    run(1000);
    // The state machine has to stay in DIE after the broken cast has been cleaned up, and not fall
    // back to standing. Only the revival brings IDLE, and puts him in column 40.
    expect([casting().hasSkillContorl, fsm.currStateName, motionOf(player)]).toEqual([
      false,
      EntityState.DIE,
      'die',
    ]);
    expect(died).toHaveBeenCalledTimes(1);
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
    // No time is run in between: he is off the mount and falling as soon as the result is handled.
    expect([char.mountid, motionOf(player)]).toEqual([0, 'die']);
  });

  test("of another player at the player's hand is told by name", () => {
    const playerData = {
      vocation: 1,
      commonData: { id: 'other', name: '书生', propertyInfo: [{ type: PropertyType.nowHp, value: 9 }] },
    };
    receive(SC4_BroadcastSpriteSchema, { list: [{ type: SpriteTypeEnum.PLAYER, playerData }] });
    const told = vi.fn();
    // One listener serves all three events, so the calls below also show their order. The kill
    // comes first and carries the name; the other two carry nothing.
    for (const event of [EventEnum.MY_KILL_OTHER, EventEnum.SCENE_OBJ_HURT, EventEnum.HURT_OTHER_OR_ME]) {
      MessageManager.once(event, null, told);
    }
    result([hit('other', 0, { death: true })]);
    expect(told.mock.calls).toEqual([['书生'], [], []]);
  });
});
