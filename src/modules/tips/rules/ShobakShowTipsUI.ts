/*
 * Lays out the siege rules as one wrapped label in the shared rule frame. The label has no y here,
 * because growAround in RuleWindow centres it on its ground.
 */
import { box, dialog, label } from '../../../kit/display/layout';
import { ruleFrame, RULES, ruleText } from './ruleLayout';

const rules = [
  '1. 攻城战按活动时间开启，加入宗门后方可参加。',
  '2. 各宗门争夺城中皇宫，活动结束时的占领者成为城主。',
  '3. 参战可获得攻城积分，积分可在攻城商店兑换道具。',
  '4. 战后可在攻城界面领取奖励，获胜宗门的奖励更为丰厚。',
  '5. 获胜宗门的成员可以进入王城宝库。',
];

/** The rules of the siege. */
export const ShobakShowTipsUI = dialog(
  'ui.tips.ShobakShowTipsUI',
  box({ width: RULES.width, height: RULES.height }, [
    ...ruleFrame('Common/siegeRuleTitle.png'),
    label({
      name: 'lb_rules',
      ...ruleText,
      text: rules.join('\n'),
      x: RULES.textX,
      width: RULES.textWidth,
      leading: 8,
    }),
  ]),
);
