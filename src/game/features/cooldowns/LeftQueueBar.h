#pragma once
#include "runtime/display/Sprite.h"

#include <array>
#include <string>

class CdQueueBar;
class CdQueueLinkIcon;
struct Notification;

// The signs at the left edge of the HUD, one for each kind of thing under way: enhancement, research, a beauty, the
// landlord's game. One is there while its feature is open and has something to say; a tap opens its window. The queues
// of the enhancement slide out beside its sign.
class LeftQueueBar : public Sprite {
public:
    explicit LeftQueueBar(CdQueueBar& queues);

    // What a feature has to say: LANDOWNER or BEAUTY of FunctionRightIds, a state of CdQueueLinkIcon, and for the
    // landlord a text and another picture.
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
    const Ref<Sprite> window_ = make<Sprite>(); // through which the queues are seen
    const Ref<CdQueueLinkIcon> qiangItem_, talentItem_, beautyItem_, landlordItem_;
    const std::array<Ref<CdQueueLinkIcon>, 4> items_; // from the top
};
