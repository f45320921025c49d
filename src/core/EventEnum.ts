import { names } from './names';

/** The names of the app-wide events (`MessageManager`). */
export const EventEnum = names([
  // Start-up and login
  'START_LOAD_RES',
  'LOGIN_CHECK_SUCCESS',
  'LOAD_PROGRESS',
  'LOADING_TIP',
  'USER_DATA_COMPLETED',
  'ENTER_GAME',
  // Windows and stage
  'UPDATE_STAGE_DISPLAY',
  'HIDE_ALL_WINDOWS',
]);
