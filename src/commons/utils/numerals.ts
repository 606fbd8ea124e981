const digits = '零一二三四五六七八九'
/** Units by the position of a digit, from the right; the large ones stand after a zero, too. */
const units = ['', '十', '百', '千', '万', '十', '百', '千', '亿', '十']
const always = [4, 8, 9]

/** The whole part of a number in Chinese words; nothing for a value that is no number, "" for more than ten digits. Only for callers from outside. */
export function arabia_to_chinese(value: string | number): string | undefined {
  const text = String(value).replace(/[, ]/g, '')
  if (!/^\d*(\.\d*)?$/.test(text)) return
  const whole = text.split('.')[0]
  if (whole.length > 10) return ''
  let words = [...whole]
    .map((digit, index) => {
      const position = whole.length - 1 - index
      return digits[Number(digit)] + (digit !== '0' || always.includes(position) ? units[position] : '')
    })
    .join('')
  while (/零零|零亿|亿万|零万/.test(words))
    words = words.replace('零亿', '亿').replace('亿万', '亿').replace('零万', '万').replace('零零', '零')
  return words.replace(/^一十/, '十').replace(/零$/, '')
}
