import type { WindowSamples } from '../../app/gallery/windowSamples';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { inDungeon } from '../../ui/testing/inDungeon';
import { PersonalBossCopyTrackMediator } from './personal/PersonalBossCopyTrackMediator';
import { PERSONAL_BOSS_REWARD, BOSSBATTLETIP, BOSS_DIAMOND } from './terms';

export const windowSamples: WindowSamples = {
  [BOSS_DIAMOND]: { commands: ['@item I2110011 2', '@item I2110016 7'] },
  [PERSONAL_BOSS_REWARD]: {
    params() {
      Global.model.battleBoss.personalBossReward = ['I0200001,5', 'I0200003,1', 'I2110015,2'];
    },
  },
  PersonalBossTrack: {
    type: PersonalBossCopyTrackMediator,
    ...inDungeon(GameEnum.MAP_COPY_TYPE_PERSONAL_BOSS, { monsterCount: 1, killCount: 0 }),
  },
  PersonalBossWon: {
    type: PersonalBossCopyTrackMediator,
    ...inDungeon(GameEnum.MAP_COPY_TYPE_PERSONAL_BOSS, { monsterCount: 1, killCount: 1 }),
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
