import { Global } from '../../core/Global';
import { timer } from '../../kit/time/Timer';
import { type Popup, Turns } from '../../ui/Turns';
import { LAST_BLOWS } from './hindrances';

/**
 * For what he is led to: it opens in its turn, once nobody is upon him. Who has pressed for it himself is answered at once,
 * unless he has been attacked while it waited for its turn. Among many beasts there is always a next one.
 */
export function openInPeace(popup: Popup, show: () => void, isAnswer = false) {
  const { autoPlay, fightClock } = Global.model;
  const patientUntil = timer.currTimer + LAST_BLOWS;
  const take = () => Turns.take(popup, open, { isExpected: true });
  const takeInPeace = () => autoPlay.wishes.want('talk', take);
  const open = () => {
    const isAttacked = !!fightClock.foe && (!isAnswer || autoPlay.plan.by === 'defence');
    if (isAttacked && timer.currTimer < patientUntil) takeInPeace();
    else show();
  };
  if (isAnswer) take();
  else takeInPeace();
}
