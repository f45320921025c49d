// For tests: where vertex programs place what is drawn, as they answer it, so that nobody has to look at pixels.
import { vi } from 'vitest';

const OUTPUTS = /^ *(?:flat )?(?:varying|out) (?:\w+ )?(float|vec[234]) (\w+);/gm;
const WIDTHS: Readonly<Record<string, number>> = { float: 1, vec2: 2, vec3: 3, vec4: 4 };

/** What a program tells of each vertex, and how many floats each takes. */
type Outputs = readonly (readonly [name: string, width: number])[];

/** By name, the values of all vertices of a draw call. */
export type Placed = ReadonlyMap<string, readonly number[][]>;

function outputsOf(gl: WebGL2RenderingContext, program: WebGLProgram): Outputs {
  const texts = gl.getAttachedShaders(program)!.map((shader) => gl.getShaderSource(shader)!);
  const vertex = texts.find((text) => text.includes('gl_Position'))!;
  return [
    ['gl_Position', 4],
    ...[...vertex.matchAll(OUTPUTS)].map(([, type, name]) => [name!, WIDTHS[type!]!] as const),
  ];
}

/** They hold what the vertices tell already. */
const TABLES = /^(items|records|poses|poseRows|members|boneQ|boneD|vcitem|bindpos)\b/;

/** What a draw call reads beside its vertices: constants, the first texel of each picture, and how it mixes. */
function lookOf(gl: WebGL2RenderingContext, program: WebGLProgram): Placed {
  const look = new Map<string, number[][]>();
  const unit = gl.getParameter(gl.ACTIVE_TEXTURE) as number;
  const target = gl.getParameter(gl.FRAMEBUFFER_BINDING) as WebGLFramebuffer | null;
  const reader = gl.createFramebuffer();
  const texelAt = (sampler: number) => {
    gl.activeTexture(gl.TEXTURE0 + sampler);
    const texture = gl.getParameter(gl.TEXTURE_BINDING_2D) as WebGLTexture | null;
    if (!texture) return [];
    gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, texture, 0);
    const rgba = new Uint8Array(4);
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, rgba);
    return [...rgba];
  };
  gl.bindFramebuffer(gl.FRAMEBUFFER, reader);
  for (let i = 0; i < gl.getProgramParameter(program, gl.ACTIVE_UNIFORMS); i++) {
    const { name, size, type } = gl.getActiveUniform(program, i)!;
    if (TABLES.test(name) || [gl.FLOAT_MAT3, gl.FLOAT_MAT4].includes(type as never)) continue;
    for (let at = 0; at < size; at++) {
      const own = name.replace('[0]', `[${at}]`);
      const value = gl.getUniform(program, gl.getUniformLocation(program, own)!) as number | Float32Array;
      const isPicture = type === gl.SAMPLER_2D;
      if (type === gl.SAMPLER_CUBE) continue;
      const numbers = isPicture ? texelAt(value as number) : typeof value === 'number' ? [value] : [...value];
      if (numbers.length) look.set(own, [numbers]);
    }
  }
  gl.bindFramebuffer(gl.FRAMEBUFFER, target);
  gl.deleteFramebuffer(reader);
  gl.activeTexture(unit);
  const state = [gl.BLEND_SRC_RGB, gl.BLEND_DST_RGB, gl.DEPTH_WRITEMASK, gl.CULL_FACE, gl.STENCIL_TEST];
  return look.set('state', [state.map((one) => Number(gl.getParameter(one)))]);
}

/**
 * For programs that are made from here on. The answer tells what each draw call places that comes while something is done,
 * and with `looks` what else it reads.
 */
export function hearPlaces(gl: WebGL2RenderingContext, looks = false): (act: () => void) => Placed[] {
  const outputs = new WeakMap<WebGLProgram, Outputs>();
  const link = gl.linkProgram.bind(gl);
  vi.spyOn(gl, 'linkProgram').mockImplementation((program) => {
    const told = outputsOf(gl, program);
    outputs.set(program, told);
    gl.transformFeedbackVaryings(
      program,
      told.map(([name]) => name),
      gl.INTERLEAVED_ATTRIBS,
    );
    link(program);
  });

  /** Runs the current program for some of the vertices, and draws nothing. */
  function ask(first: number, count: number, members: number): Placed {
    const program = gl.getParameter(gl.CURRENT_PROGRAM) as WebGLProgram;
    const told = outputs.get(program)!;
    const stride = told.reduce((sum, [, width]) => sum + width, 0);
    const floats = new Float32Array(count * members * stride);
    const buffer = gl.createBuffer();
    gl.bindBufferBase(gl.TRANSFORM_FEEDBACK_BUFFER, 0, buffer);
    gl.bufferData(gl.TRANSFORM_FEEDBACK_BUFFER, floats.byteLength, gl.STREAM_READ);
    gl.enable(gl.RASTERIZER_DISCARD);
    gl.beginTransformFeedback(gl.POINTS);
    gl.drawArraysInstanced(gl.POINTS, first, count, members);
    gl.endTransformFeedback();
    gl.disable(gl.RASTERIZER_DISCARD);
    gl.getBufferSubData(gl.TRANSFORM_FEEDBACK_BUFFER, 0, floats);
    gl.bindBufferBase(gl.TRANSFORM_FEEDBACK_BUFFER, 0, null);
    gl.deleteBuffer(buffer);
    let from = 0;
    return new Map([
      ...told.map(([name, width]) => {
        const start = (from += width) - width;
        const vertices = Array.from({ length: count * members }, (_, i) => [
          ...floats.subarray(i * stride + start, i * stride + start + width),
        ]);
        return [name, vertices] as const;
      }),
      ...(looks ? lookOf(gl, program) : []),
    ]);
  }

  let drawn: Placed[] | null = null;
  const hear = (count: number, type: number, offset: number, members: number) => {
    if (!drawn) return;
    const indices = type === gl.UNSIGNED_INT ? new Uint32Array(count) : new Uint16Array(count);
    gl.getBufferSubData(gl.ELEMENT_ARRAY_BUFFER, offset, indices);
    const first = Math.min(...indices);
    drawn.push(ask(first, Math.max(...indices) - first + 1, members));
  };
  const draw = gl.drawElements.bind(gl);
  vi.spyOn(gl, 'drawElements').mockImplementation((mode, count, type, offset) => {
    hear(count, type, offset, 1);
    draw(mode, count, type, offset);
  });
  const drawSeveral = gl.drawElementsInstanced.bind(gl);
  vi.spyOn(gl, 'drawElementsInstanced').mockImplementation((mode, count, type, offset, members) => {
    hear(count, type, offset, members);
    drawSeveral(mode, count, type, offset, members);
  });
  return (act) => {
    const calls: Placed[] = (drawn = []);
    act();
    drawn = null;
    return calls;
  };
}

const round = (value: number) => String(Number(value.toFixed(Math.abs(value) < 10 ? 2 : 0)) + 0);

/** Of each number of a vertex, "v0.x": the first vertex's, and the smallest, the mean and the largest of all. */
export function placesInWords(calls: readonly Placed[], size: number): Map<string, string> {
  const words = new Map<string, string>();
  calls.forEach((placed, call) => {
    for (const [name, vertices] of placed)
      for (let i = 0; i < vertices[0]!.length; i++) {
        const isPlace = name === 'gl_Position';
        if (isPlace && i > 1) continue;
        const values = vertices.map((vertex) =>
          isPlace ? (vertex[i]! / vertex[3]!) * (size / 2) : vertex[i]!,
        );
        const sum = values.reduce((all, value) => all + value, 0);
        const told = [values[0]!, Math.min(...values), sum / values.length, Math.max(...values)].map(round);
        const path = `${call ? `${call + 1}. ` : ''}${isPlace ? '' : `${name}.`}${'xyzw'[i] ?? i}`;
        words.set(path, new Set(told).size === 1 ? told[0]! : told.join(' '));
      }
  });
  return words;
}

/** What is drawn at a moment, by name. */
export type Look = ReadonlyMap<string, string>;

/** What is another at each moment. */
export function newsOf(looks: readonly Look[], usual: readonly Look[]): string {
  const news = looks.map((look, at) => {
    const before = usual[at]!;
    const told = [...new Set([...look.keys(), ...before.keys()])].filter((what) => {
      // A call that isn't made any more is told once.
      const call = /^(\d+\. )?/.exec(what)![0];
      const isMade = look.has(`${call}x`) || !before.has(`${call}x`);
      return look.get(what) !== before.get(what) && (isMade || look.has(what) || what === `${call}x`);
    });
    return told.map((what) => `${what} ${look.get(what) ?? 'nothing'}`).join(', ');
  });
  return news.some(Boolean) ? news.join(' | ') : '';
}

/** The same with one thing changed, for each that it is made of: "shootAngly x 1.5". */
export function* othersOf<T>(one: T, most = 12): Generator<readonly [words: string, other: T]> {
  if (typeof one === 'number') {
    const other = one ? Number((one * 1.5).toPrecision(3)) : 2;
    yield [String(other), other as T];
  } else if (typeof one === 'boolean') yield [String(!one), !one as T];
  else if (ArrayBuffer.isView(one)) {
    const values = one as unknown as Float32Array;
    for (let i = 0; i < Math.min(values.length, most); i++)
      for (const [words, other] of othersOf(values[i]!)) {
        const copy = values.slice();
        copy[i] = other;
        yield [`${i} ${words}`, copy as T];
      }
  } else if (Array.isArray(one) ? one.length <= most : typeof one === 'object' && one)
    for (const [key, part] of Object.entries(one as object))
      for (const [words, other] of othersOf(part, most)) {
        const copy = (Array.isArray(one) ? [...one] : { ...one }) as T;
        Object.assign(copy as object, { [key]: other });
        yield [`${key} ${words}`, copy];
      }
}
