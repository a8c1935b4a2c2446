/*
 * Collects the sandbox's seven starting events in one list. All of them receive the same context,
 * so their dates are based on the same moment and their links on the same origin.
 */
import { createFernlight } from './fernlight';
import { createHearthAndHull } from './hearthAndHull';
import { createNightjar } from './nightjar';
import { createPippinDays } from './pippinDays';
import type { DemoEvent, SeedContext } from './types';
import { createQuiltParliament, createTesselFair } from './unavailableEvents';
import { createWattentage } from './wattentage';

/** Creates the events that the sandbox starts with. */
export function createDemoEvents(context: SeedContext): DemoEvent[] {
  return [
    createFernlight(context),
    createWattentage(context),
    createHearthAndHull(context),
    createPippinDays(context),
    createNightjar(context),
    createTesselFair(context),
    createQuiltParliament(context),
  ];
}
