#pragma once
#include "runtime/display/Sprite.h"

#include <array>
#include <string>

class CdQueueBar;
class CdQueueLinkIcon;
struct Notification;

// The signs at the left edge of the HUD: the forge, research, a beauty and the landlord's game. A sign is there while
// its feature is open and has something to say. A tap opens the feature's window; a tap on the sign of the forge makes
// its queues slide out.
class LeftQueueBar : public Sprite {
public:
    explicit LeftQueueBar(CdQueueBar& queues);

    // For the features: changes the sign of LANDOWNER or BEAUTY (FunctionRightIds) to a state of CdQueueLinkIcon. The
    // text and the picture are for the landlord only.
    void updateInfo(const std::string& text, int rightId, int state, const std::string& iconName = "");
    void applyAllRights();
    void clear(); // for the next player

private:
    int getStrengthenState() const;
    void onCdChange();
    void onRight(const Notification& update);
    void onLink(const Notification& tap);
    void relayout();

    const Ref<CdQueueBar> cdBar_;
    const Ref<Sprite> window_ = make<Sprite>(); // shows the queues only where they have slid out
    const Ref<CdQueueLinkIcon> qiangItem_, talentItem_, beautyItem_, landlordItem_;
    const std::array<Ref<CdQueueLinkIcon>, 4> items_; // from the top
};
