import type { MessageInitShape } from '@bufbuild/protobuf';
import { ActivityRewardStatusEnum, SC816_OpenPanelSchema } from '#proto/activity';
import { type Entry, mergeGoods, readEntries, readRewards } from '../../../src/core/helpers/goods';
import type { TbMainActivity } from '../../../src/core/tables/TbMainActivity';
import { systemOpenTables } from '../../../src/modules/systemOpen/tables';
import type { TbSubActivity } from '../../../src/ui/activity/TbSubActivity';
import { hasPrice } from '../../../src/ui/activity/terms';
import { refuse } from '../amounts';
import type { GameServer } from '../GameServer';
import { onePer } from '../onePer';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { demandUse, isOfUse } from '../rules/needless';
import { isResident } from '../rules/residents';
import { demandOpen, demandPage } from '../rules/systems';
import { TIP_NOT_MET, TIP_TAKEN } from '../rules/tips';
import { canPay, type Terms, trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { mainRow, runningRounds, subRows } from './schedule';

const { UNDERWAY, NORECEIVE, RECEIVE, NEEDLESS } = ActivityRewardStatusEnum;

/** What a player has done in one round of an event. */
export interface Tally {
  round: number;
  /** Days on which he has played, and the midnight of the last. */
  logins: number;
  lastDay: number;
  /** Gold topped up: in all, and by the midnight of its day. */
  recharge: number;
  dayRecharge: Record<number, number>;
  /** Gold spent. */
  consume: number;
  kills: number;
  /** How often each reward was taken. */
  taken: Record<string, number>;
  /** Rare, abyss and welfare bosses that he has fought to the end, and points that he has spent in the event's shop. */
  own: { bosses?: number; spent?: number };
}

export interface Played {
  readonly player: Player;
  readonly tally: Tally;
}

export type Progress = readonly [count: number, target: number];
/** A code of `completeCondition` that is reached rather than paid. */
export type Goal = (activity: Activity, parts: readonly string[]) => Progress;
export type PanelFields = MessageInitShape<typeof SC816_OpenPanelSchema>;

/** In what an event differs from a plain ladder of goals. Its main row names it in `completeCondition`. */
export interface ActivityKind {
  /** Its rewards are bought, though their rows name no cost: they light no red dot. */
  readonly isShop?: boolean;
  /** Topping up earns its rewards, though their rows name no such goal: what was not claimed comes by mail. */
  readonly isToppedUpFor?: boolean;
  /** Fields of message 816, in place of the usual. */
  panel?(activity: Activity): Omit<PanelFields, '$typeName'>;
  /** The two numbers of a reward, in place of the usual. */
  sub?(activity: Activity, sub: TbSubActivity): { count?: number; conditionValue?: number };
  /** The system that its page leads to: among the tabs of a menu's button it comes with that. */
  readonly leadsTo?: number;
  /** A further test; without it a reward is only shown as running, and no top-up buys it. */
  allows?(activity: Activity, sub: TbSubActivity): boolean;
  /** What its places go by. Of equals, who got there first leads. */
  measure?(one: Played): number;
  /** How many times over a claim pays. */
  times?(activity: Activity, sub: TbSubActivity): number;
  claimed?(activity: Activity, sub: TbSubActivity): void;
  /** The last kill counts there, besides for its goals. */
  hasEarned?(activity: Activity): boolean;
  /** The client has asked for its state, and has been answered. */
  opened?(activity: Activity): void;
  /** At the midnight after a round, if anybody has played in it. */
  ended?(game: GameServer, row: TbMainActivity, played: readonly Played[]): void;
}

declare module '../feature' {
  interface Feature {
    activityGoals?: Record<string, Goal>;
    activityKinds?: Record<string, ActivityKind>;
  }
}

/** A carnival target's, which counts from the first day of the carnival. */
export const CARNIVAL_KILLS = 'carnivalKills';
const killGoals = new Set(['killMonsters', CARNIVAL_KILLS]);
/** What they earn was paid for. */
const paidGoals = new Set(['totalRecharge', 'rechargeDays', 'totalConsume']);
const awardOf = ({ award, awardPar }: TbSubActivity) => readEntries(award, awardPar);
const conditionsOf = onePer((sub: TbSubActivity) =>
  readEntries(sub.completeCondition, sub.completeConditionPar),
);

export const talliesOf = (player: Player) =>
  player.keep<Record<string, Tally | undefined>>('activities', () => ({}));

/** Who has taken part in an event's round: players alone, as the realm's own people win nothing. */
export const playedIn = (
  game: GameServer,
  { id }: TbMainActivity,
  isMeant: (round: number) => boolean,
): Played[] =>
  game.look(() =>
    game.characters.flatMap((player) => {
      const tally = isResident(player) ? undefined : talliesOf(player)[id];
      return tally && isMeant(tally.round) ? [{ player, tally }] : [];
    }),
  );

/** An event that runs, as it stands for one player. */
export class Activity {
  /** Nothing while it does not run. */
  static of(player: Player, mainId: string): Activity | undefined {
    const row = mainRow(mainId);
    const round = row && runningRounds(player.game).get(row);
    return row && round !== undefined ? new Activity(player, row, round) : undefined;
  }

  /** The round that has ended, until its tally is put away. */
  static past(player: Player, row: TbMainActivity, { round }: Tally): Activity {
    return new Activity(player, row, round);
  }

  static allOf(player: Player): Activity[] {
    return Array.from(runningRounds(player.game), ([row, round]) => new Activity(player, row, round));
  }

  private constructor(
    readonly player: Player,
    readonly row: TbMainActivity,
    readonly round: number,
  ) {}

  get subs(): readonly TbSubActivity[] {
    return subRows(this.row.id);
  }

  get kind(): ActivityKind {
    return this.player.game.named('activityKinds', this.row.completeCondition) ?? {};
  }

  /** Begins anew with each round. */
  get tally(): Tally {
    const { round } = this;
    const tallies = talliesOf(this.player);
    const kept = tallies[this.row.id];
    if (kept?.round === round) return kept;
    const counts = { logins: 0, lastDay: 0, recharge: 0, consume: 0, kills: 0 };
    return (tallies[this.row.id] = { round, ...counts, dayRecharge: {}, taken: {}, own: {} });
  }

  taken(sub: TbSubActivity): number {
    return this.tally.taken[sub.id] ?? 0;
  }

  /** The last kill has reached one of its goals. */
  get hasKilledEnough(): boolean {
    const isMet = ({ kind, parts }: Entry) => {
      const [count, target] = (killGoals.has(kind) && this.goal(kind)?.(this, parts)) || [];
      return count !== undefined && count === target;
    };
    return this.subs.some((sub) => conditionsOf(sub).some(isMet));
  }

  /** Of each of its goals. */
  progress(sub: TbSubActivity): Progress[] {
    return conditionsOf(sub).flatMap(({ kind, parts }) => {
      const goal = this.goal(kind);
      return goal ? [goal(this, parts)] : [];
    });
  }

  private goal(kind: string): Goal | undefined {
    return this.player.game.named('activityGoals', kind);
  }

  isReached(sub: TbSubActivity): boolean {
    return this.progress(sub).every(([count, target]) => count >= target);
  }

  /** All that is no goal. The client shows only "consumItemCondition" as an item, so here it is one to pay. */
  costOf(sub: TbSubActivity): Entry[] {
    return conditionsOf(sub)
      .filter(({ kind }) => !this.goal(kind))
      .map((entry) => (entry.kind === 'consumItemCondition' ? { ...entry, kind: 'consumItem' } : entry));
  }

  /** What is sold for gold is on offer also to who is short of it: he is shown the way to more. */
  status(sub: TbSubActivity): ActivityRewardStatusEnum {
    if (sub.receiveCount > 0 && this.taken(sub) >= sub.receiveCount) return RECEIVE;
    if (this.isSold(sub) && !isOfUse(this.player, awardOf(sub))) return NEEDLESS;
    if (!this.isReached(sub) || this.kind.allows?.(this, sub) === false) return UNDERWAY;
    const cost = this.costOf(sub).filter(({ kind }) => kind !== 'consumGold');
    return canPay(this.player, cost) ? NORECEIVE : UNDERWAY;
  }

  private isSold(sub: TbSubActivity): boolean {
    return !!this.kind.isShop || hasPrice(sub.completeCondition);
  }

  /** The rewards that have been earned and not taken. What is only for sale lights no red dot. */
  waiting(): TbSubActivity[] {
    return this.subs.filter((sub) => !this.isSold(sub) && this.status(sub) === NORECEIVE);
  }

  /** How often each of those pays, by its id. */
  countWaiting(): ReadonlyMap<string, number> {
    return new Map(this.waiting().map((sub) => [sub.id, this.timesOf(sub)]));
  }

  /** What waits for whoever has topped up, or spent his gold, for it. */
  owed(): Terms {
    const isPaidFor = (sub: TbSubActivity) =>
      this.kind.isToppedUpFor || conditionsOf(sub).some(({ kind }) => paidGoals.has(kind));
    return mergeGoods(
      this.waiting()
        .filter(isPaidFor)
        .flatMap((sub) => mergeGoods(readRewards(sub.award, sub.awardPar), this.timesOf(sub))),
    );
  }

  /** It opens with its page or, where the table of buttons has its window, with that button. */
  demandWindow(): boolean {
    const { player, row } = this;
    const button = rowsOf(systemOpenTables.tbActivityIconData)[row.panelType];
    return button ? demandOpen(player, button.sysID) : demandPage(player, row.otherparam);
  }

  /** Takes the cost and pays the reward, or tells why not. */
  claim(sub: TbSubActivity): boolean {
    const status = this.status(sub);
    if (status === RECEIVE) return refuse(this.player, TIP_TAKEN);
    if (this.isSold(sub) && !demandUse(this.player, awardOf(sub))) return false;
    if (status !== NORECEIVE) return refuse(this.player, TIP_NOT_MET);
    return this.pay(sub, this.costOf(sub));
  }

  /** Pays a reward whatever its goals, as a top-up does; never beyond its limit. */
  grant(sub: TbSubActivity): boolean {
    if (this.status(sub) === RECEIVE) return refuse(this.player, TIP_TAKEN);
    if (this.kind.allows?.(this, sub) === false) return refuse(this.player, TIP_NOT_MET);
    return this.pay(sub, []);
  }

  private timesOf(sub: TbSubActivity): number {
    return this.kind.times?.(this, sub) ?? 1;
  }

  private pay(sub: TbSubActivity, cost: Terms): boolean {
    const times = this.timesOf(sub);
    if (!trade(this.player, cost, awardOf(sub), { times })) return false;
    this.tally.taken[sub.id] = this.taken(sub) + times;
    this.kind.claimed?.(this, sub);
    if (conditionsOf(sub).some(({ kind }) => kind === 'consumGold'))
      did(this.player, { kind: 'purchase', shopId: '', count: times });
    this.player.game.turn.mustSave();
    return true;
  }

  /** Message 816. A reward's `count` is the progress of its first goal; without one, how often it was taken. */
  show() {
    const { tally, kind, subs } = this;
    const activityInfo = subs.map((sub) => {
      const progress = this.progress(sub)[0]?.[0];
      const numbers = { count: progress ?? this.taken(sub), conditionValue: progress };
      return { id: sub.id, rewardStatus: this.status(sub), ...numbers, ...kind.sub?.(this, sub) };
    });
    this.player.send(SC816_OpenPanelSchema, {
      id: this.row.id,
      subId: subs.map(({ id }) => id).join(),
      activityInfo,
      count: tally.logins,
      totalRecharge: tally.recharge,
      totalConsumeGold: tally.consume,
      ...kind.panel?.(this),
    });
  }
}
