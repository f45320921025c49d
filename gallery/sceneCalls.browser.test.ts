// What the functions of the world answer and do, each called by itself, with everybody around.
import { expect, test } from 'vitest';
import './inWilds';
import { callAll, files } from './callsOf';
import { isNoted } from './isNoted';

import.meta.glob(
  [
    '../src/world/**/*.ts',
    '!../src/world/**/*.test.ts',
    '!../src/world/**/test*',
    '!../src/world/**/{spare,testing}/**',
  ],
  { eager: true },
);

test.for([...files()])('what is called in %s does what it did', async ([folder, names]) => {
  const lines = await callAll(names);
  if (!lines.length && !isNoted(`calls/${folder}.txt`)) return;
  await expect(
    lines.map((line) => `${line}\n`).join(''),
    'Something else follows from a call. Is it meant? Then npm run accept',
  ).toMatchFileSnapshot(`calls/${folder}.txt`);
});
