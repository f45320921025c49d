/*
 * Supplies the gallery with a running sale, told in the server's own messages. The end time, an
 * hour ahead, stands before the goods, so `hasOffer` finds the sale open once they arrive.
 */
import { create } from '@bufbuild/protobuf';
import { SC2870_TimeLimitLiBaoEndTimeSchema, SC2871_TimeLimitLiBaoSchema } from '#proto/shop';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { HOUR } from '../../core/timeUnits';
import { LIMITGIFT } from './terms';

export const windowSamples: WindowSamples = { [LIMITGIFT]: { veteranOnly: true } };

/** Of the first goods on sale he has bought one, and has no use for the second. */
export const told: Told = () => {
  // Needs at least one row in the table; number-like keys come in ascending order, so this is the
  // lowest id.
  const [[libaoId, { idlist }]] = Object.entries(Global.model.limitGift.timelimitGift);
  // The first has `maxBuyCount` - 1 left; for the second, `useful` of 0 brings `left` down to 0.
  const [bought, needless] = idlist.map(Number);
  return [
    create(SC2870_TimeLimitLiBaoEndTimeSchema, { endTime: Global.serverTime + HOUR }),
    create(SC2871_TimeLimitLiBaoSchema, {
      libaoId: Number(libaoId),
      buyTime: [{ key: bought, value: 1 }],
      useful: [{ key: needless, value: 0 }],
    }),
  ];
};
