import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { isAndroid } from '../../platform/profile';

/** Shows a short notice of the Android host. Elsewhere scenes show their own. */
export function ShowToast(text: string) {
  if (isAndroid()) AndroidHostBridge.showToast(text);
}
