import { GameEnum } from '../../../../src/core/GameEnum';
import { questions, texts, tips } from '../rows';
import { system } from '../systems';

export default [
  // The level is its only term: the client holds the other player's level against it.
  ...system({ id: GameEnum.ID_TRADE, name: '交易', level: 25 }),
  texts({ 3265: '的交易物品' }),
  questions({ 311: '{name}想与你交易，是否同意？' }),
  tips({
    304: '达到{lv}级后才能交易',
    305: '对方未达到{lv}级，无法交易',
    306: '已发出交易邀请',
    309: '对方不在附近，无法交易',
    315: '对方已锁定交易',
    316: '交易成功',
    325: '你同意了{name}的交易邀请',
    326: '你拒绝了{name}的交易邀请',
    327: '{name}拒绝了你的交易邀请',
    328: '{name}同意了你的交易邀请',
    338: '一次最多交易{num}件物品',
    341: '交易已取消',
    342: '已锁定，不能再更改物品',
    463: '{name}邀请你交易',
    25_120: '有一方正在交易，请稍后再试',
    25_121: '对方尚未开启交易',
    25_122: '该交易邀请已失效',
  }),
];
