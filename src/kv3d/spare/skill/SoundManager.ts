import { Scene_data } from '../../base/Scene_data';

const TRACK = 'sound/sound_3521.mp3';
const SKILL_SOUNDS = 'skill/sound/';

/** Browsers refuse before the first tap, and a missing file fails here too; either way it stays silent. */
const start = (audio: HTMLAudioElement) => void audio.play().catch(() => {});

let instance: SoundManager | undefined;

/** The engine's own sounds: one track that loops, and those of skills. The game has a player of its own. */
export class SoundManager {
  audio: HTMLAudioElement | null = null;
  private _volume = 1;
  private _skillVolume = 1;
  private _skillSoundDic = new Map<string, HTMLAudioElement>();

  static getInstance() {
    return (instance ??= new SoundManager());
  }

  /** Whether the track has been made. */
  get init() {
    return this.audio !== null;
  }

  playSound() {
    if (this.audio) start(this.audio);
    else this.initSound();
  }

  initSound() {
    if (this.audio) return;
    this.audio = new Audio(Scene_data.fileRoot + TRACK);
    this.audio.loop = true;
    this.audio.volume = audible(this._volume);
    start(this.audio);
  }

  stopSound() {
    this.audio?.pause();
  }

  setVolume(value: number) {
    this._volume = value;
    if (value > 0) this.playSound();
    else this.stopSound();
    if (this.audio) this.audio.volume = audible(value);
  }

  setSkillVolume(value: number) {
    this._skillVolume = value;
    for (const audio of this._skillSoundDic.values()) audio.volume = audible(value);
  }

  /** One that still plays goes on. The name has its ending. */
  playSkillSound(name: string) {
    if (this._skillVolume <= 0) return;
    let audio = this._skillSoundDic.get(name);
    if (!audio) {
      audio = new Audio(Scene_data.fileRoot + SKILL_SOUNDS + name);
      audio.volume = audible(this._skillVolume);
      this._skillSoundDic.set(name, audio);
    }
    start(audio);
  }
}

/** An element throws at any other volume. */
const audible = (volume: number) => Math.min(Math.max(volume, 0), 1);
