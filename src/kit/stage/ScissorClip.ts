/*
 * Clips a container to an upright rectangle through a PixiJS effect and the pipe that carries it
 * out. While instructions are gathered, the pipe puts one before the clipped content and one after
 * it. When they run, it keeps a stack of boxes, each already cut to the one around it, and sets
 * the scissor to the innermost. Openings and endings must therefore pair up and nest.
 */
import {
  type Container,
  type Effect,
  type Instruction,
  type InstructionPipe,
  type InstructionSet,
  type WebGLRenderer,
  ExtensionType,
  extensions,
} from 'pixi.js';

interface Clipped {
  readonly width: number;
  readonly height: number;
  readonly clipArea?: { x: number; y: number; width: number; height: number };
}

/** Limits drawing to a node's rectangle, or a part of it, with the scissor test: no stencil, which 3D views clear. */
export class ScissorClip implements Effect {
  readonly pipe = 'scissorClip';
  readonly priority = 1;

  constructor(private readonly _node: Clipped) {}

  get x() {
    return this._node.clipArea?.x ?? 0;
  }
  get y() {
    return this._node.clipArea?.y ?? 0;
  }
  get width() {
    return (this._node.clipArea ?? this._node).width;
  }
  get height() {
    return (this._node.clipArea ?? this._node).height;
  }

  destroy() {}
}

interface ClipInstruction extends Instruction {
  renderPipeId: 'scissorClip';
  /** Absent when the clip ends. */
  clip?: ScissorClip;
  container: Container;
}

class Box {
  x = 0;
  y = 0;
  right = 0;
  bottom = 0;
}

class ScissorClipPipe implements InstructionPipe<ClipInstruction> {
  static extension = { type: ExtensionType.WebGLPipes, name: 'scissorClip' } as const;

  /** Of the clips inside one another, from the outermost; the first `_depth` of them are open. */
  private readonly _boxes: Box[] = [];
  private _depth = 0;

  constructor(private readonly _renderer: WebGLRenderer) {}

  push(clip: Effect, container: Container, instructions: InstructionSet) {
    // What is batched so far must be drawn under the old scissor, so no batch may span the change.
    this._renderer.renderPipes.batch.break(instructions);
    instructions.add({ renderPipeId: 'scissorClip', canBundle: false, clip, container } as ClipInstruction);
  }

  pop(_clip: Effect, container: Container, instructions: InstructionSet) {
    this._renderer.renderPipes.batch.break(instructions);
    instructions.add({ renderPipeId: 'scissorClip', canBundle: false, container } as ClipInstruction);
  }

  execute({ clip, container }: ClipInstruction) {
    if (clip) this.open(clip, container);
    else this._depth--;
    this.apply(this._depth ? this._boxes[this._depth - 1] : undefined);
  }

  /**
   * Only scale and position are used, so the container must not be rotated or skewed. With tx 80,
   * a 2, x 5 and width 30, the box runs from 90 to 150.
   */
  private open(clip: ScissorClip, { worldTransform: { a, d, tx, ty } }: Container) {
    // Boxes stay in the array after a clip ends and are overwritten by the next at that depth.
    const box = (this._boxes[this._depth++] ??= new Box());
    const { x, y } = clip;
    box.x = Math.max(Math.round(tx + x * a), 0);
    box.y = Math.max(Math.round(ty + y * d), 0);
    box.right = Math.round(tx + (x + clip.width) * a);
    box.bottom = Math.round(ty + (y + clip.height) * d);
    if (this._depth === 1) return;
    const outer = this._boxes[this._depth - 2];
    box.x = Math.max(box.x, outer.x);
    box.y = Math.max(box.y, outer.y);
    box.right = Math.min(box.right, outer.right);
    box.bottom = Math.min(box.bottom, outer.bottom);
  }

  private apply(box: Box | undefined) {
    const { gl } = this._renderer;
    if (!box) {
      gl.disable(gl.SCISSOR_TEST);
      return;
    }
    gl.enable(gl.SCISSOR_TEST);
    // Boxes that do not overlap leave right below x; a negative size would be a GL error, so it
    // becomes 0 and nothing shows.
    const width = Math.max(0, Math.min(box.right, gl.drawingBufferWidth) - box.x);
    const height = Math.max(0, Math.min(box.bottom, gl.drawingBufferHeight) - box.y);
    // WebGL counts rows from the bottom: in a buffer 600 high, a box at y 100 with height 50
    // starts at 450.
    gl.scissor(box.x, gl.drawingBufferHeight - box.y - height, width, height);
  }

  destroy() {}
}

extensions.add(ScissorClipPipe);
