/*
 * Draws one seat: a head in a border, a name, a line for helpers and two buttons, all made once by
 * the constructor. setState then loads or drops the head and shows or hides the rest by the state
 * alone, so nothing remains of the state before. Taps leave through joinCallBack and callCallBack.
 */
#include "game/features/guildactivities/GuildSevenStarSeat.h"

#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/guildactivities/SevenStarConstants.h"
#include "runtime/display/Picture.h"

using Seats = SevenStarConstants;

namespace {

constexpr double SIZE = 88;
constexpr double NAME_WIDTH = 122;
constexpr const char* CELESTIAL = "50012"; // the picture of his head

} // namespace

GuildSevenStarSeat::GuildSevenStarSeat()
    : head_(make<LoadImage>()), name_(BaseTextField::styled("sevenStar_name")),
      help_(BaseTextField::styled("sevenStar_assistHelp")) {
    add(head_);
    add(make<SkinBitmap>("component_grid_border88"));
    help_->fitText(ResourceStore::getLang("sevenStar_assistHelp"));
    centre(*help_, 0, SIZE);
    add(name_);
    add(help_);
    joinBtn_ = addAction("sevenStar_joinBtn", "sevenStar_joinMsOver");
    joinBtn_->clickCallBack = {this, [this] { joinCallBack(); }};
    callBtn_ = addAction("sevenStar_callBtn", "sevenStar_callMsOver");
    callBtn_->clickCallBack = {this, [this] { callCallBack(); }};
    // Texts and buttons exist by now, as setState touches all of them; it hides them until the
    // first real state comes.
    setState(Seats::EMPTY);
}

Ref<Button> GuildSevenStarSeat::addAction(const char* key, const char* tip) {
    const auto button =
        make<Button>(ResourceStore::getLang(key), "component_btn_80_up", "component_btn_80_light", "", "", true);
    button->setStyleName(key);
    // A skin 80 wide gives (88 - 80) / 2 = 4. Without a skin the button starts in the middle, at
    // 44.
    button->setX((SIZE - (button->upSkin ? button->upSkin->width() : 0)) / 2); // it takes taps around itself, too
    button->tipText = ResourceStore::getLang(tip);
    add(button);
    return button;
}

void GuildSevenStarSeat::setState(int state, const std::string& head, const std::string& name) {
    // The celestial has a fixed picture and name, so the head and name passed with this state are
    // not used.
    const bool isCelestial = state == Seats::LIGHTGOST;
    const bool isTaken = isCelestial || state == Seats::JOIN || state == Seats::HELP;
    // A free seat drops the picture of whoever sat there, but head_ itself stays and is loaded
    // again when the seat is next taken.
    if (isTaken)
        head_->load(ResourcePaths::getNpcSmallHeadIcon(isCelestial ? CELESTIAL : head));
    else
        head_->destroy();
    name_->setVisible(isTaken);
    name_->fitText(isCelestial ? ResourceStore::getLang("sevenStar_lightgost")
                               : ResourceStore::getLang("sevenStar_name", {name}),
                   NAME_WIDTH);
    // Centred anew each time, as names differ in width.
    centre(*name_, 0, SIZE);
    // A helper's seat counts as taken and shows head and name as well; this line is what sets it
    // apart from JOIN.
    help_->setVisible(state == Seats::HELP);
    joinBtn_->setVisible(state == Seats::JOINBTN);
    callBtn_->setVisible(state == Seats::CALLBTN);
}
