import { byKey } from '../../../../src/core/tables/readLater';
import { ItemVo } from '../../../../src/core/tables/ItemVo';
import type { Row } from '../../../../src/core/tables/record';
import { iconFile, type ItemIcon } from '../../pictures/icons';
import { rows } from '../rows';

type Look = [id: string, name: string, icon: ItemIcon, quality: number, des: string];

function items(list: Look[], common: Row<typeof ItemVo>): Row<typeof ItemVo>[] {
  return list.map(([id, name, icon, quality, des]) => ({
    id,
    name,
    quality,
    des,
    icon: iconFile(icon),
    dropicon: iconFile(icon),
    maxNum: 9999,
    ...common,
  }));
}

// Kinds of items.
const MEDICINE = 1;
const SCROLL = 2;
const MONEY = 3;
const MATERIAL = 4;
const BOX = 5;
const BOOK = 6;

export default [
  rows(byKey('item_item_1', ItemVo), [
    ...items(
      [
        ['I0100001', '金创药', 'smallHealth', 1, '立即恢复气血。'],
        ['I0100004', '回气散', 'smallMana', 1, '立即恢复内力。'],
        ['I0100005', '大还丹', 'greatHealth', 3, '立即恢复大量气血。'],
        ['I0100006', '凝神丹', 'greatMana', 3, '立即恢复大量内力。'],
      ],
      { mainType: 1, subType: MEDICINE, use: 1, cdTime: '5000', batch: 0 },
    ),
    ...items(
      [
        ['I0100002', '随机传送符', 'talisman', 1, '传送到当前地图的随意一处。'],
        ['I0100003', '回城卷轴', 'returnScroll', 1, '立即返回西山镇。'],
      ],
      { mainType: 1, subType: SCROLL, use: 1, cdTime: '2000' },
    ),
    ...items(
      [
        ['I0101001', '元宝', 'ingot', 4, '通用的贵重货币。'],
        ['I0102001', '绑定铜钱', 'boundCoin', 1, '不能交易的铜钱。'],
        ['I0102002', '铜钱', 'coin', 1, '可以交易的铜钱。'],
        ['I0102003', '经验', 'expPill', 2, '提升等级所需的阅历。'],
      ],
      { mainType: 2, subType: MONEY },
    ),
    ...items(
      [
        ['I0200001', '强化石', 'strengthStone', 2, '强化装备的材料。'],
        ['I0200002', '玄铁', 'ironOre', 1, '铸造装备的材料。'],
        ['I0200003', '幸运石', 'luckStone', 3, '提高强化的成功率。'],
        ['I0200004', '星辰石', 'starStone', 4, '提升装备星级的材料。'],
        ['I0200005', '野猪獠牙', 'fang', 0, '野猪身上的獠牙，可以出售。'],
        ['I0200006', '狼皮', 'hide', 0, '灰狼的皮毛，布商会收购。'],
        ['I0200007', '止血草', 'herb', 1, '药师常用的草药。'],
        ['I0200008', '山寨令牌', 'guildToken', 2, '黑风寨的信物。'],
      ],
      { mainType: 3, subType: MATERIAL },
    ),
    ...items(
      [
        ['I0300001', '新手礼盒', 'gift', 2, '内有踏入江湖的必备之物。'],
        ['I0300002', '青铜宝箱', 'woodenBox', 2, '打开后可获得材料。'],
        ['I0300003', '黄金宝箱', 'treasureBox', 4, '打开后可获得珍贵材料。'],
      ],
      { mainType: 4, subType: BOX, use: 1, batch: 1, autoUseTip: 1 },
    ),
    ...items(
      [
        ['I0400001', '武学残页', 'skillBook', 2, '提升技能所需的秘籍。'],
        ['I0400002', '武学秘卷', 'rareSkillBook', 4, '领悟高阶技能所需的秘卷。'],
      ],
      { mainType: 5, subType: BOOK },
    ),
  ]),
];
