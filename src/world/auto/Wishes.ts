// What may begin without a press, and what keeps it waiting.

import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { SetType } from '../../core/SetType';
import { MINUTE, SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { Turns } from '../../ui/Turns';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import { isGliding } from '../combat/display/bodyMoves';
import { MarkedGround } from '../combat/targets/MarkedGround';
import { PickupManager } from '../drops/PickupManager';
import { ComponentConst } from '../entity/ComponentConst';
import { EntityType } from '../entity/EntityType';
import { MainCharStepAside, NEAR, runsIntoDanger, stand } from './nodes/danger';
import { isMoving, livingPlayer, PickMode } from './nodes/measures';

/** After so long without a press somebody is away, and not only looking, talking or waiting for a friend. */
const AWAY = 5 * MINUTE;
/** So long he first fights off who is upon him. Among many there is always a next one. */
const LAST_BLOWS = 30 * SECOND;
/** Milliseconds for which he stands after what has stopped him. */
const BREATH = SECOND / 2;
/** Milliseconds between two looks. */
const LOOK = 100;

const { model } = Global;
const mode = () => model.autoPlay.myState;

// What keeps him

const hasPressed = () => timer.currTimer <= model.autoPlay.touchedAt + LOOK;
const isInHand = () => model.autoPlay.isInHand;
const isInDungeon = () => !model.scene.checkShow();
const isWalking = () => isMoving(model.entityMgr.getMainChar()!);
const isSteppingByHand = () => mode() === GameEnum.HAND_CONTROL && isWalking();
const isBusy = () => mode() !== GameEnum.HAND_CONTROL;

/** A root holds him, a blow hurls him, or he has his own to end. */
function isBound(): boolean {
  const player = model.entityMgr.getMainChar()!;
  const isRooted = player.getComponent(ComponentConst.BUFF)?.canMove === false;
  return isRooted || isGliding(player) || !!player.getComponent(ComponentConst.SKILL)?.hasSkillContorl;
}

/** No tree minds the ground on a walk: who is led past a boss, or to him, waits beside what that marks. */
function isWary(): boolean {
  const player = model.entityMgr.getMainChar()!;
  const place = player.positionComponent;
  const ground = MarkedGround.instance;
  if (!ground.near(place, NEAR)) return false;
  if (ground.near(place, 0)) MainCharStepAside({ target: player, count: 1, time: 0 });
  else if (runsIntoDanger(player)) stand(player);
  return true;
}

/** A window lies over the screen, the chat covers half of it, or he has opened a small one, or just closed it. */
const isReading = () => UIManager.mainParts.isCovered || UiModel.isPageShown || Turns.hasOwnWindow;
/** Whatever has opened. On a slow line it may be still to come. */
const hasWindow = () => UIManager.isOccupied || UIManager.isLoading() || Turns.isTaken;

/** From afar one strikes for long without a step; and who has chosen the automatic fight waits for the next monsters. */
function isFighting(): boolean {
  const hasTree = mode() !== GameEnum.AUTO_MOVE && !!livingPlayer()?.hasComponent(ComponentConst.AI);
  return model.fightClock.isOn || hasTree;
}

/** One of his team stands in sight, or he looks at another player. */
function isWithFriend(): boolean {
  const { teamId } = model.user.data;
  if (model.selection.selectEntity?.entityType === EntityType.PLAYER) return true;
  return !!teamId && model.entityMgr.list.some((one) => !one.isMain && one.dataInfo?.teamId === teamId);
}

/** He belongs to a team, or looks at somebody. */
const hasCompany = () => !!model.user.data.teamId || !!model.selection.selectEntity;

/** He first fights off who is upon him; but who is badly wounded had better go. */
function isFightingOff({ askedAt }: Asked): boolean {
  const data = livingPlayer()?.dataInfo;
  const isWounded = !!data && data.curHp * 2 < data.maxHp;
  return !isWounded && timer.currTimer <= askedAt + LAST_BLOWS && !!model.fightClock.foe;
}

/** Something lies in sight that he fetches by himself, if he is left to it. */
function isFetchingLoot(): boolean {
  const { drops, entityMgr, props, settings, user } = model;
  const hasLoot =
    drops.isDrop &&
    PickupManager.instace.hasNear &&
    // Without an elf he does it himself.
    (user.data.pickItem !== PickMode.ELF_ONLY || !entityMgr.getMainElvesChar()) &&
    settings.isOn(SetType.keys.AUTO_PICK_UP) &&
    props.emptyCellNum > 0;
  if (hasLoot && !isBusy()) model.autoPlay.defend();
  return hasLoot;
}

/** What he has hunted for is done: from now on his fight is only for who is upon him, and for his loot. */
function isStillHunting(): false {
  const { autoPlay } = model;
  if (mode() === GameEnum.AUTO_FIGHT && autoPlay.plan.by !== 'defence') autoPlay.defend();
  return false;
}

/** Nobody reads in a fight, or two things at once. */
const isInTheWay = ({ opensWindow }: Asked) =>
  !!opensWindow?.() && (model.fightClock.isOn || !Turns.giveWay());

/** Whatever he wishes, nothing begins meanwhile. */
function isHeld(): boolean {
  const { autoPlay, scene } = model;
  const player = livingPlayer();
  return !player || player.isJumping || scene.isHideMainByUI || scene.isRockerMoving || autoPlay.hasStopped;
}

interface Asked {
  begin(): void;
  /** It begins when nothing has kept it for so many milliseconds. */
  patience(): number;
  /** For what opens a window, instead of leading him somewhere. */
  opensWindow?(): boolean;
  readonly askedAt: number;
  /** Since then nothing keeps it. */
  freeSince: number;
}

// The table

interface Row extends Partial<Pick<Asked, 'begin' | 'patience'>> {
  /** Each keeps it waiting. */
  readonly whiles: readonly ((wish: Asked) => boolean)[];
  /** Nobody has to ask for it: it is wished while this holds. */
  arises?(): boolean;
}

const mayGoOn = (isBeginner: boolean) =>
  model.autoPlay.autoTask && model.user.lv <= gameSetNumber('autoTaskLevel') === isBeginner;

/** The first that may, begins. */
const table = {
  /** The fight that the map begins. */
  map: { whiles: [] },
  /** His walk has been broken off by a blow, a root or a red circle. */
  walk: {
    whiles: [isWary, isWalking, isBound],
    patience: () => BREATH,
    arises: () => !!model.autoPlay.plan.setOut,
    begin: () => model.autoPlay.plan.setOut!(),
  },
  /** Somebody speaks whom he was led to. */
  talk: { whiles: [isFightingOff] },
  /** His task has moved on. */
  task: {
    whiles: [
      isInDungeon,
      isStillHunting,
      isReading,
      isSteppingByHand,
      isFightingOff,
      isFetchingLoot,
      isInTheWay,
    ],
  },
  /** Whoever is attacked strikes back. */
  defence: {
    whiles: [isInHand, isWalking, isBusy],
    patience: () => 0,
    arises: () => !!model.fightClock.foe,
    begin: () => model.autoPlay.defend(),
  },
  /** Where the map begins the fight, whoever is left standing fights on. */
  fight: {
    whiles: [hasPressed, hasWindow, isBusy, isWalking],
    patience: () => gameSetNumber('autoTaskTime'),
    arises: () => model.autoPlay.autoTask && !!model.scene.currentMap?.autoTime,
    begin: () => model.autoPlay.startAutoFight(),
  },
  /** Left standing, a beginner goes on with his task. */
  idle: {
    whiles: [hasPressed, hasWindow, isFighting, isWalking, isWithFriend],
    patience: () => gameSetNumber('autoTaskTime'),
    arises: () => !!model.scene.currentMap?.autoMainTask && mayGoOn(true),
    begin: () => model.autoPlay.newHeadTask(),
  },
  /** At a high level, who is away goes to a hunting ground. */
  away: {
    whiles: [hasPressed, hasWindow, isFighting, isWalking, hasCompany, isInDungeon],
    patience: () => AWAY,
    arises: () => mayGoOn(false),
    begin: () => model.autoPlay.autoGuaJi(),
  },
} satisfies Record<string, Row>;

export type Wish = keyof typeof table;
const wishes = Object.keys(table) as Wish[];

/** What he does next, when nobody tells him. It asks what is true now: whatever is wished has no timer of its own. */
export class Wishes {
  /** What begins just now, and whoever it sets going is told so. */
  current: Wish | undefined;
  private readonly _asked = new Map<Wish, Asked>();
  private _lookedAt = 0;

  /** Takes the place of the last of its kind. Without patience, it may begin at once. */
  want(wish: Wish, begin: () => void, patience = 0, opensWindow?: () => boolean) {
    const now = timer.currTimer;
    const asked = { begin, patience: () => patience, opensWindow, askedAt: now, freeSince: now };
    this._asked.set(wish, asked);
    if (!patience && !isHeld()) this.consider(wish, asked);
  }

  has(wish: Wish): boolean {
    return this._asked.has(wish);
  }

  /** All of them, if none is named. */
  drop(...some: Wish[]) {
    for (const wish of some.length ? some : wishes) this._asked.delete(wish);
  }

  /** In each frame. */
  look() {
    const now = timer.currTimer;
    if (now < this._lookedAt + LOOK) return;
    this._lookedAt = now;
    if (isHeld()) {
      for (const asked of this._asked.values()) asked.freeSince = now;
      return;
    }
    for (const wish of wishes) {
      const { arises, begin, patience }: Row = table[wish];
      if (arises && !arises()) this._asked.delete(wish);
      else if (arises && !this._asked.has(wish))
        this._asked.set(wish, { begin: begin!, patience: patience!, askedAt: now, freeSince: now });
      const asked = this._asked.get(wish);
      if (asked && this.consider(wish, asked)) return;
    }
  }

  /** Answers whether it has begun. */
  private consider(wish: Wish, asked: Asked): boolean {
    const now = timer.currTimer;
    if (table[wish].whiles.some((keeps) => keeps(asked))) asked.freeSince = now;
    else if (now >= asked.freeSince + asked.patience()) {
      this._asked.delete(wish);
      this.current = wish;
      try {
        asked.begin();
      } finally {
        this.current = undefined;
      }
      return true;
    }
    return false;
  }
}
