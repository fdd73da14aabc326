import type { Creature } from '../../../art/arcade/creature';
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
import { twinFinShark } from './twinFinShark';
import { yellowling } from './yellowling';
import { youngShark } from './youngShark';

/** In the handbook's order: kind 1 stands first. */
export const fish: readonly Creature[] = [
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

/** The animal of that kind. */
export const creatureOf = (kind: number) => fish[kind - 1];
