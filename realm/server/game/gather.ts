import { ResultTypeEnum, SpriteTypeEnum } from '#proto/base';
import {
  CS651_CaijiStartSchema,
  CS652_CaijiEndSchema,
  CS653_CaijiBreakSchema,
  SC651_CaijiStartSchema,
  SC652_CaijiEndSchema,
  SC654_BroacastCaijiTargetSchema,
} from '#proto/caiji';
import { TaskStatusEnum } from '#proto/task';
import { GameEnum } from '../../../src/core/GameEnum';
import type { Place } from '../../../src/core/helpers/tiles';
import { goalOf } from '../../../src/core/tasks/Goal';
import { TaskConditionType } from '../../../src/core/tasks/TaskConditionType';
import { userTables } from '../../../src/modules/user/tables';
import type { CaijiVo } from '../../../src/world/scene/CaijiVo';
import { sceneTables } from '../../../src/world/scene/tables';
import { gatherables, type Gatherable as Kind } from '../../content/tables/tasks/gatherables';
import { type Look, remains } from '../../content/tables/tasks/remains';
import { story } from '../../content/tables/tasks/story';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { deeds } from '../rules/tasks';
import { isNear } from '../scene/isNear';
import { tileOf, tilesBetween } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import type { SceneMap } from '../scene/SceneMap';
import { Sprite, type SpriteInfo } from '../scene/Sprite';
import { rowsOf } from '../tables';

/** Milliseconds by which two clocks may differ over one gather. */
const LEEWAY = 300;
const { SUCCESS, FAILURE } = ResultTypeEnum;
const { MOVE_CAIJI, MOVE_FIND } = GameEnum;

declare module '../rules/deeds' {
  interface Deeds {
    gather: { templateId: string };
  }
}

let sought: Set<string> | undefined;
/** A search, or a chapter that he may not know yet, is about it. */
function isSought(id: string): boolean {
  const searches = () =>
    Object.values(rowsOf(userTables.taskVos)).filter(
      ({ link1, sortID }) => link1 === MOVE_FIND || (link1 === MOVE_CAIJI && sortID > story.length),
    );
  sought ??= new Set(searches().flatMap(({ linkpars1 }) => linkpars1));
  return sought.has(id);
}

/** The player's task is about it. */
const isAskedOf = ({ state }: Player, id: string) =>
  !!rowsOf(userTables.taskVos)[state.taskData?.id ?? '']?.linkpars1.includes(id);

/** The spots where he has gathered today, the newest at the end. What a search has had him find stays found until its reward. */
const gathered = (player: Player) =>
  player.daily<string[]>('gathered', (_, newest = []) =>
    player.state.taskData?.status !== TaskStatusEnum.SUBMIT
      ? newest.filter((spot) => isAskedOf(player, kindOf(spot)))
      : [],
  );
const kindOf = (spot: string) => spot.split('/')[0];

/**
 * What he has gathered is gone for him alone, and for the day. Of what his task asks for that is only what counts for it: it
 * begins with all of it, and where he has to begin anew, so does that.
 */
function hasGathered(player: Player, spot: string): boolean {
  const all = gathered(player);
  if (!all.includes(spot) || !isAskedOf(player, kindOf(spot))) return all.includes(spot);
  const found = all.filter((one) => isAskedOf(player, kindOf(one)));
  return found.length - found.indexOf(spot) <= player.state.taskData!.completedCount;
}

/** There is always more: once he has had the last of a kind, the others have grown again. */
function take(player: Player, { spot, kind }: Gatherable) {
  const all = gathered(player);
  const others = all.filter((one) => one !== spot);
  const ofOtherKinds = others.filter((one) => kindOf(one) !== kind.id);
  const isLast = others.length - ofOtherKinds.length === kind.spots.length - 1;
  all.splice(0, Infinity, ...(isLast ? ofOtherKinds : others), spot);
}

let lastId = 0;

abstract class Thing extends Sprite {
  readonly id = `g${++lastId}`;
  readonly speed = 0;

  protected describeAs(templateId: string, name: string, direction = 0): SpriteInfo {
    const commonData = { ...this.place, id: this.id, name };
    return { type: SpriteTypeEnum.COLLECTION, monsterData: { templateId, commonData, direction } };
  }
}

export class Gatherable extends Thing {
  readonly template: CaijiVo;
  /** Its name among all. */
  readonly spot: string;

  constructor(
    readonly kind: Kind,
    place: number,
    tile: Place,
  ) {
    super();
    this.template = rowsOf(sceneTables.caijiTemplate)[kind.id];
    this.spot = `${kind.id}/${place}`;
    this.stand(tile);
  }

  /** What is to be found is hidden from everybody else. */
  override isThereFor(player: Player): boolean {
    const { id } = this.kind;
    if (hasGathered(player, this.spot)) return remains[id] === 'same';
    return !isSought(id) || isAskedOf(player, id);
  }

  describe(): SpriteInfo {
    return this.describeAs(this.kind.id, this.kind.name, this.kind.faces);
  }
}

/** What stands there instead, for who has done what he came for. */
class Trace extends Thing {
  constructor(
    private readonly _of: Gatherable,
    private readonly _look: Look,
  ) {
    super();
    this.stand(_of.tile);
  }

  override isThereFor(player: Player): boolean {
    return hasGathered(player, this._of.spot);
  }

  describe(): SpriteInfo {
    return this.describeAs(this._look.as, this._look.name);
  }
}

const sown = new WeakSet<SceneMap>();

/** A map gets its gatherables when the first player comes. */
export function arrived(_player: Player, map: SceneMap) {
  if (sown.has(map)) return;
  sown.add(map);
  for (const kind of Object.values<Kind>(gatherables)) {
    if (kind.mapId !== map.facts.id) continue;
    const look = remains[kind.id];
    kind.spots.forEach((spot, i) => {
      const plant = map.add(new Gatherable(kind, i, map.ground.nearest(tileOf(spot))));
      if (look && look !== 'same') map.add(new Trace(plant, look));
    });
  }
}

/** Tiles from what he has come for. */
const AT_IT = 4;

export function gathers(player: Player): boolean {
  const traveller = sceneOf(player).travellerOf(player);
  if (!traveller || player.state.taskData?.status !== TaskStatusEnum.ACCEPTED) return false;
  for (const one of traveller.map.sprites.values()) {
    const isHis = one instanceof Gatherable && isAskedOf(player, one.template.id);
    if (isHis && tilesBetween(one.tile, traveller.tile) <= AT_IT) return true;
  }
  return false;
}

/** What he looks for in their order has something to say only in its turn: its words tell that it was right. */
function isOutOfTurn({ state: { taskData } }: Player, id: string): boolean {
  const row = rowsOf(userTables.taskVos)[taskData?.id ?? ''];
  if (row?.conditiontype !== TaskConditionType.FIND || taskData!.status !== TaskStatusEnum.ACCEPTED)
    return false;
  const all = goalOf(row.conditiontype, row.conditionpars).subject.split(',');
  return all.some((some) => isOf(some, id)) && !isOf(all[taskData!.completedCount], id);
}

const workOf = (player: Player) => player.visit<{ id?: string; endTime?: number }>('gather', () => ({}));

/** One that the player can work on now. */
function withinReach(player: Player, id: string): Gatherable | undefined {
  const map = sceneOf(player).travellerOf(player)?.map;
  const sprite = map?.sprites.get(id);
  if (!map || !(sprite instanceof Gatherable) || player.common.death || !sprite.isThereFor(player))
    return undefined;
  return isNear(player, map.facts.id, sprite.tile) ? sprite : undefined;
}

export const messages = [
  on(CS651_CaijiStartSchema, (player, { id }) => {
    const plant = withinReach(player, id);
    if (!plant) return player.send(SC651_CaijiStartSchema, { result: FAILURE, id });
    const { id: templateId, time } = plant.template;
    Object.assign(workOf(player), { id, endTime: player.game.now() + time - LEEWAY });
    player.send(SC651_CaijiStartSchema, { result: SUCCESS, id, templateId });
    const traveller = sceneOf(player).travellerOf(player)!;
    for (const watcher of traveller.map.watchers(traveller))
      watcher.player.send(SC654_BroacastCaijiTargetSchema, { id, templateId, targetId: player.id, time });
  }),

  on(CS653_CaijiBreakSchema, (player) => void delete workOf(player).id),

  on(CS652_CaijiEndSchema, (player, { id }) => {
    const work = workOf(player);
    const plant = withinReach(player, id);
    const isDone = plant && work.id === id && player.game.now() >= (work.endTime ?? Infinity);
    if (work.id === id) delete work.id;
    player.send(SC652_CaijiEndSchema, {
      result: isDone ? SUCCESS : FAILURE,
      id,
      templateId: plant && isOutOfTurn(player, plant.template.id) ? '' : plant?.template.id,
    });
    if (!isDone) return;
    take(player, plant);
    const traveller = sceneOf(player).travellerOf(player)!;
    const look = () => traveller.map.look(traveller);
    // At once, or his client would set out for it again.
    look();
    did(player, { kind: 'gather', templateId: plant.template.id });
    look();
  }),
];

/** One place in what he looks for may be taken by any of several. */
const isOf = (some: string | undefined, id: string) => !!some?.split('|').includes(id);

/** By how much one brings him nearer who looks for several in their order: after a wrong one he begins anew. */
function inTurn(templateId: string, all: readonly string[], before: number): number {
  if (isOf(all[before], templateId)) return 1;
  return all.some((some) => isOf(some, templateId)) ? Number(isOf(all[0], templateId)) - before : 0;
}

export const goals: Feature['goals'] = {
  [TaskConditionType.GATHER]: deeds('gather', ({ templateId }) => [templateId, 1]),
  [TaskConditionType.FIND]: {
    counts: (deed, subject, before) =>
      deed.kind === 'gather' ? inTurn(deed.templateId, subject.split(','), before) : 0,
  },
};
