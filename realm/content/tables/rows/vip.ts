/*
 * Builds the content for VIP levels: a row for each level from 0 to TOP_VIP_LEVEL, the top-up
 * price list, and the windows, link, question and red dots that lead players there. Nearly every
 * level column is computed from the level number, so raising the top level extends the table by
 * itself. Results of system() are spread into the exported list because it yields several entries,
 * while the other helpers add one entry each.
 */
import { PropertyType as P } from '../../../../src/core/attributes/PropertyType';
import { GameEnum } from '../../../../src/core/GameEnum';
import { ShowType } from '../../../../src/core/tables/TbSysOpen';
import { userTables } from '../../../../src/modules/user/tables';
import { BLESSING_BAG, vipTables } from '../../../../src/modules/vip/tables';
import { ID_YUANBAOFUDAI } from '../../../../src/modules/vip/terms';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { questions, rows } from '../rows';
import { links, onButton, redDots, system } from '../systems';
import { POINTS_PER_LEVEL, TOP_VIP_LEVEL, trialsOf } from '../tasks/trials';
import { GOLD_PER_VOUCHER } from '../worth';

/** In vouchers. */
const prices = [6, 30, 68, 98, 198, 328, 648, 1000];
/**
 * Keys the link below and is also handed to question 150, so the question leads to the VIP window.
 * Both uses must keep the same number.
 */
const WINDOW_LINK = 26_000;

/**
 * Level 4 gets openPar 40, recycleEquip '0.2', two blessing bags and magicPar '480;12;20', matched
 * by position with magicName. At level 0 the spread of `lv && {...}` spreads the number 0, which
 * adds nothing, so that row has no magic or trial reward columns.
 */
export default [
  rows(
    vipTables.VIPMainVo,
    Array.from({ length: TOP_VIP_LEVEL + 1 }, (_, lv) => ({
      lv,
      needExp: lv * POINTS_PER_LEVEL,
      openPar: lv * 10,
      openTasks: trialsOf(lv),
      recycleEquip: String((lv * 5) / 100),
      blessingBags: Math.ceil(lv / 3),
      ...(lv && {
        magicName: [P.HP, P.MIN_DEF, P.MAX_DEF].join(';'),
        magicPar: [lv * 120, lv * 3, lv * 5].join(';'),
        trialCopySRewardMagic: ['e_AddMoney'],
        trialCopySRewardParam: [[String(lv * 500)]],
      }),
    })),
  ),
  rows(
    userTables.topUpVo,
    prices.map((id, i) => ({ index: i + 1, id, diamondNum: id * GOLD_PER_VOUCHER })),
  ),
  ...system({
    id: GameEnum.ID_VIP,
    name: '侠名',
    icon: 'vip',
    level: 10,
    window: UIEnum.VIP,
    menu: { place: 'top', sort: 90_003 },
    popup: 'none',
    tabs: [
      { id: 26_003, name: '侠名', dots: ['VIP_trial', 'VIP_lilian'] },
      { id: GameEnum.ID_VIP_OFFICE, name: '官职', level: 26 },
    ],
  }),
  links({ [WINDOW_LINK]: { name: '侠名', icon: 'vip', system: GameEnum.ID_VIP, opens: [UIEnum.VIP, 1] } }),
  questions({ 150: '侠名需达到{lv}级，是否前往提升？' }, { link: WINDOW_LINK }),
  redDots([
    { id: 'VIP_trial', MdrName: 'VIPMediator', BtnInfo: 'btn_enter', ...onButton },
    {
      id: 'VIP_lilian',
      children: [UIEnum.LI_LIAN],
      MdrName: 'VIPMediator',
      BtnInfo: 'btn_lilian',
      ...onButton,
    },
  ]),
  ...system({
    id: ID_YUANBAOFUDAI,
    name: '元宝福袋',
    icon: 'blessingBag',
    show: ShowType.WHEN_TOLD,
    popup: 'none',
    window: BLESSING_BAG,
    menu: { place: 'left', lines: 3, fType: GameEnum.MAIN_BTN_TYPE_FUDAI },
  }),
];
