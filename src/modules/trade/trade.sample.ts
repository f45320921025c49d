import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.TRADE]: {
    params: () => {
      const { trade } = Global.model;
      trade.curTradeTarget = { playerId: 'sample', playerName: '东方未明' };
      trade.otherAddItem(0, itemInfo('I0200004', 5));
    },
  },
};
