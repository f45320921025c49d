/*
 * Lays out the result of the event in two halves, the player's own on the left and the guild's
 * reward on the right, with the exit button below. Each half has a reward row and a text for the
 * case without a reward, and EmpyrealSettleAccountsModule shows that text when it finds none.
 */
import { box, dialog, label } from '../../../kit/display/layout';
import { resultFrame, resultInset, resultSize } from '../../../ui/copy/resultFrame';
import { text } from '../../../ui/theme';
import { sideButton } from '../../../ui/widgets/controls';
import { rewardRow } from '../../../ui/widgets/RewardRow';

/**
 * Each half gives up one side inset. With a width of 800 and an inset of 40, HALF would be 360:
 * the left half runs from 40 to 400, the right from 400 to 760.
 */
const HALF = resultSize.width / 2 - resultInset.side;
const [LEFT, RIGHT] = [resultInset.side, resultSize.width / 2];
const heading = { ...text.value, y: 240, width: HALF, align: 'center' } as const;
const none = { ...text.caption, text: '未获得名次奖励', y: 296, width: HALF, align: 'center' } as const;

export const EmpyrealSettleAccountsUI = dialog(
  'ui.modules.EmpyrealSettleAccounts.EmpyrealSettleAccountsUI',
  box({ ...resultSize }, [
    resultFrame('won'),
    label({ ...text.caption, text: '我的排名：', x: LEFT + 90, y: 196 }),
    label({ name: 'lb_rank', ...text.heading, x: LEFT + 189, y: 193 }),
    label({ ...text.caption, text: '我的积分：', x: RIGHT + 90, y: 196 }),
    label({ name: 'lb_integral', ...text.heading, x: RIGHT + 189, y: 193 }),
    label({ ...heading, text: '个人排名奖励', x: LEFT }),
    rewardRow({ name: 'list_award1', x: LEFT, y: 276, width: HALF }),
    label({ name: 'lb_none1', ...none, x: LEFT }),
    label({ ...heading, text: '宗门排名奖励', x: RIGHT }),
    rewardRow({ name: 'list_award2', x: RIGHT, y: 276, width: HALF }),
    label({ name: 'lb_none2', ...none, x: RIGHT }),
    sideButton({ name: 'btn_dropout', label: '退 出', centerX: 0, bottom: resultInset.buttons }),
  ]),
);
