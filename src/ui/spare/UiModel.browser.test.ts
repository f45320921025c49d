/*
 * Checks that a window keeps getting the same 3D view until its `HIDE` event, and a new one
 * afterwards.
 */
import { expect, test } from 'vitest';
import { MessageManager } from '../../core/MessageManager';
import { testStage } from '../../kit/testing/stage';
import { UIBase } from '../UIBase';
import { uiScene2dChar } from './UiModel';

await testStage();

test('a window has one 3D view, which goes when it hides', () => {
  // The name is enough, as views are kept by name.
  const window = { name: 'Bag' } as UIBase;
  const scene = uiScene2dChar(window);
  expect(uiScene2dChar(window)).toBe(scene);
  MessageManager.event(UIBase.HIDE, window);
  expect(uiScene2dChar(window)).not.toBe(scene);
});
