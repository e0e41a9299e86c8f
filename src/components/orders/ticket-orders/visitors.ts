import { TicketFlag } from '@/core/enums/scenic'

/** Whether each ticket is for a named visitor; the services' flag says "no" for those. */
export const needsTourists = ({ visitorRequiredFlag }: { visitorRequiredFlag?: number }) => visitorRequiredFlag === TicketFlag.no
