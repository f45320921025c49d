import { Global } from '../../core/Global';
import { rememberText } from '../../core/helpers/rememberText';
import { PlatformUtils } from '../../core/PlatformUtils';
import { sound } from '../../kit/sound/SoundManager';

const USUAL_DELAY = 1000;
/** Blows and spells, the same ones every second. */
const OF_SKILLS = 'sound/skill/';

const soundUrl = rememberText((name) =>
  PlatformUtils.isNative ? `${Global.musicPath_app}${name}.wav` : `${Global.musicPath}${name}.mp3`,
);

/** The game's music and sound effects. Both are off until the player's settings have switched them. */
export class MusicManager {
  private _bgMusicUrl = '';
  private _canPlayMusic = false;
  private _canPlaySound = false;
  /** By cover key: until when such a sound stays silent. */
  private readonly soundTimeList = new Map<string, number>();

  /** Repeats it for ever. While music is off, it is remembered. */
  playBgmMusic(name: string) {
    this._bgMusicUrl = `${Global.musicPath}${name}.mp3`;
    if (this._canPlayMusic) this.playWithUrl();
  }

  /** Starts the remembered music from its beginning. */
  playWithUrl() {
    if (this._bgMusicUrl) sound.playMusic(this._bgMusicUrl);
  }

  /** Sounds of one `coverStr`, or else of one file, are dropped for `nextDelay` ms after one of them has played. */
  playSound(name: string, loop = 1, coverStr = '', nextDelay = USUAL_DELAY, handler?: () => void) {
    if (!this._canPlaySound) return;
    if (nextDelay) {
      const key = coverStr || name;
      const now = performance.now();
      if (now <= (this.soundTimeList.get(key) ?? -1)) return;
      this.soundTimeList.set(key, now + nextDelay);
    }
    sound.playSound(soundUrl(name), { times: loop, done: handler, isVaried: name.startsWith(OF_SKILLS) });
  }

  stopSound(name: string) {
    sound.stopSound(soundUrl(name));
  }

  /** Any number above 0 is on. */
  setSound(value: number) {
    this._canPlaySound = value > 0;
    if (!this._canPlaySound) sound.stopAllSounds();
  }

  setMusic(value: number) {
    this._canPlayMusic = value > 0;
    if (this._canPlayMusic) this.playWithUrl();
    else sound.stopMusic();
  }
}
