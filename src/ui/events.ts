import type { UIBase } from './UIBase';

declare module '../core/EventEnum' {
  interface EventData {
    SHOW: [window: UIBase];
    HIDE: [window: UIBase];
    /** The back button of a window was pressed. */
    BACK: [window: UIBase];
    /** A window's view came onto the stage; with the name of the page. */
    SHOW_MDR: [mdrName: string];
    /** It left the stage. */
    HIDE_MDR: [mdrName: string];
    HIDE_ALL_WINDOWS: [];
    /** A window that covers the main screen opened or closed: its parts look whether they are to be seen. */
    SHOW_OR_HIDE_MAIN: [];
    /** Windows begin or end to wait for their pictures and code; with the number of those that wait. */
    WINDOWS_LOADING: [waiting: number];
    /** The same for what the server is to tell them. */
    WINDOWS_ASKING: [waiting: number];
    /** A dungeon was won, and the player has seen its end: now what it pays is to be shown. */
    COPY_SETTLED: [];
    /** A red dot changed. */
    NOTICE_OPERATE: [];
    /** The player touched a locked place of the bag. */
    BUY_BAG_CELLS: [];
  }
}
