import type { DropItemData } from '#proto/common';
import { CS322_BatchPickItemSchema } from '#proto/item';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { getDis } from '../../core/helpers/tiles';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { DropAvatar } from './DropAvatar';
import { DropSet } from './DropSet';
import { gainOf, PickupManager } from './PickupManager';

/** Tiles by which one may miss what one taps. */
const FINGER = 2;

/** What lies on the ground of the current map. A drop goes only when the server says so, or with the map. */
export class DropManager extends Single {
  static get instace(): DropManager {
    return single(DropManager);
  }

  readonly allDrop = new Map<string, DropItemData>();
  /** Loot has fallen that is still to be fetched: tasks wait for it. Not for another's, which may lie for minutes. */
  isDrop = false;
  readonly dropSet = new DropSet();
  private readonly _sprites = new Map<string, DropAvatar>();

  addDrop(drops: readonly DropItemData[]) {
    for (const drop of drops) {
      if (this.allDrop.has(drop.id)) continue;
      this.allDrop.set(drop.id, drop);
      const sprite = DropAvatar.create();
      sprite.init(drop, this.addDropName);
      this._sprites.set(drop.id, Global.model.world.scene2d.lowSceneContainer.addChild(sprite));
      this.offer(drop);
    }
  }

  readonly addDropName = (id: string) => {
    const drop = this.allDrop.get(id);
    if (drop && this.isShowDropName(drop.itemId)) this.getSprite(id)?.showName();
  };

  getSprite(id: string): DropAvatar | undefined {
    return this._sprites.get(id);
  }

  /** Another's loot has become anybody's. */
  changeDropPermission(id: string) {
    const drop = this.allDrop.get(id);
    if (!drop) return;
    drop.pickup = true;
    this.offer(drop);
  }

  private offer(drop: DropItemData) {
    if (this.isCanPickUpDrop(drop.itemId)) PickupManager.instace.addDrop(drop.id, drop);
  }

  /** The player has changed what he wants, also of what lies there already. */
  refilter() {
    for (const drop of this.allDrop.values()) {
      if (this.isCanPickUpDrop(drop.itemId)) this.offer(drop);
      else PickupManager.instace.removeDrop(drop.id);
      const sprite = this.getSprite(drop.id);
      if (!this.isShowDropName(drop.itemId)) sprite?.hideName();
      else if (sprite?.visible) sprite.showName();
    }
  }

  isCanPickUpDrop(templateId: string): boolean {
    return this.dropSet.choiceFor(templateId).pick;
  }

  isShowDropName(templateId: string): boolean {
    return this.dropSet.choiceFor(templateId).name;
  }

  // Their end

  /** Takes one away, if it is there. */
  removeDrop(id: string) {
    if (!this.allDrop.delete(id)) return;
    this.removeSceneObj(id);
    PickupManager.instace.removeDrop(id);
    if (PickupManager.instace.hasNear) return;
    this.isDrop = false;
    MessageManager.event(EventEnum.CONTINUE_TASK);
  }

  removeSceneObj(id: string) {
    this._sprites.get(id)?.recovery();
    this._sprites.delete(id);
  }

  removeAll() {
    for (const id of this.allDrop.keys()) this.removeDrop(id);
  }

  // Picking up

  /**
   * Asks for what lies at the player's feet, when he comes to stand there by hand. What his filter leaves out he has to
   * step on.
   */
  tryPick(): boolean {
    const { autoPlay, entityMgr, props, tips } = Global.model;
    const position = entityMgr.getMainChar()?.positionComponent;
    if (!position || !this.allDrop.size) return false;
    if (autoPlay.myState !== GameEnum.HAND_CONTROL) return false;
    const isAtHisFeet = ({ endPoint, itemId }: DropItemData) => {
      if (!endPoint) return false;
      const distance = getDis(endPoint.x, endPoint.y, position.tile_x, position.tile_y);
      return distance <= (this.isCanPickUpDrop(itemId) ? FINGER : 0);
    };
    const all = [...this.allDrop.values()].filter(isAtHisFeet);
    const here = all.filter(({ pickup }) => pickup);
    const isUpon = ({ endPoint }: DropItemData) =>
      endPoint?.x === position.tile_x && endPoint.y === position.tile_y;
    if (!here.length && all.some(isUpon)) tips.showCommonTip('他人的战利品，暂时不能拾取');
    const fitting = here.filter((drop) => props.hasRoom([gainOf(drop)]));
    if (here.length && !fitting.length) props.showTipBagFull();
    this.tryPickUpDrops(fitting);
    return fitting.length > 0;
  }

  tryPickUpDrops(drops: readonly DropItemData[]) {
    for (const drop of drops) drop.dropCd = Math.max(drop.dropCd, Global.serverTime);
    if (drops.length) this.ask(drops.map(({ id }) => id));
  }

  /** Asks for one drop. */
  recovery(id: string) {
    this.ask([id]);
  }

  private ask(ids: string[]) {
    for (const id of ids) {
      this.getSprite(id)?.awaitAnswer();
      PickupManager.instace.putAside(id);
    }
    ClientSocket.send(CS322_BatchPickItemSchema, { id: ids });
  }
}
