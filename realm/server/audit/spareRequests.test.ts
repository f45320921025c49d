/*
 * Finds the functions and methods under `spare/` that send through ClientSocket, then tries them
 * in two ways. With the socket silenced, each has to make exactly one request that carries every
 * argument it was given. With the socket led into a test realm, those named in `deeds` have to
 * bring about what their row expects. Both ways draw on the same map of senders by name, which has
 * to be filled before the tests are declared. The realm is shared by the rows, while each row
 * plays a hero of its own.
 */
import type { DescMessage } from '@bufbuild/protobuf';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import * as cangbaotu from '#proto/cangbaotu';
import { CS3_InitEyeShotSchema, CS157_SwitchMapFreeSchema } from '#proto/common';
import * as copymap from '#proto/copymap';
import { SC893_FamilyFengMoInfoSchema } from '#proto/family';
import * as lottery from '#proto/lottery';
import { SC334_LuckyBoomOpenPanelSchema } from '#proto/luckyboom';
import * as orderwar from '#proto/orderwar';
import * as pet from '#proto/pet';
import { SC352_StopUseSkillSchema } from '#proto/skill';
import { single } from '../../../src/core/single';
import { giveModels } from '../../../src/core/testModels';
import { DRAGON_SOUL } from '../../../src/modules/dragonEquip/tables';
import { ClientSocket } from '../../../src/net/ClientSocket';
import { rareBosses, worldTypes } from '../../content/bosses';
import { RUNE_ESSENCE, runeId } from '../../content/tables/runes';
import { TREASURE_KEY } from '../../content/tables/treasurePools';
import { beginChant } from '../combat/casts';
import { fighterOf } from '../combat/PlayerFighter';
import { sceneOf } from '../scene/Scene';
import { type Seed, type TestClient, testRealm } from '../testRealm';

// Windows need a browser.
vi.mock('../../../src/ui/UIManager', () => ({ UIManager: {} }));
vi.mock('../../../src/ui/AppModule', () => ({ AppModule: {} }));
vi.mock('../../../src/ui/loadAtlases', () => ({}));

type Sender = (...args: unknown[]) => void;

/**
 * The text is loaded at once and the modules only on demand, so a file without a send is never
 * run.
 */
const code = import.meta.glob<string>('../../../src/**/spare/*.ts', {
  query: '?raw',
  import: 'default',
  eager: true,
});
const files = import.meta.glob<Record<string, unknown>>('../../../src/**/spare/*.ts');

/**
 * A class is a function too, and its text holds the sends of its methods; the lookahead keeps it
 * out, so that its methods are counted one by one.
 */
const isSender = (value: unknown): value is Sender =>
  typeof value === 'function' && /^(?!class)[^]*\bClientSocket\.send\(/.test(String(value));

/** The requests that wait in `spare/` for a window, by the functions and methods that make them. */
async function findSenders() {
  // Keyed by the bare name, without file or class: of two senders with one name, the later would
  // replace the earlier.
  const senders = new Map<string, Sender>();
  for (const file of Object.keys(files).filter((name) => code[name].includes('ClientSocket.send('))) {
    for (const [name, value] of Object.entries(await files[file]())) {
      if (isSender(value)) senders.set(name, value);
      // Not every export is a class. Arrow functions have no prototype and give no methods, and a
      // plain function's prototype holds just its constructor, which is skipped. Descriptors are
      // read, not the properties, so no getter runs.
      const type = value as new () => object;
      for (const [method, { value: send }] of Object.entries(
        Object.getOwnPropertyDescriptors(type.prototype ?? {}),
      ))
        if (method !== 'constructor' && isSender(send)) senders.set(method, send.bind(single(type)));
    }
  }
  return senders;
}

/**
 * Awaited at the top level, since `test.each` needs the whole list while the tests are being
 * collected.
 */
const senders = await findSenders();

// What the senders may read from the client's models, given afresh for each test.
beforeEach(() =>
  giveModels({ autoPlay: {}, pet: { curPetVo: { attackMode: 0 } }, scene: { currentMapID: '1001' } }),
);
afterEach(() => void vi.restoreAllMocks());

test.each([...senders])('%s makes one request, with all that it is given', (_, send) => {
  const sent = vi.spyOn(ClientSocket, 'send').mockReturnValue();
  // Empty objects serve because they are compared by identity. `length` leaves out parameters from
  // the first default value on, so those are not given.
  const given = Array.from({ length: send.length }, () => ({}));
  send(...given);
  expect(sent).toHaveBeenCalledOnce();
  // A request may be sent with its schema alone.
  const [, fields = {}] = sent.mock.lastCall!;
  // An argument may be the fields themselves or the value of one field; nothing deeper is
  // searched.
  const carried = [fields, ...Object.values(fields)];
  // Two arguments, each in a field of its own, count as [1, 1]; one that was dropped gives 0, and
  // one that was sent twice gives 2.
  expect(given.map((value) => carried.filter((one) => one === value).length)).toEqual(given.map(() => 1));
});

const realm = testRealm();
const [WORLD_MAP] = worldTypes[1].bosses.map(({ mapId }) => mapId);
const [{ id: RARE_BOSS }] = rareBosses;
const [SCORE, PAGE] = ['I0102011', 'I0400002'];
const RUNE = runeId(1, 1);
const [THUNDER, THUNDER_BOOK] = ['110200', 'I0410102'];

/**
 * The key of a row is the name of its sender. `after` prepares the hero, the sender runs with
 * `args`, and then `brings` is read and compared with `is`.
 */
interface Deed {
  hero?: Seed;
  /** What has to happen first. */
  after?: (hero: TestClient) => void;
  args?: unknown[];
  /** What he is told, or has then. */
  brings: DescMessage | ((hero: TestClient) => unknown);
  /**
   * Matched in part: of an object, only the fields named here have to agree.
   */
  is: unknown;
}

const deeds: Record<string, Deed> = {
  sendMaterialCopyInfo: {
    hero: { lv: 60 },
    args: [WORLD_MAP],
    brings: ({ player }) => player.common.mapId,
    is: WORLD_MAP,
  },
  fieldBossRemind: {
    args: [RARE_BOSS, true],
    brings: copymap.SC1049_YeWaiBossClickRemindSchema,
    is: { remindList: [RARE_BOSS] },
  },
  outFieldBossMap: {
    hero: { lv: 60 },
    // He travels out by the boss's own transfer first, so that there is a way back to test.
    after: (hero) => hero.ask(CS157_SwitchMapFreeSchema, { id: RARE_BOSS }).ask(CS3_InitEyeShotSchema),
    brings: ({ player }) => player.common.mapId,
    is: '1001',
  },
  sendLotteryRecycling: {
    hero: { lv: 80, items: { [PAGE]: 1 } },
    args: [1],
    brings: (hero) => hero.count(SCORE),
    is: 5,
  },
  sendLotteryExchange: {
    hero: { lv: 80, items: { [PAGE]: 2 } },
    // The two pages are turned in one by one. At the 5 points a page brings in the row above, that
    // makes 10 to exchange.
    after: (hero) => {
      hero.player.data.nobleLv = 3;
      for (let i = 0; i < 2; i++) hero.ask(lottery.CS685_LotteryRecyclingSchema, { id: 1 });
    },
    args: [1],
    brings: (hero) => hero.count(DRAGON_SOUL),
    is: 1,
  },
  sendLotteryWishValue: { brings: lottery.SC688_LotteryWishValueSchema, is: { wishValue: 0 } },
  sendLotteryDayReward: {
    hero: { lv: 80, items: { [TREASURE_KEY]: 10 } },
    after: (hero) => hero.ask(lottery.CS683_LotteryDrawSchema, { drawCount: 10 }),
    brings: lottery.SC680_LotteryInfoSchema,
    is: { todayRewardId: 10 },
  },
  sendInfo: { brings: orderwar.SC1400_OpenOrderWarPanelSchema, is: { season: 1 } },
  sendTaskInfo: {
    brings: orderwar.SC1404_OpenOrderWarTaskPanelSchema,
    is: { taskList: expect.arrayContaining([expect.objectContaining({ id: '101' })]) },
  },
  sendPetChangeAvatar: {
    hero: { lv: 20 },
    after: (hero) => hero.command('@pet'),
    args: [1],
    brings: pet.SC523_PetChangeAvatarSchema,
    is: { step: 1 },
  },
  sendPetAttackMode: { brings: pet.SC532_PetAttackModeSchema, is: { attackMode: 1 } },
  stopDigTreasure: {
    hero: { lv: 40 },
    // He has to stand where the opened map points before the sender runs, so the place is taken
    // from the realm's own answer.
    after(hero) {
      hero.ask(cangbaotu.CS3001_BuyCangBaoTuSchema);
      hero.ask(cangbaotu.CS3002_OpenCangBaoTuSchema, { openType: 1 });
      const scene = sceneOf(hero.player);
      scene.show(hero.player);
      const { mapId, point } = hero.last(cangbaotu.SC3002_OpenCangBaoTuSchema)!;
      scene.switchMap(hero.player, mapId, point);
    },
    // The sender has already run here. Five seconds pass before he asks for the end of the
    // digging, and the answer has to be the tip.
    brings(hero) {
      hero.realm.pass(5000);
      return hero.ask(cangbaotu.CS3003_ReadEndCangBaoTuToSchema).tips;
    },
    is: [21_201],
  },
  send893_familyFengmoInfo: { brings: SC893_FamilyFengMoInfoSchema, is: { passNum: 0 } },
  getreward: {
    // The progress is written straight into the state, which spares him the climb.
    after: ({ state }) => (state.fuwentaMaxIndex = 3),
    brings: (hero) => hero.count(RUNE_ESSENCE),
    is: 3,
  },
  addExtraCount: { brings: SC334_LuckyBoomOpenPanelSchema, is: { curExtraCount: 0 } },
  sendResolveRunes: {
    hero: { items: { [RUNE]: 1 } },
    args: [[RUNE]],
    // Both sides of the exchange: the rune has to be gone as well as the essence gained.
    brings: (hero) => [hero.count(RUNE), hero.count(RUNE_ESSENCE)],
    is: [0, 5],
  },
  sendUpLevelSkill: {
    hero: { lv: 8, items: { [THUNDER_BOOK]: 1 } },
    args: [THUNDER],
    brings: ({ state }) => state.learnedSkillData.at(-1),
    is: { id: THUNDER },
  },
  send352: {
    // Something must be under way for the stop to end; the skill named in the answer is the one
    // begun here.
    after: ({ player }) => {
      const fighter = fighterOf(player);
      beginChant(fighter, fighter.skill('110100')!, fighter.sprite, []);
    },
    args: [{}],
    brings: SC352_StopUseSkillSchema,
    is: { skillId: '110100' },
  },
};

test.each(Object.entries(deeds))('%s does at the realm what it is for', (name, deed) => {
  const { hero: seed, after, args = [], brings, is } = deed;
  const hero = realm.play(seed);
  after?.(hero);
  // The request reaches the realm within the call itself, so its result can be read on the next
  // line. The spy comes after `after`, and `afterEach` takes it away again.
  vi.spyOn(ClientSocket, 'send').mockImplementation((schema, fields) => void hero.ask(schema, fields));
  // A sender that was renamed or has left `spare/` is no longer in the map, and its row fails
  // here.
  senders.get(name)!(...args);
  // Wrapped in arrays because `toMatchObject` wants objects, while some rows compare a number or a
  // string.
  expect([typeof brings === 'function' ? brings(hero) : hero.last(brings)]).toMatchObject([is]);
});
