import { readThrough } from '../readThrough';
import type { TRAP_CONFIG } from './TRAP_CONFIG';
import type { TrapPropertyProxy } from './TrapPropertyProxy';

class TrapSources {
  readonly row: TRAP_CONFIG;

  constructor(readonly lists: TrapPropertyProxy) {
    this.row = lists.row;
  }
}

const WithRow = readThrough(TrapSources, 'row', [
  'topEffect',
  'enemyTopEffect',
  'topEffectLoop',
  'disType',
  'deathEffect',
  'onAddEffect',
  'onDelEffect',
  'dealType',
  'delayTime',
  'modelAction',
  'modelDeathAction',
]);
const TrapFields = readThrough(WithRow, 'lists', ['rangePars']);

/** One trap: its kind, its direction and its owner. */
export class TrapVO extends TrapFields {
  id = '';
  /** Degrees: 0 is to the right, then downwards. */
  angle = 0;
  ownerId = '';
  /** What it blocks is open to the player. */
  passable = false;

  get delayDeathRemove(): number {
    return Number(this.row.delayDeathRemove) || 0;
  }
  get modelId(): number {
    return Number(this.row.modelId) || 0;
  }
  get hitWidth(): number {
    return this.row.hw;
  }
  get hitHeight(): number {
    return this.row.hh;
  }
  get initMagicPro(): string {
    return this.row.onAddMagicPro;
  }
  get finishMagicPro(): string {
    return this.row.onDelMagicPro;
  }
}
