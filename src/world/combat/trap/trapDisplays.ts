/*
 * Shows a trap as one effect, as a field of effects or as a figure, behind one interface.
 * `trapDisplayOf` picks by `disType` and draws nothing yet; `show` does that later. `die` and
 * `remove` may both be called, in that order, or `remove` alone, even before `show`, so each
 * display forgets what it has already ended.
 */
import { Global } from '../../../core/Global';
import { GameMathUtils } from '../../../core/helpers/GameMathUtils';
import type { Place } from '../../../core/helpers/tiles';
import { timer } from '../../../kit/time/Timer';
import { ComponentConst } from '../../entity/ComponentConst';
import { EFFECT_FOLDER, SkillDisplayUtils } from '../display/SkillDisplayUtils';
import type { SkillEffect } from '../display/SkillEffect';
import { TrapDisplayType } from './TRAP_CONFIG';
import type { TrapVO } from './TrapVO';

/** The main display of a trap. It may never be shown: a trap can end while it waits. */
export interface TrapDisplay {
  /**
   * Gets the name of the top effect, which a figure ignores, as it plays its own motion.
   */
  show(effect: string): void;
  die(): void;
  /**
   * `isDead` keeps the closing effect from playing.
   */
  remove(isDead: boolean): void;
}

/** Effects are for the trap's owner alone; everybody sees a model. */
export function trapDisplayOf(trap: TrapVO, place: Place): TrapDisplay | undefined {
  if (trap.disType === TrapDisplayType.DIS_TYPE_MODEL) return model(trap, place);
  if (trap.ownerId !== Global.model.entityMgr.mainCharKey) return undefined;
  if (trap.disType === TrapDisplayType.DIS_TYPE_SINGLE) return single(trap, place);
  return trap.disType === TrapDisplayType.DIS_TYPE_TILE ? tiled(trap, place) : undefined;
}

const lay = (name: string, place: Place) =>
  SkillDisplayUtils.addSceneEffect(SkillDisplayUtils.createDisplayEffect(name), place);

function playOnce(name: string, place: Place, folder = '') {
  if (name) SkillDisplayUtils.addSceneEffectById(folder + name, place);
}

function single(trap: TrapVO, place: Place): TrapDisplay {
  let effect: SkillEffect | undefined;
  const end = () => {
    // After `die` with a delay of 1000, the effect stays for a second. It is forgotten below, so
    // the `remove` that follows doesn't cut that short.
    if (effect && trap.delayDeathRemove) timer.once(trap.delayDeathRemove, effect, effect.remove);
    else effect?.remove();
    effect = undefined;
  };
  return {
    show(name) {
      if (name) effect = lay(EFFECT_FOLDER + name, place);
    },
    die() {
      playOnce(trap.deathEffect, place, EFFECT_FOLDER);
      end();
    },
    remove(isDead) {
      if (!isDead) playOnce(trap.onDelEffect, place);
      end();
    },
  };
}

function tiled(trap: TrapVO, place: Place): TrapDisplay {
  const tiles: { at: Place; effect: SkillEffect }[] = [];
  return {
    show(name) {
      if (name) for (const at of tilesOf(trap, place)) tiles.push({ at, effect: lay(name, at) });
    },
    die() {
      // `splice(0)` empties the list as it hands it over, so a later `remove` finds nothing to end
      // twice.
      for (const { effect } of tiles.splice(0)) {
        playOnce(trap.deathEffect, place);
        effect.remove();
      }
    },
    remove(isDead) {
      for (const { at, effect } of tiles.splice(0)) {
        if (!isDead) playOnce(trap.onDelEffect, at);
        effect.remove();
      }
    },
  };
}

function* tilesOf({ rangePars, hitWidth, hitHeight, angle }: TrapVO, place: Place): Iterable<Place> {
  const [width = 0, height = 0] = rangePars?.[2]?.map(Number) ?? [];
  // A step of 0 would never get anywhere.
  const count = (size: number, step: number) => (step > 0 && size > step ? size / step : 1);
  // A quotient that isn't whole counts up: size 250 and step 100 give 2.5, so 0, 1 and 2 run. An
  // area of 300 × 200 with both steps 100 gives two rows of three, 250 and 350 pixels along, and
  // 0, 100 and 200 across.
  for (let i = 0; i < count(height, hitHeight); i++) {
    const along = GameMathUtils.getPostionByAngleDistance(place, angle, width / 2 + (i + 1) * hitWidth);
    for (let j = 0; j < count(width, hitWidth); j++) {
      yield GameMathUtils.getPostionByAngleDistance(along, angle + 90, j * hitHeight);
    }
  }
}

function model(trap: TrapVO, place: Place): TrapDisplay {
  const { entityMgr, world } = Global.model;
  const key = `trap_model_${trap.id}`;
  const play = (action: string) => {
    // Looked up anew each time, since the figure may never have been shown or may be gone already.
    const entity = entityMgr.getEntity(key);
    const [motion, endState] = action.split(',');
    if (entity) SkillDisplayUtils.playAnimation(entity, motion, Number(endState) || 0);
  };
  return {
    show() {
      // A figure of the same trap may still be fading away.
      entityMgr.safeRemoveEntity(key);
      const { positionComponent: position, renderComponent: render } = entityMgr.createEntity(key);
      position.needCheckView = false;
      position.moveTo(place.x, place.y);
      // It faces as the trap's owner does at this moment, or 0 if he isn't there.
      position.angle = entityMgr.getEntity(trap.ownerId)?.getComponent(ComponentConst.POSITION)?.angle ?? 0;
      render.initModelD(String(trap.modelId));
      world.addMovieDisplay(render.char);
      play(trap.modelAction);
    },
    // Only plays the motion; the figure stays until `remove`.
    die: () => play(trap.modelDeathAction),
    remove: () => entityMgr.getEntity(key)?.removedelay(0, true),
  };
}
