// What the browser is told to play, by one that plays nothing: in a real one, time and loudness are only near enough.
import { expect, test, vi } from 'vitest';
import { loader } from '../load/Loader';

const log: string[] = [];
const round = (value: number) => Math.round(value * 1000) / 1000;
/**
 * Milliseconds, moved on by `step` alone, and the number of the last music volume. Audio time is
 * the same clock in seconds, so the log begins at 1.
 */
let [clock, last] = [1000, 0];
vi.spyOn(performance, 'now').mockImplementation(() => clock);
// Varied effects get the pitch 1 + 0.05 × 0.4 = 1.02 and, by index floor(0.7 × 3) = 2, the volume
// 0.76.
vi.spyOn(Math, 'random').mockReturnValue(0.7);

class FakeBuffer {
  constructor(
    readonly file: string,
    readonly duration: number,
  ) {}
}

/** Tells its way to the ear. */
class FakeNode {
  to?: FakeNode;
  constructor(readonly name = '') {}
  connect(to: FakeNode) {
    // Gives back the target, as the real one does, so that calls can be chained from source to
    // volume to ear.
    return (this.to = to);
  }
  get way(): string {
    return [this.name, this.to?.way ?? ''].filter(Boolean).join(' > ');
  }
}

class FakeGain extends FakeNode {
  readonly gain = {
    setTargetAtTime: (value: number, from: number, time: number) =>
      log.push(`  ${this.name} goes to ${value} from ${round(from)} on, within ${time}`),
  };
  constructor(_: FakeContext, { gain }: { gain: number }) {
    // Music volumes begin at 0 and get a running number, which tells fading tracks apart in the
    // log. Those of effects are named by their gain.
    super(`volume ${gain || ++last}`);
  }
}

const sources: FakeSource[] = [];
class FakeSource extends FakeNode {
  onended: (() => void) | null = null;
  constructor(
    readonly context: FakeContext,
    private readonly options: AudioBufferSourceOptions,
  ) {
    super((options.buffer as unknown as FakeBuffer).file);
    sources.push(this);
  }
  start() {
    const { playbackRate, loop, loopStart, loopEnd } = this.options;
    const part = loopEnd ? ` from ${loopStart} to ${loopEnd}` : '';
    const pitch = playbackRate && playbackRate !== 1 ? `, pitch ${round(playbackRate)}` : '';
    // The way is read at this moment, so a source has to be connected before it starts.
    log.push(`  ${this.way}${loop ? `, again and again${part}` : ''}${pitch}`);
  }
  stop(at = this.context.currentTime) {
    log.push(`  ${this.name} ends at ${round(at)}`);
  }
}

class FakeContext {
  state = 'suspended';
  readonly destination = new FakeNode('ear');
  get currentTime() {
    return clock / 1000;
  }
  async resume() {
    this.state = 'running';
    log.push('  sound is on');
  }
  async suspend() {
    this.state = 'suspended';
    log.push('  sound is off');
  }
}

/** How long each is, in seconds. */
const files: Record<string, number> = { town: 90.5, cave: 60, hit: 0.2, horn: 1.5 };
/**
 * The decoder is handed only bytes; the identity of their buffer leads back to the name.
 */
const named = new Map<ArrayBuffer, string>();
/**
 * Serves as both `window` and `document`, so touches and changes of visibility are dispatched on
 * one object.
 */
const page = Object.assign(new EventTarget(), { hidden: false });
/**
 * Files that wait to be let through. The entry is a placeholder until the file is asked for, then
 * the function that lets it come.
 */
const late = new Map<string, () => void>();

test('what is played, how loud and how long, stands in orders.txt', async () => {
  vi.stubGlobal('document', page);
  vi.stubGlobal('window', page);
  const userActivation = { hasBeenActive: false };
  vi.stubGlobal('navigator', { userActivation });
  vi.stubGlobal('AudioContext', FakeContext);
  // `playSound` checks for this class to start a kept effect without a promise.
  vi.stubGlobal('AudioBuffer', FakeBuffer);
  vi.stubGlobal('GainNode', FakeGain);
  vi.stubGlobal('AudioBufferSourceNode', FakeSource);
  vi.stubGlobal(
    'OfflineAudioContext',
    class {
      constructor(_channels: number, _length: number, rate: number) {
        this.rate = rate;
      }
      private readonly rate: number;
      async decodeAudioData(bytes: ArrayBuffer) {
        const name = named.get(bytes)!;
        log.push(`  ${name} is decoded, ${this.rate} samples a second`);
        return new FakeBuffer(name, files[name]);
      }
    },
  );
  vi.spyOn(loader, 'load').mockImplementation((async (name: string) => {
    log.push(`  ${name} is fetched`);
    if (late.has(name)) await new Promise<void>((come) => late.set(name, come));
    if (!files[name]) return undefined;
    // 90000 ms in a file of 90.5 s: the loop runs from 0.25 to 90.25 s. The others have no tag and
    // repeat as a whole.
    const tag = name === 'town' ? 'ID3\x03\0\0\0\0\0\x10TLEN\0\0\0\x06\0\0\x0090000' : '';
    const bytes = Uint8Array.from(tag.padEnd(64, '\0'), (sign) => sign.charCodeAt(0)).buffer;
    named.set(bytes, name);
    return bytes;
  }) as never);

  // Imported only now: the constructor adds its listeners to `window` and `document` at once, so
  // the stubs have to be there first.
  const { sound } = await import('./SoundManager');
  const step = async (what: string, act: () => void, ms = 500) => {
    log.push(what);
    act();
    // Lets pending promises finish before the clock moves, so all that a step causes bears the
    // step's own time.
    await new Promise((done) => setTimeout(done));
    clock += ms;
  };
  const done = (name: string) => () => log.push(`  ${name} is done`);
  // A fake source never ends by itself. One that was stopped has lost its `onended`, and nothing
  // happens.
  const end = (name: string) => sources.findLast((source) => source.name === name)!.onended?.();

  await step('music before the first touch', () => sound.playMusic('town'));
  await step('an effect then', () => sound.playSound('hit', { done: done('hit') }));
  await step('a touch', () => {
    userActivation.hasBeenActive = true;
    page.dispatchEvent(new Event('pointerup'));
  });
  await step('an effect', () => sound.playSound('hit', { done: done('hit') }));
  await step('it has ended', () => end('hit'));
  // Kept from the step before, so nothing is fetched. It starts at 3.5 s and ends after 3 × 0.2 s,
  // at 4.1.
  await step('again, three times in a row', () => sound.playSound('hit', { times: 3, done: done('hit') }));
  await step('as a blow of many', () => sound.playSound('hit', { isVaried: true, times: 2 }));
  await step('until it is stopped', () => sound.playSound('horn', { times: 0, done: done('horn') }));
  await step('that one is stopped', () => sound.stopSound('horn'));
  // Both earlier `hit` effects still count as playing, as nobody has called `end` for them. Each
  // is stopped, and no `done` is logged.
  await step('all are', () => sound.stopAllSounds());
  await step('one that is missing', () => sound.playSound('none', { done: done('none') }));
  await step('other music', () => sound.playMusic('cave'));
  // The track that plays is used again without a fetch; the old source fades out while a new one
  // starts.
  await step('the same from its beginning', () => sound.playMusic('cave'));
  await step('music that is missing', () => sound.playMusic('none'));
  await step('the first again', () => sound.playMusic('town'));
  await step('nobody looks at the page', () => {
    page.hidden = true;
    page.dispatchEvent(new Event('visibilitychange'));
  });
  await step('an effect then', () => sound.playSound('hit', { done: done('hit') }));
  await step('somebody looks again', () => {
    page.hidden = false;
    page.dispatchEvent(new Event('visibilitychange'));
  });
  // Both sides of the limit: after 1000 ms the effect still plays, after 1001 it is dropped and
  // only tells its end.
  for (const ms of [1000, 1001]) {
    const name = `bell ${ms}`;
    files[name] = 1;
    late.set(name, () => {});
    await step('one whose file is on its way', () => sound.playSound(name, { done: done(name) }), ms);
    // Read after the step before has run, when the entry is no longer the placeholder.
    await step(`it comes after ${ms} ms`, late.get(name)!);
  }
  late.set('song', () => {});
  files.song = 70;
  await step('music whose file is on its way', () => sound.playMusic('song'));
  await step('no music', () => sound.stopMusic());
  // The file is still decoded, but `stop` has withdrawn the wish, so no source is made.
  await step('its file comes', late.get('song')!);
  await expect(`${log.join('\n')}\n`, 'Is it meant? Then npm run accept').toMatchFileSnapshot(
    '../../../gallery/sounds.txt',
  );
});
