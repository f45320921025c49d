/*
 * Opens trading at level 25 and supplies its wording. The messages are keyed by TradeTip, so the
 * code that raises them and the texts here share one set of numbers. ASK is a question that wants
 * an answer, whereas the others are plain tips. A new member of TradeTip that is to be shown needs
 * its text here.
 */
import { TradeTip, ID_TRADE } from '../../../../src/modules/trade/TradeEnum';
import { questions, texts, tips } from '../rows';
import { system } from '../systems';

export default [
  // The level is its only term: the client holds the other player's level against it.
  ...system({ id: ID_TRADE, name: '交易', level: 25 }),
  texts({ 3265: '的交易物品' }),
  questions({ [TradeTip.ASK]: '{name}想与你交易，是否同意？' }),
  tips({
    [TradeTip.MY_LEVEL]: '达到{roleLv}后才能交易',
    [TradeTip.HIS_LEVEL]: '对方未达到{roleLv}，无法交易',
    [TradeTip.INVITED_HIM]: '已发出交易邀请',
    [TradeTip.OUT_OF_SIGHT]: '对方不在附近，无法交易',
    [TradeTip.HE_LOCKED]: '对方已锁定交易',
    [TradeTip.DONE]: '交易成功',
    [TradeTip.I_AGREED]: '你同意了{name}的交易邀请',
    [TradeTip.I_REFUSED]: '你拒绝了{name}的交易邀请',
    [TradeTip.HE_REFUSED]: '{name}拒绝了你的交易邀请',
    [TradeTip.HE_AGREED]: '{name}同意了你的交易邀请',
    [TradeTip.FULL]: '一次最多交易{num}件物品',
    [TradeTip.FAILED]: '交易已取消',
    [TradeTip.LOCKED]: '已锁定，不能再更改物品',
    [TradeTip.HE_INVITES]: '{name}邀请你交易',
    [TradeTip.BUSY]: '有一方正在交易，请稍后再试',
    [TradeTip.NOT_OPEN]: '对方尚未开启交易',
    [TradeTip.LAPSED]: '该交易邀请已失效',
  }),
];
