/** A text, an amount, or either beside the price before the discount. */
export interface Price {
  textKey?: string
  amount?: number
  struck?: number
}

interface Priced {
  /** 0: for members, 1: paid, 2: free. */
  label?: number
  coin?: number
  discountCoin?: number
}

export function priceOf({ label, coin = 0, discountCoin = 0 }: Priced): Price {
  const free = 'jux.204705'
  if (label === 0) return { textKey: 'jux.204707' }
  if (coin && discountCoin) return coin === discountCoin ? { amount: coin } : { amount: discountCoin, struck: coin }
  if (coin) return { textKey: free, struck: coin }
  if (label === 2) return { textKey: free, struck: discountCoin ? coin : undefined }
  return {}
}
