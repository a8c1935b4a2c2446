import type { RefObject } from 'react';
import type { AppTheme } from '@/theme';
import type { PAN_GESTURE_STATE } from '../videoConstants';

export const CONTROLS_BACKDROP = 'rgba(26, 32, 38, 0.8)';

export const getControlColor = ({ colors }: AppTheme) => colors.platform.surface1;

export interface ControlsVisibility {
  value: boolean;
  action: 'default' | 'timeout' | 'user';
}

export type DragState = (typeof PAN_GESTURE_STATE)[keyof typeof PAN_GESTURE_STATE];

/** Runs the action of a control if the controls are visible. Otherwise only shows the controls. */
export type ControlWrapper = (action: () => void) => void;

/** What a progress bar needs from its player. All times are in seconds. */
export interface Seeking {
  seekTo: (time: number) => void;
  setCurrentPlayTime: (time: number) => void;
  setIsPlayerControlsVisible: (visibility: ControlsVisibility) => void;
  isPanGestureInteractingRef: RefObject<DragState>;
}
