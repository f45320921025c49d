import { readThrough } from '../readThrough';
import type { TRAP_CONFIG } from './TRAP_CONFIG';
import type { TrapPropertyProxy } from './TrapPropertyProxy';

class TrapSources {
  readonly row: TRAP_CONFIG;

  constructor(readonly lists: TrapPropertyProxy) {
    this.row = lists.row;
  }
}

// prettier-ignore
const WithRow = readThrough(TrapSources, 'row', [
  'viewType', 'canAttack', 'topEffect', 'enemyTopEffect', 'topEffectLoop', 'bottomEffect', 'bottomEffectLoop',
  'hitTopEffect', 'hitBottomEffect', 'hitEffectRandom', 'disType', 'moveEffect', 'deathEffect', 'onAddEffect',
  'onDelEffect', 'effectAutoRemove', 'dealType', 'delayTime', 'isShowHP', 'modelAction', 'modelDeathAction',
]);
// prettier-ignore
const TrapFields = readThrough(WithRow, 'lists', [
  'rangePars', 'initMagicProPars', 'finishMagicProPars', 'dealTypePar', 'headPoint', 'hitCount', 'hitGap', 'hitDelay',
]);

/** One trap: its kind, its direction and its owner. */
export class TrapVO extends TrapFields {
  id = '';
  /** Degrees: 0 is to the right, then downwards. */
  angle = 0;
  ownerId = '';
  private _maxHP = 0;

  get templateId(): string {
    return this.row.id;
  }

  /** That of its kind, unless it has been given one above 0. */
  get maxHP(): number {
    return this._maxHP > 0 ? this._maxHP : this.row.maxHp;
  }
  set maxHP(value: number) {
    this._maxHP = value;
  }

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
  get soundRes(): string {
    return this.row.sound;
  }
}
