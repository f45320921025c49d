import type { Canvas } from '../paint/board';
import { loginScene } from './login';
import { logo } from './logo';
import { createRoleScene, loadingScene } from './scenes';

/** Big pictures, each painted by a worker of its own; .jpg where nothing shines through. */
export const paintings: Record<string, () => Canvas> = {
  'bigImage/LoginGame/bg.jpg': loginScene,
  'bigImage/CreateRole/bg.jpg': createRoleScene,
  'bigImage/Loading/bg.jpg': loadingScene,
  'bigImage/LoginGame/logo.png': logo,
};
