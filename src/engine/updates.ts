import { guard } from './alive';
import { Component } from './Component';

/** Enabled components that wait for `start` or have an `update`. A frame runs through these only. */
class Updates {
  private unstarted = new Set<Component>();
  private updating = new Set<Component>();

  add(component: Component) {
    if (!component.life.started) this.unstarted.add(component);
    else this.join(component);
  }

  remove(component: Component) {
    this.unstarted.delete(component);
    this.updating.delete(component);
  }

  advance(dt: number) {
    this.startNew();
    for (const component of [...this.updating]) {
      if (this.updating.has(component)) guard(() => component.update(dt));
    }
  }

  get count() {
    return this.unstarted.size + this.updating.size;
  }

  /** A `start` may show more nodes, whose `start` then comes in the same frame. */
  private startNew() {
    for (const component of this.unstarted) {
      this.unstarted.delete(component);
      component.life.started = true;
      guard(() => component.start());
      if (component.life.on) this.join(component);
    }
  }

  private join(component: Component) {
    if (component.update !== Component.prototype.update) this.updating.add(component);
  }
}

export const updates = new Updates();
