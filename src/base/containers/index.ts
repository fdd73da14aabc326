export { Deque } from './Deque';
export { Map, mapcopy } from './Map';
export { Queue } from './Queue';
export { Set } from './Set';
