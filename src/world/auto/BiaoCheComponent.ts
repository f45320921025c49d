import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Place } from '../../core/helpers/tiles';
import { Component } from '../entity/Component';
import { SceneBiaoCheData } from '../entity/data/SceneBiaoCheData';
import { MapModel } from '../map/MapModel';
import { groundDistance } from './nodes/measures';

/** Tiles from a person to where neither a cart nor the player beside it hides him. The first free one is taken. */
const BESIDE = [
  [-3, 2],
  [3, 2],
  [-3, 0],
  [3, 0],
] as const;

/** Where the player's escort cart is bound for. On each map the cart is a new entity. Places are tiles. */
export class BiaoCheComponent extends Component {
  /** It has asked to go through a teleport. */
  isTransfering = false;
  /** It stands at its goal, with the player beside it. */
  isOver = false;
  targetMapId: string | undefined;
  targetPoint: Place | undefined;
  /** What is left of its way over this map; nothing until that is found. */
  movePath: Place[] | undefined;

  /** It goes to the person who takes carts of its quality. */
  initTargetInfo() {
    const { dataInfo } = this.entity;
    const cart =
      dataInfo instanceof SceneBiaoCheData ? contributions.escort?.cart(dataInfo.data.quality) : undefined;
    const npc = cart && Global.model.scene.npcVos[cart.submitNpc];
    if (!npc) return;
    this.targetMapId = npc.map;
    const [x, y] = npc.pos.map(Number);
    const [right, down] = BESIDE.find(([dx, dy]) => !MapModel.instance.isSolid(x + dx, y + dy)) ?? [0, 0];
    this.targetPoint = { x: x + right, y: y + down };
  }

  get isMainCharNear(): boolean {
    const player = Global.model.entityMgr.getMainChar();
    const tiles = contributions.escort?.reach() ?? 0;
    return !!player && groundDistance(player, this.entity) <= tiles * Global.GRID_WIDTH;
  }
}
