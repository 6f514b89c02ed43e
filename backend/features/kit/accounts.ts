/*
 * Declares the demo people of the kit feature, whose accounts the seed and the tests use.
 */
import { parent, student } from '../../world/people.ts';

export const nina = student(10_001, 'F', 'Nina', 'Prado', 'passenger who can order the kit');
/**
 * Nina and Caio are tied to him where the families are set up, not here.
 */
export const otavio = parent(10_002, 'M', 'Otávio', 'Prado', 'responsible of Nina and Caio: kits, who picks them up');
export const caio = student(10_003, 'M', 'Caio', 'Prado', 'passenger whose kit address only customer service changes');
export const lia = student(10_004, 'F', 'Lia', 'Vasques', 'passenger whose kit is on its way');
export const enzo = student(10_005, 'M', 'Enzo', 'Tavares', 'passenger who must give a new address for the kit');
export const maite = student(10_006, 'F', 'Maitê', 'Sampaio', 'passenger whose trip has no kit');
