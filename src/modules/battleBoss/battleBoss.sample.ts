import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { PERSONAL_BOSS_REWARD, BOSSBATTLETIP, BOSS_DIAMOND } from './terms';

export const windowSamples: WindowSamples = {
  [BOSS_DIAMOND]: { commands: ['@item I2110011 2', '@item I2110016 7'] },
  [PERSONAL_BOSS_REWARD]: {
    params() {
      Global.model.battleBoss.personalBossReward = ['I0200001,5', 'I0200003,1', 'I2110015,2'];
    },
  },
  [BOSSBATTLETIP]: {
    params() {
      Global.model.battleBoss.follows.followTipVoDic.set('1_2113001', {
        type: 1,
        bossid: '2113001',
        state: 'Tiped',
      });
    },
  },
};
