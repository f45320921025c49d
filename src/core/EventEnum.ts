import { names } from './names';

/** The names of the app-wide events (`MessageManager`). */
export const EventEnum = names([
  // Start-up and login
  'REGISTER_ACCOUNT_COMPLETE',
  'IMPORT_SERVER_COMPLETE',
  'LOGIN_SERVER_LIST',
  /** The account has no character on the chosen server: the player makes one. */
  'CREATE_CHARACTER',
  'START_LOAD_RES',
  'LOGIN_CHECK_SUCCESS',
  /** The running game has its connection back: log the player in again. */
  'RECONNECT_CHECK_SUCCESS',
  'LOAD_PROGRESS',
  'LOADING_TIP',
  /** The loading screen gives way, so that alerts show above it. */
  'LOADING_ZORDER',
  'USER_DATA_COMPLETED',
  /** After `USER_DATA_COMPLETED` of a reconnect: drop what is not the player's own, and ask for the rest again. */
  'RECONNECTED',
  /** The stage stands: load the player's map. With the login reply. */
  'ENTER_MAP',
  'ENTER_GAME',
  // Windows and stage
  'UPDATE_STAGE_DISPLAY',
  'HIDE_ALL_WINDOWS',
  /** A window's view came onto the stage, or left it: with the name of the page (`mdrName`). */
  'SHOW_MDR',
  'HIDE_MDR',
  /** A window that covers the main screen opened or closed: its parts look whether they are to be seen. */
  'SHOW_OR_HIDE_MAIN',
  /** The back button of a window was pressed; with the window. */
  'BACK',
  /** A red dot changed. */
  'NOTICE_OPERATE',
]);
