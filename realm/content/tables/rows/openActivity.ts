import { GameEnum } from '../../../../src/core/GameEnum';
import { MainId } from '../../../../src/modules/openActivity/terms';
import { activity } from '../activities';
import { stepGifts } from '../eventGifts';
import { texts, tips } from '../rows';

export default [
  ...activity({
    id: MainId.LOGIN,
    title: '七日登录',
    about: '累计登录七天，每天都有一份厚礼',
    panel: GameEnum.OPEN_ACTIVITY,
    tab: 1,
    dot: 'OpenActivity_0',
    subs: Array.from({ length: 7 }, (_, i) => ({ needs: { loginDays: i + 1 }, gives: stepGifts(i) })),
  }),

  texts({ 3146: '第{n}天', 3419: '周一;周二;周三;周四;周五;周六;周日' }),
  tips({ 28_100: '活动未开启或已结束', 28_101: '这份奖励已经领完了' }),
];
