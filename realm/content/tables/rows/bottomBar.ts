import { GameEnum } from '../../../../src/core/GameEnum';
import { forgingSystems } from '../../../../src/modules/forging/terms';
import { ID_PET } from '../../../../src/modules/pet/terms';
import { ROLE_SKILL } from '../../../../src/modules/skill/terms';
import { userTables } from '../../../../src/modules/user/tables';
import { rows, texts } from '../rows';
import { links } from '../systems';

const { ID_BAG: BAG } = GameEnum;
const SKILLS = 203;
const SHOP = 205;

/**
 * The rows from the top, each from the right: beside the skills, and behind the switch. They have three, five and
 * five places, and the skills take the third's. A system whose place is "bottom" needs one.
 */
export const barRows = [
  { withSkills: [BAG], inMenu: [BAG, forgingSystems.window] },
  {
    withSkills: ['assist', 'pickUp', 'target', 'backHome'],
    inMenu: ['assist', ID_PET, GameEnum.ID_Horse, GameEnum.ID_FASHION],
  },
  { withSkills: [], inMenu: [SKILLS, SHOP] },
];

export default [
  rows(
    userTables.gameSet,
    barRows.map(({ withSkills, inMenu }, i) => ({
      id: `MainSysStatus${i + 1}`,
      value: `${withSkills.join(',')};${inMenu.join(',')}`,
    })),
  ),
  // An empty slot.
  links({ 820: { name: '学习技能', icon: 'skill', system: SKILLS, opens: [ROLE_SKILL, 1] } }),
  texts({ 3933: '与其他玩家交战时不能骑乘' }),
];
