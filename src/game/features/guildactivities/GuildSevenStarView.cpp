/*
 * Builds the window once, with the demon, the introduction, a row of seats and a button to call
 * members. The panel then fills it through updateSeats and updateNeedPeople. A tap on any seat
 * goes out through a callback of the view that does not say which seat it was.
 */
#include "game/features/guildactivities/GuildSevenStarView.h"

#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/PanelIds.h"
#include "game/features/guildactivities/GuildSevenStarSeat.h"
#include "game/features/guildactivities/SevenStarConstants.h"

GuildSevenStarView::GuildSevenStarView() : needed_(BaseTextField::styled("sevenStar_needPeopleText")) {
    panelId = PanelIds::SEVENSTAR;
    setTitle(ResourceStore::getLang("sevenStar_title"));
    const auto demon = make<LoadImage>();
    demon->setStyleName("sevenStar_monster");
    demon->load(ResourcePaths::getSevenStarBg("sevenstarbg"));
    // Added before the frame of the same style and the emblem, so that they lie above the picture.
    add(demon);
    addFrame(*this, "sevenStar_monster", "component_bg_border");
    addFrame(*this, "sevenStar_introBg");
    add(make<SkinBitmap>("guild_sevenstar", "sevenStar_emblem"));
    addText(*this, "sevenStar_introText", "sevenStar_introText");

    const StyleRecord row = ResourceStore::getStyle("sevenStar_seats");
    for (int i = 0; i < SevenStarConstants::HUMANMAX; ++i) {
        seats_.push_back(make<GuildSevenStarSeat>());
        // The style's width is the step from seat to seat: with x 20 and width 130, the third seat
        // stands at 280.
        seats_.back()->setPosition(row.x + i * row.w, row.y);
        // The callback is looked up at the tap, as the panel sets it only after this constructor
        // has run.
        seats_.back()->joinCallBack = {this, [this] { joinCallBack(); }};
        seats_.back()->callCallBack = {this, [this] { callCelestialCallBack(); }};
        add(seats_.back());
    }
    add(needed_);
    callMembersBtn_ = addButton(*this, "sevenStar_callPeopleBtn", "sevenStar_callPeopleBtn",
                                {this, [this] { callMembersCallBack(); }});
}

void GuildSevenStarView::updateSeats(const std::vector<SevenStarMemberRecord>& seats) {
    // Stops at the shorter list: records beyond the last seat are dropped, and seats without a
    // record keep their state. The panel therefore sends free seats too.
    for (size_t i = 0; i < seats_.size() && i < seats.size(); ++i)
        seats_[i]->setState(seats[i].seatState, seats[i].headIcon, seats[i].roleName);
}

void GuildSevenStarView::updateNeedPeople(int needed, bool isSeated) {
    needed_->fitText(ResourceStore::getLang("sevenStar_needPeopleText", {needed}));
    // Only someone who has a seat can call other members.
    callMembersBtn_->setVisible(isSeated);
}
