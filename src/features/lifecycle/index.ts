export { useActiveGraduateModal } from './decision/useActiveGraduateModal';
export { GraduateFlowScreen } from './GraduateFlowScreen';
export { useGetGraduateEligibility, usePostGraduateJoin } from './joining/graduateRequests';
export { StatusSelectionScreen, useStatusSelectionHeight } from './StatusSelectionScreen';
