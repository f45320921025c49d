import { expect, test, vi } from 'vitest';
import { maps } from '../../../realm/content/maps';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { type LoadItem, loader } from '../../kit/load/Loader';
import { LoginModel } from '../../net/login/LoginModel';
import { GamePath } from '../../world/map/GamePath';
import { GamePreload } from './GamePreload';

// Windows need a browser.
vi.mock('../../ui/UIManager', () => ({ UIManager: { isShow: () => true } }));

test('the ground under a new character is loaded before the game begins', () => {
  const never = new Promise<never>(() => {});
  const load = vi.spyOn(loader, 'load').mockReturnValue(never);
  LoginModel.instance.isNewRole = true;
  new GamePreload(() => never);
  MessageManager.event(EventEnum.START_LOAD_RES);
  const urls = (load.mock.calls[0] as unknown as [LoadItem[]])[0].map(({ url }) => url);
  const [{ resource, spawn }] = maps;
  const [column, row] = spawn.map((pixels) => Math.floor(pixels / Global.TILE_WIDTH));
  expect(urls).toContain(GamePath.getGroundPath(resource, row, column));
});
