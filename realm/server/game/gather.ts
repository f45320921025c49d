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
import { TaskConditionType } from '../../../src/core/tasks/TaskConditionType';
import { userTables } from '../../../src/modules/user/tables';
import type { CaijiVo } from '../../../src/world/scene/CaijiVo';
import { sceneTables } from '../../../src/world/scene/tables';
import { gatherables, type Gatherable as Kind } from '../../content/tables/tasks/gatherables';
import { story } from '../../content/tables/tasks/story';
import { type Feature, on } from '../feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { deeds } from '../rules/tasks';
import { isNear } from '../scene/isNear';
import { tileOf, tilesBetween } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import type { SceneMap } from '../scene/SceneMap';
import { Sprite, type SpriteInfo } from '../scene/Sprite';
import { rowsOf } from '../tables';

/** Milliseconds until what was gathered is there again, and by which two clocks may differ over one gather. */
const REGROWTH = 5000;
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

let lastId = 0;

/** Whoever is done first has it. */
export class Gatherable extends Sprite {
  readonly id = `g${++lastId}`;
  readonly speed = 0;

  constructor(
    readonly template: CaijiVo,
    tile: Place,
  ) {
    super();
    this.stand(tile);
  }

  /** What is to be found is hidden from everybody else. */
  override isThereFor(player: Player): boolean {
    const { id } = this.template;
    return !isSought(id) || isAskedOf(player, id);
  }

  describe(): SpriteInfo {
    const { id: templateId, name, mapId } = this.template;
    const commonData = { ...this.place, id: this.id, mapId, name };
    return { type: SpriteTypeEnum.COLLECTION, monsterData: { templateId, commonData } };
  }
}

const sown = new WeakSet<SceneMap>();

/** A map gets its gatherables when the first player comes. */
export function arrived(_player: Player, map: SceneMap) {
  if (sown.has(map)) return;
  sown.add(map);
  for (const { id, mapId, spots } of Object.values<Kind>(gatherables)) {
    if (mapId !== map.facts.id) continue;
    const template = rowsOf(sceneTables.caijiTemplate)[id];
    for (const spot of spots) map.add(new Gatherable(template, map.ground.nearest(tileOf(spot))));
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

const workOf = (player: Player) => player.visit<{ id?: string; endTime?: number }>('gather', () => ({}));

/** One that the player can work on now. */
function withinReach(player: Player, id: string): Gatherable | undefined {
  const map = sceneOf(player).travellerOf(player)?.map;
  const sprite = map?.sprites.get(id);
  if (!map || !(sprite instanceof Gatherable) || player.common.death) return undefined;
  return isNear(player, map.facts.id, sprite.tile) ? sprite : undefined;
}

function harvest(game: GameServer, map: SceneMap, plant: Gatherable) {
  map.remove(plant);
  // At once, or a client would set out for it again.
  for (const watcher of map.watchers(plant)) map.look(watcher);
  game.clock.after(REGROWTH, () => map.add(new Gatherable(plant.template, plant.tile)));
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
      templateId: plant?.template.id,
    });
    if (!isDone) return;
    harvest(player.game, sceneOf(player).travellerOf(player)!.map, plant);
    did(player, { kind: 'gather', templateId: plant.template.id });
  }),
];

/** By how much one brings him nearer who looks for several in their order: after a wrong one he begins anew. */
function inTurn(templateId: string, all: readonly string[], before: number): number {
  const isOf = (some?: string) => !!some?.split('|').includes(templateId);
  if (isOf(all[before])) return 1;
  return all.some(isOf) ? Number(isOf(all[0])) - before : 0;
}

export const goals: Feature['goals'] = {
  [TaskConditionType.GATHER]: deeds('gather', ({ templateId }) => [templateId, 1]),
  [TaskConditionType.FIND]: {
    counts: (deed, subject, before) =>
      deed.kind === 'gather' ? inTurn(deed.templateId, subject.split(','), before) : 0,
  },
};
