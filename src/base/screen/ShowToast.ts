import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { isAndroid } from '../../platform/profile';

/** A short notice of the Android host; elsewhere scenes show their own. */
export function ShowToast(text: string) {
  if (isAndroid()) AndroidHostBridge.showToast(text);
}
