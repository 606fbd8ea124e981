/*
 * Defines the request that table entries receive and picks its parameters by platform, taking
 * Android's wherever it isn't iOS.
 */
import { isIOS } from '../utils/env'

export interface PluginRequest {
  androidParams?: any
  iosParams?: any
  resolve: ShellAnswer
  reject: ShellAnswer
  useCloudFile?: boolean
}

export type PluginTable = Record<string, (request: PluginRequest) => unknown>

export const paramsOf = ({ androidParams, iosParams }: PluginRequest) => (isIOS ? iosParams : androidParams)
