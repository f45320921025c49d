/*
 * Sets up boss windows in chosen states for display. An entry of windowSamples is keyed by a
 * window or sample name and brings commands, a params function that fills the model beforehand, or
 * a window class of its own. The two classes here extend the rare boss page and alter the server's
 * reply in the model before the page draws it. Apart from these, told builds a ready drop record
 * message.
 */
import { create } from '@bufbuild/protobuf';
import { SC179_JiZhanBossDropRecordSchema } from '#proto/monster';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { HOUR, MINUTE, SECOND } from '../../core/timeUnits';
import { inDungeon } from '../../ui/testing/inDungeon';
import { RareBossMediator } from './field/pages';
import { PersonalBossCopyTrackMediator } from './personal/PersonalBossCopyTrackMediator';
import { PERSONAL_BOSS_REWARD, BOSSBATTLETIP, BOSS_DIAMOND, FirstChallenge } from './terms';

/** Whatever the realm tells: he has just fought, no count is left, and each boss but the first has fallen. */
class Cooling extends RareBossMediator {
  protected override registerN() {
    // Subscribes before super does, counting on handlers being called in the order of
    // subscription: the info must be altered before the page's own handler rebuilds from it.
    this.subscribe(EventEnum.FIELD_BOSS_INFO, () => {
      // It is there by now, because the proxy stores the info before it raises the event.
      const info = Global.model.battleBoss.serverFieldBossInfos[this.kind.type]!;
      const now = Global.serverTime;
      Object.assign(info, { enterCd: now + 30 * SECOND, resetCd: now + HOUR, leftCount: 0 });
      // For the first boss i is 0, so its time is 0 and it counts as alive; the others revive in
      // ten minutes.
      info.list.forEach((boss, i) =>
        Object.assign(boss, { firstChallenge: FirstChallenge.USED, time: i && now + 10 * MINUTE }),
      );
    });
    super.registerN();
  }
}

class Fallen extends Cooling {
  protected override registerN() {
    super.registerN();
    // Subscribed after the page's own handler, when the list is already filled. Index 1 is the
    // first boss that has fallen, so the page shows the wait for its revival.
    this.subscribe(EventEnum.FIELD_BOSS_INFO, () => (this.getView()!.boss_list.selectedIndex = 1));
  }
}

export const windowSamples: WindowSamples = {
  [BOSS_DIAMOND]: { commands: ['@item I2110011 2', '@item I2110016 7'] },
  FieldBossCooling: { type: Cooling, withoutRealm: true },
  FieldBossFallen: { type: Fallen, withoutRealm: true },
  [PERSONAL_BOSS_REWARD]: {
    // Returns nothing: the window is fed through the model, in the 'id,count' form that the proxy
    // writes.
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
      // The key joins type and boss id with an underscore and has to match the fields below it.
      Global.model.battleBoss.follows.followTipVoDic.set('1_2113001', {
        type: 1,
        bossid: '2113001',
        state: 'Tiped',
      });
    },
  },
};

/**
 * Months count from zero in Date, so the 0 is January; the time is local.
 */
const time = new Date(2027, 0, 5, 21, 30).getTime();

/**
 * A function, so that each call builds a new message.
 */
export const told: Told = () => [
  create(SC179_JiZhanBossDropRecordSchema, {
    list: [
      { monsterTemplateId: '2113001', itemId: 'E0020002', isTop: true, time, playerName: '风清扬' },
      { monsterTemplateId: '2113001', itemId: 'I0200003', time, playerName: '柳眠' },
    ],
  }),
];
