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
    Callback<void(const Ref<Object>& choice)> chosen; // learns of taps instead of SELECT_PET

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;
    void destroy() override;

protected:
    virtual Ref<Object> choice() const = 0; // nothing: it cannot be chosen any more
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
    void showHeads(const std::vector<Ref<StripHead>>& heads); // from the first one on
    void fill(const std::vector<Ref<StripHead>>& heads);      // the same, but the strip stays where it is, or hidden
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
