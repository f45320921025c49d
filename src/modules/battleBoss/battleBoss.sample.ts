import { create } from '@bufbuild/protobuf';
import { SC179_JiZhanBossDropRecordSchema } from '#proto/monster';
import type { Told } from '../../app/gallery/spokenRealm';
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

const time = new Date(2027, 0, 5, 21, 30).getTime();

export const told: Told = () => [
  create(SC179_JiZhanBossDropRecordSchema, {
    list: [
      { monsterTemplateId: '2113001', itemId: 'E0020002', isTop: true, time, playerName: '风清扬' },
      { monsterTemplateId: '2113001', itemId: 'I0200003', time, playerName: '柳眠' },
    ],
  }),
];
