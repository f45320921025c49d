import type { Canvas } from '../paint/board';
import { loginScene } from './login';
import { logo } from './logo';
import { createRoleScene, loadingScene } from './scenes';

/** Big pictures, each painted by a worker of its own. */
export const paintings: Record<string, () => Canvas> = {
  'bigImage/LoginGame/bg.webp': loginScene,
  'bigImage/CreateRole/bg.webp': createRoleScene,
  'bigImage/Loading/bg.webp': loadingScene,
  'bigImage/LoginGame/logo.webp': logo,
};
