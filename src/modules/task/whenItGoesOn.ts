import { Global } from '../../core/Global';
import { clockAt } from '../../core/helpers/days';
import { DAWN } from './terms';

/** Of the next chapter: "明早5点再续". */
export const whenItGoesOn = () =>
  `${clockAt(Global.serverTime).getUTCHours() < DAWN ? '今' : '明'}早${DAWN}点再续`;
