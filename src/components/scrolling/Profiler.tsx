import { type ReactNode, Profiler as RenderProfiler } from 'react';

interface Props {
  id: string;
  children?: ReactNode;
}

/** Names a part of the screen in the toolkit's render profile. */
export function Profiler({ id, children }: Props) {
  return (
    <RenderProfiler id={id} onRender={() => undefined}>
      {children}
    </RenderProfiler>
  );
}
