export { windowTitles as titles } from '../windowTitles';
