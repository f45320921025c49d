import { create, type DescMessage, type MessageInitShape } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import * as copymap from '#proto/copymap';
import { SC2895_JingyanCopyInfoSchema, SC2896_JingyanCopyFinishSchema } from '#proto/jingyancopy';
import { SC488_HunZhiChangeSchema } from '#proto/vip';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { TbMaterialCopy } from '../../core/tables/TbMaterialCopy';
import { TbTrialCopy } from '../../core/tables/TbTrialCopy';
import { giveModels, tableOf } from '../../core/testModels';
import { ClientSocket } from '../../net/ClientSocket';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { CopyModel } from './CopyModel';
import { CopyProxy } from './CopyProxy';
import { currentLevel } from './terms';

const { MAP_COPY_TYPE_EXP: EXP, MAP_COPY_TYPE_MATERIAL: MATERIAL, MAP_COPY_TYPE_RARE_BOSS3: RARE } = GameEnum;

const handlers = new Map<DescMessage, (message: never) => void>();
vi.spyOn(ClientSocket, 'listen').mockImplementation(
  (schema, caller, method) => void handlers.set(schema, method.bind(caller)),
);
const shown = vi.spyOn(UIManager, 'show').mockReturnValue();
const jumped = vi.spyOn(UIManager, 'jumpPage').mockReturnValue();
CopyProxy.instance.init();

const hear = <T extends DescMessage>(schema: T, fields: MessageInitShape<T>) =>
  Reflect.apply(handlers.get(schema)!, undefined, [create(schema, fields)]);

const material = (id: string, soft: number) => ({ id, childId: id, soft, magicParam: 'key,1' });
const trial = (id: number, soul: number) => ({
  id,
  SCondition: 1,
  condition: 'checkHunZhi',
  conditionParam: String(soul),
});

let copy: CopyModel;
beforeEach(() => {
  vi.clearAllMocks();
  giveModels({
    copy: (copy = new CopyModel()),
    scene: {
      currentMap: { copyType: EXP },
      mapCfgClient: {
        exp: { copyType: EXP },
        rare: { copyType: RARE },
        F400: { copyType: MATERIAL },
        F401: { copyType: MATERIAL },
      },
    },
    tabBase: {
      tbSingleCopyList: [],
      tbMaterialCopyData: tableOf(TbMaterialCopy, 'childId', [material('F400', 1), material('F401', 2)]),
      tbTrialCopyData: tableOf(TbTrialCopy, 'id', [trial(1, 30), trial(2, 40), trial(3, 50)]),
    },
    noble: { MaxLv: 15, getAllowance: () => 1 },
    shop: { limitShopCount: new Map() },
  });
});

test('an end time of 0 is no news in 180 and 2895, but in 1067; only a later wave is counted down', () => {
  hear(copymap.SC180_CopyInsideInfoSchema, { endTime: 500, overCd: 8000 });
  hear(copymap.SC180_CopyInsideInfoSchema, { endTime: 0, overCd: 8000 });
  hear(SC2895_JingyanCopyInfoSchema, { wave: 1 });
  expect(copy).toMatchObject({ endTime: 500, overCd: 8, copyInfoFlag: true });
  for (const wave of [1, 2, 2]) hear(copymap.SC1067_GateInfoNoticeSchema, { wave });
  expect([copy.endTime, shown.mock.calls]).toEqual([0, [[UIEnum.EXP_COPY_COUNT_DOWN, [5]]]]);
});

test('only gains of soul after the first value are queued', () => {
  for (const hunZhi of [20, 25, 10, 45]) hear(SC488_HunZhiChangeSchema, { hunZhi });
  expect(copy).toMatchObject({ trialCopySoul: 45, changeSoulValue: [5, 20], changeSoulLen: [1, 10] });
});

test('the window of entry opens again, but not when it is held back, nor over another', () => {
  const leave = (mapId: string, status = true) =>
    hear(copymap.SC1070_CopyChallengeResultSchema, { mapId, status });
  copy.isShowMaterialCopyForOutCopy = false;
  leave('rare', false);
  UIManager.mainParts.isCovered = true;
  leave('rare');
  UIManager.mainParts.isCovered = false;
  for (const mapId of ['F400', 'F400', 'exp', 'rare', 'unknown']) leave(mapId);
  hear(SC2896_JingyanCopyFinishSchema, {});
  leave('exp');
  expect(jumped.mock.calls).toEqual([
    [UIEnum.COPY_HALL, 2],
    [UIEnum.COPY_HALL, 1],
    [UIEnum.BATTLE_BOSS, 3, [2]],
  ]);
});

test("an answer to a sweep takes nothing from its rewards' window", () => {
  const answer = () =>
    hear(copymap.SC1992_MaterialCopySuccessOrFailSchema, { isSuccess: true, mapId: 'F400' });
  copy.isSweepIng = true;
  answer();
  expect(shown).not.toHaveBeenCalled();
  copy.isSweepIng = false;
  answer();
  expect(shown).toHaveBeenCalledWith(UIEnum.COPY_SETTLE_SWEEP);
});

test('a material dungeon sinks to the end when it has no challenge and none can be bought', () => {
  const order = () => copy.getMaterialCopyList(true).map(({ id }) => id);
  hear(copymap.SC1990_MaterialCopyInfoSchema, { info: [{ mapId: 'F400', leftChallengeCount: 0 }] });
  expect(order()).toEqual(['F400', 'F401']);
  Global.model.shop.limitShopCount.set('FASTBUY_key', 1);
  expect(order()).toEqual(['F401', 'F400']);
});

test('the current level is the first at least, and none behind one that fails', () => {
  const reached = (...met: boolean[]) => currentLevel([0, 1, 2], (level) => met[level]);
  expect([reached(false, false, true), reached(false, true, false), reached(true, true, true)]).toEqual([
    0, 1, 2,
  ]);
});

test("the soul goes to today's trials in their order; one passed on an earlier day takes none", () => {
  const lvStatus = [{ key: GameEnum.TRIAL_CONDITION_S, value: GameEnum.TRIAL_STATUS_SUCCESS }];
  const souls = (rewardTime: number) => {
    hear(copymap.SC2830_ShiLianBossInfoSchema, { hunZhi: 60, boss: [{ fuBenId: 1, lvStatus, rewardTime }] });
    return [2, 3].map((id) => copy.getCurSoulNum(id));
  };
  vi.spyOn(Global, 'serverTime', 'get').mockReturnValue(new Date(2027, 0, 6, 12).getTime());
  expect([souls(Global.serverTime), souls(1)]).toEqual([
    [30, 0],
    [60, 20],
  ]);
  expect(copy.getTrialCopyFirstId()).toBe(2);
});
