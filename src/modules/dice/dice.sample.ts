/*
 * Opens the dice window in the gallery with an answer for a rolled four.
 */
import { create } from '@bufbuild/protobuf';
import { SC2627_DicePropertyInfoSchema } from '#proto/base';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { USE_DICE } from './terms';

const DIE = 'I0500021';

export const windowSamples: WindowSamples = { [USE_DICE]: { params: () => DIE } };

/** It has fallen on the four. */
export const told: Told = () => {
  const perPip = Global.model.props.itemVos[DIE].useMagicPropar.split(';').map((entry) => entry.split(','));
  // Each entry is a key and an amount per pip: "a,5;b,2" becomes a with 20 and b with 8.
  const pro = perPip.map(([key, amount]) => ({ key, value: 4 * Number(amount) }));
  return [create(SC2627_DicePropertyInfoSchema, { num: 4, pro })];
};
