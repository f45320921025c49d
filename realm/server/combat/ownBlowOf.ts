import type { Player } from '../Player';
import type { Hit } from './hooks';
import { PlayerFighter } from './PlayerFighter';

/** The player who has struck with his own hand: not by a pet, a buff or a trap. */
export const ownBlowOf = ({ caster, target, buffId, trapId }: Hit): Player | undefined =>
  caster instanceof PlayerFighter && caster !== target && !buffId && !trapId ? caster.player : undefined;
