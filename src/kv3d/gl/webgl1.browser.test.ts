/*
 * Runs the shared `comesBack` scenario on a WebGL 1 context.
 */
import { test } from 'vitest';
import { comesBack } from '../testing/comesBack';

test('a browser that has WebGL 1 only draws all, also after it has taken the context away', () =>
  comesBack('webgl'));
