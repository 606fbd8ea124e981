/*
 * Keeps the delivery addresses of each member and lets them be listed, added, changed, made the
 * default and deleted. Each route starts from the list of the member who asks, so an id from
 * another member's list counts as unknown. Input passes through one check that picks the permitted
 * fields, and changes are made in the stored objects themselves.
 */
import { mallApi } from '../../../../src/api/mall'
import type { Address } from '../../../../src/apis/mall'
import { memberOf, refuse, type Feature, type Request } from '../../platform'

declare module '../../platform' {
  /** Delivery addresses by member. */
  interface PlatformState {
    addresses: Record<string, Address[]>
  }
}

const { orderApi } = mallApi

/**
 * Only these four fields are taken from a request, so it can't set the id or the default flag.
 * Name, number and address must hold more than spaces; the postcode may be empty.
 */
const fields = ({ recipient = '', recipientNumber = '', recipientAddress = '', postcode = '' }: Partial<Address>) => {
  if (![recipient, recipientNumber, recipientAddress].every(text => String(text).trim()))
    refuse(422, 20213, 'incomplete address')
  return { recipient, recipientNumber, recipientAddress, postcode }
}

export const addresses: Feature<'addresses'> = {
  key: 'addresses',
  seed: ({ members }) => ({
    [members.members[0].id]: [
      {
        id: '9007199254741101',
        recipient: '李娜',
        recipientNumber: '13800001201',
        recipientAddress: '上海市黄浦区南京东路 580 号奥瑞大厦 12 层市场部',
        postcode: '200001',
        isDefault: 0,
      },
      {
        id: '9007199254741102',
        recipient: '李建国',
        recipientNumber: '13900005566',
        recipientAddress: '江苏省苏州市工业园区星湖街 218 号独墅湖花园 7 幢 2 单元 1103 室（请放门口快递柜，勿按门铃）',
        postcode: '',
        isDefault: 1,
      },
    ],
  }),
  routes(api, { state }) {
    // A member without addresses gets a list that is stored at once, or a later push() would be
    // lost.
    const own = (request: Request) => (state.addresses[memberOf(request)] ??= [])
    const find = (request: Request, id: unknown) =>
      own(request).find(address => address.id === String(id)) ?? refuse(404, 404, 'no such address')

    // The flag comes as a text from some servers.
    api.get(`/${orderApi.addressList}`, (request, response) => {
      response.json(own(request).map(address => ({ ...address, isDefault: String(address.isDefault) })))
    })
    api.post(`/${orderApi.setAddress}`, (request, response) => {
      const list = own(request)
      // The first address becomes the default, so the length has to be read before the push.
      const address: Address = { id: String(Date.now()), ...fields(request.body), isDefault: list.length ? 0 : 1 }
      list.push(address)
      response.json(address)
    })
    api.put(`/${orderApi.setAddress}`, (request, response) => {
      // Both calls run before anything is assigned, so a refused change leaves the address as it
      // was. Its id and flag stay.
      response.json(Object.assign(find(request, request.body.id), fields(request.body)))
    })
    api.put(`/${orderApi.setDefaultAddress}:id`, (request, response) => {
      // Found before the loop: an unknown id is refused while the old default still stands.
      // Afterwards exactly one address has the flag.
      const chosen = find(request, request.params.id)
      for (const address of own(request)) address.isDefault = address === chosen ? 1 : 0
      response.json({ result: 1 })
    })
    api.delete(`/${orderApi.delAddress}:id`, (request, response) => {
      // find() refuses an unknown id. Without that, indexOf() would give -1 and splice() would
      // remove the last address.
      own(request).splice(own(request).indexOf(find(request, request.params.id)), 1)
      response.json({ result: 1 })
    })
  },
}
