// For tests: what keeps somebody to whom all is open from doing it for now. His client would not even ask.
import { inspect } from 'node:util';
import { create, type DescMessage } from '@bufbuild/protobuf';
import { vi } from 'vitest';
import { ItemContainerTypeEnum } from '#proto/item';
import { BuffType } from '../../../src/core/BuffType';
import { moneyTypes, standsFor } from '../../../src/core/helpers/goods';
import { propsTables } from '../../../src/modules/bag/tables';
import { maps } from '../../content/maps';
import { giveBuff } from '../combat/buffs';
import { buffsOfPlayer } from '../combat/carriedBuffs';
import { fighterOf } from '../combat/PlayerFighter';
import type { MessageHandler } from '../feature';
import { stableOf } from '../game/horse/stable';
import { escortOf, placeOf } from '../game/yabiao/Escort';
import { inventoryOf, itemTemplate, stackSize } from '../items/Inventory';
import type { Player } from '../Player';
import { mailboxOf } from '../rules/post';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';
import { allFeatures, type TestClient } from '../testRealm';
import { Forger, seeded } from './Forger';

const { BACKPACK } = ItemContainerTypeEnum;
const [, WILDS] = maps.map(({ id }) => id);
const DUNGEON = 'F401';
const SWORD = 'E0020003';
const WOUNDED = 1000;
const HANDFUL = 9;
/** Made-up requests of each kind. */
const GUESSES = 4;

function standingOf(player: Player) {
  const { mapId, point } = player.common;
  const bag = inventoryOf(player).cells(BACKPACK);
  const rests = (id: string) => Number(itemTemplate(id)?.cdTime) > 0;
  return {
    place: `${mapId} ${point?.x},${point?.y}`,
    isRiding: stableOf(player).isRiding,
    health: fighterOf(player).hp,
    escorts: !!escortOf(player).cart,
    cells: bag.length,
    /** Of what rests after each use. */
    doses: bag.reduce((sum, [, { id, count }]) => sum + (rests(id) ? count : 0), 0),
    money: Object.values(moneyTypes)
      .map((of) => player.state[of!])
      .join(),
    letters: mailboxOf(player).mails.length,
    /** Whatever is counted each day or week. */
    counts: JSON.stringify(
      Object.entries(player.character.kept).filter(([name]) => /^(day|week):/.test(name)),
    ),
  };
}

type Fact = keyof ReturnType<typeof standingOf>;

interface Hindrance {
  begin?(player: Player): void;
  /** He has asked for the same so many times. */
  repeats?: number;
  /** Whatever would change one of these is refused, */
  forbids: Fact[];
  /** and leaves these as they are; the same, unless told otherwise. */
  keeps?: Fact[];
  /** Unless one of these has changed as well. */
  excuses?: Fact[];
}

const hindrances: Record<string, Hindrance> = {
  'in a fight with players': {
    begin: (player) => void giveBuff(fighterOf(player), BuffType.PLAYER_BUFF.IN_PK),
    forbids: ['isRiding', 'health'],
  },
  dead: {
    begin: ({ common }) => void (common.death = true),
    forbids: ['place', 'isRiding', 'health', 'escorts'],
  },
  'in a dungeon': {
    begin(player) {
      const scene = sceneOf(player);
      scene.send(player, scene.open(DUNGEON));
      scene.show(player);
    },
    forbids: ['place', 'escorts'],
  },
  'with a cart': {
    begin(player) {
      const { mapId, tile } = placeOf(escortOf(player).row.acceptNpc);
      escortOf(player).start(mapId, tile);
    },
    forbids: ['place', 'escorts'],
  },
  'with a full bag': {
    begin(player) {
      const bag = inventoryOf(player);
      bag.transaction(() => {
        while (bag.freeCell(BACKPACK) !== undefined) bag.add({ id: SWORD });
        return true;
      });
    },
    forbids: ['cells'],
    keeps: ['money', 'letters', 'counts'],
    // He has made room.
    excuses: ['cells'],
  },
  'having just done it': { repeats: 1, forbids: ['doses'] },
  'having done it all day': { repeats: 100, forbids: ['counts'] },
};

interface Wish {
  handler: MessageHandler;
  message: object;
}

/** For each request of the game: as somebody has sent it, with all that he can use, for a map of each kind, and by guess. */
function wishesOf(player: Player, asked: ReadonlyMap<DescMessage, readonly object[]>): Wish[][] {
  const forger = new Forger(seeded(1));
  forger.learn([...asked.values()]);
  const bag = inventoryOf(player).messages(BACKPACK);
  const tools = bag.filter(({ id = '' }) => itemTemplate(id)?.useMagicProId);
  const held = tools.map((one) => ({ ...one, itemContainerType: BACKPACK }));
  const kindsOfMaps = new Map(maps.map(({ id, config }) => [config?.copyType, { mapId: id }]));
  return allFeatures
    .flatMap(({ messages = [] }) => messages)
    .map((handler) => {
      const { schema } = handler;
      const names = schema.fields.map(({ localName }) => localName);
      const all = [
        ...(asked.get(schema) ?? []),
        ...Array.from({ length: names.length ? GUESSES : 1 }, () => forger.forge(schema)),
        ...(names.includes('realId') && names.includes('position') ? held : []),
        ...(names.includes('mapId') ? kindsOfMaps.values() : []),
      ];
      return all.map((fields) => {
        const own = Object.entries(fields).filter(([name]) => names.includes(name));
        return { handler, message: create(schema, Object.fromEntries(own)) };
      });
    });
}

/** He holds something of each effect, and full stacks of all materials. */
function equip(player: Player) {
  const bag = inventoryOf(player);
  bag.transaction(() => bag.cells(BACKPACK).every(([at, { count }]) => bag.take(BACKPACK, at, count)));
  const templates = Object.values(rowsOf(propsTables.itemVos)).filter(({ id }) => !standsFor(id));
  const materials = templates.filter(({ useMagicProId }) => !useMagicProId);
  const tools = new Map(templates.map((one) => [one.useMagicProId, one]));
  tools.delete('');
  const isGiven = bag.give(
    ...materials.map(({ id }) => ({ id, count: stackSize(id) })),
    ...Array.from(tools.values(), ({ id }) => ({ id, count: HANDFUL })),
  );
  if (!isGiven) throw new Error('His bag is too small for a piece of everything');
}

/** Nothing hinders him any more; he is in the wild land, and wounded. */
function recover(hero: TestClient) {
  const { player } = hero;
  player.common.death = false;
  escortOf(player).end();
  for (const id of Object.keys(buffsOfPlayer(player))) delete buffsOfPlayer(player)[id];
  hero.logOut().logIn();
  fighterOf(player).hp = WOUNDED;
  sceneOf(player).switchMap(player, WILDS);
  sceneOf(player).show(player);
}

interface Outcome {
  wish: Wish;
  /** None if he was refused. */
  changes: Fact[];
  /** He has heard something. */
  isAnswered: boolean;
}

function inWords({ wish: { handler, message } }: Outcome): string {
  const fields = Object.entries(message).filter(([name]) => name !== '$typeName');
  return `${handler.schema.name} ${inspect(Object.fromEntries(fields), { breakLength: Infinity })}`;
}

/** Of these do neither a failed transaction nor a new visit bring back what was. */
const lasting: readonly Fact[] = ['place', 'escorts'];
const isLasting = ({ changes }: Outcome) => changes.some((fact) => lasting.includes(fact));

/** What comes of his wishes, up to the first that lasts. Nothing else remains of them. */
function tryOut(player: Player, wishes: readonly Wish[], repeats: number): Outcome[] {
  const rests = player.visit('itemRests', (): Record<string, number> => ({}));
  for (const key of Object.keys(rests)) delete rests[key];
  const outcomes: Outcome[] = [];
  const answers = vi.spyOn(player, 'send');
  player.game.turn.attempt([player.state, player.character.kept], () => {
    let standing = standingOf(player);
    const ask = ({ handler, message }: Wish): Fact[] => {
      const before = standing;
      answers.mockClear();
      handler.handle(player, message as never);
      standing = standingOf(player);
      return (Object.keys(before) as Fact[]).filter((fact) => before[fact] !== standing[fact]);
    };
    for (const wish of wishes) {
      let changes = ask(wish);
      for (let times = 0; times < repeats && changes.length; times++) changes = ask(wish);
      const outcome = { wish, changes, isAnswered: answers.mock.calls.length > 0 };
      outcomes.push(outcome);
      if (isLasting(outcome)) break;
    }
    return false;
  });
  answers.mockRestore();
  return outcomes;
}

/**
 * By hindrance, the requests that the realm grants all the same, and those that it refuses without a word. Some that it
 * would grant otherwise are `asked`.
 */
export function grantedTo(
  hero: TestClient,
  asked: ReadonlyMap<DescMessage, readonly object[]>,
): Record<string, Record<'granted' | 'unanswered', string[]>> {
  const { player } = hero;
  const attempt = (wishes: readonly Wish[], { begin, repeats = 0 }: Partial<Hindrance> = {}): Outcome[] => {
    const outcomes = tryOut(player, wishes, repeats);
    const last = outcomes.at(-1);
    if (!last || !isLasting(last)) return outcomes;
    recover(hero);
    begin?.(player);
    return [...outcomes, ...attempt(wishes.slice(wishes.indexOf(last.wish) + 1), { begin, repeats })];
  };
  equip(player);
  recover(hero);
  const free = wishesOf(player, asked).map((wishes) =>
    attempt(wishes).filter(({ changes }) => changes.length),
  );

  const touches = ({ changes }: Outcome, facts: readonly Fact[]) =>
    changes.some((one) => facts.includes(one));
  const namesOf = (outcomes: readonly Outcome[]) =>
    [...new Set(outcomes.map(({ wish }) => wish.handler.schema.name))].sort();
  const found = Object.entries(hindrances).map(([name, hindrance]) => {
    const { begin, forbids, keeps = forbids, excuses = [] } = hindrance;
    const idle = forbids.filter((fact) => !free.flat().some((grant) => touches(grant, [fact])));
    if (idle.length) throw new Error(`Nobody could see whether ${name} he keeps his ${idle.join()}`);
    recover(hero);
    begin?.(player);
    const outcomes = free
      .map((all) => all.map(({ wish }) => wish))
      .flatMap((wishes) => (wishes.length ? attempt(wishes, hindrance) : []));
    const isForbidden = ({ wish }: Outcome) =>
      free.flat().some((one) => one.wish === wish && touches(one, forbids));
    return [
      name,
      {
        granted: namesOf(
          outcomes.filter((one) => isForbidden(one) && touches(one, keeps) && !touches(one, excuses)),
        ),
        // A second press finds it done.
        unanswered: begin
          ? outcomes.filter(({ changes, isAnswered }) => !changes.length && !isAnswered).map(inWords)
          : [],
      },
    ];
  });
  return Object.fromEntries(found);
}
