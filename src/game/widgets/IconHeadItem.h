#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"

#include <string>

class BaseTextField;
class LoadImage;
class SkinBitmap;

// A square cell with a head or another picture in its frame. It can bear a badge, a plate with a word on it, and a mark
// of recommendation.
class IconHeadItem : public StyledSprite {
public:
    explicit IconHeadItem(const std::string& bg = "component_grid_bg88", const std::string& head = "",
                          const std::string& border = "component_grid_border88", bool withBadge = false,
                          bool withRecommendMark = false);

    void setBg(const std::string& skin);
    void setBorder(const std::string& skin);
    void setHeadIcon(const std::string& head); // by the name of a person
    void loadIcon(const std::string& path, int priority = 0);
    LoadImage& head() const { return *head_; }

    void setBadgeText(const std::string& html);
    SkinBitmap& badgeSkin() const { return *badgeBg_; }

    virtual void destroy(); // empties the cell, which can be filled again

    const Ref<Sprite> badge = make<Sprite>();
    const Ref<SkinBitmap> recommendMark; // hidden until somebody shows it

private:
    void fitHead();

    const Ref<SkinBitmap> bg_;
    const Ref<LoadImage> head_;
    const Ref<SkinBitmap> badgeBg_;
    const Ref<BaseTextField> badgeText_;
    const Ref<SkinBitmap> border_;
};

class ClickableHeadItem : public IconHeadItem, public IClickable {
public:
    using IconHeadItem::IconHeadItem;

    Callback<void()> clickCallBack;

    void onClick() override { clickCallBack(); }
};
