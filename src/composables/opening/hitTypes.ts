interface HitType {
  /** Under which kind the titles of the tabs name it. */
  kind: string
  cover: string
  /** Code among the resources of the home, which open the hit. */
  dataType?: number
  /** Page of the hit, when the home doesn't know its kind. */
  path?: string
}

/** What the search finds, by its own type codes. */
export const hitTypes: Record<number, HitType | undefined> = {
  1: { kind: 'course', cover: 'course', dataType: 9 },
  2: { kind: 'special', cover: 'subject', dataType: 10 },
  3: { kind: 'gensee', cover: 'gensee', dataType: 2 },
  13: { kind: 'gensee', cover: 'gensee', dataType: 7 },
  4: { kind: 'knowledge', cover: 'knowledge' },
  5: { kind: 'competition', cover: 'match', dataType: 13 },
  6: { kind: 'exam', cover: 'exam', dataType: 3 },
  7: { kind: 'activity', cover: 'research', dataType: 4 },
  8: { kind: 'class', cover: 'class', dataType: 1 },
  22: { kind: 'class', cover: 'class', dataType: 8 },
  9: { kind: 'question', cover: 'AISearchDefault', path: '/qDetails/:id/1' },
  10: { kind: 'expert', cover: 'user', path: '/expertDetails/:id' },
  11: { kind: 'topic', cover: 'AITopic', path: '/topicDetails/:id' },
  12: { kind: 'shop', cover: 'AISearchDefault', path: '/integral-mall/detail/:id' },
  14: { kind: 'knowledgeOperation', cover: 'knowledgeContent1', path: '/artical-detail/:id' },
  15: { kind: 'knowledgeOperation', cover: 'knowledgeContent1', path: '/artical-detail/:id' },
  16: { kind: 'knowledgeOperation', cover: 'knowledgeContent1', path: '/artical-detail/:id' },
  17: { kind: 'lecturer', cover: 'user', path: '/teacherPage?lecturerId=:id' },
  21: { kind: 'identify', cover: 'AISearchDefault', path: '/identification/:id' },
  23: { kind: 'circle', cover: 'knowledgeCircle', path: '/knowledge-community-home/:id' },
  25: { kind: 'coach', cover: 'aiCoach', path: '/aigc/coach/detail/:id' },
}
