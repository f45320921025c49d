/*
 * Describes the sale popup for the gallery; the command and `params` use the same piece, which
 * becomes the current sale item.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { TO_SALE_BUY } from './terms';

const PIECE = 'E0020002';

export const windowSamples: WindowSamples = {
  [TO_SALE_BUY]: {
    commands: [`@item ${PIECE}`],
    params: () => {
      const { props, toSaleBuy } = Global.model;
      toSaleBuy.curSaleItem = props.getEquipById(PIECE);
    },
  },
};
