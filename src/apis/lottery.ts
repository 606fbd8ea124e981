import { lotteryAPI } from '@/api/lottery'
import { http } from '@/commons/network/http'

export const enterLottery = (activityId: string) => http.post(lotteryAPI.enter, { activityId }, { emulateJSON: true })
