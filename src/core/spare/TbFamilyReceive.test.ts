/*
 * Checks the reward text of a row, whole and halved, with stubbed item names.
 */
import { expect, test } from 'vitest';
import { giveModels } from '../testModels';
import { TbFamilyReceive } from './TbFamilyReceive';

test('half a reward is told with its fraction', () => {
  const formatReward = (codes: string[], params: string[][]) =>
    codes.map((_, i) => ({ id: params[i][0], count: Number(params[i][1]) }));
  giveModels({ props: { formatReward, getPropVoByID: (id: string) => ({ name: `物${id}` }) } });
  const row = Object.assign(new TbFamilyReceive(), {
    addMagicName: 'e_AddItem;e_AddItem',
    addMagicParam: 'I1,5;I2,4',
  });
  // Half of 5 must stay 2.5, not be rounded.
  expect([row.getRewardInfo(), row.getRewardInfo(true)]).toEqual(['5 物I1  4 物I2', '2.5 物I1  2 物I2']);
});
