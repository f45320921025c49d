import { removeFrom } from '../../../core/helpers/lists';
import { Single, single } from '../../../core/single';
import type { FightResultVO } from './FightResultVO';

/** The casts whose displays are still to reach their blow, and the results that wait for them; by real id. */
export class FightResultPool extends Single {
  static get Instance(): FightResultPool {
    return single(FightResultPool);
  }

  /** An id may stand here more than once. */
  private _waiting: string[] = [];
  private readonly _parked = new Map<string, FightResultVO[]>();

  checkSkill(id: string): boolean {
    return this._waiting.includes(id);
  }

  addSkill(id: string) {
    this._waiting.push(id);
  }

  removeSkill(id: string) {
    removeFrom(this._waiting, id);
  }

  /** Behind those that wait already. The list becomes the pool's own. */
  addResult(id: string, records: FightResultVO[]) {
    this._parked.set(id, this._parked.get(id)?.concat(records) ?? records);
  }

  getResult(id: string): FightResultVO[] | undefined {
    return this._parked.get(id);
  }

  removeResult(id: string) {
    this._parked.delete(id);
  }

  clear() {
    this._waiting = [];
    this._parked.clear();
  }
}
