/*
 * Supplies made-up data for showing the gold recovery: the parameter for its guide window and the
 * server messages that fill its pages.
 */
import { create } from '@bufbuild/protobuf';
import { SC2102_ZsRecycleBossKillInfoSchema, SC2104_ZsRecycleHongbaoInfoSchema } from '#proto/zsrecycle';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { HOUR } from '../../core/timeUnits';
import { GonglueInfoMediator } from './GonglueInfoMediator';
import { Guide } from './tables';

export const windowSamples: WindowSamples = {
  GoldRecoveryGuide: { type: GonglueInfoMediator, params: () => Guide.GOLD },
};

/** The first boss of each type was slain, once by him; red packets have brought him something today, too. */
export const told: Told = () => {
  // The first boss of types 1 and 2; a type without bosses adds nothing. The index used below
  // counts the bosses found, not the types: the first gets kill status 1 and a return at the
  // current server time, the second status 0 and a return one hour later.
  const firsts = [1, 2].flatMap((type) => Global.model.goldRecovery.getBossListByType(type)?.[0] ?? []);
  return [
    create(SC2104_ZsRecycleHongbaoInfoSchema, { cumulative: 170, curDayValue: 20 }),
    create(SC2102_ZsRecycleBossKillInfoSchema, {
      dataList: firsts.map(({ monsterID }, i) => ({
        monsterId: monsterID,
        bossKillPlayerName: ['沈青崖', '风清扬'][i],
        bossKillTime: new Date(2027, 0, 5, 20).getTime(),
        personBossKillStatus: 1 - i,
        isReceiveJoinReward: 1,
        reliveTime: Global.serverTime + i * HOUR,
      })),
    }),
  ];
};
