import type { GameLevel } from '@/apis/game'

/** Levels come in their order: one that doesn’t say its own has that of its place. */
export const withOrder = (levels: GameLevel[]): GameLevel[] =>
  levels.map((level, order) => ({ ...level, order: level.order ?? order }))

/** "01" in the red look, "1" in the other. */
export const levelNumber = ({ order }: GameLevel, isRed: boolean) => String(order + 1).padStart(isRed ? 2 : 1, '0')

/** A passed level has nothing more to give. */
export const levelPoints = ({ isPassed, integral }: GameLevel) => (isPassed ? 0 : (integral ?? 0))

export const levelClasses = ({ order, isPassed, cur }: GameLevel) => ({
  'three-num': order > 99,
  'four-num': order > 999,
  notPassed: (!isPassed && order !== 0) || Boolean(cur),
})
export const pointClasses = ({ integral = 0 }: GameLevel) => ({ font16: integral > 9999, font12: integral > 999_999 })

export const isOpen = ({ order, isPassed, cur }: GameLevel) => Boolean(isPassed || cur) || order === 0
