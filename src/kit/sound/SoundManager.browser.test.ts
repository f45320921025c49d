/*
 * Plays generated files through the shared `sound` in a real browser and measures what comes out:
 * `fetch` is answered from a table, and the audio context's destination is an analyser whose
 * samples the tests read. Context and decoded effects live on from one test to the next, so order
 * counts: the first test needs a page that nobody has touched yet, and its click brings the sound
 * that the later ones need.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { createMp3Encoder } from 'wasm-media-encoders';
import { sound } from './SoundManager';

/** A tone of 50 ms, or of the given length. */
function tone(ms = 50): ArrayBuffer {
  // 8000 samples a second of one byte each: 50 ms are 400 samples, or 444 bytes with the header.
  const samples = ms * 8;
  const view = new DataView(new ArrayBuffer(44 + samples));
  const write = (at: number, text: string) =>
    [...text].forEach((c, i) => view.setUint8(at + i, c.charCodeAt(0)));
  write(0, 'RIFF');
  view.setUint32(4, 36 + samples, true);
  write(8, 'WAVEfmt ');
  view.setUint32(16, 16, true);
  view.setUint16(20, 1, true);
  view.setUint16(22, 1, true);
  view.setUint32(24, 8000, true);
  view.setUint32(28, 8000, true);
  view.setUint16(32, 1, true);
  view.setUint16(34, 8, true);
  write(36, 'data');
  view.setUint32(40, samples, true);
  // Silence is 128 in 8-bit WAV. A swing of 40 gives a loudness of about 0.31, and 0.24 through
  // the softest volume of varied effects: both above the 0.1 that the tests look for.
  for (let i = 0; i < samples; i++) view.setUint8(44 + i, 128 + 40 * Math.sin(i / 3));
  return view.buffer;
}

/** Music of 0.4 s as an MP3 that goes on with its beginning, and tells how long it is. */
async function roundMusic(): Promise<ArrayBuffer> {
  const sampleRate = 32_000;
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate, outputSampleRate: sampleRate, channels: 1, bitrate: 64 });
  // 0.9 s of sound for a tagged length of 0.4 s: `loadSound` then repeats from 0.25 to 0.65 s,
  // which lies within the file.
  const wave = Float32Array.from({ length: 0.9 * sampleRate }, (_, i) => 0.5 * Math.sin(i / 20));
  // Seven bytes stand between TLEN and the digits, as `taggedLength` expects. The last is written
  // \x00 because \0 right before a digit is a syntax error.
  const tag = 'ID3\x03\0\0\0\0\0\x0eTLEN\0\0\0\x04\0\0\x00400';
  const parts = [Uint8Array.from(tag, (sign) => sign.charCodeAt(0))];
  // Each part is copied before the next call runs, so a result that lies in the encoder's own
  // memory can't be overwritten.
  for (const part of [() => encoder.encode([wave]), () => encoder.finalize()]) parts.push(part().slice());
  return new Blob(parts as BlobPart[]).arrayBuffer();
}

/**
 * Functions, since the body of a `Response` can be read only once.
 */
let files: Record<string, () => Response>;
let requests: number;
let ear: AnalyserNode;

/** The loudest sample of the last 40 ms. */
function loudness(): number {
  const samples = new Float32Array(ear.fftSize);
  ear.getFloatTimeDomainData(samples);
  return samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
}

/** The softest moment of the next so many milliseconds. */
async function softest(ms: number): Promise<number> {
  let least = Infinity;
  // Looks once per animation frame. Each look covers about 40 ms and takes the peak, so a gap
  // counts only when it fills such a window.
  for (const end = performance.now() + ms; performance.now() < end; await new Promise(requestAnimationFrame))
    least = Math.min(least, loudness());
  return least;
}

beforeAll(async () => {
  const round = await roundMusic();
  files = {
    round: () => new Response(round.slice(0)),
    other: () => new Response(round.slice(0)),
    plain: () => new Response(tone(400)),
    missing: () => new Response('', { status: 404 }),
  };
  const real = window.AudioContext;
  vi.stubGlobal(
    'AudioContext',
    class extends real {
      /**
       * The first access puts the analyser before the real output, later ones get the same node.
       * Whatever connects to `context.destination` is thus measured and still heard.
       */
      override get destination() {
        if (ear?.context !== this) {
          ear = new AnalyserNode(this, { fftSize: 2048 });
          ear.connect(super.destination);
        }
        return ear as unknown as AudioDestinationNode;
      }
    },
  );
});

beforeEach(() => {
  requests = 0;
  vi.spyOn(window, 'fetch').mockImplementation(async (address) => {
    requests++;
    return files[String(address)]?.() ?? new Response(tone());
  });
});
afterEach(() => {
  sound.stopMusic();
  sound.stopAllSounds();
  vi.restoreAllMocks();
});

/**
 * Resolves with the milliseconds from the call to `done`, loading included. It stays pending for
 * an effect that is stopped, since that one never tells its end.
 */
const played = (address: string, times?: number) =>
  new Promise<number>((resolve) => {
    const start = performance.now();
    sound.playSound(address, { times, done: () => resolve(performance.now() - start) });
  });

test('before the first touch effects are dropped and music waits', async () => {
  expect(navigator.userActivation.hasBeenActive).toBe(false);
  await played('hit');
  expect(requests).toBe(0);
  sound.playMusic('plain');
  await userEvent.click(document.body);
  await vi.waitFor(() => expect(loudness()).toBeGreaterThan(0.1));
});

test('music goes round without a pause, and gives way to another without one', async () => {
  sound.playMusic('round');
  // The wave peaks at 0.5 and fades in with a time constant of 0.25 s, so 0.4 is passed after
  // about 0.4 s.
  await vi.waitFor(() => expect(loudness()).toBeGreaterThan(0.4));
  // A busy machine drops out now and then; a pause would be heard in each round, and at each change.
  await vi.waitFor(async () => expect(await softest(900)).toBeGreaterThan(0.4), 5000);
  let next = 'other';
  // Each try changes to the other track, so a repeated try tests a real change again. The two
  // waves overlap out of step and may partly cancel, so less than 0.4 is normal here.
  const change = async () => {
    sound.playMusic(next);
    next = next === 'other' ? 'round' : 'other';
    expect(await softest(600)).toBeGreaterThan(0.1);
  };
  await vi.waitFor(change, 5000);
  sound.playMusic('missing');
  vi.spyOn(console, 'warn').mockReturnValue();
  // The fade only comes near 0; silence is exact when the source stops, 8 × 0.25 = 2 s after the
  // change.
  await vi.waitFor(() => expect(loudness()).toBe(0), 3000);
});

test('what is heard all the time sounds a little different each time', async () => {
  const start = vi.spyOn(AudioBufferSourceNode.prototype, 'start');
  const pitches = async (isVaried: boolean) => {
    start.mockClear();
    for (let i = 0; i < 4; i++)
      await new Promise<void>((done) => sound.playSound('blow', { isVaried, done }));
    // The spy lets `start` through and records the sources it was called on. Equal pitches fall
    // together in the set: one for four plain effects, four for varied ones.
    return new Set(start.mock.contexts.map((source) => (source as AudioBufferSourceNode).playbackRate.value))
      .size;
  };
  expect(await pitches(false)).toBe(1);
  expect(await pitches(true)).toBe(4);
});

test.each([false, true])('an effect is heard until it is stopped, varied or not: %s', async (isVaried) => {
  const isSilent = () => vi.waitFor(() => expect(loudness()).toBe(0));
  // What is left of an earlier test would pass for the new effect.
  await isSilent();
  // The second time its file is here already.
  for (let i = 0; i < 2; i++) {
    sound.playSound(`buzz ${isVaried}`, { times: 0, isVaried });
    await vi.waitFor(() => expect(loudness()).toBeGreaterThan(0.1));
    sound.stopAllSounds();
    await isSilent();
  }
});

test('effects play as often as asked and tell their end; a missing one does not keep anybody waiting', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  // While no context runs, `done` comes at once and the time is near 0; then it is tried again.
  await vi.waitFor(async () => expect(await played('hit')).toBeGreaterThan(45));
  expect(await played('hit', 4)).toBeGreaterThan(190);
  // Five soundings in a row, one request: the decoded file is kept. This holds only while no
  // earlier test loads `hit`.
  expect(requests).toBe(1);
  await played('missing');
  expect(warn).toHaveBeenCalledOnce();
});

test('the effects of one file can be stopped, and the others play on', async () => {
  const done = vi.fn();
  sound.playSound('hum', { done });
  const other = played('hit', 4);
  sound.stopSound('hum');
  // Four rounds of 50 ms outlast the single one of `hum`, which would have told its end by now.
  await other;
  expect(done).not.toHaveBeenCalled();
});

test('stopping effects leaves the music', async () => {
  sound.playMusic('round');
  await vi.waitFor(() => expect(loudness()).toBeGreaterThan(0.4));
  const done = vi.fn();
  sound.playSound('hit', { times: 0, done });
  sound.stopAllSounds();
  expect(await softest(300)).toBeGreaterThan(0.4);
  sound.stopMusic();
  await vi.waitFor(() => expect(loudness()).toBe(0), 3000);
  expect(done).not.toHaveBeenCalled();
});
