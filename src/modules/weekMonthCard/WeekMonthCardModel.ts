import { Global } from '../../core/Global';
import { Single } from '../../core/single';
import { HOUR } from '../../core/timeUnits';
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
  /** The week card's cells come with the first one, and stay: a further one only lets him buy more. */
  hasCells = false;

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

  /** A card runs out within the hours in which its row reminds of it. */
  get endsSoon(): boolean {
    const { weekCardEndTime = 0, monthCardEndTime = 0 } = Global.model.user.userData ?? {};
    const isNear = (end: number, { expireRemind }: TbWeekMonthCard) =>
      end > Global.serverTime && end <= Global.serverTime + expireRemind * HOUR;
    return isNear(weekCardEndTime, this.weekVo) || isNear(monthCardEndTime, this.monthVo);
  }

  /** How many cells of the bag a card brings now, and how many more it lets him buy. */
  cellsOf({ bagExtend }: TbWeekMonthCard): { gained: number; buyable: number } {
    const { props, user } = Global.model;
    const room = Math.max(0, Math.min(bagExtend, props.MaxCell - (user.userData?.packIndex ?? 0)));
    return this.hasCells ? { gained: 0, buyable: room } : { gained: room, buyable: 0 };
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
