/*
 * Three heroes meet, and each request is played once as usual and once more in every state. Each
 * play compares what they have and keep before and after, and adds the tips and messages they
 * heard, all as lines of text. Then everything is rewound, so each play begins at the same point
 * with the same random numbers. Only what a state changes is noted, states with the same effect
 * share one entry, and the whole is checked in one go at the end.
 */
import { fromBinary, toJsonString } from '@bufbuild/protobuf';
import { test, vi } from 'vitest';
import { CS963_TradingCommandSchema, SC8_GameTipSchema } from '#proto/common';
import { groupBy } from '../../../../src/core/helpers/groupBy';
import { tipTableUses } from '../../../../src/modules/tips/tables';
import { random } from '../../../content/maps/random';
import { fighterOf } from '../../combat/PlayerFighter';
import type { GameServer } from '../../GameServer';
import { inventoryOf } from '../../items/Inventory';
import { countOf } from '../../rules/conditions';
import { seedDraws } from '../../rules/draws';
import { rowsOf } from '../../tables';
import { type TestClient, testRealm } from '../../testRealm';
import {
  type Cast,
  goHome,
  idOf,
  isAtHome,
  NAMES,
  requests,
  states,
  STONE,
  type Step,
  SWORD,
} from './dealings';
import { answers, expectNoted, FIGHT, keptOf, plain, remember } from './takeNotes';

/** What events and guides make of anybody, and what all around see of his guild and his fights. */
const BESIDE = /^SC(392|8(16|22|43|77))_/;
/** Answers to who looks at others. */
const LOOKS = /^SC(610|857)_/;
/** Of people, otherwise only the names are noted. */
const PERSON = /\{"id":("[^"]+"),"name":(?:[^{}]|\{[^{}]*\})*\}/g;
/** It differs with each new number of the balance. */
const POWER = /,"(power|zhandouli)":"?\d+"?/g;
/** A list of all guilds or wares tells nothing of these three. */
const LONGEST = 600;
/** What others hear just so, and what begins when it is first looked at. */
const ASIDE = /^(whispers|recruit|attackMode|day:)/;

/**
 * The values fill the placeholders by their order, whatever the names in the braces: "{a} gives
 * {b}" with "甲;3" becomes "甲 gives 3". Missing values leave a gap, and an unknown tip shows its
 * id.
 */
const tipText = (id: number, msg: string) => {
  const values = msg.split(';');
  return (rowsOf(tipTableUses.tips)[id]?.content ?? String(id)).replace(
    /\{\w+\}/g,
    () => values.shift() ?? '',
  );
};

/** Of a list, each part is a fact of its own, wherever it stands in it. */
function* factsOf(value: unknown, way: string): Generator<string> {
  // An empty list yields no fact at all. Objects only lengthen the path: {"a":{"b":2}} under `bag`
  // becomes "bag.a.b is 2".
  if (Array.isArray(value)) for (const part of value) yield `${way} has ${JSON.stringify(part)}`;
  else if (value && typeof value === 'object')
    for (const [name, part] of Object.entries(value)) yield* factsOf(part, `${way}.${name}`);
  else yield `${way} is ${value === '' ? 'none' : JSON.stringify(value)}`;
}

/**
 * A list that goes from [1,2] to [2,3] gives "has 3" and "loses 1". A single value that changes is
 * told only by its new state, so nothing is said of one that just disappears.
 */
function* learnt(before: ReadonlyMap<string, string>, now: ReadonlyMap<string, string>): Generator<string> {
  for (const name of new Set([...before.keys(), ...now.keys()])) {
    const [was, is] = [before, now].map((kept) => kept.get(name));
    if (was === is) continue;
    const [old, fresh] = [was, is].map((text) => new Set(text ? factsOf(JSON.parse(text), name) : []));
    for (const fact of fresh) if (!old.has(fact)) yield fact;
    for (const fact of old)
      if (!fresh.has(fact) && / has /.test(fact)) yield fact.replace(' has ', ' loses ');
  }
}

const heardBy = ({ frames }: TestClient) =>
  frames.flatMap(({ id, body }) => {
    const answer = answers.get(id);
    if (!answer || FIGHT.test(answer.name) || BESIDE.test(answer.name)) return [];
    const text = toJsonString(answer, fromBinary(answer, body)).replace(POWER, '');
    // What stays of a person is the quoted id, not the name. `outcomeOf` puts the name in its
    // place later.
    const told = LOOKS.test(answer.name) ? text : text.replace(PERSON, '$1');
    return told.length > LONGEST ? answer.name : `${answer.name} ${told}`;
  });

/**
 * Text doesn't change along with the objects it was made from, so it can serve as the state
 * before, and `learnt` can compare it with a plain ===.
 */
const textsOf = (facts: Iterable<[string, unknown]>) =>
  new Map(Array.from(facts, ([name, value]) => [name, JSON.stringify(value)]));

function standingOf({ player }: TestClient): ReadonlyMap<string, string> {
  const { gold, money, bindMoney } = player.state;
  const bag = Object.fromEntries([STONE, SWORD].map((id) => [id, countOf(player, id)]));
  const { hp, maxHp } = fighterOf(player);
  const kept = [...keptOf(player)].filter(([name]) => !ASIDE.test(name));
  // Only whether he is hurt is kept, so the exact points of a blow don't show up in the notes.
  return new Map([...kept, ...textsOf(Object.entries({ gold, money, bindMoney, bag, isHurt: hp < maxHp }))]);
}

const groupsOf = ({ store }: GameServer) =>
  textsOf([...store.kept].filter(([name]) => /^(teams|guilds .*)$/.test(name)));

/** What becomes of a request: what each of them hears, has and keeps, and who is in their teams and guilds. */
function outcomeOf(all: Cast, ask: Step): string[] {
  const { game } = all[0].realm;
  const [before, groups] = [all.map(standingOf), groupsOf(game)];
  // Comes after the first look and right before the request, so that what the preparations brought
  // isn't heard as its effect.
  for (const one of all) one.forget();
  ask(...all);
  const lines = all.flatMap((one, i) =>
    [
      ...one.heard(SC8_GameTipSchema).map(({ id, msg }) => tipText(id, msg)),
      ...heardBy(one),
      ...learnt(before[i], standingOf(one)),
    ].map((line) => `${NAMES[i]}: ${line}`),
  );
  const ids = all.map(idOf);
  // The ids become names only at the very end, when the lines of the heroes and those of their
  // groups are together. An id of nobody in the cast stays as it is.
  return [...lines, ...learnt(groups, groupsOf(game))].map((line) =>
    plain(line, game.now()).replace(/test\d+/g, (id) => NAMES[ids.indexOf(id)] ?? id),
  );
}

function meet(): Cast {
  const realm = testRealm();
  const all = NAMES.map((name) => {
    const hero = realm.play({ lv: 75, gold: 10_000, money: 10_000 });
    hero.player.character.name = hero.player.common.name = name;
    const [stones, sword] = [
      { id: STONE, count: 5, bind: false },
      { id: SWORD, count: 1, bind: false },
    ];
    // The sword is given twice, so he can part with one and still have another.
    inventoryOf(hero.player).give(stones, sword, sword);
    goHome(hero);
    return hero;
  });
  realm.pass(1000);
  return [all[0], all[1], all[2]];
}

/** Only what differs, or all of it where that is shorter. */
function compare(usual: readonly string[], now: readonly string[]): string {
  const news = now.filter((line) => !usual.includes(line)).map((line) => `+ ${line}`);
  const missing = usual.filter((line) => !now.includes(line)).map((line) => `- ${line}`);
  if (!news.length && !missing.length) return '';
  const changes = [...news, ...missing];
  const whole = now.length ? now : ['nothing'];
  // If both are equally long, the whole is taken. An outcome without any lines is written as
  // "nothing", so it doesn't look like no difference.
  const shorter = changes.join('').length < whole.join('').length ? changes : whole;
  return shorter.map((line) => `    ${line}\n`).join('');
}

test('what somebody asks of another comes out as it did, whatever state either is in', async () => {
  vi.spyOn(Math, 'random').mockImplementation(random(1));
  const all = meet();
  const players = all.map(({ player }) => player);
  const rewind = remember(...players);
  const accounts = players.map(({ character }) => character.account);
  const play = ([before, ask]: [Step, Step], state?: Step) => {
    // Both sources of chance start again for each play. Otherwise a state would seem to change
    // something merely because other numbers were drawn.
    vi.mocked(Math.random).mockImplementation(random(1));
    seedDraws(all[0].realm.game, 1);
    before(...all);
    // The state comes after the preparations and before the first look of `outcomeOf`, so it isn't
    // noted as an effect of the request.
    state?.(...all);
    const outcome = outcomeOf(all, ask);
    players.forEach(({ character }, i) => (character.account = accounts[i]));
    for (const one of all) one.send(CS963_TradingCommandSchema);
    for (const one of all) if (!isAtHome(one)) goHome(one);
    // Comes last, when the accounts are restored and all are home, so that the next play finds
    // them as they met.
    rewind();
    return outcome;
  };
  const notes: string[] = [];
  for (const [name, request] of Object.entries(requests)) {
    const usual = play(request);
    notes.push(`甲 ${name}\n`, ...usual.map((line) => `  ${line}\n`));
    const unusual = groupBy(Object.keys(states), (state) => compare(usual, play(request, states[state])));
    // The empty text stands for states that change nothing, and these are not worth a line.
    unusual.delete('');
    for (const [text, some] of unusual) notes.push(`  ${some.join(', ')}:\n${text}`);
  }
  await expectNoted('dealings', notes);
});
