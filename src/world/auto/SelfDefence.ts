import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { Turns } from '../../ui/Turns';
import { Picker, PickupManager } from '../drops/PickupManager';
import { ComponentConst } from '../entity/ComponentConst';
import { EntityState } from '../entity/EntityState';
import { livingPlayer } from './nodes/measures';
import { chooseLoot } from './nodes/pickup';

/** Milliseconds after the last tap in which the player still has his character in hand. */
const IN_HAND = 4000;
/** Milliseconds between two looks whether it is over. */
const LOOK = 500;

/**
 * Whom a monster attacks while he stands idle, as at the end of an errand, strikes back until he has his peace. It is no
 * hunt: one tap takes him in hand again.
 */
export class SelfDefence extends Single {
  static get instance(): SelfDefence {
    return single(SelfDefence);
  }

  isActive = false;

  constructor() {
    super();
    const touch = () => (Global.model.autoPlay.touchedAt = timer.currTimer);
    stage.on('down', this, touch);
    stage.on('keydown', this, touch);
    MessageManager.on(EventEnum.MAIN_CHAR_ATTACKED, this, this.onAttacked);
  }

  private onAttacked(monsterId: string) {
    const { entityMgr } = Global.model;
    const isThere = entityMgr.getEntity(monsterId)?.dataInfo?.death === false;
    if (!this.isActive && isThere && isLeftAlone() && !isInHand()) this.strikeBack(monsterId);
  }

  /** Somebody has followed him to where he was led. Answers whether he has to get rid of him before he does anything else. */
  turnRound(): boolean {
    if (isInHand() || !this.fightOff()) return false;
    const { foe } = Global.model.fightClock;
    if (!this.isActive && foe) this.strikeBack(foe.key);
    return true;
  }

  /** Somebody is upon him. Who is badly wounded had better go. */
  get hasToFight(): boolean {
    const data = livingPlayer()?.dataInfo;
    if (!data || !Global.model.fightClock.foe) return false;
    const isWounded = data.curHp * 2 < data.maxHp;
    return !isWounded;
  }

  /**
   * What he fought for is done, but somebody is still upon him. From now on an automatic fight is only for those. Answers
   * whether he stays.
   */
  fightOff(): boolean {
    const { autoPlay, fightClock } = Global.model;
    const { foe } = fightClock;
    if (!foe || !this.hasToFight) return false;
    if (!this.isActive && autoPlay.myState === GameEnum.AUTO_FIGHT) {
      autoPlay.stopAutoFight();
      this.strikeBack(foe.key);
    }
    return true;
  }

  strikeBack(monsterId: string) {
    const { autoPlay, scene } = Global.model;
    scene.setSelObj(0, monsterId);
    autoPlay.startAutoFight();
    this.isActive = true;
    timer.loop(LOOK, this, this.look);
  }

  private look() {
    const { autoPlay, fightClock, taskProxy } = Global.model;
    const isOver = autoPlay.myState !== GameEnum.AUTO_FIGHT || autoPlay.hunt;
    if (!isOver) {
      if (fightClock.isFierce) return;
      // Between two pieces of loot none is chosen.
      if (PickupManager.instace.chosenBy(Picker.PLAYER) || chooseLoot()) return;
    }
    this.isActive = false;
    timer.clear(this, this.look);
    if (isOver) return;
    const { isWaiting } = taskProxy;
    autoPlay.stopAutoFight();
    // He goes back to his task. The end of a fight calls off what only waits until a window has been read.
    autoPlay.autoTask = true;
    if (isWaiting) taskProxy.continueTask();
  }
}

const isInHand = () => timer.currTimer < Global.model.autoPlay.touchedAt + IN_HAND;

/** He stands, and the player reads nothing that he has opened himself. */
function isLeftAlone(): boolean {
  const { autoPlay, scene } = Global.model;
  const state = livingPlayer()?.getComponent(ComponentConst.FSM)?.fsm.currStateName;
  return (
    autoPlay.myState === GameEnum.HAND_CONTROL &&
    state === EntityState.IDLE &&
    !scene.isRockerMoving &&
    !Turns.hasOwnWindow
  );
}
