import { memo, useCallback, useState } from 'react';
import { Block, Blocks } from '@/components/blocks/Blocks';
import { LIST_KEY_PREFIX, updateViewableBlocks } from '@/components/blocks/updateViewableBlocks';
import { useReducedMotion } from '@/components/device/useReducedMotion';
import type { AnimatedHeaderProps } from '@/components/headers/AnimatedHeader';
import { CommunityPlaceholder } from '@/components/placeholders/CommunityPlaceholder';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { FocusAwareSnackbar } from '@/components/snackbar/FocusAwareSnackbar';
import { COMMUNITY_BLOCKS, type CommunityBlock, orderBlocks } from './blockOrder';
import { AttendeeBlock } from './blocks/AttendeeBlock';
import type { BlockProps } from './blocks/blockComponents';
import { type ConnectionOptions, ConnectionsBlock } from './blocks/ConnectionsBlock';
import { type DiscussionOptions, DiscussionsBlock } from './blocks/DiscussionsBlock';
import { ProfileBlock, type ProfileOptions } from './blocks/ProfileBlock';
import { RecommendationsBlock } from './blocks/RecommendationsBlock';
import type { RecommendationOptions } from './recommendations/useRecommendationsBlock';

interface Props extends DiscussionOptions {
  headerProps: AnimatedHeaderProps;
  attendeeListEnabled: boolean;
  openAttendees: () => void;
  profileImages?: readonly string[];
  openConnections: () => void;
  discussionsEnabled: boolean;
  discussionsError?: unknown;
  recommendationOptions: RecommendationOptions;
  profileOptions: ProfileOptions & { showProfileBlock: boolean };
  connectionOptions: ConnectionOptions;
  isLoading: boolean;
  shouldRefresh: boolean;
}

/**
 * How far outside of the visible area blocks are rendered, in points. It is small, because rendering a block takes
 * long.
 */
const DRAW_DISTANCE = 100;

const VIEWABILITY = { itemVisiblePercentThreshold: 30 };

/**
 * Returns whether `has` has been true since the last refresh. So no block moves or disappears while the user is using
 * it.
 */
function useHasHad(has: boolean, shouldRefresh: boolean): boolean {
  const [had, setHad] = useState(has);
  const hasHad = has || (had && !shouldRefresh);
  if (hasHad !== had) setHad(hasHad);
  return hasHad;
}

/**
 * Records which blocks have been visible. Goes by their indexes, since the list reports nothing when another block
 * moves to an index that is already visible.
 */
function useViewedBlocks(order: readonly CommunityBlock[]) {
  const [records, setRecords] = useState(COMMUNITY_BLOCKS.map((key) => ({ key, viewed: false })));
  const [visibleIndexes, setVisibleIndexes] = useState<readonly (number | null)[]>([]);
  const inSight = order.filter((_, index) => index === 0 || visibleIndexes.includes(index));
  const updated = updateViewableBlocks(
    records,
    inSight.map((key) => LIST_KEY_PREFIX + key),
  );
  if (updated.length > 0) setRecords(updated);

  return {
    isViewed: (block: CommunityBlock) => records.some(({ key, viewed }) => key === block && viewed),
    onViewableItemsChanged: useCallback(
      ({ viewableItems }: { viewableItems: { index: number | null }[] }) =>
        setVisibleIndexes(viewableItems.map(({ index }) => index)),
      [],
    ),
  };
}

interface ContentProps extends BlockProps {
  name: CommunityBlock;
  screen: Props;
}

/** Memoized, so that the other blocks don't render again when one becomes visible. */
const BlockContent = memo(function BlockContent({ name, screen: props, ...block }: ContentProps) {
  const { openAttendees, recommendationOptions, profileOptions, connectionOptions } = props;
  switch (name) {
    case 'ATTENDEE':
      return <AttendeeBlock {...block} openAttendees={openAttendees} profileImages={props.profileImages} />;
    case 'DISCUSSIONS':
      return (
        <DiscussionsBlock
          {...block}
          discussions={props.discussions}
          openAllDiscussions={props.openAllDiscussions}
          openDiscussionsDetails={props.openDiscussionsDetails}
        />
      );
    case 'RECOMMENDATIONS':
      return (
        <RecommendationsBlock {...block} {...recommendationOptions} onViewAttendeeListPress={openAttendees} />
      );
    case 'PROFILE':
      return <ProfileBlock {...block} {...profileOptions} />;
    case 'CONNECTIONS':
      return (
        <ConnectionsBlock
          {...block}
          {...connectionOptions}
          onViewAttendeesList={props.attendeeListEnabled ? openAttendees : undefined}
          onViewConnectionsPress={props.openConnections}
        />
      );
  }
});

function CommunityBlocks(props: Props) {
  const { attendeeListEnabled, isLoading, shouldRefresh } = props;
  const { recommendationOptions, profileOptions, connectionOptions } = props;
  const animationEnabled = !useReducedMotion();
  const hasRecommendations = useHasHad(recommendationOptions.recommendations.length > 0, shouldRefresh);
  const hasPendingRequests = useHasHad(connectionOptions.pendingConnections.length > 0, shouldRefresh);

  const isShown = {
    ATTENDEE: attendeeListEnabled,
    DISCUSSIONS: props.discussionsEnabled && !props.discussionsError,
    RECOMMENDATIONS:
      recommendationOptions.recommendationsEnabled && attendeeListEnabled && hasRecommendations,
    PROFILE: profileOptions.showProfileBlock,
    // If the connections failed to load, the block would wrongly say that there are none.
    CONNECTIONS: connectionOptions.connectionsEnabled && (hasPendingRequests || !connectionOptions.isUnread),
  };
  const order = isLoading ? [] : orderBlocks(isShown, hasPendingRequests);
  const { isViewed, onViewableItemsChanged } = useViewedBlocks(order);

  return (
    <>
      <AnimatedScreen {...props.headerProps}>
        {(bindings) => (
          <Blocks
            headerBindings={bindings}
            enableAnimation={animationEnabled}
            isLoading={isLoading}
            LoadingPlaceholder={CommunityPlaceholder}
            drawDistance={DRAW_DISTANCE}
            viewabilityConfig={VIEWABILITY}
            onViewableItemsChanged={onViewableItemsChanged}
          >
            {order.map((key) => (
              <Block key={key}>
                <BlockContent
                  name={key}
                  screen={props}
                  viewed={isViewed(key)}
                  animationEnabled={animationEnabled}
                />
              </Block>
            ))}
          </Blocks>
        )}
      </AnimatedScreen>
      {isShown.RECOMMENDATIONS && <FocusAwareSnackbar {...recommendationOptions.snackBarOptions} />}
    </>
  );
}

/** During the first load, the placeholder shows none of the data, so it doesn't render again for each response. */
export const CommunityScreenView = memo(
  CommunityBlocks,
  (before, now) => before.isLoading && now.isLoading && before.headerProps.title === now.headerProps.title,
);
