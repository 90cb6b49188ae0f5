/*
 * Shows the guild's level, its progress to the next one, and a fixed grid of activity icons. The
 * icons are created once and keep their places; setActivities fills them and updateGuildLevel
 * tells them the guild's level. As each icon stores both, the two calls may come in either order.
 */
#include "game/features/guildactivities/GuildActivityLevelPanel.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/LabeledProgressBar.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/guildactivities/GuildActivityIcon.h"

namespace {

// Ten places in rows of five make two rows.
constexpr int MAXITEM = 10;
constexpr int COLUMNS = 5;
constexpr double COLUMN_STEP = 125;
constexpr double ROW_STEP = 130;

} // namespace

GuildActivityLevelPanel::GuildActivityLevelPanel()
    : level_(BaseTextField::styled("guildUIactive_level")), missing_(BaseTextField::styled("guildUIactive_exp")),
      bar_(make<LabeledProgressBar>()) {
    add(make<SkinBitmap>("guild_levelimg", "guildUIactive_img"));
    add(make<SkinBitmap>("battle_f_bar", "guildUIactive_barBg"));
    bar_->setStyleName("guildUIactive_bar");
    for (DisplayObject* part : std::initializer_list<DisplayObject*>{level_, missing_, bar_})
        add(part);
    const Point first = ResourceStore::getStyle("guildUIactive_grid").place();
    for (int i = 0; i < MAXITEM; ++i) {
        icons_.push_back(make<GuildActivityIcon>());
        // The remainder gives the column and the whole-number division gives the row: icon 7
        // stands in column 2 of row 1, so it is moved by 250 and 130 from the first place.
        icons_.back()->setPosition(first + Point{i % COLUMNS * COLUMN_STEP, i / COLUMNS * ROW_STEP});
        add(icons_.back());
    }
}

void GuildActivityLevelPanel::updateGuildLevel(int exp, int expMax, int level) {
    for (const Ref<GuildActivityIcon>& icon : icons_)
        icon->applyLevel(level);
    level_->fitText(ResourceStore::getLang("guildlevel", {level}));
    // With 300 of 1000 experience at level 4, the text gets 700 as the missing amount and 5 as the
    // next level.
    missing_->fitText(ResourceStore::getLang("guildlevel_exp", {expMax - exp, level + 1}));
    bar_->updateValues(exp, expMax);
}

// Every place is written each time, so activities of an earlier list do not linger. Places beyond
// the list get a default record, and activities after the tenth are not shown.
void GuildActivityLevelPanel::setActivities(const std::vector<GuildFunctionRecord>& activities) {
    for (size_t i = 0; i < icons_.size(); ++i)
        icons_[i]->setData(i < activities.size() ? activities[i] : GuildFunctionRecord());
}
