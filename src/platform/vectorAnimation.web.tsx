import lottie from 'lottie-web/build/player/lottie_light';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { VectorAnimationProps } from './vectorAnimationProps';

export function VectorAnimation({ animation, progress, ...others }: VectorAnimationProps) {
  const container = useRef<View>(null);

  useEffect(() => {
    const player = lottie.loadAnimation({
      container: container.current as unknown as Element,
      renderer: 'svg',
      autoplay: false,
      // The player writes into its data.
      animationData: structuredClone(animation),
    });
    const listener = progress.addListener(({ value }) =>
      player.goToAndStop(value * player.totalFrames, true),
    );
    return () => {
      progress.removeListener(listener);
      player.destroy();
    };
  }, [animation, progress]);

  return <View ref={container} {...others} />;
}
