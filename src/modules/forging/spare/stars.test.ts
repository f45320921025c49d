/*
 * Checks what the spare `EquipStrengThenModel` answers about stars, with small tables and a faked
 * setting in place of the game's data.
 */
import { expect, test, vi } from 'vitest';
import { AttInfoVo, AttributeModel } from '../../../core/attributes/AttributeModel';
import type { EquipVo } from '../../../core/tables/EquipVo';
import { giveModels, tableOf } from '../../../core/testModels';
import { UpStartSuitVo, UpStartVo } from '../tables';
import { EquipStrengThenModel } from './EquipStrengThenModel';

test('a good piece bears stars, which add power and further attributes', () => {
  const forging = new EquipStrengThenModel();
  const stars = Object.assign(new UpStartVo(), { magicID: ['atk'], magicPar: ['20'] });
  const more = tableOf(UpStartSuitVo, 'id', [{ id: 4 }, { id: 5 }]);
  // Own properties hide what the class has under these names. The key is rebirth level, slot and
  // star.
  Object.defineProperties(forging, {
    upStartVos: { value: { '2_1_9': stars } },
    upStartSuitVos: { value: more },
  });
  const attInfo = tableOf(AttInfoVo, 'id', [{ id: 'atk', powerRate: 3 }]);
  vi.spyOn(AttributeModel.instance, 'attInfo', 'get').mockReturnValue(attInfo);
  // 20 of `atk` at a power rate of 3 make 60; star 10 has no row and counts 0.
  expect([forging.getStarPowByLv(2, 1, 9), forging.getStarPowByLv(2, 1, 10)]).toEqual([60, 0]);
  // The unknown id 404 drops out, a text id finds its row too, and the order asked for is kept.
  expect(forging.getUpstarItemAttrs([5, 404, '4']).map(({ id }) => id)).toEqual([5, 4]);

  // The setting comes as text, and a quality equal to it is enough.
  giveModels({ user: { getGameSetVo: () => ({ value: '3' }) } });
  const bears = (quality: number) => forging.getQualityLimitUpStar({ quality } as EquipVo);
  expect([bears(2), bears(3), forging.getQualityLimitUpStar(undefined)]).toEqual([false, true, false]);
});
