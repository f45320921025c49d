import { GameEnum } from '../../../../src/core/GameEnum';
import { TEXT_SURPLUS } from '../../../../src/modules/chatBar/terms';
import { NOTICE_BUTTON_7 } from '../../../../src/modules/friends/terms';
import { NOTICE_BUTTON_17 } from '../../../../src/modules/luckBox/terms';
import { NOTICE_BUTTON_15 } from '../../../../src/modules/privilege/terms';
import { NOTICE_BUTTON_6 } from '../../../../src/modules/team/TeamEnum';
import { NOTICE_BUTTON_5 } from '../../../../src/modules/trade/TradeEnum';
import { NoticeAction, WAITING_NOTICE } from '../../../../src/ui/main/noticeButtons';
import { noticeButtons } from '../noticeButtons';
import { texts, tips } from '../rows';
import { redDots } from '../systems';

/** The notice buttons whose taps the main screen knows by itself. Those with a link stand with their features. */
export default [
  noticeButtons({
    [NOTICE_BUTTON_5]: { icon: 'trade', mark: 'glow' },
    [NOTICE_BUTTON_6]: { icon: 'team', mark: 'glow' },
    [NOTICE_BUTTON_7]: { icon: 'family', mark: 'glow' },
    [GameEnum.NOTICE_BUTTON_9]: { icon: 'elf', mark: 'dot', linkID: 504 },
    [NOTICE_BUTTON_15]: {
      icon: 'privilege',
      mark: 'dot',
      // For another card that runs out it comes again.
      clickHide: 1,
      linkID: NoticeAction.EXPIRED_PRIVILEGE,
    },
    [NOTICE_BUTTON_17]: { icon: 'luckBox', mark: 'glow', linkID: NoticeAction.LUCK_BOXES },
    [WAITING_NOTICE]: { icon: 'waiting', mark: 'dot', linkID: NoticeAction.WAITING },
    [GameEnum.NOTICE_BUTTON_21]: { icon: 'family', mark: 'count', noticeID: 'Family_Invite' },
  }),
  redDots([{ id: 'Family_Invite' }, { id: 'luckyBtn' }]),
  tips({ 604: '悬赏任务已完成，请先交付', 727: '试炼之中不能进行悬赏任务' }),
  texts({ 3064: '可领取', [TEXT_SURPLUS]: '本级已满，经验照攒，转生后一并升级' }),
];
