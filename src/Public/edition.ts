import { g_the_global_data } from '../base/class_global_data';
import { settings } from '../base/settings';

/** The settings of the running edition. */
export const edition = () => settings.editions[g_the_global_data.get_kind_id()];
