/*
 * Takes a fact from track() through lookup, checks and enrichment to the clients of its
 * destinations. It finds the definition by id, makes sure that the cached base properties belong
 * to the fact's event, lets verifyFact() pick the allowed attributes, and hands the result to
 * send(). There is one shared instance. switchEnvironments() has to create the destination clients
 * before a fact can be delivered, and setClient() has to name the open event before its attendee's
 * data can be read.
 */
import type { ApolloClient } from '@apollo/client';
import { Logger } from '@/services/logging/logger';
import { type EnvironmentConfig, getConfig } from '@/services/settings/configuration';
import { AuthManager } from '../authManager';
import { getIncludedAttributesFromDefinition, verifyFact as verifyActivity } from './attendeeActivities';
import { type EventClient, readBaseProperties } from './baseProperties';
import {
  createAnalyticsDestination,
  createAttendeeActivitiesDestination,
  createMixpanelDestination,
  type DestinationClient,
} from './destinations';
import { type Destination, type FactDefinition, factCatalogue } from './factDefinitions';
import { FactStore } from './factReporter/factStore';
import { mockAnalyticsReporter } from './factReporter/reportFacts';
import { zoziraAnalyticsReporter } from './factReporter/zoziraAnalyticsReporter';
import type { Attributes, BaseProperties, UncheckedFact } from './facts';
import { isSendable } from './isSendable';

const logger = new Logger('Analytics');

/**
 * Sends facts (analytics events) to their destinations. First checks them against their definitions, and adds data
 * about the app and the attendee.
 */
export class Analytics {
  private static instance?: Analytics;

  readonly factDefinitions: ReadonlyMap<string, FactDefinition>;
  environment?: string;
  baseProperties?: BaseProperties;
  private readonly clients: Partial<Record<Destination, DestinationClient>> = {};
  private eventClient?: EventClient;

  constructor() {
    if (Analytics.instance) throw new Error('Use getInstance() to use this singleton');
    Analytics.instance = this;
    // An invalid definition is left out here, so facts with its id are later treated as unknown.
    this.factDefinitions = new Map(factCatalogue.filter(isSendable).map((fact) => [fact.id, fact]));
  }

  static getInstance(): Analytics {
    return Analytics.instance ?? new Analytics();
  }

  initialize(config: EnvironmentConfig): Promise<void> {
    return this.switchEnvironments(config);
  }

  /** Sends all later facts to this environment's services. With `mock`, nothing leaves the device. */
  async switchEnvironments(config: EnvironmentConfig, mock = false): Promise<void> {
    this.environment = config.environment;
    const reporter = mock ? mockAnalyticsReporter() : zoziraAnalyticsReporter(config.analytics.url);
    const store = new FactStore();
    this.clients.Analytics = createAnalyticsDestination(reporter, store);
    this.clients.AttendeeActivities = createAttendeeActivitiesDestination(reporter, store);
    // Opening Mixpanel is asynchronous. The two clients above are already in place by then, and
    // send() logs a missing client instead of failing.
    this.clients.Mixpanel = await createMixpanelDestination(mock ? undefined : config.mixpanel.token);
  }

  /** Sets the open event, and the Apollo client from which its attendee's data is read. */
  setClient(client: ApolloClient, eventId: string): void {
    // The same client and event keep the cached base properties. Any change clears them, so the
    // next fact reads them again.
    if (this.eventClient?.client === client && this.baseProperties?.event_id === eventId) return;
    this.clearBaseProperties();
    this.eventClient = { client, eventId };
  }

  clearBaseProperties(): void {
    this.baseProperties = undefined;
  }

  async updateBaseProperties(eventId: string | undefined, factId: string): Promise<void> {
    this.baseProperties = await readBaseProperties(factId, this.environment ?? '', eventId, this.eventClient);
  }

  /** Resolves to whether the fact was sent. */
  async track(fact: UncheckedFact, eventId?: string, timestamp?: number): Promise<boolean> {
    // The switch lasts: later facts that name no environment go to the new one, too.
    if (fact.environment && fact.environment !== this.environment) {
      await this.switchEnvironments(getConfig(fact.environment));
    }
    const definition = this.factDefinitions.get(fact.id ?? '');
    if (!definition) {
      logger.warn('No definition matching fact', fact);
      return false;
    }
    // A fact without an event id uses the cached properties, whichever event they were read for.
    // If those of E2 are cached and the fact belongs to E1, they are read again.
    if (!this.baseProperties || (eventId && this.baseProperties.event_id !== eventId)) {
      await this.updateBaseProperties(eventId, definition.id);
    }
    // Stays silent, because a failure here leads to a second attempt, and only that one logs what
    // is missing.
    let verifiedFact = this.verifyFact(fact, definition, false);
    if (!verifiedFact) {
      // The base properties may have been read before a login, and lack the attendee's data.
      await this.updateBaseProperties(eventId, definition.id);
      verifiedFact = this.verifyFact(fact, definition);
    }
    if (!verifiedFact) {
      logger.warn('fact failed verification and could not be tracked', fact, eventId, this.baseProperties);
      return false;
    }
    // A timestamp of 0 counts as not given. Nothing is awaited between the check and this call, so
    // send() sees the same login state as verifyFact().
    this.send(verifiedFact, definition, timestamp || Date.now());
    // True means that the fact was accepted: send() logs the failure of a destination and does not
    // report it.
    return true;
  }

  /** Returns the attributes that the definition allows, or false if a required one is missing. */
  verifyFact(fact: UncheckedFact, definition: FactDefinition, warn = true): Attributes | false {
    const { attributes = [], defaultAttributes = {}, optional_attributes = [] } = definition;
    // A null value counts as present. Base properties and defaults cannot stand in for a required
    // attribute.
    const missing = attributes.filter((name) => fact[name] === undefined);
    if (missing.length > 0) {
      if (warn) logger.warn(`Fact has missing attributes: ${missing.join(', ')}.`, fact, definition);
      return false;
    }

    const kept = [...attributes, ...Object.keys(defaultAttributes), ...optional_attributes];
    const baseProperties = this.baseProperties ?? {};
    // send() skips this destination under the same condition, so a fact from an anonymous user
    // need not meet the activity's requirements.
    if (definition.destinations.includes('AttendeeActivities') && this.isLoggedInAsAttendee()) {
      if (!verifyActivity(fact, baseProperties, definition, warn)) return false;
      kept.push(...getIncludedAttributesFromDefinition(definition));
    }

    // The first source with a value other than undefined wins, and null is such a value: the
    // `entity_id: null` of the base properties hides a default `entity_id`, but not the fact's
    // own.
    const sources: Attributes[] = [fact, baseProperties, defaultAttributes];
    const values = kept.map((name) => [
      name,
      sources.map((source) => source[name]).find((value) => value !== undefined),
    ]);
    return Object.fromEntries(values.filter(([, value]) => value !== undefined));
  }

  private send(verifiedFact: Attributes, definition: FactDefinition, timestamp: number): void {
    for (const destination of definition.destinations) {
      if (destination === 'AttendeeActivities' && !this.isLoggedInAsAttendee()) continue;
      // Each destination fails on its own, so an error in one does not keep the fact from the
      // next.
      try {
        const client = this.clients[destination];
        if (!client) throw new Error(`${destination} is not ready yet`);
        client.track(verifiedFact, this.baseProperties ?? {}, definition, timestamp);
      } catch (error) {
        logger.warn(`track${destination} failed`, verifiedFact, definition, timestamp, error);
      }
    }
  }

  private isLoggedInAsAttendee(): boolean {
    const eventId = this.baseProperties?.event_id;
    return Boolean(eventId && AuthManager.getInstance().isLoggedInAsAttendee(eventId));
  }
}
