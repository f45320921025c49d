// For tests: what a function of the world answers and does, called with whatever it takes.
import { Global } from '../src/core/Global';
import { Node } from '../src/kit/display/Node';
import { UIBase } from '../src/ui/UIBase';
import { Component } from '../src/world/entity/Component';
import { GameEntity } from '../src/world/entity/GameEntity';
import { AT_LIMIT, passFailures } from './atEdges';
import { edgesNearIn, standAt } from './edge';
import { inWords } from './inWords';
import { ModelsAsNow } from './modelsAsNow';
import { becomesOf, gather } from './playedField';
import { KEYS } from './sceneField';
import { doings, shapes } from './taken';

/** They begin or end the world, hold back everybody else, or wait for a file. */
const NO_CALL =
  /^(init|start[A-Z]|register|destroy|dispose|load|run$|step$|build|clearAll|logout|upFrame|reload|createEntity|putHeroFirst|holdOn|instance$|ins$|instace$)/;
/** What all share has its own tests; the others read files, or go round the mesh for as long as it is whole. */
const ASIDE =
  /^(core\/|world\/(map\/MapLoader|scene\/MapProxy|view\/|startWorld|nav\/(mesh\/(?!NavGeom2D)|search\/)))/;
const TURNS = 4;
const LONGEST = 100;
const MOST_HELD = 3;
const MOST_LOOKED_AT = 30_000;
/** Milliseconds in which something may come of it. */
const LASTS = 100;
/** When they were last looked at, and whose name lies over whose just then. */
const BY_CHANCE = /(, )?_(isOver|lookedAt|beginTime) [^,]*/g;

/** The time of day moves on while files come. */
const THAT_DAY = /(-?)\b1799\d{9}\b/g;

/** By folder. */
export function files(): Map<string, string[]> {
  const found = new Map<string, string[]>();
  for (const file of [...doings.keys()].sort()) {
    const folder = file.split('/').slice(0, -1).join('-');
    if (!ASIDE.test(file)) found.set(folder, [...(found.get(folder) ?? []), file]);
  }
  return found;
}

const held = new Map<string, object[]>();
/** What changes on the map by itself, while no function is called: it is left out of the notes. */
let usual: readonly string[] = [];

/** Some of each class that the models hold. */
function findHeld() {
  const seen = new Set<object>();
  const look = (one: unknown) => {
    if (typeof one !== 'object' || !one || seen.has(one) || seen.size > MOST_LOOKED_AT) return;
    if (one instanceof Node || one instanceof UIBase || ArrayBuffer.isView(one)) return;
    seen.add(one);
    const name = '$typeName' in one ? String(one.$typeName).split('.').at(-1)! : one.constructor?.name;
    const those = held.get(name) ?? [];
    if (those.length < MOST_HELD) held.set(name, [...those, one]);
  };
  for (const own of doings.values())
    for (const [what] of Object.values(own))
      for (const name of ['instance', 'ins', 'instace'])
        if (Object.getOwnPropertyDescriptor(what, name)) look(what[name as never]);
  for (const model of Object.values(Global.model)) look(model);
  const { tabBase } = Global.model;
  for (const name of Object.getOwnPropertyNames(Object.getPrototypeOf(Object.getPrototypeOf(tabBase))))
    for (const row of Object.values(tabBase[name as never] ?? {}).slice(0, MOST_HELD)) look(row);
  // Grows while it is walked.
  for (const one of seen)
    for (const part of one instanceof Map || one instanceof Set ? one.values() : Object.values(one))
      look(part);
}

const everybody = () => KEYS.flatMap((key) => Global.model.entityMgr.getEntity(key) ?? []);

/** What a text means, by the name of its parameter. */
const TEXTS: readonly (readonly [names: RegExp, texts: readonly string[]])[] = [
  [/skill/i, ['110000', '200000', '110200']],
  [/colou?r/i, ['#ff0000', '#00ff00']],
  [/motion|action/i, ['attack_01', 'walk', 'injured']],
  [/map/i, ['1002', '1001']],
  [/templateId/, ['20001', '21001']],
  [/id$|key$/i, ['monster', 'player', 'me', 'pet']],
  [/(?:)/, ['12,3;45,6', '7', 'monster']],
];

const nth = <T>(list: readonly T[], at: number): T => list[at % list.length];

/** Of a parameter, "time: number": another in each turn, and another than those beside it. */
function valueOf(taken: string, turn: number, at: number, depth = 3): unknown {
  const colon = taken.indexOf(': ');
  const [name, type] = [taken.slice(0, colon), taken.slice(colon + 2)];
  if (type.includes('=>')) return () => !(turn % 2);
  const kinds = type.split(' | ').filter((kind) => !['undefined', 'null'].includes(kind));
  const kind = nth(kinds.length ? kinds : [''], turn).replace(/^(readonly |Readonly<|Partial<)+|>+$/g, '');
  if (kind.endsWith('[]'))
    return [0, 1].map((i) => valueOf(`${name}: ${kind.slice(0, -2)}`, turn, at + i, depth));
  if (kind === 'number') return nth([1 + at, 30 + 3 * at, 770 + 25 * at, 0], turn);
  if (kind === 'boolean') return !(turn % 2);
  if (kind === 'string') return nth(TEXTS.find(([names]) => names.test(name))![1], turn + at);
  if (kind === 'GameEntity') return nth(everybody(), turn + at + 2);
  const fields = shapes.get(kind);
  if (!fields || !depth) return nth(held.get(kind) ?? [undefined], turn);
  return Object.fromEntries(
    fields.map((field, i) => [/\w*/.exec(field)![0], valueOf(field, turn, at + i, depth - 1)]),
  );
}

const comeBack = () => gather(['pet'], false);

/** Those that a method can be called on. */
function ownersOf(type: Function): object[] {
  if (type === GameEntity) return everybody();
  if (type.prototype instanceof Component)
    return everybody().flatMap((one) => one['_components'].find((part) => part instanceof type) ?? []);
  return (held.get(type.name) ?? []).filter((one) => one instanceof type).slice(0, 1);
}

/** What it answers, and what becomes of everybody, in as many turns as tell something else. */
class Told {
  readonly answers = new Set<string>();
  readonly follows = new Set<string>();

  constructor(private readonly file: string) {}

  /** Who only answers is also asked where two things that its file compares are just equal. */
  async call(method: Function, takes: readonly string[], self?: () => object) {
    const known = new Set<string>();
    for (let turn = 0; turn < (takes.length ? TURNS : 1); turn++) {
      const call = () => this.callOnce(method, takes, turn, self);
      edgesNearIn(this.file);
      const [words, news] = await call();
      if (words) this.answers.add(words);
      if (news) this.follows.add(news);
      // What does something would leave another state to whoever comes next.
      if (!words || news) continue;
      for (const edge of edgesNearIn(this.file)) {
        if (known.has(edge)) continue;
        known.add(edge);
        standAt(edge);
        const [other] = await call();
        standAt();
        if (other && other !== words) this.answers.add(`${AT_LIMIT} ${other}`);
      }
    }
  }

  private async callOnce(
    method: Function,
    takes: readonly string[],
    turn: number,
    self?: () => object,
  ): Promise<[words: string, news: string]> {
    const own = self?.();
    const asNow = own && new ModelsAsNow([], { it: own }, false);
    let answer: unknown;
    let isFailure = false;
    const lines = becomesOf(() => {
      try {
        answer = Reflect.apply(
          method,
          own,
          takes.map((one, at) => valueOf(one, turn, at)),
        );
        if (answer instanceof Promise) answer.catch(() => {});
      } catch {
        // It was given something that there is not.
        isFailure = true;
      }
      return { isOver: isFailure || answer !== undefined };
    }, LASTS);
    const news = lines.filter((line) => !usual.includes(line));
    if (typeof own === 'object')
      for (const change of asNow!.bringBack()) {
        const words = change
          .replace(BY_CHANCE, '')
          .replace(THAT_DAY, '$1now')
          .replace(/^it: ?,?/, '')
          .trim();
        if (words) news.push(`it has ${words}`);
      }
    if (lines.length) await comeBack();
    if (isFailure) return ['', ''];
    const words = (answer instanceof Component ? '' : inWords(answer))
      .replaceAll('\n', ' ')
      .replace(THAT_DAY, '$1now')
      .slice(0, LONGEST);
    return [words, news.map((line) => `\n  ${line.trim()}`).join('')];
  }

  toString() {
    return `${[...this.answers].join(', ')}${[...this.follows].join('\n  or')}`;
  }
}

export async function callAll(names: readonly string[]): Promise<string[]> {
  if (!held.size) {
    await comeBack();
    findHeld();
    usual = becomesOf(() => {}, LASTS);
    await comeBack();
  }
  const notes: string[] = [];
  // What isn't as it would be may fail later.
  const stop = passFailures();
  const note = (path: string, told: Told) => {
    if (String(told)) notes.push(`${path}: ${told}`);
  };
  for (const name of names)
    for (const [own, [what, takes]] of Object.entries(doings.get(name)!)) {
      if (Array.isArray(takes)) {
        if (NO_CALL.test(own)) continue;
        const told = new Told(name);
        await told.call(what, takes);
        note(own, told);
        continue;
      }
      for (const [method, takings] of Object.entries(takes)) {
        const [, isStatic, kind, key] = /^(static )?(\w+) (.*)$/.exec(method)!;
        const of = isStatic ? what : (what.prototype as object);
        const { get, value } = Object.getOwnPropertyDescriptor(of, key) ?? {};
        const call: unknown = get ?? value;
        if (kind === 'set' || NO_CALL.test(key) || typeof call !== 'function') continue;
        const told = new Told(name);
        if (isStatic) await told.call(call, takings, () => what);
        else
          for (let i = 0; i < ownersOf(what).length; i++)
            await told.call(call, takings, () => ownersOf(what)[i]);
        note(`${own}.${key}`, told);
      }
    }
  stop();
  return notes;
}
