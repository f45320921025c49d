import type { Texture } from 'pixi.js';
import { call, type Listener } from '../events/Handler';
import { throwLater } from '../host/throwLater';
import { type AtlasFile, halfPage } from '../stage/AtlasFile';
import { Downloads } from './Downloads';
import type { FileKind } from './fetchFile';
import { LoadJob } from './LoadJob';
import type { Pictures } from './Pictures';

export interface Picture {
  /** One texture per state: normal, over, pressed. */
  readonly states: Texture[];
  /** Size of one state. */
  readonly width: number;
  readonly height: number;
  /** Nine-slice borders: top, right, bottom, left. */
  readonly grid?: [number, number, number, number];
}

/** What each type of resource becomes. */
export interface Resources {
  atlas: AtlasFile;
  image: Picture;
  bytes: ArrayBuffer;
  json: unknown;
  text: string;
}
export type ResourceType = keyof Resources;

export interface LoadItem {
  readonly url: string;
  readonly type?: ResourceType;
}

export interface LoadOptions<Result> {
  /** Told by the address's ending when absent. */
  type?: ResourceType;
  /** 0 comes first; 1 when absent. */
  priority?: number;
  /** Keep it for later requests (the default). An uncached picture belongs to the caller, who discards it. */
  cache?: boolean;
  /** Ask the server again, even if it is here. */
  fresh?: boolean;
  /** From 0 to 1. */
  progress?: (fraction: number) => void;
  done?: (result: Result) => void;
}

interface Loaded {
  readonly type: ResourceType;
  readonly data: unknown;
  /** Addresses of an atlas's images, which are kept on their own. */
  readonly pages: readonly string[];
}

const types: Record<string, ResourceType> = {
  atlas: 'atlas',
  png: 'image',
  jpg: 'image',
  jpeg: 'image',
  webp: 'image',
  json: 'json',
  txt: 'text',
};

/** After a picture could not be loaded, controls that ask for it cause no request for so many milliseconds. */
const MISSING_TIME = 30_000;

/**
 * Loads files and keeps them. Addresses are relative to the base path and pass through `formatter`, which adds
 * versions; those that begin with "/", "./", "../" or a scheme are taken as they stand. Everything arrives
 * after the asking call has returned. What can't be loaded arrives as nothing, and a list arrives all the same.
 */
export class Loader {
  basePath = '';
  formatter: (address: string) => string = (address) => address;
  /** Where the atlases of skins such as "Common/btn_close.png" lie. */
  atlasPath = 'res/atlas/';
  /** Top folders whose pictures are files of their own. */
  readonly pictureFolders = new Set(['assets', 'bigImage', 'res']);
  readonly downloads = new Downloads();
  /** What is kept, by address. */
  readonly loaded = new Map<string, Loaded>();

  private _density = Infinity;
  /** Addresses of images that are there in half size, too. */
  private readonly halves = new Set<string>();
  private readonly jobs = new Set<LoadJob>();
  private readonly missing = new Map<string, number>();
  /** Addresses of atlases by their skins, for those that are not where skins are looked for. */
  private readonly homes = new Map<string, string>();
  private pictures?: Pictures;

  load<T extends ResourceType>(
    address: string,
    options: LoadOptions<Resources[T] | undefined> & { type: T },
  ): Promise<Resources[T] | undefined>;
  load(address: string, options?: LoadOptions<unknown>): Promise<unknown>;
  load(items: readonly (string | LoadItem)[], options?: LoadOptions<unknown[]>): Promise<unknown[]>;
  load(what: string | readonly (string | LoadItem)[], options: LoadOptions<never> = {}): Promise<unknown> {
    const result = typeof what === 'string' ? this.loadOne(what, options) : this.loadAll(what, options);
    if (options.done) result.then(options.done as (result: unknown) => void).catch(throwLater);
    return result;
  }

  /** Pixels of the canvas for one of the stage: up to 1, atlases come in half size. The stage tells it. */
  get density(): number {
    return this._density;
  }
  set density(density: number) {
    const hasOutgrown = this.takesHalves && density > 1;
    this._density = density;
    if (!hasOutgrown) return;
    for (const address of this.halves) {
      const known = this.loaded.get(address);
      if (known && this.pictures!.outgrow(known.data as Picture))
        void this.loadOne(address, { type: 'image' });
    }
  }

  private get takesHalves(): boolean {
    return this._density <= 1;
  }

  /** Whether anything is on its way. */
  get isBusy(): boolean {
    return this.jobs.size > 0;
  }

  /** What was loaded from an address and kept. */
  get(address: string): unknown {
    return this.loaded.get(address)?.data;
  }

  /** Whether it is kept, with images that can be shown at once: those that nobody shows may have gone to sleep. */
  has(address: string): boolean {
    const known = this.loaded.get(address);
    return !!known && this.isReady(known);
  }

  /** The complete address that the browser is asked for. */
  format(address: string): string {
    const complete = /^(\.{0,2}\/|[a-z][a-z\d+.-]*:)/i.test(address);
    return complete ? address : this.basePath + this.formatter(address);
  }

  /**
   * Takes file names with their version from a list: a JSON object from address to versioned address. Answers
   * whether the list could be read; without it, addresses stay as they are.
   */
  async useVersions(address: string): Promise<boolean> {
    const list = await this.load(address, { type: 'json', cache: false, fresh: true });
    if (typeof list !== 'object' || !list) return false;
    const versions = new Map(Object.entries(list as Record<string, string>));
    this.formatter = (file) => versions.get(file) ?? file;
    return true;
  }

  /** Ends a running load; it arrives as nothing. */
  cancel(address: string): void {
    for (const job of this.jobs) {
      if (job.address !== address) continue;
      this.jobs.delete(job);
      job.cancel();
    }
  }

  /** Forgets what was loaded. Pictures that are shown stay until they no longer are. */
  clear(address: string): void {
    const known = this.loaded.get(address);
    if (!known) return;
    this.loaded.delete(address);
    if (known.type === 'image') this.pictures!.discard(known.data as Picture);
    if (known.type === 'atlas') this.pictures!.removeAtlas(known.data as AtlasFile);
    for (const page of known.pages) this.clear(page);
  }

  /** A picture that can be shown at once: of a loaded atlas, or a loaded file. */
  picture(skin: string): Picture | undefined {
    const { pictures } = this;
    if (!pictures) return undefined;
    const known = this.loaded.get(skin);
    const picture = pictures.find(skin) ?? (known?.type === 'image' ? (known.data as Picture) : undefined);
    return picture && pictures.isAwake(picture) ? picture : undefined;
  }

  /** Loads the file or the atlas that holds a picture, and calls back whether or not it succeeded. */
  loadPicture(skin: string, caller: unknown, done: Listener): void {
    const atlas = this.atlasOf(skin);
    (atlas ? this.loadFromAtlas(skin, atlas) : this.loadForControl(skin, 'image'))
      .then(() => call(caller, done, undefined, undefined))
      .catch(throwLater);
  }

  private async loadFromAtlas(skin: string, address: string): Promise<void> {
    let atlas = this.get(address) as AtlasFile | undefined;
    // Its own images may sleep: they are not needed for a picture of the rest.
    if (!atlas || skin in atlas.frames)
      atlas = (await this.loadForControl(address, 'atlas')) as AtlasFile | undefined;
    if (atlas?.rest && !(skin in atlas.frames))
      await this.loadForControl(folderOf(address) + atlas.rest, 'atlas');
  }

  /** Frame animations have their atlases elsewhere, and some have a rest; where, is known once they were loaded. */
  private atlasOf(skin: string): string | undefined {
    const slash = skin.indexOf('/');
    const folder = skin.slice(0, slash);
    const inAtlas = slash > 0 && slash === skin.lastIndexOf('/') && !this.pictureFolders.has(folder);
    return this.homes.get(skin) ?? (inAtlas ? `${this.atlasPath}${folder}.atlas` : undefined);
  }

  /** Calls back with the atlas, or with nothing when it could not be loaded. */
  loadAtlas(address: string, caller: unknown, done: (atlas?: AtlasFile) => void): void {
    this.loadForControl(address, 'atlas')
      .then((atlas) => done.call(caller, atlas as AtlasFile | undefined))
      .catch(throwLater);
  }

  /** Controls ask again and again for what they show; what is missing is not asked of the server each time. */
  private async loadForControl(address: string, type: 'atlas' | 'image'): Promise<unknown> {
    const failed = this.missing.get(address) ?? -Infinity;
    if (performance.now() - failed < MISSING_TIME) return undefined;
    const data = await this.loadOne(address, { type });
    if (data) this.missing.delete(address);
    else this.missing.set(address, performance.now());
    return data;
  }

  /** Says that a control shows a picture, which keeps its memory. */
  hold(picture: Picture): void {
    const asleep = this.pictures?.hold(picture);
    if (asleep) void this.loadOne(asleep, { type: 'image' });
  }

  release(picture: Picture): void {
    this.pictures?.release(picture);
  }

  /** Frees an uncached picture for good, as soon as no control shows it. */
  discard(picture: Picture): void {
    this.pictures?.discard(picture);
  }

  /** How many controls show pictures of an image file or an atlas. */
  users(address: string): number {
    return this.picturesOf(address).reduce((sum, picture) => sum + this.pictures!.users(picture), 0);
  }

  /** Frees the graphics memory of an image or an atlas at once. It comes back where a picture is shown. */
  releaseTextures(address: string): void {
    for (const picture of this.picturesOf(address)) this.pictures!.unload(picture);
  }

  /** Frees the graphics memory of all pictures that nobody shows. It also happens by itself every 10 s. */
  releaseUnused(): void {
    this.pictures?.releaseUnused();
  }

  private picturesOf(address: string): Picture[] {
    const known = this.loaded.get(address);
    if (!known) return [];
    if (known.type === 'image') return [known.data as Picture];
    return known.pages.flatMap((page) => this.picturesOf(page));
  }

  private loadAll(items: readonly (string | LoadItem)[], options: LoadOptions<never>): Promise<unknown[]> {
    const fractions = items.map(() => 0);
    const loads = items.map((item, index) => {
      const { url, type = options.type } = typeof item === 'string' ? { url: item } : item;
      const progress = (fraction: number) => {
        fractions[index] = fraction;
        options.progress?.(fractions.reduce((sum, one) => sum + one) / items.length);
      };
      return this.loadOne(url, { ...options, type, progress });
    });
    return Promise.all(loads);
  }

  private loadOne(address: string, options: LoadOptions<never>): Promise<unknown> {
    const { priority = 1, cache = true, fresh = false, progress } = options;
    const type = options.type ?? types[address.slice(address.lastIndexOf('.') + 1).toLowerCase()] ?? 'bytes';
    let job = cache ? this.running(type, address, fresh) : undefined;
    if (!job) {
      job = new LoadJob(type, address, priority, fresh, cache);
      this.jobs.add(job);
      void job.run(() => this.run(job!));
    }
    this.hurry(job, priority);
    if (progress) job.listeners.push(progress);
    return job.result;
  }

  private running(type: ResourceType, address: string, fresh: boolean): LoadJob | undefined {
    for (const job of this.jobs) {
      if (job.shared && job.type === type && job.address === address && job.fresh >= fresh) return job;
    }
    return undefined;
  }

  private hurry(job: LoadJob, priority: number): void {
    if (priority >= job.priority) return;
    job.priority = priority;
    for (const other of this.jobs) if (job.pages.includes(other.address)) this.hurry(other, priority);
  }

  private async run(job: LoadJob): Promise<unknown> {
    // Nothing arrives, and no progress is told, within the asking call.
    await undefined;
    try {
      const known = this.loaded.get(job.address);
      if (job.shared && !job.fresh && known?.type === job.type && this.isReady(known)) return known.data;
      const data = await this.build(job);
      if (job.shared && !job.signal.aborted) this.keep(job, data);
      return data;
    } finally {
      this.jobs.delete(job);
    }
  }

  /** Whether no image of it has gone to sleep or been cleared. */
  private isReady({ type, data, pages }: Loaded): boolean {
    if (type === 'image') return this.pictures!.isAwake(data as Picture);
    return pages.every((page) => this.has(page));
  }

  private keep({ type, address, pages }: LoadJob, data: unknown): void {
    const earlier = this.loaded.get(address);
    if (earlier?.type === 'image' && earlier.data !== data) this.pictures!.discard(earlier.data as Picture);
    this.loaded.set(address, { type, data, pages });
  }

  private async build(job: LoadJob): Promise<unknown> {
    switch (job.type) {
      case 'bytes':
      case 'json':
      case 'text':
        return this.read(job, job.type);
      case 'image':
        return this.buildPicture(job);
      case 'atlas':
        return this.buildAtlas(job);
    }
  }

  private async buildPicture(job: LoadJob): Promise<Picture> {
    const pictures = this.usePictures();
    const isHalf = this.takesHalves && this.halves.has(job.address);
    const bitmap = (await this.read(
      job,
      'picture',
      1,
      isHalf ? halfPage(job.address) : job.address,
    )) as ImageBitmap;
    // The page may have been enlarged meanwhile.
    if (isHalf && !this.takesHalves) {
      bitmap.close();
      return this.buildPicture(job);
    }
    const known = this.loaded.get(job.address);
    if (job.shared && known?.type === 'image') {
      const picture = known.data as Picture;
      if (pictures.wake(picture, bitmap, isHalf)) return picture;
    }
    return pictures.create(job.address, bitmap, { isHalf, cached: job.shared });
  }

  private async buildAtlas(job: LoadJob): Promise<AtlasFile> {
    const atlas = (await this.read(job, 'json', 0.1)) as AtlasFile;
    const folder = folderOf(job.address);
    job.pages = atlas.pages.map((page) => folder + page);
    if (atlas.hasHalves) for (const page of job.pages) this.halves.add(page);
    const { priority, fresh } = job;
    const progress = (fraction: number) => job.progress(0.1 + 0.9 * fraction);
    const images = await this.loadAll(job.pages, { type: 'image', priority, fresh, progress });
    if (!images.every((image) => image !== undefined)) throw new Error('one of its images is missing');
    this.usePictures().addAtlas(atlas, images as Picture[]);
    for (const skin of Object.keys(atlas.frames))
      if (this.atlasOf(skin) !== job.address) this.homes.set(skin, job.address);
    return atlas;
  }

  /** `share` is the part of the job's progress that this file makes up. */
  private read(job: LoadJob, kind: FileKind, share = 1, address = job.address): Promise<unknown> {
    const progress = (fraction: number) => job.progress(fraction * share);
    return this.downloads.get(this.format(address), kind, job, progress);
  }

  private usePictures(): Pictures {
    if (!provided) throw new Error('there is no stage to show it');
    return (this.pictures ??= provided);
  }
}

let provided: Pictures | undefined;

/** They come with the stage: code that only loads data also runs without a page, and without PixiJS. */
export function providePictures(pictures: Pictures) {
  provided = pictures;
}

const folderOf = (address: string) => address.slice(0, address.lastIndexOf('/') + 1);

export const loader = new Loader();
