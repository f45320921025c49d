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

/** For programs that are made from here on. The answer tells what each draw call places that comes while something is done. */
export function hearPlaces(gl: WebGL2RenderingContext): (act: () => void) => Placed[] {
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
    const told = outputs.get(gl.getParameter(gl.CURRENT_PROGRAM) as WebGLProgram)!;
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
    return new Map(
      told.map(([name, width]) => {
        const start = (from += width) - width;
        const vertices = Array.from({ length: count * members }, (_, i) => [
          ...floats.subarray(i * stride + start, i * stride + start + width),
        ]);
        return [name, vertices];
      }),
    );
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
        const path = `${call ? `${call + 1}. ` : ''}${isPlace ? '' : `${name}.`}${'xyzw'[i]}`;
        words.set(path, new Set(told).size === 1 ? told[0]! : told.join(' '));
      }
  });
  return words;
}

/** The same with one thing changed, for each that it is made of: "shootAngly x 1.5". */
export function* othersOf<T>(one: T, most = 12): Generator<readonly [words: string, other: T]> {
  if (typeof one === 'number') {
    const other = one ? Number((one * 1.5).toPrecision(3)) : 2;
    yield [String(other), other as T];
  } else if (typeof one === 'boolean') yield [String(!one), !one as T];
  else if (Array.isArray(one) ? one.length <= most : typeof one === 'object' && one)
    for (const [key, part] of Object.entries(one as object))
      for (const [words, other] of othersOf(part, most)) {
        const copy = (Array.isArray(one) ? [...one] : { ...one }) as T;
        Object.assign(copy as object, { [key]: other });
        yield [`${key} ${words}`, copy];
      }
}
