#pragma once
#include "core/ui/core/FramedClosablePanel.h"
#include "game/features/tavern/TavernHeroRecord.h"

#include <array>

class BaseTextField;
class CheckBox;

// A small window over the list of teachers, for something that is done with many of them at once. The player ticks
// which, and confirms.
class TavernOneKeyPopupBase : public FramedClosablePanel {
public:
    // Texts: the title, and the labels up to their number.
    TavernOneKeyPopupBase(const std::string& title, const std::string& labels, const std::string& boxStyle,
                          const std::string& button);

    void open(BasePanel& window); // in its middle
    void clear();                 // nothing is ticked

protected:
    static constexpr size_t BOXES = 3;

    virtual void onChange() {}  // of the ticks
    virtual void confirm() = 0; // at least one is ticked
    bool isTicked(size_t box) const;
    Ref<BaseTextField> addText(const std::string& style, const std::string& key = "");
    void onCloseClick() override;

    std::array<Ref<CheckBox>, BOXES> boxes;

private:
    void onConfirmClick();
};
