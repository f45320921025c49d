import { Scene_data } from '../../base/Scene_data';
import { DataTexture } from '../../gl/DataTexture';
import type { GpuTexture } from '../../gl/GpuTexture';
import type { Shader3D } from '../../gl/Shader3D';
import { PICTURES, pictureNames, Record } from '../../shaders/particles/BatchShader';
import { Draw } from '../../shaders/particles/ParticleShader';
import { vcmatData, type Display3DParticle } from '../Display3DParticle';
import { facing } from '../facing';
import type { ParticleData } from '../ParticleData';
import { ItemTable } from './ItemTable';
import type { Painter } from './Painter';
import { QuadStream } from './QuadStream';

/** Rows of vectors for the displays between two flushes: room for a thousand. */
const RECORD_ROWS = 16;
/** Tables for records that take turns, as the graphics card may still read those of the frame before. */
const TURNS = 3;

/** Displays that follow each other in the order of drawing and share a draw call. */
class Run {
  shader!: Shader3D;
  blend = 0;
  culls = false;
  writesDepth = false;
  /** The pictures that its shader reads, by texture unit; null for one that could not be loaded. */
  readonly pictures = Array.from({ length: PICTURES }, (): GpuTexture | null | undefined => undefined);
  /** Its first corner in the stream. */
  start = 0;

  takes(item: ParticleData) {
    const { shader, material } = item.materialParam!;
    return (
      this.shader.program === shader!.program &&
      this.blend === item.blending.mode &&
      this.culls === material.backCull &&
      this.writesDepth === item.writesDepth
    );
  }

  begin(item: ParticleData, start: number) {
    const { shader, material } = item.materialParam!;
    this.shader = shader!;
    this.blend = item.blending.mode;
    this.culls = material.backCull;
    this.writesDepth = item.writesDepth;
    this.start = start;
    forget(this.pictures);
  }
}

/** In place of `fill`, which takes memory. */
function forget(pictures: unknown[]) {
  for (let i = 0; i < PICTURES; i++) pictures[i] = undefined;
}

/** Collects what is to be drawn, and draws it in its order, with a call for each run of displays that go together. */
export class BatchPainter implements Painter {
  private _items = new ItemTable();
  private _records = Array.from({ length: TURNS }, () => new DataTexture(RECORD_ROWS));
  private _turn = 0;
  /** In vectors. */
  private _recorded = 0;
  private _stream = new QuadStream();
  /** Kept for the next frame; only the first are in use. */
  private _runs: Run[] = [];
  private _count = 0;
  /** What each unit has shown last, and to which run. */
  private _pictures = Array.from({ length: PICTURES }, (): GpuTexture | null | undefined => undefined);
  private _readers = new Int32Array(PICTURES);
  /** The item that `begin` has let through, and the unit of its picture. */
  private _item: ParticleData | null = null;
  private _unit = 0;

  begin(item: ParticleData) {
    if (item === this._item) return true;
    const { shader, picture } = item.materialParam ?? {};
    if (!shader || !item.objData.quads.length || !item.materialParam!.isTexReady()) return false;
    if (!shader.program!.isReady(Scene_data.context3D)) {
      if (shader.program!.hasFailed) item.drawAlone();
      return false;
    }
    if (!this._items.has(item) && !this._items.add(item)) {
      this.flush();
      this._items.clear();
      this._items.add(item);
    }
    if (!this._count || !this._runs[this._count - 1]!.takes(item)) this.beginRun(item);
    this._unit = this.unitOf(item, picture ?? null);
    this._item = item;
    return true;
  }

  private beginRun(item: ParticleData) {
    (this._runs[this._count++] ??= new Run()).begin(item, this._stream.count);
  }

  /** Finds a unit for a picture that nothing else of the run needs, or begins another run. */
  private unitOf(item: ParticleData, picture: GpuTexture | null) {
    const { _pictures: pictures, _readers: readers } = this;
    let unit = pictures.indexOf(picture);
    if (unit < 0) {
      unit = 0;
      for (let i = 1; i < PICTURES; i++) if (readers[i]! < readers[unit]!) unit = i;
      if (readers[unit] === this._count) this.beginRun(item);
      pictures[unit] = picture;
    }
    readers[unit] = this._count;
    this._runs[this._count - 1]!.pictures[unit] = picture;
    return unit;
  }

  draw(item: ParticleData, display: Display3DParticle) {
    const { places } = display;
    const { quads } = item.objData;
    const size = Record.places * (places ? 1 + Math.ceil(places.length / 3 / Record.places) : 1);
    if (quads.length > this._stream.room || this._recorded + size > this._records[this._turn]!.size) {
      this.flush();
      this.begin(item);
    }
    this.record(item, display);
    this._stream.push(quads, this._recorded / Record.places);
    this._recorded += size;
  }

  private record(item: ParticleData, { places, boneFrame }: Display3DParticle) {
    const { floats } = this._records[this._turn]!;
    const { entry, bones, blending } = item;
    const { fcData } = item.materialParam!.material;
    const at = this._recorded * 4;
    floats[at] = entry.start;
    floats[at + 1] = this._unit;
    floats[at + 2] = blending.byAlpha;
    floats[at + 3] = blending.covers;
    floats.set(vcmatData, at + Record.draw * 4);
    if (bones) floats[at + Record.draw * 4 + Draw.own] = entry.bones + boneFrame * bones.slots * 2;
    floats.set(fcData, at + Record.constants * 4);
    const { m } = facing();
    for (let i = 0; i < 3; i++) floats[at + Record.toEye * 4 + i] = -m[8 + i]!;
    if (!places) return;
    for (let i = 0, to = at + Record.places * 4; i < places.length; i += 3, to += 4) {
      floats[to] = places[i]!;
      floats[to + 1] = places[i + 1]!;
      floats[to + 2] = places[i + 2]!;
    }
  }

  /** Draws all that was collected. Whoever draws something else in between calls it before. */
  flush() {
    this._item = null;
    if (!this._count) return;
    const { _runs: runs, _count: count, _stream: stream } = this;
    const context = Scene_data.context3D;
    const records = this._records[this._turn]!;
    const end = stream.count;
    records.changed(0, this._recorded);
    stream.send(context);
    for (let i = 0; i < count; i++) {
      this.bind(runs[i]!, records);
      const { start } = runs[i]!;
      const quads = ((i + 1 < count ? runs[i + 1]!.start : end) - start) / 4;
      // Three bytes of indices for each corner before them.
      context.drawCallL3d(quads * 6, start * 3);
    }
    this._turn = (this._turn + 1) % TURNS;
    this._count = this._recorded = 0;
    forget(this._pictures);
    this._readers.fill(0);
  }

  private bind({ shader, blend, culls, writesDepth, pictures }: Run, records: DataTexture) {
    const context = Scene_data.context3D;
    context.setProgram(shader.program);
    context.setBlendParticleFactors(blend);
    context.cullFaceBack(culls);
    context.setWriteDepth(writesDepth);
    context.setVpMatrix(shader, Scene_data.vpMatrix);
    context.setRenderTexture(shader, 'items', this._items, PICTURES);
    context.setRenderTexture(shader, 'records', records, PICTURES + 1);
    for (let unit = 0; unit < PICTURES; unit++) {
      if (pictures[unit] !== undefined)
        context.setRenderTexture(shader, pictureNames[unit]!, pictures[unit]!, unit);
    }
  }
}

export const batchPainter = new BatchPainter();
