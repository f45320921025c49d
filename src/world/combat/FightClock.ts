import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { GameMathUtils } from '../../core/helpers/GameMathUtils';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { isBossKind } from '../entity/data/SceneMonsterData';
import { EntityType } from '../entity/EntityType';
import type { GameEntity } from '../entity/GameEntity';
import { type Mark, MarkedGround } from './targets/MarkedGround';
import { PKRelationManager } from './targets/PKRelationManager';

/** So long after the last blow, given or taken, nobody strikes any more. */
const CALM = 4 * SECOND;
/** But while the foe lives and is near, the player may only have stepped back. */
const BREATHER = 12 * SECOND;
/** Map pixels. */
const NEAR = 600;
/** Map pixels beside marked ground within which the blow is meant for him. */
const BESIDE = 100;

/** Whether the player is in a fight. Until it ends nobody leads him away, and what comes up by itself waits. */
export class FightClock extends Single {
  static get instance(): FightClock {
    return single(FightClock);
  }

  private _blowAt = -Infinity;
  /** The monsters that he has exchanged blows with, and when; the last one at the end. */
  private readonly _foes = new Map<string, number>();

  constructor() {
    super();
    MessageManager.on(EventEnum.MAIN_CHAR_FIGHTS, this, () => this.expect(timer.now()));
    MessageManager.on(EventEnum.MAIN_CHAR_ATTACKED, this, this.meet);
    // Late though the blow may be, and though it may miss him.
    MessageManager.on(EventEnum.GROUND_MARKED, this, () => {
      const mark = markBeside();
      if (!mark) return;
      this.expect(mark.until);
      const { entityMgr, scene, selection } = Global.model;
      const caster = entityMgr.getEntity(mark.by);
      // He is to know at once from whom he has to run.
      if (caster && isBoss(caster) && !selection.selectEntity) scene.setSelObj(0, mark.by);
    });
  }

  get isOn(): boolean {
    return this.isFierce || !!this.lastFoe(BREATHER);
  }

  /** Blows are falling, or about to. */
  get isFierce(): boolean {
    return timer.now() < this._blowAt + CALM;
  }

  /** A boss is upon him, or has marked ground beside him: he must see where he can go, and get there by a tap. */
  get isWithBoss(): boolean {
    return !!this.lastFoe(BREATHER, isBoss) || !!markBeside();
  }

  /** Where he is about to be struck. */
  get mark(): Mark | undefined {
    return markBeside();
  }

  /** Who is upon him now; of several, the one that the player has chosen, else that of the last blow. Not who has gone home since. */
  get foe(): GameEntity | undefined {
    return this.lastFoe(CALM);
  }

  /** They have exchanged blows, and may do so again at any moment. */
  hasMet({ key }: GameEntity): boolean {
    const at = this._foes.get(key);
    return at !== undefined && timer.now() < at + BREATHER;
  }

  private lastFoe(since: number, isMeant?: (foe: GameEntity) => boolean): GameEntity | undefined {
    const { entityMgr, selection } = Global.model;
    const player = entityMgr.getMainChar();
    if (!player || player.dataInfo?.death) return undefined;
    let last: GameEntity | undefined;
    for (const [key, at] of this._foes) {
      const foe = timer.now() < at + since ? entityMgr.getEntity(key) : undefined;
      if (!foe || !isUpon(player, foe) || isMeant?.(foe) === false) continue;
      if (foe === selection.selectEntity) return foe;
      last = foe;
    }
    return last;
  }

  /** A blow has reached somebody. The player's pet begins no fight of his, but keeps it up. */
  strike(caster: GameEntity | undefined, { entityType, key }: GameEntity) {
    if (entityType !== EntityType.MONSTER) return;
    if (caster?.isMain || (caster?.isMainPet && this._foes.has(key))) this.meet(key);
  }

  private meet(monsterId: string) {
    const now = timer.now();
    this.expect(now);
    for (const [key, at] of this._foes) if (key === monsterId || now >= at + BREATHER) this._foes.delete(key);
    this._foes.set(monsterId, now);
  }

  private expect(blowAt: number) {
    this._blowAt = Math.max(this._blowAt, blowAt);
  }
}

const isBoss = ({ dataInfo }: GameEntity) => isBossKind(dataInfo?.templateId);

function markBeside(): Mark | undefined {
  const player = Global.model.entityMgr.getMainChar();
  return player && MarkedGround.instance.near(player.positionComponent, BESIDE);
}

function isUpon(player: GameEntity, foe: GameEntity): boolean {
  return (
    !foe.dataInfo?.death &&
    PKRelationManager.getPKRealtionAI(foe) === PKRelationManager.ENEMY &&
    GameMathUtils.get3dDistanceFromTowPixelPoint(player.positionComponent, foe.positionComponent) < NEAR
  );
}
