import type * as guide from '../../gallery/tourGuide';
import type { MapLayout } from '../../realm/content/maps/layout/MapLayout';
import { qingye } from '../../realm/content/maps/layout/qingye';
import { xishan } from '../../realm/content/maps/layout/xishan';
import { youdong } from '../../realm/content/maps/layout/youdong';
import { Monster } from '../../realm/server/combat/Monster';
import type { Realm } from '../../realm/server/main';
import { tileOf } from '../../realm/server/scene/places';
import { sceneOf } from '../../realm/server/scene/Scene';
import { Wanderer } from '../../realm/server/scene/Wanderer';
import type { Place } from '../../src/core/helpers/tiles';
import { persist } from '../../tools/persist';
import { type Playing, playAs } from './playAs';
import { type Stock, takeStock } from './takeStock';
import { veteran } from './veteran';

const GUIDE = '/gallery/tourGuide.ts';
const BOAR = '20001';

/** Where monsters live, the two maps in turn. */
export const huntingGrounds = youdong.monsters.flatMap((_, i) =>
  [qingye, youdong].map((map) => ({ map, tile: tileOf(map.monsters[i].at) })),
);

/** A veteran's long play: he hunts automatically and looks into windows meanwhile. In town, stock is taken. */
export class Outing {
  private constructor(
    private readonly realm: Realm,
    readonly playing: Playing,
  ) {}

  static async begin(realm: Realm): Promise<Outing> {
    // Who strolls through the town would be counted, or not.
    const town = sceneOf(realm.game).map(xishan.id)!;
    for (const sprite of town.sprites.values()) if (sprite instanceof Wanderer) town.remove(sprite);
    const commands = [...veteran.commands!, '@skills', '@pet', '@elf'];
    return new Outing(realm, await playAs(realm, { ...veteran, commands }));
  }

  /** Goes there and has the automatic fight begin. Answers once it has slain something. */
  async hunt({ map, tile }: (typeof huntingGrounds)[number]) {
    const traveller = await this.travel(map, tile);
    // The ground's own monsters may all be waiting to return.
    traveller.map.spawn(BOAR, traveller.tile);
    const prey = [...traveller.map.sprites.values()].filter((one) => one instanceof Monster && !one.isDead);
    await this.playing.player.ask(({ autoPlay }) => autoPlay.startAutoFight());
    await until('the automatic fight to slay something', () =>
      prey.some((one) => one instanceof Monster && one.isDead),
    );
  }

  /** Opens a window of the tour, turns its pages and closes it. */
  async lookInto(name: string) {
    const { player } = this.playing;
    await player.use(GUIDE, ({ open }: typeof guide, wanted: string) => open(wanted), name);
    await player.settle();
    for (const page of await player.use(GUIDE, ({ pages }: typeof guide) => pages())) {
      await player.use(GUIDE, ({ turnTo }: typeof guide, wanted: number) => turnTo(wanted), page);
      await player.settle();
    }
    await player.use(GUIDE, ({ close }: typeof guide) => close());
  }

  /** Goes to the same spot in town each time, and waits until the tips and numbers of the hunt have faded. */
  async rest(): Promise<Stock> {
    const { player } = this.playing;
    await player.ask(({ autoPlay }) => autoPlay.stopMove());
    await this.travel(xishan, tileOf(xishan.spawn));
    await player.use(GUIDE, ({ close }: typeof guide) => close());
    await player.page.evaluate((time) => eyes.settle(time), 4000);
    return takeStock(player);
  }

  private async travel({ id }: MapLayout, tile: Place) {
    const { player, inRealm } = this.playing;
    const scene = sceneOf(this.realm.game);
    this.realm.game.turn.run(() => scene.switchMap(inRealm, id, tile));
    const traveller = scene.travellerOf(inRealm)!;
    await until(`map ${id}`, () => traveller.isReady);
    await player.settle();
    return traveller;
  }
}

const until = (what: string, isSo: () => boolean) =>
  persist(() => {
    if (!isSo()) throw new Error(`Waited in vain for ${what}`);
  });
