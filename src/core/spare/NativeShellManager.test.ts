/*
 * Records what NativeShellManager passes to a stubbed nativeShell and compares class, method name
 * and values for an iPhone and an Android user agent.
 */
import { expect, test, vi } from 'vitest';
import { single } from '../single';
import { NativeShellManager } from './NativeShellManager';

const IPHONE = { userAgent: 'iPhone', maxTouchPoints: 5 };

test('the shell is called by the names that it has there, with all values', () => {
  const calls: unknown[][] = [];
  // Each entry starts with the class name, so one list shows both the class chosen and the call.
  const createClass = (name: string) => ({ call: (...call: unknown[]) => void calls.push([name, ...call]) });
  vi.stubGlobal('nativeShell', { createClass });
  vi.stubGlobal('navigator', IPHONE);
  const shell = single(NativeShellManager);
  shell.sdkPay('pars');
  shell.tormukPay(6, 'order', 'url', 1, 2, 'id', 'name', 'ext');
  // The same instance switches over, so the platform must be read per call.
  vi.stubGlobal('navigator', { userAgent: 'Android', maxTouchPoints: 5 });
  shell.testApp();
  shell.sdkLogin();
  expect(calls).toEqual([
    ['JsBindUtil', 'sdkPay:p:', 'pars'],
    // There a method's name has a colon for each value.
    ['JsBindUtil', 'TormukPay:p:p:p:p:p:p:p:', 6, 'order', 'url', 1, 2, 'id', 'name', 'ext'],
    ['demo.JsBindUtil', 'testAndroid'],
    ['demo.JsBindUtil', 'sdkLogin'],
  ]);
  // Without a class a call must pass quietly.
  vi.stubGlobal('nativeShell', { createClass: () => undefined });
  expect(() => shell.sdkLogin()).not.toThrow();
});
