import type { Exercise } from '@/apis/course-study/types'

/** Seconds ahead of a quiz in which it is announced. */
const ahead = 5

export interface QuizState {
  /** The quiz whose second was played. */
  open?: Exercise
  /** A quiz is near. */
  soon: boolean
}

/** What the seconds played since the last look mean for the quizzes of a video: the first that matches counts. */
export function checkQuizzes(quizzes: Exercise[], [first, last]: [first: number, last: number]): QuizState {
  for (const quiz of quizzes) {
    for (let second = first; second <= last; second++)
      if (Math.floor(quiz.timeStart - second) === 0) return { open: quiz, soon: true }
    const left = quiz.timeStart - last
    if (left > 0 && left <= ahead) return { soon: true }
  }
  return { soon: false }
}
