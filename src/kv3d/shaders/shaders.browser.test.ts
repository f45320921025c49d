/*
 * Compiles both material shaders, the plain and the skinned one, under all 64 mixtures of six
 * options in a real WebGL2 context. Each gets a fragment text that reads the varyings expected for
 * its mixture, so one that the vertex text lacks would show up as a logged message. All programs
 * are started first and waited for afterwards, and the log must stay empty.
 */
import { expect, test, vi } from 'vitest';
import { output } from '../base/log';
import { Scene_data } from '../base/Scene_data';
import * as Engine from '../Engine';
import { MaterialAnimShader } from './MaterialAnimShader';
import { MaterialShader } from './MaterialShader';

const gl = document.createElement('canvas').getContext('webgl2')!;
const told = vi.spyOn(output, 'write').mockReturnValue();

test('every mixture of a material’s options compiles, with all that its fragment text may read', async () => {
  Engine.init({ gl, stageWidth: 1, stageHeight: 1 });
  const shaders: InstanceType<typeof MaterialShader | typeof MaterialAnimShader>[] = [];
  for (let bits = 0; bits < 64; bits++) {
    // Each option has one bit: 5 is 1 + 4, so it turns on usePbr and lightProbe alone.
    const [usePbr, useNormal, lightProbe, directLight, noLight, fog] = [1, 2, 4, 8, 16, 32].map((bit) =>
      Boolean(bits & bit),
    );
    for (const Kind of [MaterialShader, MaterialAnimShader]) {
      const skinned = Kind === MaterialAnimShader;
      // Decides the size of v2: three parts when lit, else two. A light probe counts only for the
      // skinned kind.
      const lit = directLight || (skinned && lightProbe);
      const parts = ['v0.x'];
      if (usePbr || (fog && !skinned)) parts.push('v1.x');
      if (lit || !noLight) parts.push('v2.x');
      if (usePbr) parts.push(useNormal ? 'v4[2].x' : 'v4.x');
      const shader = new Kind();
      shader.name = `${Kind.key} ${bits}`;
      shader.paramAry = [usePbr!, useNormal!, false, false, lightProbe!, directLight!, noLight!, Number(fog)];
      shader.fragment = `// Made by a tool.
#version 100
precision highp float;
varying vec2 v0;
${parts.includes('v1.x') ? 'varying vec3 v1;' : ''}
${parts.includes('v2.x') ? `varying vec${lit ? 3 : 2} v2;` : ''}
${usePbr ? `varying ${useNormal ? 'mat3' : 'vec3'} v4;` : ''}
void main() { gl_FragColor = vec4(${parts.join(' + ')}); }`;
      shader.encode();
      shaders.push(shader);
    }
  }
  // Each has a wait of its own: together they may take minutes.
  for (const { program } of shaders) {
    // A logged message also ends the wait, so a failed program shows its text in the last check
    // instead of running into the poll's timeout.
    const isDone = () => program!.isReady(Scene_data.context3D) || told.mock.calls.length > 0;
    await expect.poll(isDone).toBe(true);
  }
  expect(told.mock.calls).toEqual([]);
});
