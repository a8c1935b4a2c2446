/** Which enrolment details a session's list item or card shows. A missing flag counts as false. */
export interface EnrollmentPermissions {
  isDisabledSessionEnrollmentToggle?: boolean;
  showRequiredPill?: boolean;
  showFeePill?: boolean;
  showClosedPill?: boolean;
  showCapacityFullPill?: boolean;
  showLimitedSeatsPill?: boolean;
  showCompletedPill?: boolean;
}
