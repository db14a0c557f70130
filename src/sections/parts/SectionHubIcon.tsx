import { trimCategoryName } from '@/data';
import { SectionTitleIconContainer, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';

/** Badge of a section about a category. Without an icon for the category it stays empty. */
export function SectionHubIcon({ categoryName }: { categoryName: string }) {
  const CategoryIcon = Icons.ByCategory[trimCategoryName(categoryName)];
  return (
    <SectionTitleIconContainer style={{ backgroundColor: theme.colors.yellow }}>
      {CategoryIcon && <CategoryIcon color="rgba(0, 0, 0, .7)" width={24} height={24} />}
    </SectionTitleIconContainer>
  );
}
