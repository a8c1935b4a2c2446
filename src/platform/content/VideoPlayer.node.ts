import { createElement } from 'react';
import type { VideoPlayerProps } from './VideoPlayerProps';

/** Nothing plays under Node: a test reads the element's properties and fires its events. */
export const VideoPlayer = ({ ref, ...props }: VideoPlayerProps) =>
  createElement('VideoPlayer', { ...props, testID: 'video-player' });
