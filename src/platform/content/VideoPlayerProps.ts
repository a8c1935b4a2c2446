import type { Ref } from 'react';

export type PlaybackState = 'Idle' | 'Buffering' | 'Playing' | 'Ended';

export interface VideoPlayerHandle {
  seekTo: (seconds: number) => void;
}

export interface VideoPlayerProps {
  ref?: Ref<VideoPlayerHandle>;
  streamUrl: string;
  paused: boolean;
  muted: boolean;
  onStateChange: (state: PlaybackState) => void;
  /** None come while it is paused. */
  onProgress: (seconds: number) => void;
  onSeek: () => void;
  /** The phone has stopped it, as for a call, and won't go on by itself. */
  onInterrupted: () => void;
  onError: (error: Error) => void;
}
