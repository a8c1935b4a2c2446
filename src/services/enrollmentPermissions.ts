/** What a session's row or card says about enrolment. What is absent is false. */
export interface EnrollmentPermissions {
  isDisabledSessionEnrollmentToggle?: boolean;
  showRequiredPill?: boolean;
  showFeePill?: boolean;
  showClosedPill?: boolean;
  showCapacityFullPill?: boolean;
  showLimitedSeatsPill?: boolean;
  showCompletedPill?: boolean;
}
