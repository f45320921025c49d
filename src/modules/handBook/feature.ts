/*
 * Offers the handbook to the rest of the game: its models, its window, and what the bag should
 * prompt and tell about its cards. start() sets up the listeners and has to come before enter(),
 * whose request they answer.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { PromptKind } from '../../core/quickUse';
import { HandBookModel } from './HandBookModel';
import { HandBookProxy } from './HandBookProxy';
import { HANDBOOK, HANDBOOK_CARD } from './terms';

export const models = { handBook: HandBookModel, handBookProxy: HandBookProxy };

export const windows = {
  [HANDBOOK]: async () => (await import('./HandBookModule')).HandBookModule,
};

export const ownPrompts: Contributions['ownPrompts'] = {
  [PromptKind.CARD]: {
    isFor: ({ subType }) => subType === HANDBOOK_CARD,
    // isAtTop() is also false while the levels are unknown, so without the first test cards at
    // their last level would be offered too.
    isWanted: ({ id }) => !!Global.model.handBook._handbookInfo && !Global.model.handBook.isAtTop(id),
    isSpent: (id) => Global.model.handBook.isAtTop(id),
  },
};

export const pieceFacts: Contributions['pieceFacts'] = {
  [HANDBOOK_CARD]: ({ id }) => Global.model.handBook.factsOf(id),
};

export const start = () => Global.model.handBookProxy.init();
/** The bag offers a new card only when it knows the levels. */
export const enter = () => Global.model.handBookProxy.inforqst();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    HANDBOOK_INFO: [];
  }
}
