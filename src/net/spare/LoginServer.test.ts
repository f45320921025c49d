/*
 * Runs `LoginServer` twice against a stubbed `fetch` that takes its answers from a list: first an
 * accepted account, then a refused one. The second call waits until the first has reached
 * `enterWith`, which keeps the answers in order.
 */
import { expect, test, vi } from 'vitest';
import { LoginModel } from '../login/LoginModel';
import { LoginProxy } from '../login/LoginProxy';
import { LoginServer } from './LoginServer';

vi.mock('../../ui/UIManager', () => ({ UIManager: {} }));

test('an account that the platform vouches for goes on to its server; a refused one back to the page', async () => {
  const answers = [
    { success: true, server: { ip: 'far', port: 9001 }, datas: '[{"id":"7"}]' },
    { success: false, errorMes: 'no' },
  ];
  vi.stubGlobal('fetch', async () => Response.json(answers.shift()));
  const errorJump = vi.fn();
  vi.stubGlobal('errorJump', errorJump);
  vi.spyOn(console, 'error').mockReturnValue();
  const enter = vi.spyOn(LoginProxy.instance, 'enterWith').mockReturnValue();
  LoginServer('http://platform/login');
  // `datas` arrives as JSON text and must be parsed by now. The outer brackets are the list of
  // calls and the arguments of one call.
  await vi.waitFor(() => expect(enter.mock.calls).toEqual([[[{ id: '7' }]]]));
  expect(LoginModel.instance.serverHost).toContain('far:9001');
  LoginServer('http://platform/login');
  await vi.waitFor(() => expect(errorJump).toHaveBeenCalledOnce());
  expect(enter).toHaveBeenCalledOnce();
});
