import { lotteryAPI } from '@/api/lottery'
import { http } from '@/commons/http'

export const enterLottery = (activityId: string) => http.post(lotteryAPI.enter, { activityId }, { emulateJSON: true })
