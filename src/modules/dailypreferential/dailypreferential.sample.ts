import { create } from '@bufbuild/protobuf';
import { SC846_DailyPreBuyInfoSchema, SC847_DailyPreExchangeInfoSchema } from '#proto/activity';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { DailyPreferentialExchangeMediator } from './DailyPreferentialExchangeMediator';

export const windowSamples: WindowSamples = {
  // The tour comes to it by its button.
  DailyPreferentialExchange: { type: DailyPreferentialExchangeMediator, withoutRealm: true },
};

/** Of the offers he has bought the second. The first exchange he has used once; the second is of no use to him any more. */
export const told: Told = () => {
  const [first, second] = Object.values(Global.model.tabBase.tbDailyPreExchangeData);
  return [
    create(SC846_DailyPreBuyInfoSchema, { data: [{ key: 1 }, { key: 2, value: 1 }, { key: 3 }] }),
    create(SC847_DailyPreExchangeInfoSchema, {
      data: [{ key: first.id, value: 1 }],
      useful: [{ key: second.id, value: 0 }],
    }),
  ];
};
