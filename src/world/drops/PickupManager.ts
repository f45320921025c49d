import type { DropItemData } from '#proto/common';
import { Global } from '../../core/Global';
import { removeFrom } from '../../core/helpers/lists';
import type { Load } from '../../core/helpers/room';
import { getDis, type Place } from '../../core/helpers/tiles';
import { Single, single } from '../../core/single';
import { timer } from '../../kit/time/Timer';
import { ANSWER_TIME } from './DropAvatar';

/** Who goes for a drop: the slots of `selectDropIDS`. */
export const Picker = { PLAYER: 0, ELF: 1 } as const;
type Picker = (typeof Picker)[keyof typeof Picker];

/** Tiles: half of what the player sees of the map from side to side. */
const SIGHT = 16;

interface Wanted {
  readonly gain: Load;
  readonly tile: Place;
  /** How often it was put aside, and until when. */
  tries: number;
  asideUntil: number;
}

/** What a drop brings into the bag: items from the ground are bound. */
export const gainOf = ({ itemId: id, count }: DropItemData): Load => ({ id, count: count || 1, bind: true });

/** The player sees that tile of his map, or nearly. */
export function isInSight({ x, y }: Place): boolean {
  const player = Global.model.entityMgr.getMainChar()?.positionComponent;
  return !!player && getDis(player.tile_x, player.tile_y, x, y) < SIGHT;
}

const fits = ({ gain }: Wanted) => Global.model.props.hasRoom([gain]);
/** Nobody leaves the task and the fight for what the player has long passed, or what a stranger has left behind. */
const isWithinHisMeans = (wanted: Wanted) => isInSight(wanted.tile) && fits(wanted);

/** The drops that automatic play is to fetch, and who goes for which. */
export class PickupManager extends Single {
  static get instace(): PickupManager {
    return single(PickupManager);
  }

  /** In the order in which they became the player's. */
  readonly dropIDS: string[] = [];
  private readonly _wanted = new Map<string, Wanted>();

  /** For a drop that has passed the filter. */
  addDrop(id: string, drop: DropItemData) {
    const { pickup, endPoint } = drop;
    if (!pickup || !endPoint || this._wanted.has(id)) return;
    this._wanted.set(id, { gain: gainOf(drop), tile: endPoint, tries: 0, asideUntil: 0 });
    this.dropIDS.push(id);
  }

  removeDrop(id: string) {
    if (this._wanted.delete(id)) removeFrom(this.dropIDS, id);
    for (const picker of Object.values(Picker)) if (this.chosenBy(picker) === id) this.release(picker);
  }

  /** It was asked for, or can't be reached: nobody goes for it for a while, and each time for twice as long. */
  putAside(id: string) {
    const wanted = this._wanted.get(id);
    if (wanted) wanted.asideUntil = timer.currTimer + ANSWER_TIME * 2 ** ++wanted.tries;
  }

  /** There is something that the player would go for, now or after others, and has room for. */
  get hasNear(): boolean {
    for (const wanted of this._wanted.values()) if (isWithinHisMeans(wanted)) return true;
    return false;
  }

  /** He sees something that he would have, were his bag not too full for it. */
  get lacksRoom(): boolean {
    for (const wanted of this._wanted.values()) if (isInSight(wanted.tile) && !fits(wanted)) return true;
    return false;
  }

  /** It can be had now. */
  isFetchable(id: string): boolean {
    const wanted = this._wanted.get(id);
    return !!wanted && timer.currTimer >= wanted.asideUntil && isWithinHisMeans(wanted);
  }

  /** The nearest that nobody goes for and the bag has room for; of equals, the earlier one. */
  findCanPickup(isForElf = false): string | undefined {
    const { entityMgr, scene } = Global.model;
    const from = isForElf
      ? entityMgr.getMainElvesChar()?.dataInfo
      : entityMgr.getMainChar()?.positionComponent;
    if (!from) return undefined;
    let nearest: string | undefined;
    let least = Infinity;
    for (const [id, { tile }] of this._wanted) {
      const distance = getDis(from.tile_x, from.tile_y, tile.x, tile.y);
      if (distance >= least || scene.selectDropIDS.includes(id) || !this.isFetchable(id)) continue;
      nearest = id;
      least = distance;
    }
    return nearest;
  }

  /** Keeps the nearest free drop for one of the two. False when there is none. */
  choose(picker: Picker): boolean {
    const id = this.findCanPickup(picker === Picker.ELF);
    Global.model.scene.selectDropIDS[picker] = id ?? '';
    return !!id;
  }

  /** Empty for none. */
  chosenBy(picker: Picker): string {
    return Global.model.scene.selectDropIDS[picker] ?? '';
  }

  release(picker: Picker) {
    Global.model.scene.selectDropIDS[picker] = '';
  }
}
