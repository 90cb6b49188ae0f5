#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/guild/GuildLogRecord.h"

#include <vector>

class GridList;
class GuildIncenseItem;
class MarqueeText;

// The window with the guild's statue and its blessing. Beside the statue are the kinds of incense, or the log of who
// has burnt some.
class GuildIncenseView : public WindowPanel {
public:
    GuildIncenseView();

    void setIncenseInfo(int level, int exp, int expMax, const std::vector<Ref<GuildLogRecord>>& logs);
    void updatePrayTimes(int times); // how often the player can still burn incense today
    void clear();                    // the window closes; it opens with the kinds of incense again

    Callback<void(int offer)> burnCallBack; // GuildConstants::GUILDINCENSE_LEVEL1 ...

private:
    void addFaceButton(Sprite& face, const char* key, bool opensLog);
    void showLog(bool on);

    const Ref<Sprite> offers_ = make<Sprite>();
    const Ref<Sprite> log_ = make<Sprite>();
    const Ref<BaseTextField> level_;
    const Ref<BaseTextField> exp_;
    const Ref<BaseTextField> blessing_;
    const Ref<BaseTextField> nullLog_;
    const Ref<MarqueeText> marquee_;
    const Ref<GridList> logs_;
    std::vector<Ref<GuildIncenseItem>> items_;
};
