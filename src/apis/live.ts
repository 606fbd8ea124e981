/*
 * Turns one server lookup by id into a boolean.
 */
import { liveAPI } from '@/api/live'
import { http } from '@/commons/network/http'

/**
 * A missing body or `result` gives false.
 */
export const isLecturerOf = async (id: string) => Boolean((await http.get<{ result?: boolean }>(liveAPI.judgeLecture, { params: { id } })).body?.result)
