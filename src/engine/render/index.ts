export { type Engine, type EngineOptions, startEngine } from './startEngine';
