// Only tests use this module: no screen of the app does.

import { useApolloClient } from '@apollo/client/react';
import { type ComponentType, useState } from 'react';
import { View } from 'react-native';
import { track } from '@/account/analytics';
import type { LiveDisplayInfoRow } from '@/components/liveDisplay/LiveDisplayInfoModal';
import { QAQuestionStatus } from '@/components/questionCards/question';
import { Snackbar } from '@/components/snackbar/Snackbar';
import { useEventContext } from '@/database/eventContext';
import type { AllQuestions, Question } from '@/graphql/operations/liveQA';
import { useLocale } from '@/localization/LocaleContext';
import type { Translate } from '@/localization/translate';
import { Logger } from '@/services/logging/logger';
import { FetchDataError, FetchDataLoading } from '@/shared/FetchDataHandler';
import { useLiveDisplayInfo } from '@/shared/liveQA/LiveDisplayInfoContent';
import type { QAWindow } from '@/shared/liveQA/qaWindow';
import { upsert } from '@/shared/liveQA/questionCache';
import { useQuestionList } from '../useQuestionList';
import type { LimitBanner } from './approveLimit';
import { changeStatus, type StatusChange } from './changeStatus';
import { openTimeSettings } from './QAModeratorHeader';
import { useApproveLimit } from './useApproveLimit';

const logger = new Logger('withModeratorQueries');

interface Given {
  session: Pick<QAWindow, 'id' | 'startTime' | 'endTime'>;
  timezone: string;
  isOnline: boolean;
}

export interface ModeratorListProps<Questions> extends Given {
  questions: Questions;
  modalInfo: LiveDisplayInfoRow[];
  listBannerProps?: LimitBanner;
  isApproveDisabled: boolean;
  mutateStatus: (status: QAQuestionStatus, questionId: string) => void;
  updateCache: (cache: Parameters<typeof upsert>[0], question: Question) => void;
  refreshData: () => void;
  getServerData: () => void;
  onInfoItemPressed: () => void;
  timeSettingsMenuItemOnPress: () => void;
}

/** Provides a moderator's list outside of the tabs with its questions and actions. */
export function withModeratorQueries<Questions>(
  List: ComponentType<ModeratorListProps<Questions>>,
  dataFormatter: (data: AllQuestions, translate: Translate) => Questions,
): ComponentType<Given> {
  function WithModeratorQueries(given: Given) {
    const { session, isOnline } = given;
    const { eventId } = useEventContext();
    const { translate } = useLocale();
    const client = useApolloClient();
    const ids = { eventId, sessionId: session.id };
    const about = { session_id: session.id };
    const list = useQuestionList({ ...ids, isOnline });
    const modalInfo = useLiveDisplayInfo(ids);
    const { banner, hasReachedLimitation } = useApproveLimit(eventId, list.data, false);
    const [failedChange, setFailedChange] = useState<StatusChange>();

    async function send(change: StatusChange) {
      setFailedChange(undefined);
      try {
        const { status } = await changeStatus(client, ids, change);
        if (status === QAQuestionStatus.APPROVED) track({ id: 'approve_question', ...about }, eventId);
        if (status === QAQuestionStatus.DECLINED) track({ id: 'decline_question', ...about }, eventId);
        list.redraw();
      } catch (error) {
        logger.warn('Changing the status failed', error);
        setFailedChange(change);
      }
    }

    if (!list.data)
      return list.hasFailed || !isOnline ? (
        <FetchDataError onRetry={isOnline ? list.catchUp : undefined} />
      ) : (
        <FetchDataLoading />
      );
    return (
      <View style={{ flex: 1 }}>
        <List
          questions={dataFormatter(list.data, translate)}
          modalInfo={modalInfo}
          listBannerProps={banner}
          isApproveDisabled={hasReachedLimitation}
          mutateStatus={(status, id) => send({ status, id })}
          updateCache={(cache, question) => upsert(cache, eventId, session.id, question)}
          refreshData={list.tick}
          getServerData={list.catchUp}
          onInfoItemPressed={() => track({ id: 'open_live_display_info_modal', ...about }, eventId)}
          timeSettingsMenuItemOnPress={() => openTimeSettings(eventId, session)}
          {...given}
        />
        {failedChange && (
          <Snackbar
            visible
            title={translate('Generic-ErrorAlert-Body')}
            action={{ label: translate('SessionQAScreen-Try-Again'), onPress: () => send(failedChange) }}
            onDismiss={() => setFailedChange(undefined)}
          />
        )}
      </View>
    );
  }
  WithModeratorQueries.displayName = `withModeratorQueries-${List.displayName ?? List.name}`;
  return WithModeratorQueries;
}
