/*
 * Gathers the animal drawings into one list and hands them out by kind number. When the module
 * loads, joinStill runs once over each animal and merges neighbouring limbs that do not swing, so
 * a lookup does no merging. An animal's place in the list is its kind: inserting or moving an
 * entry renumbers those after it.
 */
import type { Creature, Limb } from '../../../art/arcade/creature';
import { angelfish } from './angelfish';
import { anglerfish } from './anglerfish';
import { beeFish } from './beeFish';
import { betta } from './betta';
import { bloodShark } from './bloodShark';
import { blueTang } from './blueTang';
import { butterflyTail } from './butterflyTail';
import { clownfish } from './clownfish';
import { cowfish } from './cowfish';
import { crab } from './crab';
import { eel } from './eel';
import { giftCarp } from './giftCarp';
import { goldDragon } from './goldDragon';
import { goldPuffer } from './goldPuffer';
import { goldShark } from './goldShark';
import { goldToad } from './goldToad';
import { greatShark } from './greatShark';
import { greenling } from './greenling';
import { greenTurtle } from './greenTurtle';
import { gurnard } from './gurnard';
import { jellyfish } from './jellyfish';
import { lionfish } from './lionfish';
import { lobster } from './lobster';
import { megalodon } from './megalodon';
import { neonFish } from './neonFish';
import { octopus } from './octopus';
import { orca } from './orca';
import { parrotfish } from './parrotfish';
import { pufferfish } from './pufferfish';
import { redling } from './redling';
import { redTurtle } from './redTurtle';
import { runeFish } from './runeFish';
import { squid } from './squid';
import { swingOf } from './stroke';
import { twinFinShark } from './twinFinShark';
import { yellowling } from './yellowling';
import { youngShark } from './youngShark';

/** In the handbook's order: kind 1 stands first. */
const animals: readonly Creature[] = [
  greenling,
  yellowling,
  redling,
  beeFish,
  parrotfish,
  clownfish,
  blueTang,
  neonFish,
  cowfish,
  angelfish,
  butterflyTail,
  pufferfish,
  goldPuffer,
  anglerfish,
  lionfish,
  redTurtle,
  greenTurtle,
  squid,
  betta,
  gurnard,
  crab,
  lobster,
  runeFish,
  jellyfish,
  youngShark,
  eel,
  goldDragon,
  megalodon,
  orca,
  greatShark,
  twinFinShark,
  goldShark,
  octopus,
  bloodShark,
  goldToad,
  giftCarp,
];

/** Neighbouring limbs that keep still are painted as one: a full pond shows hundreds of limbs. */
function joinStill({ limbs, ...animal }: Creature): Creature {
  // Limbs stand from bottom to top, and only direct neighbours merge; joining two still limbs
  // across a swinging one would change which covers which.
  const joined: Limb[] = [];
  for (const limb of limbs) {
    const below = joined.at(-1);
    if (!below || swingOf(below.name) || swingOf(limb.name)) joined.push(limb);
    else {
      // The closure keeps its own hold on the older limb, so it still paints that one first after
      // the slot below is overwritten.
      const paint: Limb['paint'] = (pen) => {
        below.paint(pen);
        limb.paint(pen);
      };
      // The merged limb has no joint and bears the name of a still limb, so a third still one can
      // join it in turn.
      joined[joined.length - 1] = { name: limb.name, paint };
    }
  }
  return { ...animal, limbs: joined };
}

/**
 * Merging keeps count and order: kind 1 is fish[0], kind 36 the last, and kinds outside that range
 * give undefined.
 */
export const fish = animals.map(joinStill);

/** The animal of that kind. */
export const creatureOf = (kind: number) => fish[kind - 1];
