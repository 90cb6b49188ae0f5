#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

#include <string>
#include <vector>

class LoadImage;
class ScrollList;
class SkinBitmap;

// One head of the strip, with a name below it. A tap marks the head, and says SELECT_PET with `choice` as its body.
class StripHead : public Sprite,
                  public IDragScrollSurface,
                  public IClickable,
                  public ILongPressTip,
                  public IDisposable {
public:
    explicit StripHead(const std::string& nameHtml);

    void select();                                    // marks this head, and no other
    Callback<void(const Ref<Object>& choice)> chosen; // when it is set, a tap calls it and does not say SELECT_PET

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;
    void destroy() override;

protected:
    virtual Ref<Object> choice() const = 0; // nothing when this head cannot be chosen any more
    virtual std::string tip() const { return ""; }

    const Ref<LoadImage> image;
};

// A band of heads along the lower edge of the screen, above all windows and below all questions. A window shows it
// where the player is to choose somebody, hears SELECT_PET meanwhile, and hides the strip when it closes.
class HeadStrip : public Sprite, public IMouseBlocker {
public:
    HeadStrip();

    void hide();
    bool isShown() const { return parent(); }

protected:
    void showHeads(const std::vector<Ref<StripHead>>& heads); // opens the strip, scrolled to its beginning
    void fill(const std::vector<Ref<StripHead>>& heads);      // changes the heads of an open or a hidden strip
    // Marks the first head that fits, and scrolls to it.
    template <class Test> void select(const Test& fits) {
        for (const Ref<StripHead>& head : heads_)
            if (fits(*head))
                return mark(*head);
    }

private:
    void mark(StripHead& head);

    const Ref<SkinBitmap> band_;
    const Ref<ScrollList> list_;
    std::vector<Ref<StripHead>> heads_;
};
