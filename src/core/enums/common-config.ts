/*
 * Lists the codes of configurable texts; one is built from `DeviceBrand.xiaomi`, so changing that
 * value also changes the code asked for.
 */
import { DeviceBrand } from './platform'
import { makeEnum, type EnumValue } from './make-enum'

/** Texts that operators set and the app asks for by code. */
export const CommonConfigCode = makeEnum({
  food: 'varnelo-food-home',
  displayAllOrderMenu: 'display_all_order_menu',
  showActivityBeginTime: 'show_activity_begin_time',
  showActivityBeginTimeForAppXiaoMi: `show_activity_begin_time_app_${DeviceBrand.xiaomi}`,
  goodDriverConfig: 'good_driver_config',
  scenicCommonConfig: 'scenic_common_config',
  decorationAddress: 'decoration_address',
  scenicWateCaveTips: 'scenic_water_cave_tips',
  treklaOutdoorDecorationConfig: 'trekla_tabbar_outdoor_decoration_id',
  mainTabbarData: 'main_tabbar_data',
  hotelTicketJumpConfig: 'hotel_ticket_jump_config',
  hotelTicketTipText: 'hotel_ticket_tip_text',
})
/**
 * The value is the key, not the member name: `treklaOutdoorDecorationConfig` stands for
 * 'trekla_tabbar_outdoor_decoration_id'.
 */
export type CommonConfigCode = EnumValue<typeof CommonConfigCode>
