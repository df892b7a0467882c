/*
 * Lays the stages out on sheets two cells wide. Stages are passed as functions, so a sheet knows
 * its row count at once but draws nothing until its drawing() is called.
 */
import { box } from '../kit/curves';
import { inside, place } from '../kit/paint';
import { budding, firstCells, limbsGrowing } from './embryo';
import { fetus } from './fetus';

/**
 * The same square that fetus() draws in; another size here alone would crop its pictures or leave
 * gaps.
 */
const CELL = 512;

/** Two pictures a row, in the order of their weeks. */
const sheet = (...stages: (() => string)[]) => ({
  rows: Math.ceil(stages.length / 2),
  // The fourth stage, index 3, lands at x 512, y 512; clipping to the cell keeps it off its
  // neighbours.
  drawing: () =>
    stages
      .map((draw, index) =>
        place(
          { x: (index % 2) * CELL, y: Math.floor(index / 2) * CELL },
          inside(box(0, 0, CELL, CELL), draw()),
        ),
      )
      .join(''),
});

export const pregnancySheets = {
  // Weeks 4, 6, 8 and 12
  early: sheet(firstCells, budding, limbsGrowing, () => fetus({ head: 112, fullness: 0 })),
  // Weeks 16, 20, 24 and 28
  mid: sheet(
    () => fetus({ head: 102, fullness: 0.18 }),
    () => fetus({ head: 96, fullness: 0.3, vernix: true }),
    () => fetus({ head: 93, fullness: 0.45, down: 0.15 }),
    () => fetus({ head: 92, fullness: 0.62, down: 0.3 }),
  ),
  // Weeks 32 and 36
  late: sheet(
    () => fetus({ head: 92, fullness: 0.8, down: 0.45 }),
    () => fetus({ head: 92, fullness: 1, down: 0.6 }),
  ),
};
