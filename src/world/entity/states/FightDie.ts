import { EntityState } from '../EntityState';
import { IState } from './IState';

/** The player's character lies dead: no walk and no jump begins until it is idle again. */
export class FightDie extends IState {
  readonly stateName = EntityState.DIE;
}
