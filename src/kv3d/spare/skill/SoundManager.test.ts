import { beforeEach, expect, test, vi } from 'vitest';
import { SoundManager } from './SoundManager';

let made: RefusingAudio[];

/** As in a page that nobody has tapped yet. Not a spy, which would handle the refusal itself. */
class RefusingAudio {
  asked = 0;
  paused = false;

  constructor(readonly src: string) {
    made.push(this);
  }
  play() {
    this.asked++;
    // A refusal that the manager left uncaught would surface as an unhandled rejection and fail
    // the run.
    return Promise.reject(new Error('NotAllowedError'));
  }
  pause() {
    this.paused = true;
  }
}

beforeEach(() => {
  made = [];
  vi.stubGlobal('Audio', RefusingAudio);
});

test('the track is made when it is first heard, and pauses at volume 0', () => {
  const sounds = new SoundManager();
  sounds.setVolume(0);
  expect(made).toEqual([]);
  sounds.setVolume(0.5);
  expect(made).toMatchObject([{ src: 'sound/sound_3521.mp3', loop: true, volume: 0.5, asked: 1 }]);
  // A volume below 0 pauses the track and is clamped to 0.
  sounds.setVolume(-1);
  expect(made).toMatchObject([{ paused: true, volume: 0 }]);
});

test('a skill sound has one element, and volume 0 silences all', () => {
  const sounds = new SoundManager();
  sounds.playSkillSound('a.wav');
  sounds.playSkillSound('a.wav');
  sounds.setSkillVolume(0);
  sounds.playSkillSound('a.wav');
  sounds.playSkillSound('b.wav');
  // The third call returns before `play`, and `b.wav` gets no element.
  expect(made).toMatchObject([{ src: 'skill/sound/a.wav', asked: 2, volume: 0 }]);
});
