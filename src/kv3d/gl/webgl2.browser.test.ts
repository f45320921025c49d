/*
 * Runs the shared `comesBack` scenario on WebGL 2, handing it the kit's `sendPicture`.
 */
import { test } from 'vitest';
import { sendPicture } from '../../kit/stage/sendPicture';
import { comesBack } from '../testing/comesBack';

test('all comes back after the browser has taken the context away, whatever others leave in it', () =>
  comesBack('webgl2', { sendPicture }));
