import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { TRADE } from './terms';

export const windowSamples: WindowSamples = {
  [TRADE]: {
    params: () => {
      const { trade } = Global.model;
      trade.curTradeTarget = { playerId: 'sample', playerName: '东方未明' };
      trade.otherAddItem(0, itemInfo('I0200004', 5));
      const [mine] = trade.getMyBagProps();
      if (mine) trade.iAddItem(0, mine.position);
    },
  },
};
