import { nested, rewards } from '../../core/tables/derived';
import { str } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** What a publishing platform gives, and its notice. Its tasks are lists of rewards. */
export class PlatformGiftVo extends record(
  {
    /** The platform's id or code. */
    identity: str,
    name: str,
    /** For installing the micro client. */
    miniClient: str,
    share: str,
    shareParam: str,
    follow: str,
    realName: str,
    saveDesktop: str,
    bindPhone: str,
    superVip: str,
    /** Picture of the start; empty for none. */
    beginGameUrl: str,
    /** Rich text. */
    notice: str,
    /** Rewards of the notice. */
    award: str,
    awardPar: str,
    /** Number of the chat group. */
    zemloNum: str,
  },
  {
    miniClientList: (row) => row.miniClient.split(';'),
    shareList: (row) => row.share.split(';'),
    followList: (row) => row.follow.split(';'),
    realNameList: (row) => row.realName.split(';'),
    saveDesktopList: (row) => row.saveDesktop.split(';'),
    bindPhoneList: (row) => row.bindPhone.split(';'),
    superVipList: (row) => row.superVip.split(';'),
    awards: (row) => row.award.split(';'),
    awardPars: (row) => nested(row.awardPar),
    awardItems: (row) => rewards(row.award.split(';'), nested(row.awardPar)),
  },
) {}
