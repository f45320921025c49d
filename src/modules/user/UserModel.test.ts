import { SC2_PlayerLoginSchema } from '#proto/login';
import { TaskStatusEnum } from '#proto/task';
import { create } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import { Lang } from '../../core/Lang';
import { LinkVo } from '../../core/tables/LinkVo';
import { TbValue } from '../../core/tables/simpleRecords';
import { TaskBaseVo } from '../../core/tables/TaskBaseVo';
import { giveModels } from '../../core/testModels';
import { BagExtendsVo, ZhuanshengVo } from './tables';
import { type UserData, UserModel } from './UserModel';

const model = UserModel.instance;
const showTip = vi.fn();

/** Puts rows behind one of the model's tables. */
function give<T extends object>(table: string, type: new () => T, rows: Record<string, Partial<T>>) {
  const value = Object.fromEntries(
    Object.entries(rows).map(([id, row]) => [id, Object.assign(new type(), { id, ...row })]),
  );
  Object.defineProperty(model, table, { value, configurable: true });
}

beforeEach(() => {
  vi.clearAllMocks();
  Lang.all = { 2: '转', 3: '级' };
  give('zhuanshengVos', ZhuanshengVo, { 0: { kadengji: 80 }, 1: { kadengji: 90 }, 2: { kadengji: 0 } });
  giveModels({
    tips: { showTip },
    props: { TOPUP_ITEM: 'I1', getPropCount: () => 30 },
    weekMonthCard: { hasWeekCard: false, weekVo: { bagExtend: 10 } },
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
  expect([80, 85, 95].map((lv) => model.getRoleLvStrByLv(lv))).toEqual(['80级', '1转5级', '2转5级']);
  expect(model.getRoleLvStrByLv(85, false)).toBe('1转5');
  expect(model.roleLvStr).toBe('85级');
  model.userData!.zhuanshengLv = 1;
  expect(model.roleLvStr).toBe('1转5级');
});

test('amounts: bound and unbound money apart, and an equal amount is enough', () => {
  expect([model.money, model.unBoundMoney, model.gold]).toEqual(['0', '7', '100']);
  expect([model.checkGoldEnough(100), model.checkGoldEnough(101)]).toEqual([true, false]);
});

test('bag cells cost what their rows say, and those of the week card nothing', () => {
  give('gameSet', TbValue, { bagNumMax: { value: '300' } });
  const cells = Array.from({ length: 60 }, (_, i) => [i + 1, { costValue: 10 ** (i % 5) }]);
  give('bagExtends', BagExtendsVo, Object.fromEntries(cells));
  expect(model.bagCanExtendNum).toBe(290);
  expect(model.costGoldNumber(42, 0)).toBe(11);
  expect(model.costGoldNumber(43, 10)).toBe(111);
});

test('a payment needs the items for it', () => {
  const dopay = vi.fn();
  vi.stubGlobal('dopay', dopay);
  model.topUp(31);
  expect(showTip).toHaveBeenCalledWith(58, null, 'I1');
  expect(dopay).not.toHaveBeenCalled();
  model.topUp(30, 5, 6);
  expect(dopay).toHaveBeenCalledWith('', '', 30, 85, '行者', '1', 5, 6);
});

test('a main task is complete when it was handed in, or lies behind the current one', () => {
  give('taskVos', TaskBaseVo, { T1: { sortID: 1 }, T2: { sortID: 2, next: '0' }, T3: { sortID: 3 } });
  const complete = () => ['T1', 'T2', 'T3'].map((id) => model.checkTaskIsComplete(id));
  expect([complete(), model.mainTaskOver]).toEqual([[true, false, false], false]);
  model.userData!.taskData!.status = TaskStatusEnum.SUBMIT;
  expect([complete(), model.mainTaskOver]).toEqual([[true, true, false], true]);
});

test('the first skill gift pack not yet bought is offered, once its link is open', () => {
  const checkSysOpen = vi.fn().mockReturnValue(false);
  const pack = (id: number, sysSort: number, link = 0) => ({
    id,
    sysKey: `k${id}`,
    sysIcon: 'i',
    sysSort,
    link,
  });
  giveModels({
    systemPrem: { checkSysOpen },
    tabBase: {
      tbPetSkillsGiftBagBaseData: { 1: pack(1, 2, 5), 2: pack(2, 1), 3: { ...pack(3, 0), noticeID: 0 } },
    },
  });
  give('linkVos', LinkVo, { 5: { openType: 'checkSys', openPar: '44' } });
  expect([model.curSkillGiftBagSysID, model.curSkillGiftBagNoticeID]).toEqual([2, 0]);
  model.skillGiftBagKeys = ['k2'];
  expect([model.curSkillGiftBagSysID, model.showIconNeedSysIDS]).toEqual([0, [44]]);
  checkSysOpen.mockReturnValue(true);
  expect(model.curSkillGiftBagSysID).toBe(1);
  model.skillGiftBagKeys = ['k1', 'k2'];
  expect(model.curSkillGiftBagSysID).toBe(0);
});
