import { LoginModel } from '../login/LoginModel';

/** Whether this page belongs to the platform; what is left out or empty matches any. */
export function checkPlatform(platCode?: string, pid?: string, subPid?: string): boolean {
  const own = LoginModel.instance;
  return (
    (!platCode || platCode === own.platCode) &&
    (!pid || pid === own.pid) &&
    (!subPid || subPid === own.subPid)
  );
}
