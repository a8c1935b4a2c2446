import lottie from 'lottie-web/build/player/lottie_light';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { VectorAnimationProps } from './vectorAnimationProps';

export function VectorAnimation({ animation, progress, resizeMode, ...others }: VectorAnimationProps) {
  const container = useRef<View>(null);
  const reached = useRef(0);

  useEffect(() => {
    const element = container.current as unknown as Element;
    const player = lottie.loadAnimation({
      container: element,
      renderer: 'svg',
      rendererSettings: { preserveAspectRatio: resizeMode === 'cover' ? 'xMidYMid slice' : 'xMidYMid meet' },
      autoplay: false,
      // The player writes into its data.
      animationData: structuredClone(animation),
    });
    const draw = () => player.goToAndStop(reached.current * player.totalFrames, true);
    // Another animation goes on where the one before it stood.
    player.addEventListener('DOMLoaded', draw);
    // Drawing takes the main thread here, and the spinner at a long list's end is seldom in sight.
    let isInSight = false;
    const sight = new IntersectionObserver((changes) => {
      isInSight = changes.at(-1)?.isIntersecting ?? isInSight;
    });
    sight.observe(element);
    const listener = progress.addListener(({ value }) => {
      reached.current = value;
      if (isInSight) draw();
    });
    return () => {
      sight.disconnect();
      progress.removeListener(listener);
      player.destroy();
    };
  }, [animation, progress, resizeMode]);

  return <View ref={container} {...others} />;
}
