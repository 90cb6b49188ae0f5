#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/eudemon/EudemonTemplateRecord.h"

#include <vector>

class EudemonCatalogueCard;
class PagedScrollBox;

// All kinds of eudemons, three to a page.
class EudemonCatalogueView : public WindowPanel {
public:
    EudemonCatalogueView();

    void showList(const std::vector<Ref<EudemonTemplateRecord>>& kinds); // from the first page
    void empty();                                                        // no card stays, and nothing moves

private:
    void addPage(int page, bool preShow);
    void showPage(int page);

    const Ref<PagedScrollBox> pages_;
    std::vector<Ref<EudemonCatalogueCard>> cards_;
};
