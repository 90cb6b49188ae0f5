/*
 * Runs two similar sides, each with a button, a help text and a list, and the wait that follows a
 * request. A tap on a side's button opens it and asks the server for people; the update methods
 * fill the list, and a tap on a row sends the request through ask. startInviteWait then sets
 * endTime_. While that is not 0, open does nothing, and tick rewrites the seconds left until clear
 * puts everything back.
 */
#include "game/features/convoy/ConvoyGuardInviteArea.h"

#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/IconButton.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/Html.h"
#include "game/features/convoy/ConvoyDropListItem.h"
#include "game/features/convoy/ConvoyMessages.h"

namespace {

// Rows are 40 high, so this leaves a gap of 10 between them.
constexpr int ROW_HEIGHT = 50;

} // namespace

ConvoyGuardInviteArea::ConvoyGuardInviteArea() {
    addFrame(*this, "convoyitem_leftbg");
    addFrame(*this, "convoyitem_rightbg");
    friends_ = makeSide(FRIEND);
    strangers_ = makeSide(STRANGER);
    request_ = addText(*this, "convoyitem_request");
    cancel_ = addText(*this, "convoyitem_cancel", "convoypanel_cancel");
    cancel_->linkTapped.add([](TextField&, const std::string&) { ConvoyMessages::CG_CANCEL_REQUEST_SABER(); });
    // Runs last, because it touches both sides, the request text and the cancel link, which must
    // exist by then.
    clear();
}

ConvoyGuardInviteArea::~ConvoyGuardInviteArea() = default;

ConvoyGuardInviteArea::Side ConvoyGuardInviteArea::makeSide(Kind kind) {
    const bool isLeft = kind == FRIEND;
    const std::string skin = isLeft ? "convoy_zhanjian" : "convoy_guiren", side = isLeft ? "left" : "right";
    const std::string help = "convoyitem_" + side + "helptext";
    const Ref<Sprite> layer = make<Sprite>();
    if (!isLeft)
        layer->setPosition(ResourceStore::getStyle("convoyitem_rightarea").place());
    add(layer);
    const auto helpGround = make<SkinBitmap>("component_btn_up6", help + "bg");
    const auto helpText = make<StyledLabel>(help, help);
    centre(*helpText, *helpGround);
    // The list belongs to the area and not to the layer, so removeAll on the layer does not take
    // it off. It is shown and hidden with setVisible instead.
    return {.layer = layer,
            .button = make<IconButton>(skin + "Bg", Callback<void(int)>{this, [this, kind](int) { open(kind); }}),
            .image = make<SkinBitmap>(skin, isLeft ? "convoyitem_gethelp" : "convoyitem_boatguards"),
            .chosenGround = make<SkinBitmap>("convoy_leftselectbg"),
            .helpGround = helpGround,
            .help = helpText,
            .list = make<ScrollList>("convoyitem_" + side + "dropdown", this)};
}

// ---- One of the lists is open, or none

void ConvoyGuardInviteArea::close(const Side& side, bool withHelp) {
    // The parts outlive removeAll because the Side holds references to them. Emptying the layer
    // first gives the same result whether the side was open or already closed.
    side.layer->removeAll();
    side.list->setVisible(false);
    side.layer->add(side.button);
    side.layer->add(side.image);
    if (withHelp) {
        side.layer->add(side.helpGround);
        side.layer->add(side.help);
    }
}

void ConvoyGuardInviteArea::open(Kind kind) {
    if (endTime_)
        return;
    const Side &opened = kind == FRIEND ? friends_ : strangers_, &other = kind == FRIEND ? strangers_ : friends_;
    close(other, true);
    opened.layer->removeAll();
    opened.layer->add(opened.chosenGround);
    opened.list->setVisible(true);
    // The list shows its former rows until the reply reaches updateFriendList or
    // updateStrangerList, which clear it first.
    kind == FRIEND ? ConvoyMessages::CG_CONVOY_FRIEND_LIST() : ConvoyMessages::CG_CONVOY_STRANGE_LIST();
}

// ---- Who can be asked

void ConvoyGuardInviteArea::addRow(Kind kind, const std::string& html, const Long64& id, const std::string& name) {
    ScrollList& list = kind == FRIEND ? *friends_.list : *strangers_.list;
    list.addListItem(
        make<ConvoyDropListItem>(html, Callback<void()>{this, [this, kind, id, name] { ask(kind, id, name); }}));
}

void ConvoyGuardInviteArea::updateFriendList(const std::vector<ConvoyFriendRecord>& friends) {
    friends_.list->clearList();
    // The state picks the wording, so state 2 uses convoyitem_friendlist2. Friends with a state
    // outside 1 to 3 get no row.
    for (const ConvoyFriendRecord& person : friends)
        if (person.state >= 1 && person.state <= 3)
            addRow(FRIEND,
                   ResourceStore::getHtmlLang("convoyitem_friendlist" + std::to_string(person.state),
                                              {person.level, Html::plain(person.name), person.expireTime}),
                   person.id, person.name);
    friends_.list->layoutRows(ROW_HEIGHT);
    friends_.list->reset();
}

void ConvoyGuardInviteArea::updateStrangerList(const std::vector<ConvoyStrangerRecord>& strangers) {
    strangers_.list->clearList();
    for (const ConvoyStrangerRecord& person : strangers)
        addRow(STRANGER, ResourceStore::getHtmlLang("convoyitem_strangelist", {Html::plain(person.name)}), person.id,
               person.name);
    strangers_.list->layoutRows(ROW_HEIGHT);
    strangers_.list->reset();
}

void ConvoyGuardInviteArea::ask(Kind kind, const Long64& id, const std::string& name) {
    // Kept because startInviteWait brings only a time, and the waiting text needs the name.
    askedName_ = name;
    ConvoyMessages::CG_REQUIRE_CONVOY_HELP(kind, id);
}

// ---- Somebody has been asked

void ConvoyGuardInviteArea::startInviteWait(int endTime) {
    // Must be set before tick below, which counts down to it. From here on open refuses both
    // sides.
    endTime_ = endTime;
    close(strangers_, true);
    ColorStateFilters::setbwBitmap(strangers_.layer);
    showWaiting(true);
    // Shows the text at once instead of at the next second.
    tick();
}

void ConvoyGuardInviteArea::showWaiting(bool waits) {
    request_->setVisible(waits);
    cancel_->setVisible(waits);
}

// The last second stays until the server tells the answer.
void ConvoyGuardInviteArea::tick() {
    // With an end of 1000 and a time of 970, 30 is shown. After clear, endTime_ is 0 and the
    // difference is negative, so the call changes nothing.
    if (const int64_t left = endTime_ - ServerClock::getServerNowSec(); left > 0)
        request_->singleLineHtml(ResourceStore::getHtmlLang("convoyitem_request", {Html::plain(askedName_), left}));
}

void ConvoyGuardInviteArea::clear() {
    endTime_ = 0;
    request_->setText("");
    showWaiting(false);
    ColorStateFilters::setbwBitmap(strangers_.layer, false);
    close(friends_, false);
    close(strangers_, false);
}
