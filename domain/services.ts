/** Services that are offered pincode by pincode. */
export type ServiceKey = "pathology" | "nursing" | "telemedicine";

export interface ServiceAvailability {
  /** Whether anything is offered at the pincode. */
  available: boolean;
  services: Partial<Record<ServiceKey, boolean>>;
  city?: string;
}

/** Someone asks for a service where it is not offered yet. */
export interface ServiceInterestRequest {
  phone: string;
  userId?: string;
  /** "unknown" when none could be found. */
  pincode: string;
  serviceType: string;
}
