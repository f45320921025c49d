/*
 * Turns a notice of the server into finished text and hands it on twice: as an event for whoever
 * listens, and to the tips, which scroll it by. Nothing arrives until `init` has registered the
 * handler.
 */
import { type SC204_ShowTv, SC204_ShowTvSchema } from '#proto/chat';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { playerText } from '../../core/helpers/playerText';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { Trace } from '../../core/Trace';
import { ClientSocket } from '../../net/ClientSocket';
import { Notice, URGENT_NOTICE } from './tables';

/** Hears the server's notices, and lets them scroll by. */
export class NoticeProxy extends Single {
  static get instance(): NoticeProxy {
    return single(NoticeProxy);
  }

  init() {
    ClientSocket.listen(SC204_ShowTvSchema, this, this.onShowTv);
  }

  private onShowTv({ tvId, tvIdPars }: SC204_ShowTv) {
    const { tips } = Global.model;
    const notice = tips.noticeVos[tvId];
    // An id that the table lacks is logged and dropped: no event goes out and nothing scrolls.
    if (!notice) return Trace.error(`走马灯错误 不存在的id${tvId}`);
    // The values hold names of players; only the operator's own words may carry markup.
    const text =
      tvId === Notice.OPERATOR
        ? (tvIdPars[0] ?? '')
        : Lang.formatContent(
            notice.content,
            tvIdPars.map((value) => playerText(value)),
          );
    // The values go along as they came; only `text` has passed through `playerText`.
    MessageManager.event(EventEnum.SHOW_TV, text, tvId, tvIdPars);
    // An urgent notice interrupts the one that runs. Nobody waits for the scrolling.
    void tips.showHudNotice(text, notice.type === URGENT_NOTICE);
  }
}
