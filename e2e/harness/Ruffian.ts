import { ItemContainerTypeEnum } from '#proto/item';
import type { Place } from '../../gallery/rough/desk';
import type * as hands from '../../gallery/rough/hands';
import { seeded } from '../../realm/server/audit/Forger';
import { escortOf } from '../../realm/server/game/yabiao/Escort';
import { inventoryOf, stackSize } from '../../realm/server/items/Inventory';
import type { Realm } from '../../realm/server/main';
import { command } from '../../realm/server/rules/commands';
import { seedDraws } from '../../realm/server/rules/draws';
import { sceneOf } from '../../realm/server/scene/Scene';
import { rowsOf } from '../../realm/server/tables';
import { SECOND } from '../../src/core/timeUnits';
import { MISSING } from '../../src/kit/host/warnMissing';
import { propsTables } from '../../src/modules/bag/tables';
import { Player } from '../Player';
import { playAs, type Playing, type Role } from './playAs';
import { scenes } from './scenes';

type Hands = typeof hands;
export type Stop = ReturnType<Hands['allStops']>[number];
export type Bag = 'empty' | 'full';

const HANDS = '/gallery/rough/hands.ts';
const { BACKPACK } = ItemContainerTypeEnum;
/** What the client logs as an error, and is none of its own. */
const EXPECTED = /^(服务器连接已断开|Failed to load resource)/;
const TRAIL_LENGTH = 8;
const IN_THE_REALM = 'In the realm: ';
const { ONLY = '', LOG } = process.env;
/**
 * With a seed of one's own every fault counts. In the suite it has to come again with a new character, as runs differ a
 * little; but the realm tells only once what it misses.
 */
export const IS_SEARCH = !!process.env.SEED;

export const SEED = Number(process.env.SEED ?? 1);

/** Numbers for one purpose, whatever else the run has drawn: `ONLY` repeats a window's taps. */
export const randomFor = (purpose: string) =>
  seeded([...purpose].reduce((sum, letter) => Math.imul(sum, 31) + letter.charCodeAt(0), SEED));

/** A player with rough hands. What goes wrong is gathered in `faults`, with the place and the last taps. */
export class Ruffian {
  readonly faults: string[] = [];
  /** Of the tour, those that are his and that `ONLY` names. */
  stops: Stop[] = [];
  private _playing!: Playing;

  private constructor(
    private readonly _realm: Realm,
    private readonly _role: Role,
  ) {}

  static async enter(realm: Realm, role: Role): Promise<Ruffian> {
    const ruffian = new Ruffian(realm, role);
    seedDraws(realm.game, SEED);
    await ruffian.startAnew();
    const wanted = new RegExp(ONLY.replaceAll(',', '|'), 'i');
    const stops = await ruffian.does('allStops');
    ruffian.stops = stops.filter(
      ({ name, veteranOnly }) => wanted.test(name) && !(veteranOnly && ruffian.isNewcomer),
    );
    return ruffian;
  }

  get player() {
    return this._playing.player;
  }

  get isNewcomer() {
    return !this._role.lv;
  }

  get inRealm() {
    return this._playing.inRealm;
  }

  /** Goes on as another character of the same role. */
  async startAnew() {
    // The realm's errors go to the first of those present.
    for (const earlier of Player.present.splice(0)) await earlier.page.context().close();
    // No two characters may have one name.
    const name = this._role.name && `${this._role.name.slice(0, -3)}${this._realm.store.characters.size}`;
    const { player } = (this._playing = await playAs(this._realm, { ...this._role, name }));
    player.page.on('console', (message) => {
      if (message.type() === 'error' && !EXPECTED.test(message.text())) player.errors.push(message.text());
    });
    await this.does('clear');
  }

  /** Calls the page's side. */
  does<K extends keyof Hands>(
    name: K,
    ...values: Parameters<Hands[K]>
  ): Promise<Awaited<ReturnType<Hands[K]>>> {
    return this.player.use(HANDS, (all: Hands, call) => Reflect.apply(all[call.name], all, call.values), {
      name,
      values,
    });
  }

  /** Does some work, and then sees that the screen is free again. The work may be asked for a second time. */
  async attempt(where: string, work: () => Promise<unknown>) {
    let fault = await this.faultOf(where, work);
    if (fault && !IS_SEARCH && !fault.includes(`${IN_THE_REALM}${MISSING}`)) {
      await this.startAnew();
      fault = await this.faultOf(where, work);
    }
    if (fault) this.faults.push(fault);
    if (LOG) console.log(`${Math.round(performance.now() / SECOND)} s: ${where}`);
  }

  private async faultOf(where: string, work: () => Promise<unknown>): Promise<string | undefined> {
    const { errors } = this.player;
    await work().catch((error) => errors.push(String(error)));
    const isStuck = await this.tidy().catch((error) => errors.push(String(error)));
    const trail = (await this.does('takeTrail')).slice(-TRAIL_LENGTH);
    if (!errors.length) return undefined;
    const fault = [`${where}:`, ...new Set(errors.splice(0)), ...trail].join('\n  ');
    console.log(fault);
    if (isStuck) await this.startAnew();
    return fault;
  }

  /**
   * Leads out of any dungeon, where the realm's clock rules, and closes all windows. Closing may lead into one. An escort, which
   * bars much else, has missed its time. Wounds would have him drink and buy potions.
   */
  async tidy(): Promise<void> {
    const { inRealm } = this;
    const leave = () => inRealm.game.turn.run(() => sceneOf(inRealm).goBack(inRealm));
    await this.does('quiet');
    const escort = escortOf(inRealm);
    if (escort.cart) inRealm.game.turn.run(() => escort['timeUp']());
    leave();
    await this.does('clear');
    if (leave()) await this.does('clear');
    inRealm.game.turn.run(() => command(inRealm, '@health 100'));
  }

  /** Has the realm do what the window's sample needs. What it refuses was done before, or undone by a tap. */
  async prepare(commands: string[], bag?: Bag, random = randomFor('bag')) {
    const { inRealm } = this;
    inRealm.game.turn.run(() => {
      if (bag === 'empty' || (bag && commands.length)) this.emptyBag();
      for (const text of commands) command(inRealm, text);
      if (bag === 'full') this.fillBag(random);
    });
    // A full bag has its own things to say.
    await this.does(bag ? 'clear' : 'quiet');
  }

  /** Answers the pages of its frame; nothing when it does not stay open. */
  async open({ name, clicks }: Stop, page?: number) {
    const pages = await this.does('open', { name, page });
    for (const path of pages ? clicks : []) {
      const found = await this.player.find(path);
      if (found) await this.does('tap', found);
      await this.does('quiet');
    }
    return pages;
  }

  /** The window's pages; itself, if it has no tabs. */
  async placesOf(stop: Stop): Promise<Place[]> {
    const pages = (await this.open(stop)) ?? [];
    const { name, clicks } = stop;
    return pages.length > 1 && !clicks.length ? pages.map((page) => ({ name, page })) : [{ name }];
  }

  /** Opens a page again for each press, with what the last one has lacked, until it has no button left to press. */
  async *presses<P extends { lacks?: string }>(
    stop: Stop,
    place: Place,
    press: () => Promise<P | undefined>,
  ) {
    for (let wanted: string[] = []; ; await this.tidy()) {
      await this.prepare([...stop.commands, ...wanted]);
      for (const happen of scenes[stop.name] ?? []) {
        this.inRealm.game.turn.run(() => happen(this.inRealm));
        await this.does('quiet');
      }
      await this.open(stop, place.page);
      const pressed = await press();
      if (!pressed) return;
      yield pressed;
      // Pieces of equipment don't stack.
      const count = pressed.lacks?.startsWith('E') ? 5 : 200;
      wanted = pressed.lacks ? [`@item ${pressed.lacks} ${count}`] : [];
    }
  }

  private emptyBag() {
    const inventory = inventoryOf(this.inRealm);
    inventory.transaction(() =>
      inventory.cells(BACKPACK).every(([cell, { count }]) => inventory.take(BACKPACK, cell, count)),
    );
  }

  /** With whole stacks of anything there is. */
  private fillBag(random: () => number) {
    const inventory = inventoryOf(this.inRealm);
    const kinds = [rowsOf(propsTables.itemVos), rowsOf(propsTables.equipVos)].map(Object.keys);
    inventory.transaction(() => {
      while (inventory.freeCell(BACKPACK) !== undefined) {
        const ids = kinds[Number(random() < 1 / 4)];
        const id = ids[Math.floor(random() * ids.length)];
        inventory.add({ id, count: stackSize(id), bind: random() < 1 / 2 });
      }
      return true;
    });
  }
}
