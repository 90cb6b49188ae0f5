#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/guild/GuildLogRecord.h"

#include <vector>

class GuildIncenseView;
struct Offer;

// The statue of the guild, before which its members burn incense. The window opens when the server tells of it. Its
// messages: guild/GuildMessages.
class GuildPrayPanel : public WindowView {
public:
    GuildPrayPanel();

    void setIncenseInfo(int level, int exp, int expMax, const std::vector<Ref<GuildLogRecord>>& logs);
    void updatePrayTimes(); // the daily counter has changed

private:
    void onShow() override;
    void onClose() override;
    void onRight(const Notification& right);
    void burn(int level); // GuildConstants::GUILDINCENSE_LEVEL1 ...
    Offer incense(int level) const;

    const Ref<GuildIncenseView> window_;
};
