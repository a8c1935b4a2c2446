import lottie from 'lottie-web/build/player/lottie_light';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { VectorAnimationProps } from './VectorAnimationProps';

export function VectorAnimation({
  animation,
  progress,
  resizeMode,
  onVisibilityChange,
  ...others
}: VectorAnimationProps) {
  const container = useRef<View>(null);
  const latestProgress = useRef(0);

  useEffect(() => {
    const player = lottie.loadAnimation({
      container: container.current as unknown as Element,
      renderer: 'svg',
      rendererSettings: { preserveAspectRatio: resizeMode === 'cover' ? 'xMidYMid slice' : 'xMidYMid meet' },
      autoplay: false,
      // Copied because lottie-web 5 modifies the object.
      animationData: structuredClone(animation),
    });
    const draw = () => player.goToAndStop(latestProgress.current * player.totalFrames, true);
    // Draws the current frame as soon as the animation has loaded. A new animation continues at the progress of the
    // previous one.
    player.addEventListener('DOMLoaded', draw);
    const listener = progress.addListener(({ value }) => {
      latestProgress.current = value;
      draw();
    });
    return () => {
      progress.removeListener(listener);
      player.destroy();
    };
  }, [animation, progress, resizeMode]);

  useEffect(() => {
    if (!onVisibilityChange) return;
    const observer = new IntersectionObserver((changes) => {
      for (const { isIntersecting } of changes) onVisibilityChange(isIntersecting);
    });
    observer.observe(container.current as unknown as Element);
    return () => observer.disconnect();
  }, [onVisibilityChange]);

  return <View ref={container} {...others} />;
}
