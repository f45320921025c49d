// What becomes of everybody on the map with each message of the realm.
import { expect, test, vi } from 'vitest';
import { serverClock } from '../src/core/ServerClock';
import { testStage } from '../src/kit/testing/stage';
import { timer } from '../src/kit/time/Timer';
import { serveFiles } from '../src/kv3d/testing/memoryFiles';
import { ClientSocket } from '../src/net/ClientSocket';
import { BloodEffect } from '../src/world/combat/results/BloodEffect';
import { startWorld } from '../src/world/startWorld';
import { follows, hearers, madeUp } from './followsOf';
import { isNoted } from './isNoted';
import { ModelsAsNow } from './modelsAsNow';
import { listen } from './pressed';
import { allFacts, changesSince, comeAlone, KEYS, people, standOnMap, toldOf, type Who } from './sceneField';
import { standWithoutGame } from './standWithoutGame';
import { settled } from './waiting';

const FRAME = 20;
/** Milliseconds until one looks again. */
const LATER = 600;
/** Until they stand as they came. */
const SETTLING = 100;
const LONGEST = 2000;

const NOON = new Date(2027, 0, 6, 12);
vi.setSystemTime(NOON);
vi.spyOn(serverClock, 'now', 'get').mockReturnValue(NOON.getTime());
vi.spyOn(Math, 'random').mockReturnValue(0.5);
vi.spyOn(timer, 'now').mockImplementation(() => timer.currTimer);
const stage = await testStage();
stage.renderer.gl.enable(stage.renderer.gl.RASTERIZER_DISCARD);
await standWithoutGame();
startWorld();
serveFiles({});
standOnMap();

function run(ms: number) {
  for (let passed = 0; passed < ms; passed += FRAME) timer.update(timer.currTimer + FRAME);
}

/** What was to happen happens, and all stand there anew. */
function gather(models?: ModelsAsNow) {
  run(LATER);
  BloodEffect.removeAll();
  models?.bringBack();
  comeAlone();
  people();
  run(SETTLING);
}

// Nothing opens, nor is asked for.
listen(() => {});
gather();
const asNow = new ModelsAsNow(['entityMgr', 'world', 'systems', 'figures']);
/** What the models hold is told of what is heard without a map, and the rest of the player's record by himself. */
const TOLD = /^(fires|opens|closes|says|asks|explains|leads|walks|visits|answers|fails|CS\d|user userData:)/;
/** So a message says whom it is about. */
const ABOUT = ['id', 'playerId', 'chrId', 'targetId'];

const numbers = () => BloodEffect.flying.map(({ kind, number }) => `a number flies: ${kind} ${number.value}`);

async function becomesOf(id: number, who: Who): Promise<string> {
  const schema = ClientSocket.SCPROTOLIST.get(id)!;
  const handler = ClientSocket.websocket['handlers'].get(id)!;
  const before = allFacts();
  const then: string[] = [];
  const act = () => {
    try {
      handler.runWith(madeUp(schema, toldOf(who)));
    } finally {
      then.push(...changesSince(before), ...numbers());
    }
  };
  const notes = (await follows(act, asNow, settled, LONGEST)).split('\n  ');
  const soon = allFacts();
  run(LATER);
  const later = [...changesSince(soon), ...numbers()];
  gather(asNow);
  if (![...then, ...later].some((line) => who === 'me' || !line.startsWith('me'))) return '';
  const lines = [...notes.filter((line) => TOLD.test(line)), ...then];
  return [...lines, ...(later.length ? ['Soon:', ...later] : [])].map((line) => `\n  ${line}`).join('');
}

test('whoever comes looks as he did', async () => {
  gather(asNow);
  await expect(`${changesSince(new Map()).join('\n')}\n`).toMatchFileSnapshot('scene/arrivals.txt');
});

test.for([...hearers()])('what %s hears changes on the map what it did', async ([name, ids]) => {
  const lines = new Map<string, string>();
  for (const id of ids) {
    const { name, fields } = ClientSocket.SCPROTOLIST.get(id)!;
    const isAbout = fields.some(({ localName }) => ABOUT.includes(localName));
    for (const who of isAbout ? KEYS : (['me'] as const)) {
      const what = await becomesOf(id, who);
      // What is the same for several kinds is told once.
      const key = name + what.replaceAll(who, '');
      if (what && !lines.has(key)) lines.set(key, `${name} of ${who}${what}`);
    }
  }
  if (!lines.size && !isNoted(`scene/${name}.txt`)) return;
  await expect(
    Array.from(lines.values(), (line) => `${line}\n`).join(''),
    `Something else becomes of those on the map. Is it meant? Then npm run accept`,
  ).toMatchFileSnapshot(`scene/${name}.txt`);
});
