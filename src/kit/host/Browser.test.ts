/*
 * Feeds made-up `navigator` values to the getters, which read the globals anew at each access, so
 * stubbing is enough and the module is loaded just once.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Browser } from './Browser';

afterEach(() => vi.unstubAllGlobals());

// The iPad and Mac rows share a user agent, and only the touch points (5 or 0) tell them apart.
// Ten of them leave Windows a desktop, because they count only beside "Macintosh".
test.each([
  ['iPhone', 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_4 like Mac OS X) Mobile/15E148', 5, 'ios mobile'],
  ['iPad', 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) Version/17.4 Safari/605.1.15', 5, 'ios mobile'],
  ['Mac', 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) Version/17.4 Safari/605.1.15', 0, 'desktop'],
  ['Android tablet', 'Mozilla/5.0 (Linux; Android 14; SM-X710) Chrome/123.0 Safari/537.36', 5, 'mobile'],
  ['Windows with touch', 'Mozilla/5.0 (Windows NT 10.0; Win64; x64) Chrome/123.0', 10, 'desktop'],
])('knows %s', (_, userAgent, maxTouchPoints, expected) => {
  vi.stubGlobal('navigator', { userAgent, maxTouchPoints });
  const { onIOS, onMobile, onDesktop } = Browser;
  expect([onIOS && 'ios', onMobile && 'mobile', onDesktop && 'desktop'].filter(Boolean).join(' ')).toBe(
    expected,
  );
  for (const matches of [false, true]) {
    vi.stubGlobal('matchMedia', () => ({ matches }));
    expect(Browser.isTouched).toBe(matches || onMobile);
  }
  // An empty object is enough, since only its presence is tested.
  vi.stubGlobal('nativeShell', {});
  expect(Browser.onDesktop).toBe(false);
});
