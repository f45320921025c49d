/*
 * Drives the cache through a small subclass that opens up its protected request and runs
 * collection passes by hand, so no clock has to move. Mocked answers and a mocked destory show who
 * was served, how uses were counted and when a resource went.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { output } from './log';
import { ResCount } from './ResCount';
import { ResGC } from './ResGC';

class Thing extends ResCount {
  readonly destory = vi.fn();
}

class Things extends ResGC<Thing> {
  ask = (
    key: string,
    answer: (thing: Thing | null) => void,
    make: (done: (thing: Thing | null) => void) => void,
  ) => this.request(key, answer, make);
  pass(times: number) {
    for (let i = 0; i < times; i++) this.gc();
  }
}

let things: Things;
const told = vi.spyOn(output, 'write').mockReturnValue();
beforeEach(() => void (things = new Things()));

test('all who ask while it is made get the same one, and each counts as a user', () => {
  const [made, answer] = [new Thing(), vi.fn()];
  let finish: (thing: Thing) => void = () => {};
  // Only keeps the callback, so that the second request arrives while the first is still open.
  const make = vi.fn((done: typeof finish) => void (finish = done));
  things.ask('a', answer, make);
  things.ask('a', answer, make);
  finish(made);
  things.ask('a', answer, make);
  // Two waited and one found it in the cache: three uses from a single make.
  expect([answer.mock.calls, make.mock.calls.length, made.useNum]).toEqual([[[made], [made], [made]], 1, 3]);
});

test('what can’t be made leaves nobody waiting, and is tried again for the next', () => {
  const answer = vi.fn();
  things.ask('a', answer, () => {
    throw new Error('broken');
  });
  expect([answer.mock.calls, told.mock.lastCall]).toEqual([[[null]], ['a: broken']]);
  const made = new Thing();
  things.ask('a', answer, (done) => done(made));
  expect(answer).toHaveBeenLastCalledWith(made);
});

test('what nobody uses any more goes with the next pass, what nobody has used yet after its time', () => {
  const [used, fresh] = [new Thing(), new Thing()];
  things.ask(
    'used',
    () => {},
    (done) => done(used),
  );
  // Filed without a request, so its use count stays 0 and each pass ages it.
  things._dic.set('fresh', fresh);
  // Eleven passes bring the fresh one to 11, one short of 12; the used one does not age.
  things.pass(ResCount.GCTime - 1);
  expect([used, fresh].map(({ destory }) => destory.mock.calls.length)).toEqual([0, 0]);
  // The last use sets the idle time to 12 at once, so one more pass is enough for both.
  used.clearUseNum();
  things.pass(1);
  expect([used, fresh].map(({ destory }) => destory.mock.calls.length)).toEqual([1, 1]);
  expect([...things._dic.keys()]).toEqual([]);
});

test('an address that is held keeps what comes there later, until as many have let go', () => {
  const thing = new Thing();
  // Three holds are counted before there is a resource; one is released, and the other two become
  // uses when it is stored.
  for (let i = 0; i < 3; i++) things.registerUrl('a');
  things.releaseUrl('a');
  things.ask(
    'a',
    (one) => one!.clearUseNum(),
    (done) => done(thing),
  );
  things.releaseUrl('a');
  things.pass(ResCount.GCTime);
  expect(thing.destory).not.toHaveBeenCalled();
  // The count goes from 1 to 0 here, and the next pass destroys it.
  things.releaseUrl('a');
  things.pass(1);
  expect(thing.destory).toHaveBeenCalledOnce();
});
