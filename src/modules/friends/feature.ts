/*
 * Ties the friends feature to the rest of the program: its models, windows, start-up steps, and
 * what it offers to entities, notices and player menus. The type declarations at the end extend
 * the shared interfaces, so that other modules see these models, windows and events with their
 * types.
 */
import { RelationshipEnum } from '#proto/friend';
import type { FriendInfo } from '#proto/friend';
import type { Contributions } from '../../core/contributions';
import type { OptPlayerData } from '../../core/FriendsEnum';
import type { Instances } from '../../core/ModelFacade';
import type { Node } from '../../kit/display/Node';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { FriendsModel } from './FriendsModel';
import { FriendsProxy } from './FriendsProxy';
import { FRIEND_APPLICATION, NOTICE_BUTTON_7 } from './terms';

/**
 * The keys are the names under which `Global.model` gives them.
 */
export const models = { friends: FriendsModel, friendsProxy: FriendsProxy };

/**
 * Imported on demand: a window's code is loaded when its function is called.
 */
export const windows = {
  [UIEnum.FRIEND]: async () => (await import('./FriendModule')).FriendModule,
  [FRIEND_APPLICATION]: async () =>
    (await import('./applications/FriendApplicationModule')).FriendApplicationModule,
  [UIEnum.PLAYER_OPTIONS]: async () => (await import('./options/OptionsMediator')).OptionsMediator,
};

/**
 * Needs no answer from the server: it recalls the unread marks from the settings and registers the
 * listeners.
 */
export function start() {
  FriendsModel.instance.recallUnread();
  FriendsProxy.instance.init();
}

/** The chat needs the blacklist at once, and the main screen the applications. */
export function enter() {
  FriendsProxy.instance.getFriendList();
  FriendsProxy.instance.getFriendApplyList();
}

export const entityFacts: Contributions['entityFacts'] = {
  isFriend: (id) => !!FriendsModel.instance.isMyFriend(id),
};

export const noticeActions: Contributions['noticeActions'] = {
  [NOTICE_BUTTON_7]: () => FriendsProxy.instance.familyInviteClickHandler(),
};

/**
 * Both go by name, as the proxy's requests do.
 */
export const playerActions: Contributions['playerActions'] = {
  friend: ({ name }) => FriendsProxy.instance.addFriend(name, RelationshipEnum.FRIEND),
  blacklist: ({ name }) => FriendsProxy.instance.blacklist(name),
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
/**
 * Each tuple lists the arguments that the event carries.
 */
declare module '../../core/EventEnum' {
  interface EventData {
    GET_FRIEND_APPLY: [];
    /** Somebody was found by name, and asked or blacklisted. */
    RELATION_ADDED: [];
    UPDATE_FRIEND_CHAT_HONGDIAN: [];
    SHOW_FRIEND_CHAT: [friend: OptPlayerData];
    SHOW_FRIEND_OPEION: [row: Node, friend: FriendInfo];
  }
}
