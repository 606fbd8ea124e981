/*
 * Registers the texts of a book club page in both languages.
 */
import { i18n } from '@/commons/texts/i18n'

i18n.mergeMessages('zh', {
  readingStrings: {
    title: '读书会',
    hint: '每天读一会儿，和同事一起把书读完',
    recommended: '推荐书籍',
    selected: '精选书籍',
    author: '作者：{name}',
  },
})

// The author's name is placed by {name}, so “By” can replace the Chinese label.
i18n.mergeMessages('en', {
  readingStrings: {
    title: 'Book club',
    hint: 'Read a little every day, and finish it together',
    recommended: 'Recommended',
    selected: 'Selected',
    author: 'By {name}',
  },
})
