import { create } from '@bufbuild/protobuf';
import { SC836_InvestInitInfoSchema } from '#proto/activity';
import type { Told } from '../../../gallery/spokenRealm';
import { Global } from '../../core/Global';
import { groupBy } from '../../core/helpers/groupBy';

/** Of whatever plan is asked for, it is the third day, and the first reward is taken. */
export const told: Told = () => {
  const plans = groupBy(Object.values(Global.model.tabBase.tbInvestData), ({ module }) => module);
  const ids = [...plans.values()].map(([{ id }]) => id);
  return [create(SC836_InvestInitInfoSchema, { day: 3, investData: { ids } })];
};
