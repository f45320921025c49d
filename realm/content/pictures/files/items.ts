export { itemIcons } from '../icons';
