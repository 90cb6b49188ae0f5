#pragma once
#include "core/ui/core/FramedClosablePanel.h"

#include <vector>

class BaseTextField;
class LoadImage;
class NpcDialogOptionItem;
struct SceneNpcRecord;

// A band along the lower edge of the screen: the NPC at the left, his words, and the answers where the right thumb is.
class NpcDialogWindow : public FramedClosablePanel {
public:
    struct Answer {
        std::string html;
        Callback<void()> chosen;
    };

    NpcDialogWindow();

    void setNpc(const SceneNpcRecord& npc);
    void setTalk(const std::string& html, const std::vector<Answer>& answers);
    void clear(); // no picture, text or answers

    std::vector<Ref<NpcDialogOptionItem>> optionRows; // one for each answer, from the top

protected:
    void updatePosition(double x, double y) override;
    void onCloseClick() override;

private:
    void placeBody();

    const Ref<LoadImage> body_;
    const Ref<BaseTextField> name_;
    const Ref<BaseTextField> talk_;
    const Ref<Sprite> options_ = make<Sprite>();
};
