/*
 * Drives heroes through a test realm with client messages and commands, then reads the answers,
 * the tips and the server's own state. The largest group follows the rebirth run: open a step,
 * fulfil and hand in tasks until a stage is full, take its reward, and ask for the rebirth after
 * the later step. The other tests cover renaming, the realm's own people, a map that needs a
 * title, and the notice about a used item. They build their own realm, so they share no players.
 */
import { describe, expect, test } from 'vitest';
import { CS157_SwitchMapFreeSchema, CS3_InitEyeShotSchema, SC353_UpdateAttributeSchema } from '#proto/common';
import { SC1316_UseItemInfoMapSchema } from '#proto/copymap';
import {
  CS2006_ChangeNameCardSchema,
  CS303_ItemsUseSchema,
  CS326_BuyGoodsSchema,
  ItemContainerTypeEnum,
} from '#proto/item';
import { CS799_ViewPlayerInfoSchema, SC799_ViewPlayerInfoSchema } from '#proto/player';
import { PropertyType } from '#proto/property';
import {
  CS726_ClickZhiXianMissionSchema,
  CS760_SubmitGoldTaskSchema,
  SC727_ZhiXianTaskPushSchema,
  TaskStatusEnum,
} from '#proto/task';
import {
  CS210_ZhuanShengInfoSchema,
  CS212_ZhuanShengSchema,
  CS213_ZhuanShengReceiveSchema,
  CS215_ZhuanShengOpenStepSchema,
  CS216_ZhuanShengSubmitTaskSchema,
  SC210_ZhuanShengInfoSchema,
} from '#proto/zhuansheng';
import { DAY } from '../../../src/core/timeUnits';
import { TIP_TITLE_TOO_LOW } from '../../../src/modules/fenghao/tables';
import { fastBuyId } from '../../../src/modules/shop/terms';
import { COMMON_TREASURE_MAP } from '../../content/fieldPlay';
import { RENAME_CARD } from '../../content/items';
import { inventoryOf } from '../items/Inventory';
import { did } from '../rules/deeds';
import { residentsOf } from '../rules/residents';
import { settleResidents } from '../rules/settleResidents';
import { TIP_NAME_TAKEN, TIP_NO_NAME } from '../rules/tips';
import { sceneOf } from '../scene/Scene';
import { type TestClient, testRealm } from '../testRealm';

const { BACKPACK } = ItemContainerTypeEnum;

/**
 * Gives the address that item messages expect: container, cell and real id of the first backpack
 * stack with this id. If the hero holds none, the destructuring throws, which fails the test at
 * once.
 */
function stackOf(hero: TestClient, id: string) {
  const [position, { realId }] = inventoryOf(hero.player)
    .cells(BACKPACK)
    .find(([, held]) => held.id === id)!;
  return { itemContainerType: BACKPACK, position, realId };
}

describe('rebirth', () => {
  // These are the task ids of the first stage. A later stage adds 10 for each stage before it, so
  // the hunt is 16, then 26, then 36.
  const HUNT = 16;
  const PAYMENT = 18;
  const OFFERING = 19;
  const run = (hero: TestClient) => hero.ask(CS210_ZhuanShengInfoSchema).last(SC210_ZhuanShengInfoSchema);

  /** By hunting alone. */
  function pass(hero: TestClient, stage: number) {
    // A round needs 30 kills at stage 1, 40 at stage 2 and 50 at stage 3. At stage 1 a hand-in is
    // worth 20 progress, so five rounds without any other task fill the stage to 100.
    for (let round = 1; round <= 5; round++) {
      for (let i = 0; i < 20 + 10 * stage; i++)
        did(hero.player, { kind: 'kill', monsterId: '20001', mapId: '1002' });
      hero.ask(CS216_ZhuanShengSubmitTaskSchema, { taskId: HUNT + 10 * (stage - 1) });
    }
    // The reward is asked for after the last hand-in, since the stage has to be full by then.
    hero.ask(CS213_ZhuanShengReceiveSchema);
  }

  test('levels stop at the cap, and what has gathered there counts after the rebirth', () => {
    const hero = testRealm().play({ lv: 99, gold: 1000 });
    // This is more experience than level 100 can use. The surplus has to be kept, because the same
    // hero is expected at level 103 after the rebirth without earning more by command.
    hero.command('@exp 400000');
    expect(hero.player.common.lv).toBe(100);
    // Read at the cap, before the run begins, so that the later comparison covers the gain from
    // the stages, the rebirth and the three levels together.
    const { power } = hero.state;
    hero.ask(CS215_ZhuanShengOpenStepSchema, { step: 1 });
    for (const stage of [1, 2, 3]) pass(hero, stage);
    hero.ask(CS215_ZhuanShengOpenStepSchema, { step: 2 });
    // The request goes out twice, and the run must still end at one rebirth, with the step back at
    // 0 and no tasks left.
    hero.ask(CS212_ZhuanShengSchema).ask(CS212_ZhuanShengSchema);
    expect(run(hero)).toMatchObject({ zhuanshengLv: 1, step: 0, taskList: [] });
    expect(hero.player.common.lv).toBe(103);
    expect(hero.state.power).toBeGreaterThan(power + 1000);
    expect(hero.count('E0088100')).toBe(1);
  });

  test('who can begin his run is called to the master, once for each', () => {
    const hero = testRealm().play({ lv: 79 });
    // Keeps the pushed tasks of this one family, in the order they arrived, so that a second call
    // for the same task would show as an extra entry.
    const calls = () =>
      hero
        .heard(SC727_ZhiXianTaskPushSchema)
        .flatMap(({ taskList }) => taskList.filter(({ id }) => id.startsWith('ZX43')))
        .map(({ id, status }) => [id, status]);
    // Level 80 brings the call, and level 81 must not bring it again.
    hero.command('@level 80').command('@level 81');
    expect(calls()).toEqual([['ZX4301', TaskStatusEnum.COMPLETED]]);
    hero.ask(CS726_ClickZhiXianMissionSchema, { taskId: 'ZX4301' });
    hero.command('@level 100').command('@rebirth 1').command('@level 125');
    // The hand-in of the first task comes before the second call. The earlier COMPLETED entry of
    // ZX4301 is not in this list, as the reading above has already taken it.
    expect(calls()).toEqual([
      ['ZX4301', TaskStatusEnum.SUBMIT],
      ['ZX4302', TaskStatusEnum.COMPLETED],
    ]);
  });

  test('what he does beyond a round counts for the next', () => {
    const hero = testRealm().play({ lv: 80 }).ask(CS215_ZhuanShengOpenStepSchema, { step: 1 });
    const slay = (count: number) => {
      for (let i = 0; i < count; i++) did(hero.player, { kind: 'kill', monsterId: '20001', mapId: '1002' });
    };
    const hunt = () => run(hero)!.taskList.find(({ id }) => id === HUNT);
    // That makes 67 kills in a row without a hand-in. The task shows at most the 30 it needs, so
    // the surplus becomes visible through the hand-ins below: 30, 30, then 7.
    slay(30 + 30 + 7);
    for (const [completedCount, status] of [
      [30, TaskStatusEnum.COMPLETED],
      [30, TaskStatusEnum.COMPLETED],
      [7, TaskStatusEnum.ACCEPTED],
    ]) {
      // The check comes before the hand-in, because the hand-in moves the counter on to the next
      // round.
      expect(hunt()).toMatchObject({ completedCount, status });
      hero.ask(CS216_ZhuanShengSubmitTaskSchema, { taskId: HUNT });
    }
  });

  test('no step is skipped, no reward taken twice, and a stage waits for its level', () => {
    const realm = testRealm();
    // One level short of 80, so the step must stay closed.
    const early = realm.play({ lv: 79 }).ask(CS215_ZhuanShengOpenStepSchema, { step: 1 });
    expect(run(early)).toMatchObject({ step: 0 });

    const hero = realm.play({ lv: 80, gold: 1000 }).ask(CS215_ZhuanShengOpenStepSchema, { step: 1 });
    const stones = hero.count('I0200001');
    // Neither handing in an unfinished hunt nor offering gold for a hunt may move the progress.
    hero
      .ask(CS216_ZhuanShengSubmitTaskSchema, { taskId: HUNT })
      .ask(CS760_SubmitGoldTaskSchema, { taskId: HUNT });
    // Reward, second step and rebirth are all asked for too early. The check below finds the run
    // where it was: step 1, progress 0, no rebirth.
    hero
      .ask(CS213_ZhuanShengReceiveSchema)
      .ask(CS215_ZhuanShengOpenStepSchema, { step: 2 })
      .ask(CS212_ZhuanShengSchema);
    expect(run(hero)).toMatchObject({ zhuanshengLv: 0, step: 1, progress: 0 });

    // Gold shortens the way, and doesn't spare it. What is paid counts at once.
    for (let times = 0; times < 3; times++)
      hero.ask(CS760_SubmitGoldTaskSchema, { taskId: OFFERING, gold: 0 });
    expect(run(hero)).toMatchObject({ progress: 20, status: TaskStatusEnum.NONE });
    pass(hero, 1);
    // The second pass asks for the same reward again. The 10 stones must have come once, and the
    // stage stays the first one, completed, until the level allows the next.
    pass(hero, 1);
    expect([hero.count('I0200001'), hero.state.gold]).toEqual([stones + 10, 960]);
    expect(run(hero)).toMatchObject({ taskStage: 1, status: TaskStatusEnum.COMPLETED });
    // Level 90 alone opens stage 2, which starts from no progress.
    expect(run(hero.command('@level 90'))).toMatchObject({
      taskStage: 2,
      progress: 0,
      status: TaskStatusEnum.NONE,
    });
  });

  test('a hunt counts kills, lights the dot, and begins anew when it is handed in', () => {
    const hero = testRealm().play({ lv: 80 }).ask(CS215_ZhuanShengOpenStepSchema, { step: 1 });
    expect(hero.redDots.ZhuanSheng).toBeFalsy();
    // Thirty kills are exactly one round of stage 1, so the dot lights with nothing handed in yet.
    for (let i = 0; i < 30; i++) did(hero.player, { kind: 'kill', monsterId: '20001', mapId: '1002' });
    expect(hero.redDots.ZhuanSheng).toBe(1);
    const after = run(hero.ask(CS216_ZhuanShengSubmitTaskSchema, { taskId: HUNT }));
    expect(after?.progress).toBe(20);
    expect(after?.taskList.find(({ id }) => id === HUNT)).toMatchObject({
      status: TaskStatusEnum.ACCEPTED,
      completedCount: 0,
    });
  });

  test('what coins buy counts for the task that asks to spend them', () => {
    const hero = testRealm().play({ lv: 80, bindMoney: 20_000 });
    hero.ask(CS215_ZhuanShengOpenStepSchema, { step: 1 });
    hero.ask(CS326_BuyGoodsSchema, { id: fastBuyId(COMMON_TREASURE_MAP), count: 1 });
    const { taskList } = run(hero)!;
    // The task counts the coins spent and not the purchases: a single map shows as 5000.
    expect(taskList.find(({ id }) => id === PAYMENT)).toMatchObject({
      status: TaskStatusEnum.COMPLETED,
      completedCount: 5000,
    });
  });
});

test('a card is spent only on a name that is free and harmless', () => {
  const realm = testRealm();
  const hero = realm.play({ items: { [RENAME_CARD]: 1, I0100001: 1 } });
  const rename = (name: string, item = RENAME_CARD) =>
    hero.ask(CS2006_ChangeNameCardSchema, { ...stackOf(hero, item), name });
  // An empty name, one with markup and one of nine characters are refused with the same tip. The
  // card must survive these tries, or the next lookup of its stack would throw.
  for (const name of ['', '<img>', '一二三四五六七八九']) expect(rename(name).tips).toEqual([TIP_NO_NAME]);
  // The name belongs to a second player who has just entered the same realm.
  expect(rename(realm.play().player.common.name).tips).toEqual([TIP_NAME_TAKEN]);
  // The name itself would do, but the stack that is offered is no rename card.
  expect(rename('药人', 'I0100001').player.common.name).not.toBe('药人');
  rename('一剑霜寒');
  // The name is held in two places, which must agree. The count of 0 shows that the one card was
  // spent on this change.
  expect([hero.player.common.name, hero.player.character.name, hero.count(RENAME_CARD)]).toEqual([
    '一剑霜寒',
    '一剑霜寒',
    0,
  ]);
});

test("the realm's own people can be looked at, with what they wear", () => {
  const hero = testRealm().play();
  // The residents are settled before one of them is picked from the list.
  settleResidents(hero.player.game);
  const resident = residentsOf(hero.player.game)[1];
  const info = hero
    .ask(CS799_ViewPlayerInfoSchema, { id: resident.id })
    .last(SC799_ViewPlayerInfoSchema)?.playerInfo;
  expect(info).toMatchObject({
    viewName: resident.common.name,
    lv: resident.common.lv,
    zhandouli: resident.state.power,
  });
  expect(info?.heroEquip1).toHaveLength(10);
});

test("whoever stands among the realm's own people at midnight sees them as they are then", () => {
  const realm = testRealm();
  const hero = realm.play().ask(CS3_InitEyeShotSchema);
  // The ids come from what the hero's traveller sees in the scene, since the change at midnight is
  // expected to be told to him for people in his sight.
  const inSight = Array.from(sceneOf(realm.game).travellerOf(hero.player)!.seen, ({ id }) => id);
  const resident = residentsOf(realm.game).find(({ id, common }) => inSight.includes(id) && common.lv > 50)!;
  const before = resident.common.lv;
  realm.pass(DAY);
  const told = hero
    .heard(SC353_UpdateAttributeSchema)
    .filter(({ id }) => id === resident.id)
    .flatMap(({ propertyInfo }) => propertyInfo);
  expect(resident.common.lv).toBeGreaterThan(before);
  // Other properties may be told along with the level, so one matching entry is enough.
  expect(told).toContainEqual(expect.objectContaining({ type: PropertyType.lv, value: resident.common.lv }));
});

test('a forbidden ground needs its title', () => {
  const hero = testRealm().play().ask(CS3_InitEyeShotSchema);
  // Title 1 is too low for map 4213 but enough for 4212, which the next request enters.
  expect(hero.command('@title 1').ask(CS157_SwitchMapFreeSchema, { id: '4213' }).tips).toEqual([
    TIP_TITLE_TOO_LOW,
  ]);
  expect(hero.ask(CS157_SwitchMapFreeSchema, { id: '4212' }).player.common.mapId).toBe('4212');
});

test('the first use of an item is told', () => {
  const PILL = 'I0500002';
  const hero = testRealm().play({ items: { [PILL]: 1 } });
  expect(
    hero.ask(CS303_ItemsUseSchema, stackOf(hero, PILL)).last(SC1316_UseItemInfoMapSchema)?.itemId,
  ).toEqual([PILL]);
});
