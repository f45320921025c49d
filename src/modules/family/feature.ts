/*
 * Ties the guild to the rest of the program: it offers its models, windows and handlers as tables,
 * looked up by key, and the handlers pass the work on to the model or the proxy. `start` and
 * `enter` forward to the proxy's own two steps. The declarations at the end add the same keys to
 * the shared types, so that other code can use them with type checking.
 */
import type { Contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { FamilyModel } from './FamilyModel';
import { FamilyProxy } from './FamilyProxy';
import { FAMILY_HONGBAO_DETAIL, FAMILY_NOTICE, FAMILY_WELCOME, GAMEENUM_TIP_ID783, MdrEnum } from './terms';

export { itemUses } from './itemUses';
export { linkedWindows } from './linkedWindows';

/**
 * The keys are the names under `Global.model`; `Instances` derives the types from this object, so
 * a renamed key changes both.
 */
export const models = { family: FamilyModel, familyProxy: FamilyProxy };

/** Of the popups, those that a link or a reply opens; the information page shows the others by class. */
export const windows = {
  // Imports the class only when the entry is called, so the window's code is not loaded along with
  // this table.
  [UIEnum.FAMILY]: async () => (await import('./FamilyModule')).FamilyModule,
  [UIEnum.FAMILYNOIN]: async () => (await import('./joining/FamilyNoInModule')).FamilyNoInModule,
  [FAMILY_WELCOME]: async () => (await import('./joining/FamilyWelcomeMediator')).FamilyWelcomeMediator,
  [FAMILY_NOTICE]: async () => (await import('./running/FamilyEditNoticeMediator')).FamilyEditNoticeMediator,
  [MdrEnum.FamilyHongbaoMediator]: async () =>
    (await import('./welfare/FamilyHongbaoMediator')).FamilyHongbaoMediator,
  [FAMILY_HONGBAO_DETAIL]: async () =>
    (await import('./welfare/FamilyHongbaoDetailMediator')).FamilyHongbaoDetailMediator,
};

/** The guild's, which its leaders spend. */
export const purses: Contributions['purses'] = {
  // Without a guild record the purse counts as empty.
  familyFunds: () => Global.model.family.myFamily?.familyMoney ?? 0,
};

export const taskRows: Contributions['taskRows'] = {
  [GameEnum.TASK_TYPE_FAMILY]: (id) => Global.model.family.familyTask[id],
};

export const serverQuestions: Contributions['serverQuestions'] = {
  [GAMEENUM_TIP_ID783]: (words) => FamilyProxy.instance.askToLeaveTo(words),
};

/**
 * The arrow function puts off access to `instance` until the call, so importing this module does
 * not touch the proxy's singleton.
 */
export const start = () => FamilyProxy.instance.init();
export const enter = () => FamilyProxy.instance.enter();

export const noticeActions: Contributions['noticeActions'] = {
  [GameEnum.NOTICE_BUTTON_21]: () => FamilyProxy.instance.familyInviteClickHandler(),
};

export const playerActions: Contributions['playerActions'] = {
  family: ({ id }) => FamilyProxy.instance.send873_familyInvite(id),
  // An empty `familyId` means the other player has no guild, and no request is sent.
  joinFamily: ({ familyId }) => familyId && FamilyProxy.instance.send852_familyApplyOrCancel(familyId),
  // The request takes a list of ids; from here it carries one.
  expelFromFamily: ({ id }) => FamilyProxy.instance.send860_familyExpel([id]),
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  // None of these events carries a value, so a listener reads the new state from the model.
  interface EventData {
    FAMILY_CREATE: [];
    FAMILY_APPLY: [];
    FAMILY_INFO: [];
    FAMILY_NOTICE: [];
    FAMILY_MEMBER_LIST: [];
    FAMILY_MEMBER_CHANGE: [];
    FAMILY_INFO_CHANGE: [];
    FAMILY_APPLY_LIST: [];
    FAMILY_LIST: [];
    FAMILY_EVENT_RSPD: [];
    FAMILY_SALARY_INFO: [];
    FAMILY_TASK_INFO: [];
    FAMILY_REDPACKET_INFO: [];
    FAMILY_SHARE_REWARD: [];
    FAMILY_SHARE_RANK: [];
    FAMILY_XINFA_INFO: [];
  }
}
