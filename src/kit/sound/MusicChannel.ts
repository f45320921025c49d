import { throwLater } from '../host/throwLater';
import { loadSound, MUSIC_RATE, type Sound } from './loadSound';

/** Seconds in which two thirds of the way to another volume are done: tracks fade into each other. */
const FADE = 0.25;

interface Playing {
  readonly address: string;
  readonly track: Sound;
  readonly source: AudioBufferSourceNode;
  readonly volume: GainNode;
}

/** Plays one track after another. It waits for its context, which the player's first touch brings. */
export class MusicChannel {
  private context?: AudioContext;
  /** What was asked for last; it may still be on its way. */
  private wish?: { readonly address: string };
  private playing?: Playing;

  /** What is heard. */
  get address(): string | undefined {
    return this.playing?.address;
  }

  open(context: AudioContext): void {
    this.context = context;
    this.grantWish();
  }

  play(address: string): void {
    this.wish = { address };
    this.grantWish();
  }

  stop(): void {
    this.wish = undefined;
    this.fadeOut();
  }

  private grantWish(): void {
    if (this.context && this.wish) void this.change(this.context, this.wish).catch(throwLater);
  }

  private async change(context: AudioContext, wish: { readonly address: string }): Promise<void> {
    const { address } = wish;
    const track = this.address === address ? this.playing!.track : await loadSound(address, MUSIC_RATE);
    if (this.wish !== wish) return;
    this.fadeOut();
    if (!track) return;
    const source = new AudioBufferSourceNode(context, { ...track, loop: true });
    const volume = new GainNode(context, { gain: 0 });
    source.connect(volume).connect(context.destination);
    volume.gain.setTargetAtTime(1, context.currentTime, FADE);
    source.start();
    this.playing = { address, track, source, volume };
  }

  private fadeOut(): void {
    const { context, playing } = this;
    this.playing = undefined;
    if (!context || !playing) return;
    playing.volume.gain.setTargetAtTime(0, context.currentTime, FADE);
    playing.source.stop(context.currentTime + FADE * 8);
  }
}
