/*
 * Tests when music and effects are heard, how repeated effects are held back, and which files are
 * chosen. The sound layer is replaced by spies that write into `heard`, so each test compares one
 * list of files and stops in order.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PlatformUtils } from '../../core/PlatformUtils';
import { sound } from '../../kit/sound/SoundManager';
import { MusicManager } from './MusicManager';

let music: MusicManager;
let heard: string[];

// The pauses are measured with `performance.now()`, so the clock is faked and moves only when a
// test advances it.
beforeEach(() => {
  vi.useFakeTimers();
  music = new MusicManager();
  heard = [];
  // The stop methods get no URL here and leave their own name in the list.
  for (const method of ['playMusic', 'playSound', 'stopMusic', 'stopAllSounds'] as const)
    vi.spyOn(sound, method).mockImplementation((url?: string) => void heard.push(url ?? method));
});
afterEach(() => {
  vi.restoreAllMocks();
});

// Nothing is remembered at the first switch, so it is silent. NaN is not above 0 and counts as
// off. Of the two requests made meanwhile only the later, `cave`, starts; the effect is lost.
test('nothing is heard while it is off; music then starts with the last request', () => {
  music.setMusic(1);
  music.setMusic(NaN);
  music.playBgmMusic('town');
  music.playBgmMusic('cave');
  music.playSound('hit');
  music.setMusic(1);
  music.setSound(0);
  expect(heard).toEqual(['stopMusic', 'assets/music/cave.mp3', 'stopAllSounds']);
});

// Each wait counts from the previous request. With one cover, `b` at 600 is dropped without
// prolonging the pause, so `c` at 1100 plays. Without a cover each file has its own pause, and `a`
// at exactly 1000 is still too early. A delay of 0 ignores a running pause.
test.each<[string, [wait: number, name: string, cover: string, delay: number][], string]>([
  [
    'one cover',
    [
      [0, 'a', 'x', 1000],
      [600, 'b', 'x', 1000],
      [500, 'c', 'x', 1000],
    ],
    'ac',
  ],
  [
    'no cover',
    [
      [0, 'a', '', 1000],
      [0, 'b', '', 1000],
      [1000, 'a', '', 1000],
    ],
    'ab',
  ],
  [
    'no delay',
    [
      [0, 'a', 'x', 1000],
      [0, 'a', 'x', 0],
      [0, 'a', 'x', 0],
    ],
    'aaa',
  ],
])('sounds with %s pause as they should', (_name, requests, expected) => {
  music.setSound(1);
  for (const [wait, name, cover, delay] of requests) {
    vi.advanceTimersByTime(wait);
    music.playSound(name, 1, cover, delay);
  }
  expect(heard).toEqual([...expected].map((name) => `assets/music/${name}.mp3`));
});

test('the native shell has effects of its own, and the same music', () => {
  vi.spyOn(PlatformUtils, 'isNative', 'get').mockReturnValue(true);
  music.setSound(1);
  music.setMusic(1);
  // No earlier test has made a URL for `hit`: the first one drops it while sound is off. That
  // matters, as `soundUrl` goes through `rememberText` and is shared by all tests.
  music.playSound('hit');
  music.playBgmMusic('town');
  expect(heard).toEqual(['assets/music_wav/hit.wav', 'assets/music/town.mp3']);
});

test('blows and spells sound a little different each time, chimes stay in tune', () => {
  music.setSound(1);
  music.playSound('sound/skill/slash');
  music.playSound('sound/reward');
  expect(vi.mocked(sound.playSound).mock.calls.map(([, options]) => options?.isVaried)).toEqual([
    true,
    false,
  ]);
});
