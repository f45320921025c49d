// For tests: what each request takes, gives, keeps and tells is written down. So a factor, a wrong key, the first one for the
// chosen or one for three shows by itself.
import { type DescMessage, fromBinary, type MessageInitShape, toJsonString } from '@bufbuild/protobuf';
import { beforeEach, expect, vi } from 'vitest';
import { SC8_GameTipSchema } from '#proto/common';
import { CS303_ItemsUseSchema, CS307_BatchItemsUseSchema, ItemContainerTypeEnum } from '#proto/item';
import { asked } from '../../../../gallery/asked';
import { groupBy } from '../../../../src/core/helpers/groupBy';
import { MINUTE } from '../../../../src/core/timeUnits';
import { messageId } from '../../../../src/net/messageId';
import { random } from '../../../content/maps/random';
import { inventoryOf, itemTemplate } from '../../items/Inventory';
import type { Player } from '../../Player';
import type { Deed } from '../../rules/deeds';
import { seedDraws } from '../../rules/draws';
import { Snapshot } from '../../rules/Snapshot';
import { allFeatures, TestClient } from '../../testRealm';
import { Forger, seeded } from '../Forger';
import { questions } from '../questions';
import { lackings, type Trial } from './lacking';
import { noteWaits, waitsNoted } from './waits';

/** Of each kind, the first ones: what adds up shows in the second. */
export const SOME = 4;
const SEVERAL = 3;
/** Whatever may be done more often in a day than this has no limit that matters here. */
const MOST = 12;
const LONGEST = 300;
/** Of a field in the rest of a long answer, so many values are told one by one. */
const FEW = 6;
/** Made-up requests of a kind, and things in the bag that they may name. */
const [GUESSES, HANDFUL] = [8, 20];
/** All that a login brings, and who stands around. */
const LEFT_OUT = /^CS[1-5]_/;
/** They repeat what was gained, or only tell the client to look. */
const COMMON = /^SC(4|8|19|302|308|353)_/;
/** Steps and blows, which differ with each monster's strength. */
export const FIGHT = /^(SC15[45]_|SC173_|SC35[12]_|SC401_|SC1\d_|fall|death)/;
/** Tickets, and whoever was born or dropped: their numbers follow from how many there were. */
const RANDOM_ID = /[0-9a-f]{8}-[0-9a-f-]{27}|\b[0-9a-f]{32}\b|\b([dm]|test\d+-)\d+\b/g;
/** In milliseconds. They differ between time zones, and the time until then doesn't. */
const MOMENT = /\b1\d{12}\b/g;
/** What is gained and spent, the sums of what he has, where he stands, and since when. */
const TOLD_OTHERWISE =
  /^(inventory|luck|propertyInfo|items|power|prime|gold|money|bindMoney|point|reached)\b/;
/** Numbers that don't count anything. */
const STATE = /(id|status|mode|type|office|out|putOn|index|item|state|at|since|pet|quality|time)$/i;

export const answers = new Map(
  Object.values(
    import.meta.glob<Record<string, DescMessage>>('../../../../proto/gen/*_pb.ts', { eager: true }),
  )
    .flatMap((file) => Object.entries(file))
    .filter(([name]) => /^SC\d+_.*Schema$/.test(name) && !COMMON.test(name))
    .map(([, schema]) => [messageId(schema), schema]),
);

interface Thing {
  realId: string;
  position: number;
}

/** Where all pass that a client says and hears. */
interface Spied {
  send(schema: DescMessage, fields?: MessageInitShape<DescMessage>): TestClient;
  hear(frame: Uint8Array): void;
}

/** What is done from now on, for the realm whose requests are noted. */
export const deeds: Deed[] = [];
export const listener = { happened: (_player: Player, deed: Deed) => void deeds.push(deed) };

/** What is kept of him, by name. */
export const keptOf = ({ character: { kept }, state }: Player) =>
  new Map(
    Object.entries({ ...kept, ...state, ...state.playerData, ...state.playerData?.commonData })
      .filter(([name]) => !TOLD_OTHERWISE.test(name) && !/^(playerData|commonData)$/.test(name))
      .map(([name, value]) => [name, JSON.stringify(value)]),
  );

/** Each part that differs, by its way: `claimed.2: nothing -> 7`. Of a sum, what comes to it: how it stood, others have done. */
function* changes(before: unknown, now: unknown, way: string): Generator<string> {
  if (before === now) return;
  if (typeof before === 'number' && typeof now === 'number' && !STATE.test(way))
    return yield `${way} ${now > before ? '+' : ''}${now - before}`;
  const areWhole = [before, now].some((value) => typeof value !== 'object' || !value);
  if (areWhole)
    return yield `${way}: ${JSON.stringify(before) ?? 'nothing'} -> ${JSON.stringify(now) ?? 'nothing'}`;
  // How much a list holds already tells nothing of what comes to it.
  if (Array.isArray(before) && Array.isArray(now) && now.length > before.length) {
    const isSame = JSON.stringify(now.slice(0, before.length)) === JSON.stringify(before);
    if (isSame) return yield `${way} gets ${JSON.stringify(now.slice(before.length)).slice(1, -1)}`;
  }
  const [old, fresh] = [before, now] as Record<string, unknown>[];
  for (const name of new Set([...Object.keys(old), ...Object.keys(fresh)]))
    yield* changes(old[name], fresh[name], `${way}.${name}`);
}

const parse = (text: string | undefined): unknown => (text ? JSON.parse(text) : undefined);

/** What each field says in the rest of a long answer. One more among many alike changes nothing there. */
function inShort(rest: string): string {
  const fields = groupBy(
    [...rest.matchAll(/[ {,.](\w+): ?([^,{}[\]]+)/g)].map(([, name, value]) => ({ name, value })),
    ({ name }) => name,
  );
  return Array.from(fields, ([name, some]) => {
    const values = [...new Set(some.map(({ value }) => value))].sort();
    if (values.length <= FEW) return `${name} ${values.join('|')}`;
    const numbers = values.map(Number);
    const isAmount = !/id$/i.test(name) && !numbers.some(Number.isNaN);
    return isAmount ? `${name} ${Math.min(...numbers)} to ${Math.max(...numbers)}` : name;
  }).join(', ');
}

export function plain(text: string, now: number): string {
  const whole = text
    .replaceAll('"', '')
    .replace(RANDOM_ID, '…')
    .replace(MOMENT, (time) => `${Math.round((Number(time) - now) / MINUTE)} min from now`);
  if (whole.length <= LONGEST) return whole;
  return `${whole.slice(0, LONGEST)}… ${inShort(whole.slice(LONGEST))}`.trimEnd();
}

type Frame = TestClient['frames'][number];

/** What each has heard last, by the number of the message; and of a frame, the one before it. */
const lastHeard = new WeakMap<TestClient, Map<number, Uint8Array>>();
const earlier = new WeakMap<Frame, Uint8Array>();
const toldWhole = new Set<DescMessage>();

/** By which an entry of a list is known. */
const isKey = ([name, value]: readonly [string, unknown]) =>
  /^(id|key|type|index|\w+Id)$/.test(name) && typeof value !== 'object';
const keyOf = (value: unknown): unknown => Object.entries(Object(value) as object).find(isKey)?.[1];

/** What a message says otherwise than the last of its kind. */
function newsIn(old: unknown, now: unknown): unknown {
  if (Array.isArray(old) && Array.isArray(now)) {
    const [known, texts] = [
      new Map(old.map((one) => [keyOf(one) ?? one, one])),
      old.map((one) => JSON.stringify(one)),
    ];
    const fresh = now.filter((one) => !texts.includes(JSON.stringify(one)));
    const keys = new Set(now.map((one) => keyOf(one) ?? one));
    const gone = [...known.keys()].filter((key) => !keys.has(key));
    return [...fresh.map((one) => newsIn(known.get(keyOf(one)), one)), ...gone.map((key) => `no ${key}`)];
  }
  if (typeof old !== 'object' || typeof now !== 'object' || !old || !now || keyOf(old) !== keyOf(now))
    return now;
  const names = new Set([...Object.keys(now), ...Object.keys(old)]);
  const parts = Array.from(names, (name) => [name, Reflect.get(old, name), Reflect.get(now, name)] as const);
  return Object.fromEntries(
    parts
      .filter(([name, was, is]) => isKey([name, is]) || JSON.stringify(was) !== JSON.stringify(is))
      .map(([name, was, is]) => [name, is === undefined ? 'nothing' : newsIn(was, is)]),
  );
}

/** What is long says how everything stands, and is told whole once. From then on, what is new in it. */
function told(answer: DescMessage, frame: Frame, now: number): string {
  const [text, last] = [frame.body, earlier.get(frame)].map(
    (body) => body && toJsonString(answer, fromBinary(answer, body)),
  );
  const isKnown = !!last && text!.length > LONGEST && toldWhole.has(answer);
  toldWhole.add(answer);
  if (isKnown && text === last) return `${answer.name} as before`;
  return plain(`${answer.name} ${isKnown ? JSON.stringify(newsIn(parse(last), parse(text))) : text}`, now);
}

/** Each tip once, with what fills its placeholders. */
export function tipsOf(hero: TestClient): string {
  const now = hero.realm.game.now();
  const tips = hero.heard(SC8_GameTipSchema).map(({ id, msg }) => (msg ? `${id} (${plain(msg, now)})` : id));
  return [...new Set(tips)].join();
}

/** What somebody has just gained and spent. */
function* balance(amounts = new Map<string, number>()): Generator<string> {
  for (const deed of deeds)
    if (deed.kind === 'gain' || deed.kind === 'spend')
      amounts.set(deed.id, (amounts.get(deed.id) ?? 0) + (deed.kind === 'gain' ? deed.count : -deed.count));
  for (const [id, count] of amounts) yield `${count > 0 ? '+' : ''}${count} ${id}`;
}

/** What has changed, and what was heard. */
function* effectsOf(
  { frames, player, state, realm }: TestClient,
  power: number,
  before: ReadonlyMap<string, string>,
): Generator<string> {
  const now = realm.game.now();
  yield* balance();
  if (state.power !== power) yield `${state.power - power} stronger`;
  for (const [name, text] of keptOf(player)) {
    const old = before.get(name);
    if (old !== text) yield plain([...changes(parse(old), parse(text), name)].join(', '), now);
  }
  yield* heardBy(frames, now);
}

export function* heardBy(frames: TestClient['frames'], now: number): Generator<string> {
  for (const frame of frames) {
    const answer = answers.get(frame.id);
    if (answer) yield told(answer, frame, now);
  }
}

/** What work changes for somebody, and lets him hear. */
export function effectsOn(hero: TestClient, work: () => void): string[] {
  const { power } = hero.state;
  const before = keptOf(hero.player);
  deeds.length = 0;
  hero.forget();
  work();
  return [...effectsOf(hero, power, before)];
}

/** Answers what brings all back that they and the realm keep now, as often as it is called. */
export function remember(...players: Player[]) {
  const { kept } = players[0].game.store;
  const whole = new Snapshot();
  const records = new Map(kept);
  for (const { state, character } of players) for (const part of [state, character.kept]) whole.note(part);
  for (const record of records.values()) whole.note(record);
  return () => {
    whole.restore();
    for (const name of kept.keys()) if (!records.has(name)) kept.delete(name);
    for (const [name, record] of records) if (!kept.has(name)) kept.set(name, record);
  };
}

/** Nothing remains of this work but what was heard. */
export function withoutTrace(hero: TestClient, work: () => void) {
  const { player } = hero;
  const rewind = remember(player);
  const heard = new Map(lastHeard.get(hero));
  work();
  rewind();
  lastHeard.set(hero, heard);
  player.game.turn.run(() => player.changed());
}

/** What he would have needed, seen from how all was before he asked. */
function* lacked(hero: TestClient, before: Snapshot, ask: () => void): Generator<string> {
  const { player } = hero;
  const { mapId } = player.common;
  const got = [...balance()];
  const spent = new Map<string, number>();
  for (const deed of deeds)
    if (deed.kind === 'spend') spent.set(deed.id, (spent.get(deed.id) ?? 0) + deed.count);
  const tried = (change: () => void): Trial => {
    withoutTrace(hero, () => {
      before.restore();
      change();
      deeds.length = 0;
      hero.forget();
      ask();
    });
    const news = [...balance()];
    const told = hero.tips.length ? `tip ${tipsOf(hero)}` : news.join(' ');
    return { isLess: news.length < got.length, isRefused: !news.length, told };
  };
  if (!tried(() => {}).isLess && player.common.mapId === mapId) yield* lackings(player, spent, tried);
}

/** How often he could do the same at once, and what he is told then. */
function again(hero: TestClient, ask: () => void): string {
  const { mapId } = hero.player.common;
  let times = 0;
  // A price that rises, or how likely each prize is, shows in the sum.
  const amounts = new Map<string, number>();
  let sum: string[] = [];
  withoutTrace(hero, () => {
    for (; times < MOST; times++) {
      deeds.length = 0;
      hero.forget();
      ask();
      if (hero.player.common.mapId !== mapId || ![...balance()].length) break;
      sum = [...balance(amounts)];
    }
  });
  const tips = tipsOf(hero);
  const often = times === MOST ? 'again and again' : `again ${times} times`;
  return `${[often, ...sum].join(' ')}${tips && `, then tip ${tips}`}`;
}

/** By the same request, each thing in the bag does what it is for. */
function kindOf({ player }: TestClient, { name }: DescMessage, { realId, position }: Partial<Thing>): string {
  const held = realId ? inventoryOf(player).at(ItemContainerTypeEnum.BACKPACK, position ?? 0) : undefined;
  const use = held && itemTemplate(held.id)?.useMagicProId;
  return use ? `${name} ${use}` : name;
}

/** Writes down what each client asks from now on, and what it hears unasked, by the names of the messages. */
function takeNotes(): Map<string, string[]> {
  const notes = new Map<string, string[]>();
  const refusals = new Set<string>();
  const { send: ask, hear } = TestClient.prototype as unknown as Spied;
  const asking: TestClient[] = [];
  const send: Spied['send'] = function (this: TestClient, ...request) {
    asking.push(this);
    try {
      return ask.apply(this, request);
    } finally {
      asking.pop();
    }
  };
  vi.spyOn(TestClient.prototype as unknown as Spied, 'hear').mockImplementation(function (
    this: TestClient,
    frame,
  ) {
    hear.call(this, frame);
    const last = this.frames.at(-1)!;
    const all = lastHeard.get(this) ?? new Map<number, Uint8Array>();
    if (all.has(last.id)) earlier.set(last, all.get(last.id)!);
    lastHeard.set(this, all.set(last.id, last.body));
    const answer = answers.get(last.id);
    const known = notes.get(answer?.name ?? '') ?? [];
    if (asking.includes(this) || !answer || FIGHT.test(answer.name) || known.length >= SOME) return;
    notes.set(answer.name, [...known, `${told(answer, last, this.realm.game.now())}\n`]);
  });
  vi.spyOn(TestClient.prototype, 'send').mockImplementation(function (
    this: TestClient,
    schema: DescMessage,
    fields?: MessageInitShape<DescMessage>,
  ) {
    const kind = kindOf(this, schema, (fields ?? {}) as Partial<Thing>);
    const known = notes.get(kind) ?? [];
    // What others have drawn is no reason to draw something else.
    seedDraws(this.player.game, known.length + 1);
    vi.mocked(Math.random).mockImplementation(random(known.length + 1));
    if (known.length >= SOME || LEFT_OUT.test(schema.name)) return send.call(this, schema, fields);
    const { frames, player } = this;
    const before = new Snapshot();
    if (!known.length) for (const part of [player.state, player.character.kept]) before.note(part);
    const ask = () => void send.call(this, schema, fields);
    const effects = effectsOn(this, ask);
    const tips = tipsOf(this);
    if (effects.length && tips) effects.push(`tip ${tips}`);
    const heard = [...frames, ...this.frames];
    const isDeal = [...balance()].length > 0;
    if (isDeal && !known.length) effects.push(...lacked(this, before, ask), again(this, ask));
    const refusal = `${schema.name} ${[...new Set(this.tips)].join()}`;
    if (!effects.length && tips && !refusals.has(refusal)) {
      refusals.add(refusal);
      effects.push(`tip ${tips}`);
    }
    if (effects.length)
      notes.set(kind, [
        ...known,
        `${asked(schema, fields).replace(RANDOM_ID, '…')}\n${effects.map((effect) => `  ${effect}\n`).join('')}`,
      ]);
    const count = schema.fields.find(({ localName }) => /^(count|num|times)$/.test(localName))?.localName;
    // One is the same as the first, as all, and as any factor.
    if (isDeal && count && (fields as Record<string, unknown> | undefined)?.[count] === 1)
      this.send(schema, { ...fields, [count]: SEVERAL });
    if (isDeal && schema === CS303_ItemsUseSchema && !known.length)
      withoutTrace(this, () => this.send(CS307_BatchItemsUseSchema, { ...fields, count: SEVERAL }));
    this['_frames'] = heard;
    return this;
  });
  return notes;
}

/** What he can use comes first, so that it is still known when the answers have been heard. */
function teach(forger: Forger, { frames, player }: TestClient) {
  forger.learn(inventoryOf(player).messages(ItemContainerTypeEnum.BACKPACK).slice(0, HANDFUL));
  for (const { id, body } of frames) if (answers.has(id)) forger.learn(fromBinary(answers.get(id)!, body));
}

/** Requests of all kinds that nobody has noted yet, made up of what he has heard. */
function guess(hero: TestClient, notes: ReadonlyMap<string, readonly string[]>) {
  hero.forget();
  for (const question of questions) hero.send(question);
  const heard = [...hero.frames];
  for (const { schema } of allFeatures.flatMap(({ messages = [] }) => messages)) {
    if (notes.has(schema.name) || LEFT_OUT.test(schema.name)) continue;
    // A new request of another kind changes nothing here.
    const forger = new Forger(seeded(messageId(schema)));
    hero['_frames'] = heard;
    teach(forger, hero);
    for (let times = schema.fields.length ? GUESSES : 1; times > 0; times--) {
      const { mapId } = hero.player.common;
      withoutTrace(hero, () => hero.ask(schema, forger.forge(schema)));
      if (!hero.player.isOnline || hero.player.common.mapId !== mapId) hero.logOut().logIn();
    }
  }
}

beforeEach(() => {
  noteWaits();
  toldWhole.clear();
});

/** Compares with what was noted last. */
export async function expectNoted(name: string, notes: readonly string[]) {
  vi.restoreAllMocks();
  await expect(
    [...notes, ...waitsNoted()].join(''),
    'Somebody is given, or told, something else. Is it meant? Then npm run accept',
  ).toMatchFileSnapshot(`${name}.txt`);
}

/** Plays, and compares all requests. Whoever is returned asks for the rest. */
export async function expectSame(name: string, play: () => TestClient | void) {
  vi.spyOn(Math, 'random').mockImplementation(random(1));
  const notes = takeNotes();
  const guesser = play();
  if (guesser) guess(guesser, notes);
  const byNumber = [...notes].sort(([a], [b]) => a.localeCompare(b, 'en', { numeric: true }));
  await expectNoted(
    name,
    byNumber.flatMap(([, some]) => some),
  );
}
