import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { UIManager } from '../../ui/UIManager';
import { anyWindow } from '../../ui/windows';
import type { SideTask } from '../../world/auto/AutoPlay';
import { openWindow } from './openWindow';

/** What a link's row says of its action. */
export type Params = readonly string[];
/** What is handed on: the row's further texts, then whatever the caller adds. */
export type Extras = readonly unknown[];

/** False when it was refused. */
type Action = (params: Params, extras: Extras, task?: SideTask) => boolean | void;

/** Map pixels from a person at which a walk ends. */
const STAND_OFF = 50;

/** A question, with the hint. */
const TIP_FIND = 17002;

const { model } = Global;

/** The words of links that only show something, whatever the player's character is at. */
export const showings = new Map<string, Action>([
  [GameEnum.OPEN, openWindow],
  [GameEnum.OPEN_MDR, ([name]) => UIManager.show(anyWindow(name))],
  [GameEnum.CLOSE, ([name]) => UIManager.hide(anyWindow(name))],
  [GameEnum.OPEN_RECHARGE_EX, () => model.user.showChargeWindow()],
  [GameEnum.GUIDE, ([id]) => model.guideManager.onTryShowGuide(Number(id))],
]);

/** Those that his character carries out. Nobody does so in the air. */
export const deeds = new Map<string, Action>([
  [GameEnum.USE_ITEM, useItem],
  [GameEnum.IN_COPY, enterCopy],
  [GameEnum.TRANSFER, transfer],
  [GameEnum.MOVE, ([mapId, ...tile]) => walk(mapId, tile)],
  [
    GameEnum.MOVE_KILL,
    ([mapId, x, y, id], _, task) => walk(mapId, [x, y], id, GameEnum.AUTO_MOVE_KILL, task),
  ],
  [GameEnum.MOVE_HUNT, () => model.systems.goHangUp()],
  [GameEnum.MOVE_TRANFER, walkToTransfer],
  [GameEnum.MOVE_NPC, walkToNpc],
  [GameEnum.MOVE_CAIJI, walkToPlant],
  [GameEnum.MOVE_FIND, find],
]);

/** Item, count, item, count … */
export function pairsOf(params: Params): [id: string, count: number][] {
  return params.flatMap((id, i) => (i % 2 ? [] : [[id, Number(params[i + 1])]]));
}

function useItem(params: Params) {
  const id = model.props.getFirstHavePropId(pairsOf(params));
  if (id) model.props.useProps(id);
}

function enterCopy([mapId]: Params, [window]: Extras): boolean {
  if (mapId === model.scene.currentMapID) return false;
  model.copyProxy.sendInCopyMap(mapId);
  if (window) UIManager.hide(anyWindow(String(window)));
  return true;
}

/**
 * Without a kind, by the table of transfers; with one, to a person by way of his transfer, or to the monsters or plants that
 * are named by the row, with their map and tile behind it.
 */
function transfer(params: Params, _: Extras, task?: SideTask) {
  const [id, kind, ...key] = params;
  if (!kind) {
    model.task.transferHandel(id, params);
    return;
  }
  const targetType = Number(kind);
  const npc = model.scene.npcVos[targetType === GameEnum.AUTO_MOVE_POS ? key.slice(0, 3).join(',') : key[0]];
  if (npc) {
    model.task.moveToNpc(npc, STAND_OFF, true);
  } else if (targetType === GameEnum.AUTO_MOVE_KILL || targetType === GameEnum.AUTO_MOVE_CAIJI) {
    const [targetMap, x, y] = key;
    const tile = { x: Number(x), y: Number(y) };
    model.autoPlay.startAutoMove({
      targetType,
      targetID: id,
      targetMap,
      ...tile,
      transfer: true,
      task,
    });
  }
}

function walkToTransfer([id, kind, targetId]: Params): boolean {
  const row = model.scene.transferData[id];
  return (
    !!row && (kind ? walk(row.mapID, row.poss[0], targetId, Number(kind)) : walk(row.mapID, row.poss[0]))
  );
}

function walkToNpc([id]: Params): boolean {
  const npc = model.scene.npcVos[id];
  return !!npc && walk(npc.map, npc.pos, id, GameEnum.AUTO_MOVE_USE);
}

function walkToPlant([id]: Params): boolean {
  const plant = model.scene.caijiTemplate[id];
  return !!plant && walk(plant.mapId, plant.pos, id, GameEnum.AUTO_MOVE_CAIJI);
}

/**
 * To the next of what he is to find himself. Whoever presses his task hears more of it, and is led there only if he wants
 * that. Nobody asks him because his hero goes on by himself, as behind a fight, though he may have pressed something just before.
 */
function find([hint, ...plants]: Params): boolean {
  const { autoPlay, taskProxy, tips, user } = model;
  if (!taskProxy.isLeftToHim) return walkToPlant([plants[user.userData?.taskData?.completedCount ?? 0]]);
  const isPressed = autoPlay.isAnswer && !autoPlay.wishes.current;
  if (isPressed) tips.showTip(TIP_FIND, (isToBeLed) => isToBeLed && taskProxy.giveUpSearch(), hint);
  return true;
}

function walk(
  mapId: string,
  [x, y]: readonly (string | number)[],
  targetId = '',
  kind: number = GameEnum.AUTO_MOVE_POS,
  task?: SideTask,
): boolean {
  return model.autoPlay.moveToTarget(mapId, Number(x), Number(y), targetId, kind, task);
}
