import { trimCategoryName } from '@/data';
import { SectionTitleIconContainer, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';

function SectionIcon({ categoryName }: { categoryName: string }) {
  const CategoryIcon = Icons.ByCategory[trimCategoryName(categoryName)];
  return CategoryIcon && <CategoryIcon color="rgba(0, 0, 0, .7)" width={24} height={24} />;
}

/** Badge of a section about a category. Without an icon for the category it stays empty. */
export const SectionHubIcon = ({ categoryName }: { categoryName: string }) => (
  <SectionTitleIconContainer style={{ backgroundColor: theme.colors.yellow }}>
    <SectionIcon categoryName={categoryName} />
  </SectionTitleIconContainer>
);
