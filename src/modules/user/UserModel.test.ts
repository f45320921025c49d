/*
 * Checks the player's model against small tables and a fresh login record: level texts,
 * experience, purses, payments and the main task. The model is the one shared instance, so
 * `beforeEach` renews its data, while a table put in by `give` stays until it is replaced. Growth
 * by experience is computed in RoleLvUpModel, which reads the player through the same model.
 */
import { create } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import { SC2_PlayerLoginSchema } from '#proto/login';
import { TaskStatusEnum } from '#proto/task';
import { Lang } from '../../core/Lang';
import { TaskBaseVo } from '../../core/tables/TaskBaseVo';
import { giveModels, tableOf } from '../../core/testModels';
import {} from '../bag/tables';
import { LevelVo } from './LevelVo';
import { RoleLvUpModel } from './RoleLvUpModel';
import { UserModel as WholeModel } from './spare/UserModel';
import { ZhuanshengVo } from './tables';
import { type UserData, UserModel } from './UserModel';

const model = UserModel.instance;
const showTip = vi.fn();
const showFastBuy = vi.fn();

/** Puts rows behind one of the model's tables. */
function give<T extends object>(table: string, type: new () => T, rows: Record<string, Partial<T>>) {
  // The rows are made from their class, not left as plain objects: UserModel reads `levelCap` from
  // a rebirth row, which the tests don't supply. The key becomes the id unless the row brings its
  // own.
  const value = Object.fromEntries(
    Object.entries(rows).map(([id, row]) => [id, Object.assign(new type(), { id, ...row })]),
  );
  // Without `configurable`, a second `give` for the same table would throw.
  Object.defineProperty(model, table, { value, configurable: true });
}

beforeEach(() => {
  vi.clearAllMocks();
  Lang.all = { 2: '转', 3: '级' };
  // Caps at 80 and 90; the 0 in the last row takes nothing more off a level.
  give('zhuanshengVos', ZhuanshengVo, { 0: { kadengji: 80 }, 1: { kadengji: 90 }, 2: { kadengji: 0 } });
  giveModels({
    tips: { showTip, showFastBuy },
    user: model,
    props: { TOPUP_ITEM: 'I1', getPropCount: () => 30 },
  });
  model.userData = create(SC2_PlayerLoginSchema, {
    gold: 100,
    money: 7,
    packIndex: 40,
    playerData: { commonData: { id: '1', name: '行者', lv: 85 } },
    taskData: { id: 'T2', status: TaskStatusEnum.COMPLETED },
  }) as UserData;
});

test('levels are told in rebirths', () => {
  // 80 is still within the first cap; 85 - 80 and 95 - 90 both leave 5.
  expect([80, 85, 95].map((lv) => model.getRoleLvStrByLv(lv))).toEqual(['80级', '1转5级', '2转5级']);
  expect(model.getRoleLvStrByLv(85, false)).toBe('1转5');
  expect([70, 80, 85].map((lv) => model.levelProgress(lv, lv + 10))).toEqual([
    '70/80',
    '0转80/1转10',
    '1转5/2转5',
  ]);
  expect(Lang.formatContent('{name}：达到{roleLv}后可前往', ['灵宠', '85'])).toBe('灵宠：达到1转5级后可前往');
  expect(model.roleLvStr).toBe('85级');
  // `roleLvStr` goes by the rebirths really taken, so the same level 85 reads differently from
  // here on.
  model.userData!.zhuanshengLv = 1;
  expect(model.roleLvStr).toBe('1转5级');
});

test('experience brings levels only up to the next rebirth', () => {
  const levels = tableOf(
    LevelVo,
    'id',
    Array.from({ length: 95 }, (_, i) => ({ id: i + 1, needExp: 10 })),
  );
  const growth = Object.defineProperty(new RoleLvUpModel(), 'levels', { value: levels });
  Object.assign(model.data.commonData, { lv: 78 });
  // 50 would pay for five levels of 10 each, but from 78 the cap of 80 leaves room for two. After
  // a rebirth the cap is 90 and all five fit.
  expect(growth.getCanUpLvCount(50)).toBe(2);
  model.userData!.zhuanshengLv = 1;
  expect(growth.getCanUpLvCount(50)).toBe(5);
});

// Counted backwards: 5 of the experience lie in the current level, level 2 took 20 and level 1
// took 10. So 25 is used up by one level, 26 reaches into a second, and 999 stops at level 1,
// below which there is no row.
test.each([
  [4, 0],
  [5, 0],
  [6, 1],
  [25, 1],
  [26, 2],
  [999, 2],
])(
  'at level 3 with 5 towards the next, his latest %i of experience have brought him %i',
  (experience, gained) => {
    const levels = tableOf(
      LevelVo,
      'id',
      [10, 20, 40].map((needExp, i) => ({ id: i + 1, needExp })),
    );
    const growth = Object.defineProperty(new RoleLvUpModel(), 'levels', { value: levels });
    Object.assign(model.data.commonData, { lv: 3 });
    model.userData!.currentExp = 5;
    expect(growth.getLevelsFrom(experience)).toBe(gained);
  },
);

test('an equal amount is enough', () => {
  // `money` reads the bound money, which the login leaves at 0, not the field of that name with
  // its 7.
  expect([model.money, model.gold]).toEqual(['0', '100']);
  expect([model.checkGoldEnough(100), model.checkGoldEnough(101)]).toEqual([true, false]);
});

test('a payment needs the items for it', () => {
  const dopay = vi.fn();
  vi.stubGlobal('dopay', dopay);
  // One more than the 30 he has: the quick purchase is offered for just the missing 1, and the
  // page isn't called.
  model.topUp(31);
  expect(showTip).toHaveBeenCalledWith(58, null, 'I1');
  expect(showFastBuy).toHaveBeenCalledWith('I1', 0, 1);
  expect(dopay).not.toHaveBeenCalled();
  model.topUp(30, 5, 6);
  expect(dopay).toHaveBeenCalledWith('', '', 30, 85, '行者', '1', 5, 6);
});

test('a main task is complete when it was handed in, or lies behind the current one', () => {
  // T2OrElse shares its place in the order with T2, the current task, but not the id, so it is
  // judged by `sortID` alone.
  const T2 = { sortID: 2, next: '0' };
  give('taskVos', TaskBaseVo, { T1: { sortID: 1 }, T2, T2OrElse: T2, T3: { sortID: 3 } });
  const complete = () => ['T1', 'T2', 'T2OrElse', 'T3'].map((id) => model.checkTaskIsComplete(id));
  expect([complete(), model.mainTaskOver]).toEqual([[true, false, false, false], false]);
  model.userData!.taskData!.status = TaskStatusEnum.SUBMIT;
  // Handing in moves the limit from 2 to 3: T2OrElse now lies below it, T3 still doesn't.
  expect([complete(), model.mainTaskOver]).toEqual([[true, true, true, false], true]);
});

test('once a chapter is over, the next one is named; after the last there is none', () => {
  const T3 = { sortID: 3, title: '热碗', isSequel: true };
  give('taskVos', TaskBaseVo, { T2: { sortID: 2, next: '0' }, T3 });
  expect(model.sequel).toBeUndefined();
  model.userData!.taskData!.status = TaskStatusEnum.SUBMIT;
  expect(model.sequel).toBe('热碗');
  give('taskVos', TaskBaseVo, { T2: { sortID: 2, next: '0' } });
  expect(model.sequel).toBeUndefined();
});

test('each purse answers for itself', () => {
  const { userData } = model;
  const purses = Object.assign(new WholeModel(), { userData });
  // No two amounts are equal, so a check that looks into the wrong purse fails either at the exact
  // amount or at one more.
  Object.assign(userData!, { money: 7, heavenlyCoin: 6, familyMoney: 5, points: 4, forgottenCoin: 3 });
  expect([purses.unBoundMoney, purses.yiwangbi]).toEqual(['7', 3]);
  const isEnough = (more: number) => [
    purses.checkUnBoundkMoneyEnough(7 + more),
    purses.checkHeavenlyCoinEnough(6 + more),
    purses.checkFamilyMoneyEnough(5 + more),
    purses.checkPointsEnough(4 + more),
  ];
  expect([isEnough(0), isEnough(1)]).toEqual([Array(4).fill(true), Array(4).fill(false)]);
});
