import { throwLater } from '../host/throwLater';
import { loader } from '../load/Loader';

/** An effect that arrives this many milliseconds after its cause is no longer played. */
const LATE = 1000;
/** Decoded effects that are kept, the latest used. */
const KEPT = 64;

interface Effect {
  readonly address: string;
  source?: AudioBufferSourceNode;
}

/**
 * One channel of music and any number of effects. Addresses are those of the loader. Browsers allow no sound
 * before the player's first touch: music waits for it, effects are dropped. A hidden page is silent.
 */
class SoundManager {
  private context?: AudioContext;
  private readonly buffers = new Map<string, AudioBuffer | Promise<AudioBuffer | undefined>>();
  private readonly effects = new Set<Effect>();
  /** A single element for all music: phones let it play on once a touch has started it. */
  private music?: HTMLAudioElement;
  private musicOn = false;

  constructor() {
    if (typeof document === 'undefined') return;
    for (const type of ['pointerup', 'touchend', 'keydown']) {
      window.addEventListener(type, () => this.wake(), { capture: true, passive: true });
    }
    document.addEventListener('visibilitychange', () => this.wake());
  }

  /** Starts a track from its beginning, in place of the one that plays, and repeats it for ever. */
  playMusic(address: string): void {
    this.music ??= Object.assign(new Audio(), { loop: true });
    this.music.src = loader.format(address);
    this.musicOn = true;
    this.wake();
  }

  stopMusic(): void {
    this.musicOn = false;
    this.music?.pause();
  }

  /** Plays an effect `times` in a row, 0 until it is stopped. `done` is told at its end, or when it can't play. */
  playSound(address: string, times = 1, done?: () => void): void {
    const { context } = this;
    if (context?.state !== 'running') {
      if (done) queueMicrotask(done);
      return;
    }
    const effect: Effect = { address };
    this.effects.add(effect);
    const end = () => {
      if (this.effects.delete(effect)) done?.();
    };
    const buffer = this.load(context, address);
    // A fight plays the same few again and again: they begin at once, without a promise.
    if (buffer instanceof AudioBuffer) this.start(context, effect, buffer, times, end);
    else void this.startLater(context, effect, buffer, times, end).catch(throwLater);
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

  private start(
    context: AudioContext,
    effect: Effect,
    buffer: AudioBuffer,
    times: number,
    end: () => void,
  ): void {
    const source = new AudioBufferSourceNode(context, { buffer, loop: times !== 1 });
    source.connect(context.destination);
    source.start();
    if (times > 1) source.stop(context.currentTime + buffer.duration * times);
    source.onended = end;
    effect.source = source;
  }

  private async startLater(
    context: AudioContext,
    effect: Effect,
    load: Promise<AudioBuffer | undefined>,
    times: number,
    end: () => void,
  ): Promise<void> {
    const asked = performance.now();
    const buffer = await load;
    if (!this.effects.has(effect)) return;
    if (buffer && performance.now() - asked <= LATE) this.start(context, effect, buffer, times, end);
    else end();
  }

  private load(context: AudioContext, address: string): AudioBuffer | Promise<AudioBuffer | undefined> {
    const buffer = this.buffers.get(address) ?? this.decode(context, address);
    // Put at the end, so that the longest unused comes first.
    this.buffers.delete(address);
    this.buffers.set(address, buffer);
    if (this.buffers.size > KEPT) this.buffers.delete(this.buffers.keys().next().value!);
    return buffer;
  }

  private async decode(context: AudioContext, address: string): Promise<AudioBuffer | undefined> {
    const bytes = await loader.load(address, { type: 'bytes', cache: false });
    try {
      const buffer = bytes && (await context.decodeAudioData(bytes));
      if (buffer && this.buffers.has(address)) this.buffers.set(address, buffer);
      if (buffer) return buffer;
    } catch (error) {
      console.warn(`Could not decode ${address}: ${error}`);
    }
    this.buffers.delete(address);
    return undefined;
  }

  /** Brings the sound in line with the page: on by a touch, off while the page is hidden. */
  private wake(): void {
    const { music } = this;
    if (document.hidden) {
      music?.pause();
      void this.context?.suspend();
      return;
    }
    if (navigator.userActivation?.hasBeenActive ?? true) this.context ??= new AudioContext();
    if (this.context && this.context.state !== 'running') this.context.resume().catch(() => {});
    // Refused before the first touch, which calls this again.
    if (music?.paused && this.musicOn) music.play().catch(() => {});
  }
}

export const sound = new SoundManager();
