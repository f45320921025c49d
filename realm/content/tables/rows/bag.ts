/*
 * Gives the bag's link to the warehouse, the question about opening it from afar, and assorted
 * tips on limits and refusals.
 */
import { UIEnum } from '../../../../src/ui/UIEnum';
import { questions, tips } from '../rows';
import { links } from '../systems';

export default [
  links({ 5117: { name: '仓库', opens: [UIEnum.BAG, 1], extras: ['btn_cangku'] } }),
  questions({ 747: '库房管事在西山镇，开通白银特权则可随时打开仓库。' }, { yes: 83, no: 81 }),
  tips({
    135: '上架的物品已达上限',
    452: '请先加入宗门',
    556: '只有宗主才能修改宗门名称',
    755: '精灵体验尚未结束',
    5112: '背包格子已达上限',
    5113: '请到西山镇的库房管事处存取物品',
  }),
];
