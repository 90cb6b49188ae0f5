#pragma once
#include "core/ui/core/FramedClosablePanel.h"
#include "game/features/tavern/TavernHeroRecord.h"

#include <array>

class CheckBox;

// A small window over the list of teachers, for something that is done with many of them at once. The player ticks
// some boxes, and confirms.
class TavernOneKeyPopupBase : public FramedClosablePanel {
public:
    // `title` and `button` are keys of texts. So is `labels`, with the number of the box behind it.
    TavernOneKeyPopupBase(const std::string& title, const std::string& labels, const std::string& boxStyle,
                          const std::string& button);

    void open(BasePanel& window); // in its middle
    void clear();                 // clears all boxes

protected:
    static constexpr size_t BOXES = 3;

    virtual void onChange() {}  // a box was ticked or cleared
    virtual void confirm() = 0; // called only when a box is ticked
    bool isTicked(size_t box) const;
    void onCloseClick() override;

    std::array<Ref<CheckBox>, BOXES> boxes;

private:
    void onConfirmClick();
};
