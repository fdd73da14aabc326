export { Deque } from './Deque';
export { Map, mapcopy, mapOf } from './Map';
export { Queue } from './Queue';
export { Set } from './Set';
