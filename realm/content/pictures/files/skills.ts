export { buffIcons, monsterHeads, skillIcons } from '../icons';
