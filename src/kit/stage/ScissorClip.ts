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

interface Box {
  x: number;
  y: number;
  right: number;
  bottom: number;
}

class ScissorClipPipe implements InstructionPipe<ClipInstruction> {
  static extension = { type: ExtensionType.WebGLPipes, name: 'scissorClip' } as const;

  private readonly _open: Box[] = [];

  constructor(private readonly _renderer: WebGLRenderer) {}

  push(clip: Effect, container: Container, instructions: InstructionSet) {
    this._renderer.renderPipes.batch.break(instructions);
    instructions.add({ renderPipeId: 'scissorClip', canBundle: false, clip, container } as ClipInstruction);
  }

  pop(_clip: Effect, container: Container, instructions: InstructionSet) {
    this._renderer.renderPipes.batch.break(instructions);
    instructions.add({ renderPipeId: 'scissorClip', canBundle: false, container } as ClipInstruction);
  }

  execute({ clip, container }: ClipInstruction) {
    const open = this._open;
    if (clip) {
      const { a, d, tx, ty } = container.worldTransform;
      const outer = open.at(-1);
      open.push({
        x: Math.max(Math.round(tx + clip.x * a), outer?.x ?? 0),
        y: Math.max(Math.round(ty + clip.y * d), outer?.y ?? 0),
        right: Math.min(Math.round(tx + (clip.x + clip.width) * a), outer?.right ?? Infinity),
        bottom: Math.min(Math.round(ty + (clip.y + clip.height) * d), outer?.bottom ?? Infinity),
      });
    } else {
      open.pop();
    }
    this.apply(open.at(-1));
  }

  private apply(box: Box | undefined) {
    const { gl } = this._renderer;
    if (!box) {
      gl.disable(gl.SCISSOR_TEST);
      return;
    }
    gl.enable(gl.SCISSOR_TEST);
    const width = Math.max(0, Math.min(box.right, gl.drawingBufferWidth) - box.x);
    const height = Math.max(0, Math.min(box.bottom, gl.drawingBufferHeight) - box.y);
    gl.scissor(box.x, gl.drawingBufferHeight - box.y - height, width, height);
  }

  destroy() {}
}

extensions.add(ScissorClipPipe);
