#pragma once
#include "core/ui/core/WindowPanel.h"

class DropDownList;
class LoadImage;
class SkinBitmap;

// A window in which the player chooses one of his fashions and sees it.
class FashionItemWindowBase : public WindowPanel {
public:
    FashionItemWindowBase();

    void showFashionIcon(const std::string& iconName, bool isGrey = false);

protected:
    const Ref<SkinBitmap> itemFrame;
    const Ref<LoadImage> itemIcon;
    const Ref<DropDownList> fashions;

private:
    void placeIcon();
};
