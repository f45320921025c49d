import { Global } from '../../core/Global';
import { pageSetting, pageValue, readUrlArguments } from '../../core/page';
import { PlatformUtils } from '../../core/PlatformUtils';
import { Trace } from '../../core/Trace';
import { loader } from '../../kit/load/Loader';
import { LoginModel } from '../../net/login/LoginModel';

/**
 * Makes every key of "game_config.json" a global of the page. "{{name}}" in a text stands for the value of
 * that key as the file has it, references of its own included.
 */
export function analysisGameConfig(config: Record<string, unknown>) {
  const page = globalThis as Record<string, unknown>;
  for (const [key, value] of Object.entries(config)) {
    page[key] =
      typeof value === 'string'
        ? value.replace(/\{\{([^}]+)\}\}/g, (all, name) => (name in config ? String(config[name]) : all))
        : value;
  }
}

/** The login endpoints that the page's address may replace, the page's own key for each, and where they are kept. */
const endpoints = [
  ['loginServer', 'loginServer', 'checkLoginUrl'],
  ['register', 'register', 'registerUrl'],
  ['importServer', 'importServerTmp', 'importServerUrl'],
  ['loginServerList', 'loginServerList', 'loginServerList'],
  ['queryAccount', 'queryAccount', 'queryAccountUrl'],
  ['queryServer', 'queryServer', 'queryServerUrl'],
] as const;

/**
 * Reads the page's address: its arguments come first, the page's globals second. Answers whether it had any.
 */
export function analysisArgs(address = location.href): boolean {
  const login = LoginModel.instance;
  const args = readUrlArguments(address);
  login.urlArgs = args;
  const setting = (key: string, fallback = key) => args[key] || pageSetting(fallback);

  for (const [key, fallback, field] of endpoints) {
    const asked = args[key];
    const trusted = asked && isTrustedEndpoint(asked, address);
    if (asked && !trusted) Trace.warn(`页面地址中的${key}不属于已配置的服务器，已忽略`);
    const value = trusted ? asked : pageSetting(fallback);
    if (value) login[field] = value;
  }

  Global.ckinfo = setting('ckinfo') || Global.ckinfo;
  login.showMessage = setting('showMessage') || login.showMessage;
  login.platCode = setting('platCode');
  login.pid = login.platCode;
  if (args.server_id !== undefined) login.serverId = args.server_id;
  // Any text in the address switches them on, also "0"; a page may set them to false.
  Global.isDevelop = !!(args.isDevelop || pageValue('isDevelop'));
  Global.isDebug = !!(args.isDebug || pageValue('isDebug'));
  const client = setting('client');
  login.has_micro_client = client === 'pc' ? 1 : 0;
  login.isInclient = client && client !== 'pc' ? 1 : 0;

  loader.basePath = pageSetting('basepath') || 'web/';
  Global.version = pageSetting('resVersion') || String(Math.random()).slice(2);
  const { protocol, hostname } = new URL(address);
  Global.isLocal = protocol === 'file:' || login.pid === 'solvik' || PlatformUtils.isLocalHost(hostname);
  return address.includes('?');
}

/**
 * A link must not send the player's password to a stranger: an endpoint from the address counts only on the
 * page's own origin, on one that the page configuration names, or on this very machine.
 */
function isTrustedEndpoint(endpoint: string, page: string): boolean {
  const target = parse(endpoint, page);
  if (!target || !/^https?:$/.test(target.protocol)) return false;
  if (PlatformUtils.isLoopback(target.hostname)) return true;
  const known = [page, pageSetting('purl'), ...endpoints.map(([, key]) => pageSetting(key))];
  return known.some((address) => address && parse(address, page)?.origin === target.origin);
}

function parse(address: string, base: string): URL | undefined {
  try {
    return new URL(address, base);
  } catch {
    return undefined;
  }
}
