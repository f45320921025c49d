// What each request takes, gives and tells is written down: so a factor, a wrong key, the first one for the chosen or one for
// three shows by itself.
import { type DescMessage, fromBinary, type MessageInitShape, toJsonString } from '@bufbuild/protobuf';
import { afterEach, expect, test, vi } from 'vitest';
import { asked } from '../../../src/app/gallery/asked';
import { MINUTE } from '../../../src/core/timeUnits';
import { messageId } from '../../../src/net/messageId';
import { random } from '../../content/maps/random';
import { ALL_OPEN } from '../../content/tables/laterLevels';
import type { Deed } from '../rules/deeds';
import { seedDraws } from '../rules/draws';
import { TestClient } from '../testRealm';
import { arrive } from './develop';
import { doTheRest } from './doTheRest';
import { questions, questionsOfOne } from './questions';
import { raiseEverything, richHero } from './richHero';

/** Of each kind, the first ones: what adds up shows in the second. */
const SOME = 4;
const SEVERAL = 3;
const LONGEST = 300;
/** All that a login brings, and who stands around. */
const LEFT_OUT = /^CS[1-5]_/;
/** They repeat what was gained, or only tell the client to look. */
const COMMON = /^SC(4|8|19|302|308|353)_/;
const RANDOM_ID = /[0-9a-f]{8}-[0-9a-f-]{27}/g;
/** In milliseconds. They differ between time zones, and the time until then doesn't. */
const MOMENT = /\b1\d{12}\b/g;

const answers = new Map(
  Object.values(import.meta.glob<Record<string, DescMessage>>('../../../proto/gen/*_pb.ts', { eager: true }))
    .flatMap((file) => Object.entries(file))
    .filter(([name]) => /^SC\d+_.*Schema$/.test(name) && !COMMON.test(name))
    .map(([, schema]) => [messageId(schema), schema]),
);

const deeds: Deed[] = [];

/** What the last request has changed, and what was answered. */
function* effectsOf({ frames, state, realm }: TestClient, power: number): Generator<string> {
  const amounts = new Map<string, number>();
  for (const deed of deeds)
    if (deed.kind === 'gain' || deed.kind === 'spend')
      amounts.set(deed.id, (amounts.get(deed.id) ?? 0) + (deed.kind === 'gain' ? deed.count : -deed.count));
  for (const [id, count] of amounts) yield `${count > 0 ? '+' : ''}${count} ${id}`;
  if (state.power !== power) yield `${state.power - power} stronger`;
  for (const { id, body } of frames) {
    const answer = answers.get(id);
    if (!answer) continue;
    const words = toJsonString(answer, fromBinary(answer, body))
      .replaceAll('"', '')
      .replace(RANDOM_ID, '…')
      .replace(MOMENT, (time) => `${Math.round((Number(time) - realm.game.now()) / MINUTE)} min from now`);
    yield `${answer.name} ${words}`.slice(0, LONGEST);
  }
}

/** Writes down what each client asks from now on, by the names of the requests. */
function takeNotes(): Map<string, string[]> {
  const notes = new Map<string, string[]>();
  const { send } = TestClient.prototype;
  vi.spyOn(TestClient.prototype, 'send').mockImplementation(function (
    this: TestClient,
    schema: DescMessage,
    fields?: MessageInitShape<DescMessage>,
  ) {
    const known = notes.get(schema.name) ?? [];
    // What others have drawn is no reason to draw something else.
    seedDraws(this.player.game, known.length + 1);
    vi.mocked(Math.random).mockImplementation(random(known.length + 1));
    if (known.length >= SOME || LEFT_OUT.test(schema.name)) return send.call(this, schema, fields);
    const { frames } = this;
    const { power } = this.state;
    deeds.length = 0;
    this.forget();
    send.call(this, schema, fields);
    const effects = [...effectsOf(this, power)].map((effect) => `  ${effect}\n`);
    if (effects.length) notes.set(schema.name, [...known, `${asked(schema, fields)}\n${effects.join('')}`]);
    const heard = [...frames, ...this.frames];
    const count = schema.fields.find(({ localName }) => /^(count|num|times)$/.test(localName))?.localName;
    // One is the same as the first, as all, and as any factor.
    if (effects.length && count && (fields as Record<string, unknown> | undefined)?.[count] === 1)
      this.send(schema, { ...fields, [count]: SEVERAL });
    this['_frames'] = heard;
    return this;
  });
  return notes;
}

const textOf = (notes: ReadonlyMap<string, readonly string[]>) =>
  [...notes]
    .sort(([a], [b]) => a.localeCompare(b, 'en', { numeric: true }))
    .flatMap(([, some]) => some)
    .join('');

afterEach(() => void vi.restoreAllMocks());

test.each([
  [
    'somebody who looks at all in his first two days',
    'played',
    () => {
      const { hero, follow, sleep } = arrive(
        { lv: ALL_OPEN, gold: 1e6, bindMoney: 1e7, money: 1e7 },
        { features: [{ happened: (_player, deed) => void deeds.push(deed) }] },
      );
      for (const text of [
        '@vip 10',
        '@elf',
        '@pet',
        '@prestige 500',
        '@soul 100',
        '@guild 问剑阁',
        '@shenqi',
      ])
        hero.command(text);
      follow();
      sleep();
      follow();
      doTheRest(hero);
      for (const question of questions) hero.ask(question);
      for (const { schema, fields } of questionsOfOne) hero.ask(schema, fields);
    },
  ],
  ['somebody who raises all that he has', 'raised', () => raiseEverything(richHero(deeds))],
])('%s takes, gets and hears what he did', async (_, name, play) => {
  vi.spyOn(Math, 'random').mockImplementation(random(1));
  const notes = takeNotes();
  play();
  await expect(
    textOf(notes),
    'A request does something else. Is it meant? Then npm test -- audit/requests -u',
  ).toMatchFileSnapshot(`requests/${name}.txt`);
});
