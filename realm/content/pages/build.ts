// The realm's own web pages, which the game links to.
import type { Job } from '../building/Job';
import { colour } from '../pictures/theme';
import { GROUP_NUMBER, GROUP_PAGE } from './group';

/**
 * Put together once, when the module loads. The theme's colours are written into the style
 * attributes, so the page needs no stylesheet.
 */
const groupPage = `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>玩家交流群</title>
<body style="margin:20vh 1em;text-align:center;font:20px/1.8 serif;background:${colour.lacquer};color:${colour.parchment}">
<h1 style="color:${colour.goldLight}">玩家交流群</h1>
<p>Zemlo 群号：${GROUP_NUMBER}</p>
<p>这是演示服务器的示例页面，群号仅作示意。</p>
</body>
</html>
`;

/**
 * The source is this very file, and `write` gets the page's path before its text.
 */
export const jobs = (): Job[] => [
  { name: 'all', sources: [new URL(import.meta.url)], run: (write) => write(GROUP_PAGE, groupPage) },
];
