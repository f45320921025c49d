/*
 * Builds the escort feature from the shared list of carts: a row for each cart, the daily
 * settings, the token, the two reward items, and the texts for every outcome. Cart quality follows
 * the list's order, and the cost of the one-key refresh falls as quality rises. The town serves as
 * the place to return to, so its transfer row is written here too.
 */
import { PropTypeEnum } from '../../../../src/core/PropTypeEnum';
import { TOWN } from '../../../../src/modules/arena/terms';
import { propsTables } from '../../../../src/modules/bag/tables';
import { awardItemIds, TIP_NO_ESCORT_LEFT, yabiaoTables } from '../../../../src/modules/yabiao/tables';
import { YABIAO } from '../../../../src/modules/yabiao/terms';
import { sceneTables } from '../../../../src/world/scene/tables';
import { maps } from '../../maps';
import { iconFile } from '../../pictures/icons';
import { carts, ESCORT_LINK, ESCORT_TOKEN, ESCORTS_PER_DAY } from '../carts';
import { material } from '../ladders';
import { questions, rows, texts, tips } from '../rows';
import { links } from '../systems';
import { tile } from './maps';

/**
 * Every cart is accepted from this one NPC; where it is handed in differs by cart.
 */
const GROOM = '1107';
/** Of the one-key refresh, for each quality that is skipped; a lucky player pays less by single ones. */
const TOKENS_PER_STEP = 2;
/**
 * The first map in the list is taken as the town, so that list must keep it in front.
 */
const [town] = maps;
/**
 * Matched by position: money first, prestige second. Swapping them would give each item the
 * other's name and icon.
 */
const [MONEY, PRESTIGE] = awardItemIds;
/**
 * Spread first in both item rows, so a field written after it there would win.
 */
const counted = { mainType: 2, subType: PropTypeEnum.GOLD, maxNum: 9999 };

/**
 * Carts must be listed from lowest to highest quality, as the index gives both id and quality. The
 * refresh costs two tokens for each quality still above: with five carts, 8 for the first, 6 for
 * the second and 0 for the last. awardPars follows the order of awards. The town's spawn point is
 * converted to a tile before it is stored as comma-separated text.
 */
export default [
  rows(
    yabiaoTables.yabiaoArrs,
    carts.map(({ id, name, to, money, prestige }, i) => ({
      id: String(i + 1),
      quality: i + 1,
      awards: ['e_AddMoney', 'e_AddShenWei'],
      awardPars: [money, prestige].map(String),
      acceptNpc: GROOM,
      submitNpc: String(to),
      limitTime: 20,
      name,
      imageUrl: id,
      avatarUrl: id,
      onekeyTopMagic: 'consumItem',
      onekeyTopParam: `${ESCORT_TOKEN},${(carts.length - 1 - i) * TOKENS_PER_STEP}`,
    })),
  ),
  rows(yabiaoTables.configRows, [
    {
      totalCount: ESCORTS_PER_DAY,
      yabiaoDis: 21,
      consumeId: ESCORT_TOKEN,
      consumeCount: 1,
      oneMoreAgain: String(ESCORT_LINK),
      backMainTower: TOWN,
    },
  ]),
  rows(sceneTables.transferData, [{ id: TOWN, mapID: town.id, places: tile(town.spawn).join() }]),
  ...material({
    id: ESCORT_TOKEN,
    name: '护送信物',
    icon: 'escortToken',
    quality: 3,
    des: '镖局的信物，可用来刷新镖车的品质。',
    price: 5,
    usedAt: ESCORT_LINK,
  }),
  rows(propsTables.itemVos, [
    {
      ...counted,
      id: MONEY,
      name: '镖银',
      icon: iconFile('boundCoin'),
      quality: 2,
      des: '护镖所得的绑定铜钱。',
    },
    {
      ...counted,
      id: PRESTIGE,
      name: '威望',
      icon: 'prestige.png',
      quality: 4,
      des: '江湖威望，用于提升神威。',
    },
  ]),
  links({
    [ESCORT_LINK]: { name: '押镖', icon: 'escort', opens: [YABIAO] },
  }),
  texts({ 3091: '威望' }),
  questions({ 477: '今日还有护送次数，是否继续护送？' }, { yes: 88, no: 89 }),
  questions({
    201: '放弃后本次护送没有奖励，次数也不会返还。确定放弃吗？',
    478: '今日的护送到此为止，是否返回镇上？',
  }),
  tips({
    202: '镖车已送达',
    [TIP_NO_ESCORT_LEFT]: '今日的护送次数已用完',
    682: '挖宝途中不能押镖',
    22_101: '护送超时，任务失败',
    22_102: '镖车已是最高品质',
    22_103: '镖车的品质没有变化',
    22_104: '此处不能开始护送',
    22_105: '镖车还没有送到',
    22_107: '有人劫镖！打退他们，护住镖车！',
    22_108: '劫匪得手，抢走了{percent}%的镖银与威望',
    22_109: '劫匪已被打退，镖车分毫未损',
    22_112: '青野有山贼劫镖，遇上了就在车旁打退他们',
  }),
];
