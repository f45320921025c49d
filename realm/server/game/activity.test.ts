import { expect, test } from 'vitest';
import {
  ActivityRewardStatusEnum,
  CS816_OpenPanelSchema,
  CS817_ReciveRewardSchema,
  SC816_OpenPanelSchema,
  SC822_NoticeCanRewardSchema,
} from '#proto/activity';
import { DAY, type TestClient, testRealm } from '../testRealm';

const { UNDERWAY, NORECEIVE, RECEIVE } = ActivityRewardStatusEnum;

const panel = (hero: TestClient, id: string) =>
  hero.ask(CS816_OpenPanelSchema, { id }).last(SC816_OpenPanelSchema)!;
const statuses = (hero: TestClient, id: string) =>
  panel(hero, id).activityInfo.map((sub) => sub.rewardStatus);
const claim = (hero: TestClient, id: string, n: number) =>
  hero.ask(CS817_ReciveRewardSchema, { id, index: `${id}_${n}` });

test('a day counts once, its reward is paid once, and the red dot follows', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 30 }).logOut().logIn();
  expect(statuses(hero, 'kfhd1').slice(0, 2)).toEqual([NORECEIVE, UNDERWAY]);
  expect(hero.redDots.OpenActivity_0).toBe(1);
  expect(claim(hero, 'kfhd1', 2).tips).toEqual([1102]);

  const stones = hero.count('I0200001');
  expect(claim(hero, 'kfhd1', 1).order.filter((id) => id === 816 || id === 817)).toEqual([817, 816]);
  expect(claim(hero, 'kfhd1', 1).tips).toEqual([28_101]);
  expect(hero.count('I0200001')).toBe(stones + 5);
  expect(hero.redDots.OpenActivity_0).toBe(0);

  realm.pass(DAY);
  expect(hero.heard(SC822_NoticeCanRewardSchema).map(({ index }) => index)).toContain('kfhd1_2');
  expect(statuses(hero, 'kfhd1').slice(0, 3)).toEqual([RECEIVE, NORECEIVE, UNDERWAY]);
  expect(panel(hero, 'nothing').activityInfo).toEqual([]);
});
