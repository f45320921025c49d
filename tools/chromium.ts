export const chromiumPath = process.env.CHROMIUM ?? '/usr/bin/chromium';

/** WebGL without a graphics card, as in a test machine. */
export const softwareGl = ['--use-angle=swiftshader', '--enable-unsafe-swiftshader'];

/** Pages that Chromium loads for its own address bar, and a process in reserve: two seconds for every device. */
const costly = ['WebUIOmniboxPopup', 'WebUIOmniboxAimPopup', 'SpareRendererForSitePerProcess'];
const disturbing = [
  'DestroyProfileOnBrowserClose',
  'HttpsUpgrades',
  'MediaRouter',
  'PaintHolding',
  'Translate',
];

/** Only the last list of features counts, so what matters of Playwright's own stands in it again. */
export const without = (...features: string[]) =>
  `--disable-features=${[...costly, ...disturbing, ...features].join()}`;

/** Milliseconds: ends what hangs, also on a machine that is ten times slower. */
export const HANGING = 300_000;

/** Where the pages of tests stand: what they say of a day or an hour is kept in files. */
export const ZONE = 'UTC';

/** How tests start the browser. All but WebGL is drawn much faster without the make-believe graphics card. */
export const testBrowser = {
  executablePath: chromiumPath,
  timeout: HANGING,
  args: [
    ...softwareGl,
    '--disable-gpu-compositing',
    '--disable-gpu-rasterization',
    '--disable-accelerated-2d-canvas',
    without(),
  ],
};
