export type Action = { _id: string; actor: string; action: string; timestamp: string; reasonForAction: string | null };

/** A consultation from its reservation on. */
export type Consultation = {
  _id: string;
  /** The mobile number of the account that reserved it. */
  owner: string;
  service: string;
  start: string;
  end: string;
  createdAt: string;
  updatedAt: string;
  transactionId: string;
  status: string;
  patientId: string;
  /** VLR: whoever is on duty. */
  doctorId: string;
  specializationId: string | null;
  institutionId: string | null;
  data: { reason: string; attachments: { key: string; filename: string; mimetype: string }[]; discount: null; medCert: boolean };
  conferenceData: { meetingId: string | null; roomUrl: string | null; chatUrl: string | null };
  history: Action[];
  /** The plan usage that it was last priced against. */
  usageId?: number;
  /** What the last payment begun was for. */
  quoted?: Line[];
  paid?: Paid;
};

export const isOnDemand = ({ service }: Pick<Consultation, 'service'>) => service.startsWith('on_demand');

export type Paid = { paymentId: string; method: string; amount: number; at: string; lines: Line[] };

/** A fee or discount in pesos. */
export type Line = { alias: string; type: string; value: number; discount: boolean; code?: string };

export type Rating = { _id: string; eventId: string; doctorId: string; patientId: string; rating: number; tags: string[]; notes: string | null; createdAt: string; updatedAt: string };

declare module '../world' {
  interface World {
    consultations: Record<string, Consultation>;
    ratings: Rating[];
    /** How doctors and the backend's clock deal with requests. Times are in seconds. */
    booking: {
      doctorsAnswer: 'accept' | 'decline' | 'never';
      answerAfter: number;
      timeToAnswer: number;
      timeToPay: number;
    };
  }
}
