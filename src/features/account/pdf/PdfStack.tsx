import { AreaStack } from '@/navigation';

export const PdfStack = () => <AreaStack hasHeader background="default" />;
