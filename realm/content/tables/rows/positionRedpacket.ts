import { HOUR, MINUTE } from '../../../../src/core/timeUnits';
import {
  PACKET_OF_MONEY,
  PacketSetting,
  packetTables,
  TIP_PACKET_GONE,
} from '../../../../src/modules/positionRedpacket/tables';
import { userTables } from '../../../../src/modules/user/tables';
import { color } from '../../../../src/ui/theme';
import { offices } from '../activityLooks';
import { marked, questions, rows, texts, tips } from '../rows';

/** A packet opens at twenty past each hour. Milliseconds. */
export const Schedule = { PERIOD: HOUR, OFFSET: 20 * MINUTE, LASTS: 10 * MINUTE } as const;

const SHARES = 12;
/** As long as a name may be, it has to fit into the envelope. */
const grabbed = (how: string, tint: string) =>
  `${marked('{name}', color.bright)} ${how}${marked('{amount}', tint)}{currency}`;

export default [
  // One kind for each post; a commoner has none.
  rows(
    packetTables.OfficialRedPacket,
    offices.slice(1).map((_, i) => {
      const mean = 1500 + 500 * i;
      return {
        id: i + 2,
        count: SHARES,
        amount: SHARES * mean,
        specialnum: mean * 1.5,
        type: PACKET_OF_MONEY,
      };
    }),
  ),
  rows(userTables.gameSet, [
    { id: PacketSetting.GRABS, value: '3' },
    { id: PacketSetting.PURCHASES, value: '3;2,4,6' },
  ]),
  texts({
    3396: grabbed('好手气！', color.gold),
    3398: grabbed('抢到 ', color.enough),
    3410: '加官进爵，与君同喜',
  }),
  questions({
    746: `红包每小时第${Schedule.OFFSET / MINUTE}分钟发放，是否花费{price}元宝增加1次抢红包的机会？`,
  }),
  tips({
    532: '红包已失效',
    [TIP_PACKET_GONE]: '红包已过期',
    22_110: '今日抢红包的次数已用完',
  }),
];
