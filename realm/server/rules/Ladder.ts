import type { ShownAttribute } from '../../../src/core/attributes/AttributeModel';
import { refuse } from '../amounts';
import type { Player } from '../Player';
import { did } from './deeds';
import { chance } from './draws';
import { ladderNeeds, takenBy } from './materials';
import { demandOpen, isOpen } from './systems';
import { canPay, type Terms, trade } from './trade';

declare module './deeds' {
  interface Deeds {
    /** `step` counts the ladder's rows from 0. */
    raise: { ladder: string; step: number };
  }
}

export const TIP_LADDER_TOP = 15_150;

export interface LadderRules<Row> {
  /** Under which the position is kept. */
  name: string;
  /** While that system is closed, the ladder gives nothing and can't be raised. */
  system?: number;
  /** All rows from the lowest; asked once. The position is kept as a place in this list: add rows at its end. */
  steps(): readonly Row[];
  /** The player begins below the first row, with nothing. Its cost then stands on the target row. */
  startsBelow?: boolean;
  /** Conditions may be among it: "checkLevel". */
  cost(row: Row): Terms;
  /** Which row holds cost and chance of a raise: that which is left (the default), or that which is reached. */
  costOn?: 'current' | 'target';
  /** From 0 to 1; a raise is sure without. */
  chance?(row: Row, player: Player): number;
  /** All that a player at this row has of it. */
  attributes(row: Row): readonly ShownAttribute[];
}

/** A failed attempt has taken its cost. */
export type Attempt = 'raised' | 'failed';

/** Something that every player raises step by step. */
export class Ladder<Row> {
  private _steps: readonly Row[] | undefined;

  constructor(private readonly _rules: LadderRules<Row>) {
    ladderNeeds.push(
      takenBy({
        rows: () => [...this.steps.keys()].filter((step) => this.pricedRow(step)),
        cost: (step) => _rules.cost(this.pricedRow(step)!),
        times: (player, step) => (step <= this.step(player) ? 0 : _rules.chance ? Infinity : 1),
      }),
    );
  }

  get steps(): readonly Row[] {
    return (this._steps ??= this._rules.steps());
  }

  /** The place of his row in `steps`; -1 below the first. */
  step(player: Player): number {
    const kept = positions(player)[this._rules.name] ?? (this._rules.startsBelow ? -1 : 0);
    return Math.min(kept, this.steps.length - 1);
  }

  /** Nothing only below the first row. */
  at(player: Player): Row | undefined {
    return this.steps[this.step(player)];
  }

  /** Nothing at the top. */
  next(player: Player): Row | undefined {
    return this.steps[this.step(player) + 1];
  }

  /** For a red dot; it tells nothing. */
  canRaise(player: Player): boolean {
    const priced = this.pricedRow(this.step(player) + 1);
    return !!priced && this.isOpen(player) && canPay(player, this._rules.cost(priced));
  }

  /** Takes the cost and tries. Every refusal is told: the page waits for a reply or a tip. */
  raise(player: Player): Attempt | false {
    const { _rules: rules } = this;
    if (rules.system && !demandOpen(player, rules.system)) return false;
    const priced = this.pricedRow(this.step(player) + 1);
    if (!priced) return refuse(player, TIP_LADDER_TOP);
    if (!trade(player, rules.cost(priced))) return false;
    if (rules.chance && chance(player.game) >= rules.chance(priced, player)) return 'failed';
    this.moveTo(player, this.step(player) + 1);
    return 'raised';
  }

  /** Without a cost: for a gift, a command, a test. */
  moveTo(player: Player, step: number) {
    positions(player)[this._rules.name] = step;
    player.changed();
    did(player, { kind: 'raise', ladder: this._rules.name, step });
  }

  attributes(player: Player): readonly ShownAttribute[] {
    const row = this.at(player);
    return row && this.isOpen(player) ? this._rules.attributes(row) : [];
  }

  private isOpen(player: Player): boolean {
    return !this._rules.system || isOpen(player, this._rules.system);
  }

  /** Whose cost is paid to reach that step; nothing beyond the top. */
  private pricedRow(step: number): Row | undefined {
    const { costOn, startsBelow } = this._rules;
    const target = this.steps[step];
    return target && (costOn === 'target' || startsBelow ? target : this.steps[step - 1]);
  }
}

const positions = (player: Player) => player.keep<Record<string, number | undefined>>('ladders', () => ({}));
