import { throwLater } from '../host/throwLater';
import { loadSound } from './loadSound';
import { MusicChannel } from './MusicChannel';

/** An effect that arrives this many milliseconds after its cause is no longer played. */
const LATE = 1000;
/** Decoded effects that are kept, the latest used. */
const KEPT = 64;

/** By how much the pitch of a varied effect may differ, and the volumes that it may have. */
const PITCH = 0.05;
const VOLUMES = [1, 0.88, 0.76];

export interface SoundOptions {
  /** How often in a row, 0 until it is stopped; once when absent. */
  readonly times?: number;
  /** For what is heard again and again: each time a little higher or lower, and softer. */
  readonly isVaried?: boolean;
  /** Told at its end, or when it can't play. */
  readonly done?: () => void;
}

interface Effect {
  readonly address: string;
  readonly options: SoundOptions;
  source?: AudioBufferSourceNode;
}

/**
 * One channel of music and any number of effects. Addresses are those of the loader. Browsers allow no sound
 * before the player's first touch: music waits for it, effects are dropped. A hidden page is silent.
 */
class SoundManager {
  private context?: AudioContext;
  /** Where varied effects go. */
  private volumes: readonly GainNode[] = [];
  private readonly buffers = new Map<string, AudioBuffer | Promise<AudioBuffer | undefined>>();
  private readonly effects = new Set<Effect>();
  private readonly music = new MusicChannel();

  constructor() {
    if (typeof document === 'undefined') return;
    for (const type of ['pointerup', 'touchend', 'keydown']) {
      window.addEventListener(type, () => this.wake(), { capture: true, passive: true });
    }
    document.addEventListener('visibilitychange', () => this.wake());
  }

  /** Starts a track from its beginning, in place of the one that plays, and repeats it for ever. */
  playMusic(address: string): void {
    this.music.play(address);
  }

  stopMusic(): void {
    this.music.stop();
  }

  playSound(address: string, options: SoundOptions = {}): void {
    const { context } = this;
    const { done } = options;
    if (context?.state !== 'running') {
      if (done) queueMicrotask(done);
      return;
    }
    const effect: Effect = { address, options };
    this.effects.add(effect);
    const end = () => {
      if (this.effects.delete(effect)) done?.();
    };
    const buffer = this.load(address);
    // A fight plays the same few again and again: they begin at once, without a promise.
    if (buffer instanceof AudioBuffer) this.start(context, effect, buffer, end);
    else void this.startLater(context, effect, buffer, end).catch(throwLater);
  }

  /** Ends all effects; none of them tells its end. Music goes on. */
  stopAllSounds(): void {
    for (const effect of this.effects) this.stop(effect);
  }

  /** The same for the effects of one file. */
  stopSound(address: string): void {
    for (const effect of this.effects) if (effect.address === address) this.stop(effect);
  }

  private stop(effect: Effect): void {
    this.effects.delete(effect);
    if (!effect.source) return;
    effect.source.onended = null;
    effect.source.stop();
  }

  private start(context: AudioContext, effect: Effect, buffer: AudioBuffer, end: () => void): void {
    const { times = 1, isVaried } = effect.options;
    const playbackRate = isVaried ? 1 + PITCH * (Math.random() * 2 - 1) : 1;
    const source = new AudioBufferSourceNode(context, { buffer, playbackRate, loop: times !== 1 });
    source.connect(isVaried ? this.anyVolume(context) : context.destination);
    source.start();
    if (times > 1) source.stop(context.currentTime + (buffer.duration * times) / playbackRate);
    source.onended = end;
    effect.source = source;
  }

  private async startLater(
    context: AudioContext,
    effect: Effect,
    load: Promise<AudioBuffer | undefined>,
    end: () => void,
  ): Promise<void> {
    const asked = performance.now();
    const buffer = await load;
    if (!this.effects.has(effect)) return;
    if (buffer && performance.now() - asked <= LATE) this.start(context, effect, buffer, end);
    else end();
  }

  private anyVolume(context: AudioContext): AudioNode {
    if (!this.volumes.length) {
      this.volumes = VOLUMES.map((gain) => new GainNode(context, { gain }));
      for (const volume of this.volumes) volume.connect(context.destination);
    }
    return this.volumes[Math.floor(Math.random() * VOLUMES.length)];
  }

  private load(address: string): AudioBuffer | Promise<AudioBuffer | undefined> {
    const buffer = this.buffers.get(address) ?? this.decode(address);
    // Put at the end, so that the longest unused comes first.
    this.buffers.delete(address);
    this.buffers.set(address, buffer);
    if (this.buffers.size > KEPT) this.buffers.delete(this.buffers.keys().next().value!);
    return buffer;
  }

  private async decode(address: string): Promise<AudioBuffer | undefined> {
    const buffer = (await loadSound(address))?.buffer;
    if (!buffer) this.buffers.delete(address);
    else if (this.buffers.has(address)) this.buffers.set(address, buffer);
    return buffer;
  }

  /** Brings the sound in line with the page: on by a touch, off while the page is hidden. */
  private wake(): void {
    if (document.hidden) {
      void this.context?.suspend();
      return;
    }
    if (!this.context && (navigator.userActivation?.hasBeenActive ?? true)) {
      this.context = new AudioContext();
      this.music.open(this.context);
    }
    if (this.context && this.context.state !== 'running') this.context.resume().catch(() => {});
  }
}

export const sound = new SoundManager();
