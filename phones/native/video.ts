import { useState } from 'react';

/** A player that waits for its stream for ever. */
export function useVideoPlayer() {
  const [player] = useState({ status: 'loading', addListener: () => ({ remove: () => undefined }) });
  return player;
}

export const VideoView = () => null;
