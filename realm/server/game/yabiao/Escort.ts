import { SC159_NoticeToLeaveSchema } from '#proto/common';
import { SC713_GetYabiaoInfoSchema, SC717_AutoYabiaoInfoSchema, TaskStatusEnum } from '#proto/task';
import { ActivityIds } from '../../../../src/core/ActivityIds';
import { readEntries } from '../../../../src/core/helpers/goods';
import type { Place } from '../../../../src/core/helpers/tiles';
import { yabiaoTables, type YabiaoTempVo } from '../../../../src/modules/yabiao/tables';
import { payOf } from '../../../../src/modules/yabiao/terms';
import { sceneTables } from '../../../../src/world/scene/tables';
import { tell } from '../../amounts';
import type { Fighter } from '../../combat/Fighter';
import { fighterOf } from '../../combat/PlayerFighter';
import type { Player } from '../../Player';
import { did } from '../../rules/deeds';
import { chance } from '../../rules/draws';
import { award, post } from '../../rules/post';
import { runningSection } from '../../rules/schedules';
import { fortuneOf } from '../../rules/windfalls';
import { sceneOf } from '../../scene/Scene';
import { rowsOf } from '../../tables';
import { Ambush } from '../yabiao/Ambush';
import { Cart } from '../yabiao/Cart';

const Tip = { TIME_UP: 22_101, ROBBERS: 22_107, ROBBED: 22_108, SAVED: 22_109 };
const FIRST_QUALITY = 1;
/** Tiles from whom it is for within which a cart that stands has arrived: it halts beside him. */
const AT_GOAL = 5;
/** Most carts are held up once, so many map pixels into the land of their goal, if that is still some tiles away. */
const AMBUSH = { odds: 0.75, road: 700, before: 15 };
/** Percent of its load that each robber takes who gets away. */
const BOOTY = 10;

interface Kept {
  quality: number;
  /** The escort under way, and where its cart was put last. Once that has arrived, it is paid for whatever comes. */
  trip?: {
    startTime: number;
    mapId: string;
    tile: Place;
    /** See `Cart.road`. */
    road?: number;
    hasArrived?: boolean;
    /** Robbers lie in wait for it, or hold it. */
    isAwaited?: boolean;
    /** The percentage of the cart's load that robbers have taken. */
    lost?: number;
  };
}

export function placeOf(npcId: string) {
  const { map, pos } = rowsOf(sceneTables.npcVos)[npcId];
  return { mapId: map, tile: { x: Number(pos[0]), y: Number(pos[1]) } };
}

export const escortConfig = () => rowsOf(yabiaoTables.configRows)[0];

export const escortOf = (player: Player) => player.visit('escort', () => new Escort(player));

/** A player's escorts: the quality of his cart, how many he has left, and the one under way. */
export class Escort {
  /** On the map while he plays and an escort is under way. */
  cart: Cart | undefined;
  private _ambush: Ambush | undefined;

  constructor(private readonly _player: Player) {}

  private get kept() {
    return this._player.keep<Kept>('escort', () => ({ quality: FIRST_QUALITY }));
  }

  private get today() {
    return this._player.daily<{ started: number; hasDelivered?: boolean }>('escort', () => ({ started: 0 }));
  }

  get left(): number {
    return escortConfig().totalCount - this.today.started;
  }

  /** He can bring a cart home today, or has done so. */
  get isPossible(): boolean {
    const { hasDelivered } = this.today;
    return (
      !!hasDelivered ||
      !!this.kept.trip ||
      (this.left > 0 && !!runningSection(this._player.game, ActivityIds.ESCORT))
    );
  }

  get row(): YabiaoTempVo {
    const rows = rowsOf(yabiaoTables.yabiaoArrs);
    return rows[this.kept.quality - 1] ?? rows[0];
  }

  set quality(value: number) {
    this.kept.quality = value;
  }

  show() {
    const { trip } = this.kept;
    this._player.send(SC713_GetYabiaoInfoSchema, {
      quality: this.row.quality,
      count: this.left,
      startTime: trip?.startTime,
      status: trip ? TaskStatusEnum.ACCEPTED : TaskStatusEnum.NONE,
      lost: trip?.lost,
      held: !!this._ambush,
    });
  }

  showPlace() {
    const { cart } = this;
    if (cart) this._player.send(SC717_AutoYabiaoInfoSchema, { mapId: cart.map.facts.id, ...cart.tile });
  }

  start(mapId: string, tile: Place) {
    this.today.started++;
    const { game } = this._player;
    const isAwaited = chance(game) < AMBUSH.odds * fortuneOf(this._player).factor;
    this.kept.trip = { startTime: game.now(), mapId, tile, isAwaited };
    this.resume();
  }

  /** Puts the cart where it was left, and runs its time; that goes on while he is away. */
  resume() {
    const { trip } = this.kept;
    if (!trip) return;
    const { game } = this._player;
    const limit = trip.startTime + this.row.lasts;
    if (limit <= game.now()) return this.timeUp();
    this.putCart(trip.mapId, trip.tile, trip.road);
    this._player.setAlarm('escort', limit, () => this.timeUp());
  }

  /** Its owner is as near as his client wants him before the cart moves. */
  get isLed(): boolean {
    const owner = sceneOf(this._player).travellerOf(this._player);
    return !!owner && !!this.cart?.isAt(owner.mapId, owner.tile, escortConfig().yabiaoDis);
  }

  get hasArrived(): boolean {
    return !!this.kept.trip?.hasArrived;
  }

  private moved(halts: boolean) {
    if (halts) this.halted();
    const { cart, _player: player } = this;
    if (!cart || cart.road < AMBUSH.road) return;
    const { trip } = this.kept;
    if (!trip?.isAwaited || this._ambush) return;
    const { mapId, tile } = placeOf(this.row.submitNpc);
    const isThere = cart.map.facts.id === mapId && !cart.isAt(mapId, tile, AMBUSH.before);
    if (!isThere || player.common.death || !this.isLed) return;
    this._ambush = new Ambush(player, cart, (robbers) => this.escaped(robbers));
    tell(player, Tip.ROBBERS);
    this.show();
  }

  /** Of the robbers, so many with their part. */
  private escaped(robbers: number) {
    const { trip } = this.kept;
    this._ambush = undefined;
    if (!trip) return;
    delete trip.isAwaited;
    trip.lost = robbers * BOOTY;
    if (robbers) tell(this._player, Tip.ROBBED, trip.lost);
    else tell(this._player, Tip.SAVED);
    this.show();
    if (robbers) this._player.ifMissed(() => this.returnBooty());
  }

  /** Whose line was gone could not keep them off: they come again. */
  private returnBooty() {
    const { trip } = this.kept;
    if (trip) Object.assign(trip, { isAwaited: true, lost: 0 });
  }

  /** Somebody has fallen: a robber, or he whom they had to fear. */
  mourn(fallen: Fighter) {
    if (fallen === fighterOf(this._player)) this._ambush?.makeOff();
    else this._ambush?.heed(fallen);
  }

  /** The cart stands. */
  private halted() {
    const { cart, _player: player } = this;
    const { mapId, tile } = placeOf(this.row.submitNpc);
    if (!cart?.isAt(mapId, tile, AT_GOAL) || !this.isLed || !this.kept.trip) return;
    this.kept.trip.hasArrived = true;
    player.game.turn.mustSave();
  }

  /** Pays for the cart that has arrived. */
  deliver() {
    const { _player: player, row } = this;
    this._ambush?.makeOff();
    const lost = this.kept.trip?.lost ?? 0;
    const reward = readEntries(row.awards, payOf(row, lost));
    this.today.hasDelivered = true;
    this.end();
    const fate = lost ? `路上被劫走${lost}%，余下的已经送达` : '已平安送达';
    award(player, reward, { title: '镖车送达', content: `${row.name}${fate}，这是护送的酬劳。` });
    did(player, { kind: 'escort', quality: row.quality });
  }

  private timeUp() {
    const { _player: player } = this;
    if (this.hasArrived) {
      this.deliver();
      return this.show();
    }
    this.end();
    tell(player, Tip.TIME_UP);
    this.show();
    player.ifMissed(() =>
      post(player, { title: '押镖超时', content: '镖车没有按时送达，这趟押镖已经失败。' }),
    );
  }

  putCart(mapId: string, tile: Place, road = 0) {
    const map = sceneOf(this._player).map(mapId);
    if (!map) return this.end();
    this.cart?.map.remove(this.cart);
    this.cart = map.add(new Cart(this._player, this.row.quality, map, tile, (halts) => this.moved(halts)));
    this.cart.road = road;
    this.notePlace();
  }

  /** Puts it where it is, for a client whose own waits at a teleport. */
  showAnew() {
    const { cart, _player: player } = this;
    if (!cart) return;
    player.send(SC159_NoticeToLeaveSchema, { id: cart.id });
    this.putCart(cart.map.facts.id, cart.tile);
  }

  /** Brings the player beside his cart. */
  joinCart() {
    if (this.cart) sceneOf(this._player).send(this._player, this.cart.map, this.cart.side);
  }

  /** He leaves: the cart goes from the map until he is back. Robbers who hold it then come again as soon as it goes on. */
  pause() {
    this._ambush?.vanish();
    this._ambush = undefined;
    this.notePlace();
    this._player.cancelAlarm('escort');
    this.cart?.map.remove(this.cart);
    this.cart = undefined;
  }

  /** However it went, the next cart is a plain one. */
  end() {
    // His client keeps its own cart, however far out of sight, until it is told so.
    if (this.cart) this._player.send(SC159_NoticeToLeaveSchema, { id: this.cart.id });
    this.pause();
    delete this.kept.trip;
    this.quality = FIRST_QUALITY;
  }

  private notePlace() {
    const { trip } = this.kept;
    if (!trip || !this.cart) return;
    const { map, tile, road } = this.cart;
    Object.assign(trip, { mapId: map.facts.id, tile, road });
  }
}
