/*
 * Compares the state before and after an action, lets `factProvider` turn the change into facts
 * and hands them to `factReporter`. One fact store and one flush function serve all actions of the
 * middleware.
 */
import { defaultFactProvider, type FactProvider, nullFactProvider, type StoreAction } from './factProviders';
import { FactStore } from './factStore';
import { factReporter, type ReportingOptions, reportPendingFacts } from './reportFacts';

interface MiddlewareOptions<State> extends ReportingOptions {
  factProvider?: FactProvider<State>;
}

/** Redux middleware that sends facts about the actions of a store. Only tests use it: the app has no Redux store. */
export function actionReporterMiddleware<State>({
  factProvider = nullFactProvider,
  ...options
}: MiddlewareOptions<State> = {}) {
  const facts = new FactStore();
  const flush = reportPendingFacts(facts, options);

  return ({ getState }: { getState(): State }) =>
    <Result>(next: (action: StoreAction) => Result) =>
    (action: StoreAction): Result => {
      // Has to be read before `next`, which may change the state.
      const stateBefore = getState();
      const result = next(action);
      // Errors from `next` still reach the caller, but one from the provider becomes an error
      // fact.
      try {
        factReporter(factProvider(stateBefore, action, getState()), facts, options, flush);
      } catch (error) {
        const type = 'quorvin-analytics-middleware/ERROR';
        const errorFact = { error: String(error), ...defaultFactProvider(undefined, { type }) };
        factReporter(errorFact, facts, options, flush);
      }
      return result;
    };
}
