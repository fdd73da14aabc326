import type { Component, Node } from '../../engine';
import type { TipNode } from '../../Public/overlays/TipScript';
import type { ToastLayer } from '../../Public/overlays/ToastLayer';

/** The scene's methods that widgets of a table call. */
export interface WidgetScene extends Component {
  readonly m_pTIpNodeComponent: TipNode;
  readonly m_pTastLayer: ToastLayer;
  readonly m_pSetLayer: { ShowLayer(show: boolean): void } | null;
  /** Lets the server play for the player. */
  ActionTuoGuan(): void;
  LeaveGame(): void;
  OnClickHead(head: Component): void;
  OnClickSeat(head: Component): void;
  on_btn_return_ok(): void;
}

/** Data of the game for the widgets that all tables share. */
export interface WidgetKit {
  /** Id of the scene's component. */
  readonly scene: string;
  readonly sounds: {
    playBtnClick(): void;
    /** Sound of the last seconds of a turn. */
    playSecond(): void;
  };
}

/** The table's scene above a widget; null for heads that are shown elsewhere. */
export function sceneAbove<S extends Component = WidgetScene>(
  node: Node,
  { scene }: Pick<WidgetKit, 'scene'>,
) {
  return node.getComponentAbove<S>(scene);
}
