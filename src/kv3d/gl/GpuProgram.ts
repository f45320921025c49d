import { logProblem } from '../base/log';
import { MEMBER_SLOT, type Context3D } from './Context3D';

/** Attribute names and the slots that the vertices feed. */
export type AttributeSlots = Readonly<Record<string, number>>;

interface Source {
  /** Whose program it is, for the message when it doesn't compile. */
  name: string;
  vertex: string;
  fragment: string;
  slots: AttributeSlots;
}

/** The programs in use, by their text: materials with the same text and options share one. */
const programs = new Map<string, GpuProgram>();

/**
 * A program on the graphics card. It compiles beside the running frames, and again after the browser
 * has taken the context away; until it is ready, whoever draws with it waits.
 */
export class GpuProgram {
  /** The texture unit that each sampler reads. */
  readonly samplers = new Map<string, number>();
  /** The turn in which the view-projection matrix was sent. */
  vpTurn = 0;
  /** What the constants and the bones were last taken from, so that the same are not sent again. */
  constants: unknown = null;
  constantsVersion = 0;
  bones: unknown = null;
  boneFrame = 0;

  handle: WebGLProgram | null = null;
  private _users = 0;
  private _generation = 0;
  private _state: 'linking' | 'ready' | 'failed' = 'linking';
  private _shaders: WebGLShader[] = [];
  private _locations = new Map<string, WebGLUniformLocation | null>();

  private constructor(
    private _key: string,
    private _source: Source,
  ) {}

  static take(source: Source) {
    const key = [source.vertex, source.fragment, JSON.stringify(source.slots)].join('\0');
    let program = programs.get(key);
    if (!program) {
      program = new GpuProgram(key, source);
      programs.set(key, program);
    }
    program._users++;
    return program;
  }

  /** Gives one use back; the last one deletes the program. */
  release(context?: Context3D) {
    if (--this._users > 0) return;
    programs.delete(this._key);
    if (context && this._generation === context.generation) {
      for (const shader of this._shaders) context.renderContext.deleteShader(shader);
      context.renderContext.deleteProgram(this.handle);
    }
    this._generation = 0;
  }

  /** Whether it can draw; never waits for the compiler where the browser can tell. */
  isReady(context: Context3D) {
    if (this._generation !== context.generation) this.compile(context);
    if (this._state === 'linking') this.check(context);
    return this._state === 'ready';
  }

  /** Starts to compile. This changes nothing that the context has bound, so it may happen between frames. */
  compile(context: Context3D) {
    if (this._generation === context.generation) return;
    const gl = context.renderContext;
    this._generation = context.generation;
    this._state = 'linking';
    this._locations.clear();
    this.samplers.clear();
    this.constants = this.bones = null;
    const program = gl.createProgram();
    this.handle = program;
    const { vertex, fragment, slots } = this._source;
    this._shaders = [[gl.VERTEX_SHADER, vertex] as const, [gl.FRAGMENT_SHADER, fragment] as const].map(
      ([type, text]) => {
        const shader = gl.createShader(type)!;
        // A vertex text that names its version knows what it can count on. Fragments never ask, and a material's text may
        // name its version behind a comment: nothing else may stand before that.
        const takesBatches = type === gl.VERTEX_SHADER && context.isWebGL2 && !text.startsWith('#version');
        gl.shaderSource(shader, takesBatches ? `#define BATCHED\n${text}` : text);
        gl.compileShader(shader);
        gl.attachShader(program, shader);
        return shader;
      },
    );
    gl.bindAttribLocation(program, MEMBER_SLOT, 'member');
    for (const [name, slot] of Object.entries(slots)) gl.bindAttribLocation(program, slot, name);
    gl.linkProgram(program);
  }

  private check(context: Context3D) {
    const gl = context.renderContext;
    const program = this.handle!;
    const parallel = context.parallelCompile;
    if (parallel && !gl.getProgramParameter(program, parallel.COMPLETION_STATUS_KHR)) return;
    if (gl.getProgramParameter(program, gl.LINK_STATUS)) {
      this._state = 'ready';
    } else {
      this._state = 'failed';
      const logs = [
        ...this._shaders.map((shader) => gl.getShaderInfoLog(shader)),
        gl.getProgramInfoLog(program),
      ];
      logProblem(`Shader of ${this._source.name}`, logs.filter(Boolean).join('\n'));
    }
    for (const shader of this._shaders) gl.deleteShader(shader);
    this._shaders = [];
  }

  /** Whether its text can't be compiled; waiting for it is in vain. */
  get hasFailed() {
    return this._state === 'failed';
  }

  location(context: Context3D, name: string) {
    let location = this._locations.get(name);
    if (location === undefined) {
      location = context.renderContext.getUniformLocation(this.handle!, name);
      // A missing one is kept too: asking again can stall the frame.
      this._locations.set(name, location);
    }
    return location;
  }
}
