import { Global } from '../../../core/Global';
import { timer } from '../../../kit/time/Timer';
import { LoadManager } from '../../../kv3d/res/LoadManager';
import { EntityType } from '../EntityType';
import type { GameEntity } from '../GameEntity';

export type FigurePart = 'body' | 'weapon' | 'wing' | 'mount';
type Looks = Partial<Record<FigurePart, () => void>>;

/** How each figure that waits is to be dressed. */
let waiting = new Map<GameEntity, Looks>();
let isHeroAlone = false;
/** What comes after everybody. */
let rest: (() => void)[] = [];

/**
 * From here on the figures of all others wait: the engine fetches its files in the order asked, and who comes into a
 * map wants to see himself first.
 */
export function putHeroFirst() {
  isHeroAlone = true;
  timer.clear(null, bringNext);
}

/** The map is seen, with the player on it: the others come, the nearest first. */
export function letOthersCome() {
  isHeroAlone = false;
  const place = Global.model.entityMgr.getMainChar()?.positionComponent;
  const distance = ({ positionComponent: { pixel_x, pixel_y } }: GameEntity) =>
    place ? Math.hypot(pixel_x - place.pixel_x, pixel_y - place.pixel_y) : 0;
  waiting = new Map([...waiting].sort(([a], [b]) => distance(a) - distance(b)));
  timer.frameLoop(1, null, bringNext);
}

/** Asked for all at once, everybody's pictures would come behind everybody's bodies, and nobody be seen for long. */
function bringNext() {
  const files = LoadManager.getInstance();
  for (const [entity, looks] of waiting) {
    if (!files.isFree) return;
    waiting.delete(entity);
    for (const show of Object.values(looks)) show();
  }
  if (!files.isFree) return;
  timer.clear(null, bringNext);
  const last = rest;
  rest = [];
  for (const load of last) load();
}

/**
 * Dresses a figure when its turn has come; of each part only the last call counts. Nobody waits for the player, nor for
 * monsters: they bite.
 */
export function afterHero(entity: GameEntity, part: FigurePart, show: () => void) {
  const looks = waiting.get(entity);
  if (looks) looks[part] = show;
  else if (isHeroAlone && !entity.isMain && entity.entityType !== EntityType.MONSTER)
    waiting.set(entity, { [part]: show });
  else show();
}

/** Loads what nobody sees yet, once everybody is there. */
export function afterOthers(load: () => void) {
  rest.push(load);
  if (!isHeroAlone) timer.frameLoop(1, null, bringNext);
}

/** It will not be needed any more. */
export function forget(entity: GameEntity) {
  waiting.delete(entity);
}
