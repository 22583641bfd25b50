import { isStoreAddress, MATCH_AUTO_CHARGE_PAGE } from '#/addresses/url-patterns';
import { convertQuvoUrl } from '#/addresses/urls';
import { AutoChargeType, ScreenBridge } from '#/bridges/ScreenBridge';

/** Opens the host's auto charge if `url` is the store's page for it. The charge type is passed on as written in `url`. */
export function tryOpenAutoCharge(url: string): boolean {
  if (url.search(MATCH_AUTO_CHARGE_PAGE) < 0 || !isStoreAddress(convertQuvoUrl(url))) return false;
  void ScreenBridge.tryAutoCharge(/period|balance/i.exec(url)?.[0] ?? AutoChargeType.BALANCE);
  return true;
}
