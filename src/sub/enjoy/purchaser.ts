import { quiet } from '@/core/apis/calls'
import { queryIdentityAuthInfo } from '@/core/apis/identity'
import { useUserStore } from '@/core/stores/user'

export type PurchaserInfo = Awaited<ReturnType<typeof getPurchaserInfo>>

const identityCard = 1

/** The buyer: as he has proved to be, else as his account knows him. */
export async function getPurchaserInfo() {
  const proved = await queryIdentityAuthInfo(quiet).catch(() => undefined)
  const { userId = '', realName, nickName, mobile = '', identityAuthVO: known } = useUserStore().userInfo ?? {}
  // Of an earlier run only the masked number is left.
  const knownNumber = known?.serialNo?.includes('*') ? undefined : known?.serialNo
  return {
    purchaserId: userId,
    purchaserName: proved?.name?.trim() || realName || nickName || userId,
    purchaserPhone: proved?.mobile || mobile,
    purchaserCardType: proved?.type ?? known?.type ?? identityCard,
    purchaserCardNo: proved?.serialNo || knownNumber || '',
  }
}
