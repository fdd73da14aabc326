// Ends the script when Node is too old even to read the installed packages. Has to be imported before them.
import { fail } from './fail.mjs';

const [major, minor] = process.versions.node.split('.').map(Number);
const isNew = major === 20 ? minor >= 19 : major === 22 ? minor >= 12 : major > 22;
if (!isNew) fail(`This is Node ${process.versions.node}: please install 24, or at least 20.19 or 22.12.`);
