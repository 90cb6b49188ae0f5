#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/img/SkinBitmap.h"
#include "runtime/display/Sprite.h"

class BaseTextField;

// The face of a DropDownList, with an arrow at its right end, or one of its rows.
class DropDownItem : public Sprite, public IClickable, public IDragScrollSurface {
public:
    explicit DropDownItem(const std::string& label = "", const std::string& skin = "", int labelX = 0,
                          bool isFace = false);

    const std::string& label() const { return label_; }
    void setLabel(const std::string& html);
    void setLayoutWidth(double width);
    void setSkin(const std::string& name);
    void setSkinBitmap(const Ref<Picture>& picture);
    void setArrowSkin(const std::string& name); // an empty name takes the arrow's picture away
    void setBg(const std::string& name);
    bool isFace() const { return isFace_; }

    Callback<void(DropDownItem&)> answerCallBack; // a tap
    void onClick() override;

private:
    void layout();
    void fitLabel(double room);

    const bool isFace_;
    const int labelX_;
    std::string label_;
    double width_ = 0; // 0 for a face that is as wide as its skin
    const Ref<SkinBitmap> bgImage_ = make<SkinBitmap>();
    const Ref<SkinBitmap> skinImage_ = make<SkinBitmap>();
    const Ref<BaseTextField> labelText_;
    Ref<SkinBitmap> arrowImage_;
};
