import { ChatChannelEnum } from '#proto/chat';

export const ChatEnum = {
  /** `ALL` and `MESSAGE` never travel: the one merges the others, the other is the client's own log of gains. */
  CHANNEL: {
    ALL: 100,
    SYSTEM: ChatChannelEnum.SYSTEM,
    WORLD: ChatChannelEnum.WORD,
    FAMILY: ChatChannelEnum.FAMILY,
    TEAM: ChatChannelEnum.TEAM,
    SECRET: ChatChannelEnum.SECRET,
    CROSS: ChatChannelEnum.KUAFU,
    MESSAGE: ChatChannelEnum.MESSAGE,
  },
  /** Kinds of links, and what each carries. */
  PARAM_TYPE: {
    /** The item's template. */
    ITEM: 1,
    /** The map's `chatId`, and the tile. */
    MAP: 2,
    /** A player's name and id. */
    NAME: 3,
    /** A row of the link table. */
    OPEN: 4,
    /** The team to apply to. */
    TEAM: 5,
  },
  ITEM_TYPE: {
    /** A line of the system. */
    ITEMA: 1,
    /** What a player wrote. */
    ITEMB: 2,
  },
} as const;
