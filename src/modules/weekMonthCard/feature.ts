/*
 * Joins the week and month cards to the program: models, tables, window, an entry condition and
 * the reminder that a card is about to end. `start` begins listening for card info and ties the
 * reminder to two events. A new day may raise it, and fresh card info may take it away.
 */
import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { hideNotice, showNotice } from '../../core/notices';
import type { Read } from '../../core/tables/readLater';
import { weekMonthCardTables } from './tables';
import { NOTICE_CARD_ENDS, WEEK_MONTH_CARD } from './terms';
import { WeekMonthCardModel } from './WeekMonthCardModel';
import { WeekMonthCardProxy } from './WeekMonthCardProxy';

const TEXT_NEEDS_MONTH_CARD = 3585;

export const models = { weekMonthCard: WeekMonthCardModel, weekMonthCardProxy: WeekMonthCardProxy };
export const tables = weekMonthCardTables;

export const windows = {
  [WEEK_MONTH_CARD]: async () => (await import('./WeekMonthCardModule')).WeekMonthCardModule,
};

export const entryConditions: Contributions['entryConditions'] = {
  checkMonthCard: {
    // Evaluated at each check, so an expired card stops meeting the condition without any event.
    isMet: () => Global.model.weekMonthCard.hasMonthCard,
    view: () => Lang.get(TEXT_NEEDS_MONTH_CARD),
    hasNoTip: true,
  },
};

export const takenRemedies: Contributions['takenRemedies'] = {
  // The week card's trial counts as taken for as long as the card holds.
  [GameEnum.TRIAL_KEY_WEEK_CARD]: () => Global.model.weekMonthCard.hasWeekCard,
};

export function start() {
  Global.model.weekMonthCardProxy.init();
  MessageManager.on(EventEnum.NEW_DAY, null, enter);
  MessageManager.on(EventEnum.WEEK_MONTH_CARD_INFO, null, () => {
    // Only removes, never raises. A renewal that moves the end past the reminder hours clears the
    // notice, and so does a card that has already run out.
    if (!Global.model.weekMonthCard.endsSoon) hideNotice(NOTICE_CARD_ENDS);
  });
}

/** A tap on the notice leads to the cards, and takes it away until then. */
export function enter() {
  const { tabBase, tips, weekMonthCard } = Global.model;
  if (!weekMonthCard.endsSoon) return;
  // Without a row for the button there is nothing to tap, so a plain tip says it.
  if (tabBase.tbNoticeButtonData[NOTICE_CARD_ENDS]) showNotice(NOTICE_CARD_ENDS);
  else tips.showCommonTip('周卡或月卡即将到期');
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    WEEK_MONTH_CARD_INFO: [];
  }
}
