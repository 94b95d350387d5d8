import type { GeoPoint } from "../geo";
import type {
  Department,
  HospitalAdmission,
  HospitalAppointmentRequest,
  HospitalOption,
  HospitalService,
  HospitalSpecialist,
  NearbyHospital,
} from "../hospital";

export interface HospitalApi {
  "GET /api/hospital-mgmt/patient/:userId/active-admission": { answer: HospitalAdmission };

  "POST /api/places/nearby-hospitals": {
    body: GeoPoint & { radius_meters: number };
    answer: { hospitals: NearbyHospital[] };
  };
  /** By category, in the order shown: "lab_tests", "specialties", "facilities", "procedures", "emergency" … */
  "GET /api/patient/hospitals/:hospitalId/services": {
    plain: true;
    answer: { services_by_category: Record<string, HospitalService[]> };
  };
  "GET /api/patient/hospitals/:hospitalId/specialists": {
    plain: true;
    answer: { specialists_by_specialty: Record<string, HospitalSpecialist[]> };
  };

  "GET /api/hospital/all": { plain: true; answer: HospitalOption[] };
  "GET /api/appointments/departments": { plain: true; answer: { departments: Department[] } };
  "POST /api/appointments/create": {
    body: HospitalAppointmentRequest;
    answer: {
      tokenNumber: number;
      /** Minutes. */
      estimatedWaitTime?: number;
      /** The day was chosen by the hospital where the patient named none. */
      appointment: { id: string; date: string };
    };
  };
}
