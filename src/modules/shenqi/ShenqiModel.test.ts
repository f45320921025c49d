import { create } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { SC2203_ArtifactActivateSchema } from '#proto/artifact';
import { giveModels } from '../../core/testModels';
import { ShenqiModel } from './ShenqiModel';
import { ShenqiProxy } from './ShenqiProxy';

const model = ShenqiModel.instance;
const rows = [3, 5, 4, 4].map((vip, i) => ({
  id: i + 1,
  activate: 'checkVipLevel',
  activate_param: `${vip}`,
}));
Object.defineProperty(model, 'shenqiDic', { value: Object.fromEntries(rows.map((row) => [row.id, row])) });

test.each([
  { vipLv: 0, haveShenqiIDs: [], lwdRewardCount: 0, lwdRewardTime: 0, first: 1 },
  { vipLv: 4, haveShenqiIDs: [1], lwdRewardCount: 2, lwdRewardTime: 0, first: 1 },
  { vipLv: 4, haveShenqiIDs: [1], lwdRewardCount: 3, lwdRewardTime: 0, first: 3 },
  { vipLv: 3, haveShenqiIDs: [1], lwdRewardCount: 0, lwdRewardTime: 9, first: 2 },
  { vipLv: 9, haveShenqiIDs: [1, 2, 3, 4], lwdRewardCount: 3, lwdRewardTime: 0, first: 4 },
])('the window opens on artefact $first: %o', ({ vipLv, first, ...state }) => {
  giveModels({ user: { data: { vipLv } }, tabBase: { tbShenQiOnlineList: [{ count: 3 }] } });
  expect(Object.assign(model, state).farstID()).toBe(first);
});

test('a VIP level names the first artefact that opens at exactly that level', () => {
  expect([4, 6].map((vipLv) => model.canActiveShenqi(vipLv))).toEqual([3, -1]);
});

test('only the first artefact’s activation starts the wait for its reward', () => {
  giveModels({ tabBase: { tbShenQiOnlineList: [{ time: 600 }] } });
  const timeAfter = (ids: number[]) => {
    model.lwdRewardTime = 0;
    ShenqiProxy.instance['artifactActiveRspd'](create(SC2203_ArtifactActivateSchema, { ids }));
    return model.lwdRewardTime;
  };
  model.haveShenqiIDs = [];
  expect([timeAfter([1]), timeAfter([1, 2])]).toEqual([600, 0]);
});
