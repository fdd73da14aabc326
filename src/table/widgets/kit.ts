import type { Component, Node } from '../../engine';
import type { TipNode } from '../../Public/TipScript';
import type { ToastLayer } from '../../Public/ToastLayer';

/** What the widgets of a table call on its scene. */
export interface WidgetScene extends Component {
  readonly m_pTIpNodeComponent: TipNode;
  readonly m_pTastLayer: ToastLayer;
  readonly m_pSetLayer: { ShowLayer(show: boolean): void } | null;
  /** The server shall play for the player. */
  ActionTuoGuan(): void;
  LeaveGame(): void;
  OnClickHead(head: Component): void;
  OnClickSeat(head: Component): void;
  on_btn_return_ok(): void;
}

/** What the widgets that all tables share have to know of their game. */
export interface WidgetKit {
  /** The scene's module. */
  readonly scene: string;
  readonly sounds: {
    playBtnClick(): void;
    /** One of the last seconds of a turn. */
    playSecond(): void;
  };
}

/** The table's scene around a widget; heads also lie where there is none. */
export function sceneAbove<S extends Component = WidgetScene>(
  node: Node,
  { scene }: Pick<WidgetKit, 'scene'>,
): S | null {
  return node.getComponentAbove<S>(scene);
}
