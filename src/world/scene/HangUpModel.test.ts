/*
 * Puts one creature near or far from a level 88 player and asks whether he may stay there instead
 * of going to his own hunting ground.
 */
import { expect, test } from 'vitest';
import { giveModels, tableOf } from '../../core/testModels';
import { HangUpModel } from './HangUpModel';
import { TbHangUpData } from './MapCfgClientVo';

const hangUpData = tableOf(TbHangUpData, 'id', [
  { id: '1,50', transferId: 'boar' },
  { id: '51,90', transferId: 'guard' },
]);
/**
 * Level 88 falls into "51,90", so guard sets the measure: 80 * 0.8 = 64. A bat of 70 passes and a
 * boar of 10 does not.
 */
const monsterTemps = { boar: { lv: 10 }, bat: { lv: 70 }, guard: { lv: 80 }, dragon: { lv: 190 } };

test.each([
  ['worse prey', 'boar', 10, false],
  ['prey that is about as good', 'bat', 10, true],
  ['the same far away', 'bat', 90, false],
  ['prey that strikes him down', 'dragon', 10, false],
  ['only a plant', 'herb', 10, false],
])('who wants any prey and has %s about him stays there: %s at %i', (_, monstermodelid, x, stays) => {
  const home = (id: string, at: number) => ({ monstermodelid: id, pos: [`${at}`, '10'] });
  giveModels({
    user: { lv: 88 },
    scene: {
      currentMapID: 'm',
      monsterMap: { m: [home(monstermodelid, x), home('boar', 200)] },
      monsterTemps,
      hangUpData,
    },
  });
  const model = HangUpModel.instance;
  expect(model.isAsGoodHere(model.HangUpDataByLv(88)!, { x: 12, y: 12 })).toBe(stays);
});
