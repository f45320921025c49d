/*
 * Runs one station through replacing, updating and removing, and compares the lists and the red
 * dots after the steps. The steps build on one another, so their order matters.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { PostStationEnum, PostStationInfoSchema } from '#proto/poststation';
import { giveModels } from '../../../core/testModels';
import { PostStationModel } from './PostStationModel';

/**
 * `vi.mock` is moved above the imports, so the object that its factory writes to has to be hoisted
 * as well.
 */
const dots = vi.hoisted((): Record<string, number> => ({}));
vi.mock('../../../ui/hongdian/HongdianManager', () => ({
  HongdianManager: { instance: { changeHongDianValue: (key: string, value: number) => (dots[key] = value) } },
}));

const { FAMILYHELPBOSSREWARD: LETTER, FAMILYHELPBOSSTHANKS: THANKS } = PostStationEnum;

const records = (postStationType: PostStationEnum, ...ids: string[]) => ({
  postStationType,
  datas: ids.map((id) => create(PostStationInfoSchema, { id })),
});

test('records are deleted first and added behind, and the red dots count them', () => {
  giveModels({ familyHelp: { Family_Thanks: 'thanks', Family_ThanksReceive: 'letters' } });
  const station = PostStationModel.instance;
  const ids = (kind: PostStationEnum) => station.getListByType(kind)?.map(({ id }) => id);

  station.replace([records(THANKS, 'a', 'b', 'c')]);
  // A kind that was not delivered has no list, yet its dot is set to 0.
  expect([ids(LETTER), dots]).toEqual([undefined, { thanks: 3, letters: 0 }]);
  // 'a' is deleted and added at once, so it returns behind 'b'.
  station.update(['a', 'c', 'unknown'], [records(THANKS, 'a'), records(LETTER, 'd')]);
  expect([ids(THANKS), ids(LETTER)]).toEqual([['b', 'a'], ['d']]);
  station.removeRecord(THANKS, 'b');
  // 'd' is a letter, not thanks, so nothing goes.
  station.removeRecord(THANKS, 'd');
  expect(dots).toEqual({ thanks: 1, letters: 1 });
  station.replace([]);
  expect(dots).toEqual({ thanks: 0, letters: 0 });
});
