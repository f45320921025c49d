/*
 * Fills the widgets that present and sell a privilege card. The table row says what the card
 * grants and costs, and the player's own entry adds its end and whether today's reward was
 * claimed. `showPrivilege` fills the card and then leaves the button to `offerPrivilege`, which
 * can also be used alone.
 */
import { Global } from '../../core/Global';
import { attributeLines } from '../../ui/widgets/attributeLines';
import type { PassCard } from '../../ui/widgets/PassCard';
import type { PayButton } from '../../ui/widgets/PayButton';
import type { TbPrivilege } from './TbPrivilege';
import { TIP_BUY } from './terms';

/**
 * Pairs a table column with its words. A line appears only if the column is not 0, in the order
 * given here, and `{percent}` is replaced from the model.
 */
const comforts = [
  ['farRecycle', '随时随地回收装备'],
  ['autoRecycle', '背包将满时自动回收'],
  ['oneClickSweep', '副本一键扫荡'],
  ['farBag', '随时随地打开仓库'],
  ['autoVipTask', '自动进行侠名任务'],
  ['oneKeyBountyTask', '悬赏任务一键完成'],
  ['levelEfficiency', '副本与试炼经验 +{percent}%'],
  ['privilegeBoss', '可挑战特权首领'],
] as const;

/** A button for a privilege, or for all of them. It costs as much as many others together, and so asks. */
export function offerPrivilege(pay: PayButton, row: TbPrivilege | undefined, verb: string) {
  // Without a row the button gets good 0 and no question.
  pay.show(row?.rechargeId ?? 0, verb);
  pay.question = row && [TIP_BUY, row.buyMagicParam, row.name, row.day];
}

/** Fills a card and its button with a privilege, as the player holds it now. */
export function showPrivilege(card: PassCard, pay: PayButton, type: number) {
  const { expCopy, tabBase, privilege, privilegeProxy } = Global.model;
  const row: TbPrivilege | undefined = tabBase.tbPrivilegeList[type];
  // A type without a table row hides both widgets.
  card.visible = pay.visible = !!row;
  if (!row) return;
  // Undefined if the list has no entry of this type: the end is then 0, the reward counts as
  // unclaimed and the button offers a first purchase.
  const held = privilege.cards.find(({ id }) => id === type);
  card.show({
    banner: `Privilege/card${type}.png`,
    grants: [
      ...comforts
        .filter(([column]) => row[column])
        .map(([, words]) => words.replace('{percent}', String(expCopy.expBonuses.goldCard.percent))),
      ...(row.addLuckyBoom ? [`每日幸运掉宝 +${row.addLuckyBoom} 次`] : []),
      ...(row.addExp ? [`经验获得 +${row.addExp / 100}%`] : []),
      ...attributeLines(row.propertys).map(({ name, now }) => `${name} ${now}`),
    ],
    days: row.day,
    endTime: held?.endTime ?? 0,
    daily: [row.dayRewardMagic, row.dayReward],
    isClaimed: !!held?.isGet,
    claim: () => privilegeProxy.claimPrivilegeReward(type),
    ended: () => privilegeProxy.getPrivilegeInfo(),
  });
  offerPrivilege(pay, row, held ? '续费' : '开通');
}
