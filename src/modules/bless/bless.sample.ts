import { create } from '@bufbuild/protobuf';
import { SC2860_BlessInfoSchema } from '#proto/bless';
import type { Told } from '../../../gallery/spokenRealm';
import { Global } from '../../core/Global';

/** Of the day's blessings he has had two for money, which cost something from now on. */
export const told: Told = () => {
  const rows = Object.values(Global.model.bless.moneyRows);
  return [create(SC2860_BlessInfoSchema, { ids: rows.slice(2).map(({ id }) => id) })];
};
