/** What the page runs in. */
export const Browser = {
  get onIOS(): boolean {
    const { userAgent, maxTouchPoints } = host();
    // An iPad calls itself a Macintosh; no Macintosh has a touch screen.
    return /iPhone|iPad|iPod/.test(userAgent) || (userAgent.includes('Macintosh') && maxTouchPoints > 1);
  },

  /** A phone or a tablet. */
  get onMobile(): boolean {
    return Browser.onIOS || /Android|Mobile|HarmonyOS/.test(host().userAgent);
  },

  /** Played with fingers in the first place, whatever the browser calls itself. */
  get isTouched(): boolean {
    return Browser.onMobile || !!globalThis.matchMedia?.('(pointer: coarse)').matches;
  },

  get onDesktop(): boolean {
    return !Browser.onMobile && !Browser.nativeShell;
  },

  /** The bridge of the native app shell, when one hosts the page. */
  get nativeShell(): unknown {
    return (globalThis as { nativeShell?: unknown }).nativeShell;
  },

  /** In page pixels. */
  get pageWidth(): number {
    return globalThis.innerWidth ?? 0;
  },
};

function host() {
  return globalThis.navigator ?? { userAgent: '', maxTouchPoints: 0 };
}
