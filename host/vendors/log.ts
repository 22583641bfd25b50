import { Log } from '../phone/log';

export interface VendorCall {
  vendor: string;
  method: string;
  args: unknown[];
}

export const vendorCalls = new Log<VendorCall>();
