import { createElement } from 'react';
import type { VideoPlayerProps } from './VideoPlayerProps';

/** Replaces the player in tests, which read the element's props and call its callbacks. */
export const VideoPlayer = ({ ref, ...props }: VideoPlayerProps) =>
  createElement('VideoPlayer', { ...props, testID: 'video-player' });
