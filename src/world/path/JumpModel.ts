import { Global } from '../../core/Global';
import type { Place } from '../../core/helpers/tiles';
import { Single, single } from '../../core/single';
import { Trace } from '../../core/Trace';
import { MapModel } from '../map/MapModel';
import type { MapCfgPointVo } from '../scene/MapCfgClientVo';

/** A one-way link between two tiles of a map, and the only one between its path areas. */
export interface JumpVo {
  /** Keys of the two tiles, column first: "12_40". */
  readonly node: string;
  readonly nodeX: number;
  readonly nodeY: number;
  readonly nodeArea: number;
  readonly target: string;
  readonly targetX: number;
  readonly targetY: number;
  readonly targetArea: number;
  /** The motions of the jump. */
  readonly offset: string;
}

export const tileKey = (x: number, y: number) => `${x}_${y}`;

/** The jump points of the current map. */
export class JumpModel extends Single {
  static get instance(): JumpModel {
    return single(JumpModel);
  }

  /** In the order of their table. Of two with one start the later counts: no route may plan with the other. */
  jumps: readonly JumpVo[] = [];
  private readonly _byNode = new Map<string, JumpVo>();
  private readonly _byTarget = new Map<string, JumpVo>();

  /** Takes over a map whose grid has loaded. */
  createJump(mapID: string) {
    const rows = Global.model.scene.mapCfgPointArray.filter(({ mapId }) => mapId === mapID);
    this._byNode.clear();
    this._byTarget.clear();
    for (const jump of rows.map(jumpOf)) {
      this.warnOfFaults(jump, mapID);
      this._byNode.set(jump.node, jump);
      this._byTarget.set(jump.target, jump);
    }
    this.jumps = [...this._byNode.values()];
  }

  /** A faulty row is used all the same. */
  private warnOfFaults(jump: JumpVo, mapID: string) {
    const { node, nodeX, nodeY, target, targetX, targetY } = jump;
    if (jump.nodeArea < 0) Trace.warn(`跳点起点没在可走区域中:x${nodeX}y${nodeY} mapID:${mapID}`);
    if (jump.targetArea < 0) Trace.warn(`跳点落点没在可走区域中:x${targetX}y${targetY} mapID:${mapID}`);
    if (this._byNode.has(node)) Trace.warn(`重复起跳点:${node}`);
    if (this._byNode.has(target) || this._byTarget.has(node))
      Trace.warn(`跳点与目标点重合:node-${node} target:${target} mapID:${mapID}`);
  }

  isJump(tileX: number, tileY: number): boolean {
    return this._byNode.has(tileKey(tileX, tileY));
  }

  isJumpTarget(tileX: number, tileY: number): boolean {
    return this._byTarget.has(tileKey(tileX, tileY));
  }

  getJumpByNode(x: number, y: number): JumpVo | undefined {
    return this._byNode.get(tileKey(x, y));
  }

  getJumpByTarget(x: number, y: number): JumpVo | undefined {
    return this._byTarget.get(tileKey(x, y));
  }

  /** Those that start in a path area. */
  getJumpsByAreaID(areaId: number): readonly JumpVo[] {
    return this.jumps.filter(({ nodeArea }) => nodeArea === areaId);
  }

  /** The start of a jump on a tile, or next to it; only of one that lands on `landing`, if given. */
  getJumpPointKey(tileX: number, tileY: number, hasNear = true, landing?: Place): Place | undefined {
    const reach = hasNear ? 1 : 0;
    for (let x = tileX - reach; x <= tileX + reach; x++) {
      for (let y = tileY - reach; y <= tileY + reach; y++) {
        const jump = this.getJumpByNode(x, y);
        if (jump && (!landing || landsOn(jump, landing))) return { x, y };
      }
    }
    return undefined;
  }
}

export function landsOn({ targetX, targetY }: JumpVo, { x, y }: Place): boolean {
  return targetX === x && targetY === y;
}

function jumpOf({ startPosArr, endPosArr, jumpStr }: MapCfgPointVo): JumpVo {
  const [nodeX, nodeY] = startPosArr;
  const [targetX, targetY] = endPosArr;
  return {
    node: tileKey(nodeX, nodeY),
    nodeX,
    nodeY,
    nodeArea: areaOf(nodeX, nodeY),
    target: tileKey(targetX, targetY),
    targetX,
    targetY,
    targetArea: areaOf(targetX, targetY),
    offset: jumpStr,
  };
}

function areaOf(x: number, y: number): number {
  const map = MapModel.instance;
  return map.isInside(x, y) ? map.getTileArea(x, y) : -1;
}
