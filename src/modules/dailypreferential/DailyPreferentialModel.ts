import type { IntKeyValue } from '#proto/base';
import { Global } from '../../core/Global';
import { Single } from '../../core/single';
import type { TbDailyPreExchange } from './tables';

export class DailyPreferentialModel extends Single {
  /** The offers in their order, each with whether it was bought today. */
  curData: readonly IntKeyValue[] | undefined;

  get exchangeList(): TbDailyPreExchange[] {
    return Object.values(Global.model.tabBase.tbDailyPreExchangeData).sort((a, b) => a.id - b.id);
  }
}
