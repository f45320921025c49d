import { Global } from '../../core/Global';
import { Single } from '../../core/single';
import { TbWeekMonthCard } from './tables';
import { LINK_ID_WEEK_CARD } from './terms';

/** Stands for a card that the table lacks: it grants nothing. */
const noCard = new TbWeekMonthCard();

/** The week card and the month card. Their ends are properties of the player. */
export class WeekMonthCardModel extends Single {
  static readonly TYPE_WEEK = 1;
  static readonly TYPE_MONTH = 2;

  /** The cards whose gift was taken today. */
  receiveIds: readonly number[] = [];

  get hasWeekCard(): boolean {
    return Global.serverTime < (Global.model.user.userData?.weekCardEndTime ?? 0);
  }

  get hasMonthCard(): boolean {
    return Global.serverTime < (Global.model.user.userData?.monthCardEndTime ?? 0);
  }

  get weekVo(): TbWeekMonthCard {
    return Global.model.tabBase.tbWeekMonthCardData[WeekMonthCardModel.TYPE_WEEK] ?? noCard;
  }

  get monthVo(): TbWeekMonthCard {
    return Global.model.tabBase.tbWeekMonthCardData[WeekMonthCardModel.TYPE_MONTH] ?? noCard;
  }

  /** Offers the week card when only that can bring more cells to the bag; answers whether it did. */
  showBagExtend(): boolean {
    const { props, user, assist } = Global.model;
    const { bagExtend } = this.weekVo;
    const cells = user.userData?.packIndex ?? 0;
    if (this.hasWeekCard || bagExtend <= 0 || cells < props.MaxCell - bagExtend) return false;
    assist.toLink(LINK_ID_WEEK_CARD);
    return true;
  }
}
