import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { sound } from './SoundManager';

/** A tone of 50 ms, or of the given length. */
function tone(ms = 50): ArrayBuffer {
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
  for (let i = 0; i < samples; i++) view.setUint8(44 + i, 128 + 40 * Math.sin(i / 3));
  return view.buffer;
}

const music = URL.createObjectURL(new Blob([tone(400)], { type: 'audio/wav' }));
let player: HTMLAudioElement;
let requests: number;

beforeAll(async () => {
  const real = window.Audio;
  vi.stubGlobal('Audio', function () {
    return (player = new real());
  });
});

beforeEach(() => {
  requests = 0;
  vi.spyOn(window, 'fetch').mockImplementation(async (address) => {
    requests++;
    return address === 'missing' ? new Response('', { status: 404 }) : new Response(tone());
  });
});
afterEach(() => {
  sound.stopMusic();
  sound.stopAllSounds();
  vi.restoreAllMocks();
});

const played = (address: string, times?: number) =>
  new Promise<number>((resolve) => {
    const start = performance.now();
    sound.playSound(address, times, () => resolve(performance.now() - start));
  });

test('before the first touch effects are dropped and music waits', async () => {
  expect(navigator.userActivation.hasBeenActive).toBe(false);
  await played('hit');
  expect(requests).toBe(0);
  sound.playMusic(music);
  await userEvent.click(document.body);
  await vi.waitFor(() => expect(player.currentTime).toBeGreaterThan(0));
});

test('effects play as often as asked and tell their end; a missing one does not keep anybody waiting', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  await vi.waitFor(async () => expect(await played('hit')).toBeGreaterThan(45));
  expect(await played('hit', 4)).toBeGreaterThan(190);
  expect(requests).toBe(1);
  await played('missing');
  expect(warn).toHaveBeenCalledOnce();
});

test('the effects of one file can be stopped, and the others play on', async () => {
  const done = vi.fn();
  sound.playSound('hum', 1, done);
  const other = played('hit', 4);
  sound.stopSound('hum');
  await other;
  expect(done).not.toHaveBeenCalled();
});

test('stopping effects leaves the music, which starts anew on every request', async () => {
  sound.playMusic(music);
  const done = vi.fn();
  sound.playSound('hit', 0, done);
  await vi.waitFor(() => expect(player.currentTime).toBeGreaterThan(0.1));
  sound.stopAllSounds();
  expect(player.paused).toBe(false);
  sound.playMusic(music);
  expect(player.currentTime).toBe(0);
  await vi.waitFor(() => expect(player.currentTime).toBeGreaterThan(0));
  sound.stopMusic();
  expect(player.paused).toBe(true);
  expect(done).not.toHaveBeenCalled();
});
