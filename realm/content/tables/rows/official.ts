/*
 * Builds one row per office, with the tasks and pay that lead to the next one, and a link that
 * opens the office page.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { KillType, officialTables } from '../../../../src/modules/official/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { offices } from '../activityLooks';
import { rows } from '../rows';
import { links } from '../systems';

/**
 * Read at `i - 1`, so office 1 is 九品 and office 9 is 一品; office 0 has no grade.
 */
const grades = '九八七六五四三二一';

/**
 * Office 2 asks for 30 × 3² = 270 monsters and 4 bosses, and pays 60 and 15000. The last office
 * has neither kills nor reward.
 */
export default [
  rows(
    officialTables.redPacketVo,
    offices.map((office, i) => ({
      id: i + 1,
      name: i ? `${grades[i - 1]}品·${office}` : office,
      level: i,
      ...(i < offices.length - 1 && {
        kills: [`${KillType.MONSTER},${30 * (i + 1) ** 2}`, ...(i ? [`${KillType.BOSS},${i * 2}`] : [])].join(
          ';',
        ),
        rewardMagic: 'e_AddGold;e_AddMoney',
        rewardParam: `${20 * (i + 1)};${5000 * (i + 1)}`,
      }),
    })),
  ),
  links({
    [GameEnum.LINK_ID_OFFICIAL]: {
      name: '官职',
      icon: 'vip',
      system: GameEnum.ID_VIP_OFFICE,
      opens: [UIEnum.VIP, 2],
    },
  }),
];
