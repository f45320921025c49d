import { GameMainMediator } from './GameMainMediator';

export const start = () => new GameMainMediator();
