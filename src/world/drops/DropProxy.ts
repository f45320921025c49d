/*
 * Takes four server messages about drops to the DropManager and picks the sound of a fall. Lists
 * of drops count only for the current map. A removal or a change of permission carries just an id,
 * and DropManager passes over ids it doesn't hold. The listeners are set in the constructor, so
 * the proxy has to be made before such messages can have an effect.
 */
import {
  type DropItemData,
  type SC301_BroadcastDropItem,
  SC301_BroadcastDropItemSchema,
  type SC302_InitDropItems,
  SC302_InitDropItemsSchema,
} from '#proto/common';
import { SC306_RemoveDropItemSchema, SC324_ChangePermissionSchema } from '#proto/item';
import { Global } from '../../core/Global';
import { ConfigModel } from '../../core/helpers/ConfigModel';
import { PropTypeEnum } from '../../core/PropTypeEnum';
import { Single, single } from '../../core/single';
import { Trace } from '../../core/Trace';
import { timer } from '../../kit/time/Timer';
import { ClientSocket } from '../../net/ClientSocket';
import { DropManager } from './DropManager';
import { isInSight, PickupManager } from './PickupManager';

/** The sound of what falls: of several drops the last in this list is heard. */
const SOUNDS = { plain: 'opt_5', money: 'opt_10', equipment: 'opt_15', shining: 'opt_8' };
/** Milliseconds until the drops show. */
const SOUND_DELAY = 500;

/** What the server tells of drops. */
export class DropProxy extends Single {
  static get instance(): DropProxy {
    return single(DropProxy);
  }

  constructor() {
    super();
    const drops = DropManager.instace;
    ClientSocket.listen(SC302_InitDropItemsSchema, this, this.initDropRspd);
    ClientSocket.listen(SC301_BroadcastDropItemSchema, this, this.dropRspd);
    ClientSocket.listen(SC324_ChangePermissionSchema, this, ({ id }) => drops.changeDropPermission(id));
    ClientSocket.listen(SC306_RemoveDropItemSchema, this, ({ id }) => drops.removeDrop(id));
  }

  /**
   * What already lies there when it is told of makes no sound and leaves `isDrop` as it was.
   */
  private initDropRspd({ mapId, item }: SC302_InitDropItems) {
    if (isHere(mapId)) DropManager.instace.addDrop(item);
  }

  private dropRspd({ mapId, item, pickup }: SC301_BroadcastDropItem) {
    if (!isHere(mapId) || !item.length) return;
    const drops = DropManager.instace;
    // The message holds one `pickup` for all its drops. It must be on them before `addDrop`, since
    // PickupManager turns away a drop without it and would not fetch it.
    for (const drop of item) drop.pickup = pickup;
    // All who are on the map are told.
    const sounds = item.filter(({ endPoint }) => endPoint && isInSight(endPoint)).map(soundOf);
    // With coins and a sword in sight, `sounds` holds 'opt_10' and 'opt_15', and the sword's is
    // played. With nothing in sight there is no sound.
    const sound = Object.values(SOUNDS).findLast((one) => sounds.includes(one));
    if (sound) timer.once(SOUND_DELAY, this, () => ConfigModel.playGameSound(sound));
    drops.addDrop(item);
    // Read after `addDrop`, which has offered the new drops to PickupManager. Earlier loot that is
    // still wanted counts too.
    drops.isDrop = PickupManager.instace.hasNear;
  }
}

function isHere(mapId: string): boolean {
  const isCurrent = mapId === Global.model.scene.currentMapID;
  if (!isCurrent) Trace.warn('掉落物不在当前地图!!!');
  return isCurrent;
}

/**
 * The order decides: a piece of equipment with a `dropEffect` sounds as shining, not as equipment.
 */
function soundOf({ itemId }: DropItemData): string {
  const { props } = Global.model;
  if (props.getPropVoByID(itemId)?.dropEffect) return SOUNDS.shining;
  if (props.getEquipVoById(itemId)) return SOUNDS.equipment;
  return props.getItemVoById(itemId)?.subType === PropTypeEnum.GOLD ? SOUNDS.money : SOUNDS.plain;
}
