import type { ReactNode } from 'react';
import { LightSurface } from '@/components/blocks/LightSurface';
import type { Game } from '@/components/eventGuide/sections/gameTexts';
import { EmptyBody } from '@/components/screen/bodies';
import { LoadableBody } from '@/components/screen/LoadableScreen';
import { useLocale } from '@/localization/LocaleContext';
import type { Loadable } from '@/services/loadable';
import { useHasGameStarted } from './useHasGameStarted';

type EventWithGame = { game?: Pick<Game, 'validStart'> | null } | null | undefined;

interface Props<Event> {
  state: Loadable<Event>;
  headerHeight: number;
  notStarted: { subtitle?: string; testID: string };
  children: (event: Event) => ReactNode;
}

/** A tab of the game center. It shows its content once that has loaded and the game has started. */
export function GameTab<Event extends EventWithGame>({
  state,
  headerHeight,
  notStarted,
  children,
}: Props<Event>) {
  const { translate } = useLocale();
  const hasStarted = useHasGameStarted(state.is === 'ready' ? state.value?.game : undefined);
  return (
    <LightSurface>
      <LoadableBody state={state} headerHeight={headerHeight}>
        {(event) =>
          hasStarted ? (
            children(event)
          ) : (
            <EmptyBody
              {...notStarted}
              headerHeight={headerHeight}
              illustrationKey="gameTrophy"
              title={translate('GameCenter-NotStartedTitle')}
            />
          )
        }
      </LoadableBody>
    </LightSurface>
  );
}
