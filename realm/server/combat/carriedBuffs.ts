import { create } from '@bufbuild/protobuf';
import { type BuffInfo, BuffInfoSchema } from '#proto/common';
import { BuffType } from '../../../src/core/BuffType';
import { onePer } from '../onePer';
import type { Player } from '../Player';
import type { Fighter } from './Fighter';

/** In place of a duration. */
export const ENDLESS = -1;

/** A buff on somebody. Plain data: a player's are kept while he is away, and their time runs on. */
export interface Buff {
  id: string;
  uuid: string;
  count: number;
  /** Nothing for one without end. */
  endsAt?: number;
  /** Of a poison or a heal: when it works next. */
  ticksAt?: number;
  /** Of a shield: the damage that it can still take. */
  holds?: number;
}

/** By id: nobody carries a kind twice. */
type Buffs = Record<string, Buff>;

const buffsOfOther = onePer((_fighter: Fighter): Buffs => ({}));

export const buffsOfPlayer = (player: Player) => player.keep<Buffs>('buffs', () => ({}));

/** He has struck another player, or been struck by one, a little while ago. */
export function isInPk(player: Player): boolean {
  const { endsAt = 0 } = buffsOfPlayer(player)[BuffType.PLAYER_BUFF.IN_PK] ?? {};
  return endsAt > player.game.now();
}

export function buffsOf(fighter: Fighter): Buffs {
  return fighter.player?.id === fighter.id ? buffsOfPlayer(fighter.player) : buffsOfOther(fighter);
}

export const hasRunOut = ({ endsAt = Infinity }: Buff, now: number) => endsAt <= now;

/** As the clients want it. */
export function infoOf({ id, uuid, count, endsAt }: Buff, now: number): BuffInfo {
  // 0 would say nothing of its time.
  const lastTime = endsAt === undefined ? ENDLESS : Math.max(endsAt - now, 1);
  return create(BuffInfoSchema, { id, uuid, count, lastTime });
}

export const infosOf = (buffs: Buffs, now: number) => Object.values(buffs).map((buff) => infoOf(buff, now));
