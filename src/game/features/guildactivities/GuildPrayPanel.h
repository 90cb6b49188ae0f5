#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/guild/GuildLogRecord.h"

#include <vector>

class GuildIncenseView;

// The guild's statue, before which its members burn incense. It opens when the server tells of it.
class GuildPrayPanel : public WindowView {
public:
    GuildPrayPanel();

    void setIncenseInfo(int level, int exp, int expMax, const std::vector<Ref<GuildLogRecord>>& logs);
    void updatePrayTimes(); // the player may burn more or less today

private:
    void onShow() override;
    void onClose() override;
    void onRight(const Notification& right);
    void burn(int offer);

    const Ref<GuildIncenseView> window_;
};
