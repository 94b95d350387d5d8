/** A surgeon as the list of surgeons shows them. Where a figure is absent, the screen has one of its own. */
export interface SurgeonProfile {
  id: string;
  /** With "Dr.". */
  name: string;
  /** The practitioner, as the catalogue of procedures says it: "General Surgeon". */
  specialty: string;
  qualification: string;
  experienceYears: number;
  rating?: number;
  totalReviews?: number;
  /** Percent. */
  successRate?: number;
  surgeriesPerformed?: number;
  /** Rupees; only sorted by, since the first visit is free. */
  consultationFee: number;
  /** Rupees; shown struck through. */
  originalFee?: number;
  /** An address. */
  profileImage?: string;
  isOnline: boolean;
  is_zivanta_verified: boolean;
  hospitalName?: string;
  address?: string;
  latitude?: number;
  longitude?: number;
  skills: string[];
  about?: string;
}
