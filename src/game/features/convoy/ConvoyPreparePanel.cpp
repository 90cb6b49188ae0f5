/*
 * Leads the player through the two steps of the preparation, which take turns under one title and
 * one close button. Presses only send requests; grades, slots and prices change when the server's
 * answers come in through the setters. The templates must be known before setPrepareInfo, since
 * the cards are filled from them. The kind of the last paid refit is remembered, because it
 * decides whether a success is shown with a flicker.
 */
#include "game/features/convoy/ConvoyPreparePanel.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/Html.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/convoy/ConvoyBoatTemplateCard.h"
#include "game/features/convoy/ConvoyGuardInviteArea.h"
#include "game/features/convoy/ConvoyMessages.h"
#include "game/features/convoy/ConvoyRefitSlots.h"
#include "game/frame/FeatureGate.h"
#include "game/widgets/PriceQuestion.h"

namespace {

constexpr int REPARIECOSTBASE = 10; // gold, for the first refit of a day
constexpr int DEARER = 2;           // gold more for each further one
constexpr int DEAREST = 20;
constexpr int BEST_GRADE = 5;

} // namespace

ConvoyPreparePanel::ConvoyPreparePanel()
    : slots_(make<ConvoyRefitSlots>()), inviteArea_(make<ConvoyGuardInviteArea>()) {
    title_ = addText(*this, "ModifiedBoatUI.title");
    const Ref<Button> close = make<Button>("", "component_close_btn_light", "component_close_btn_light");
    close->setX(WIDTH - close->width() - 3);
    close->clickCallBack = {this, &ConvoyPreparePanel::closePanel};
    add(close);

    boatStep_->add(make<SkinBitmap>("convoy_mb", "convoy_mb"));
    boatStep_->add(make<SkinBitmap>("convoy_mh", "convoy_mh"));
    // The five cards stand 140 apart, at 30, 170, 310, 450 and 590. Their order in the array is
    // the order of the grades.
    double x = 30;
    for (Ref<ConvoyBoatTemplateCard>& card : cards_) {
        card = make<ConvoyBoatTemplateCard>();
        card->setPosition(x, 60);
        boatStep_->add(card);
        x += 140;
    }
    slots_->setPosition(ResourceStore::getStyle("convoypanel_humerArea").place());
    boatStep_->add(slots_);
    addRefitButton("convoy_ingotBtn", GOLD);
    goldTip_ = addText(*boatStep_, "convoy_ingotBtnTip");
    extremeButton_ = addRefitButton("convoy_extremeBtn", EXTREME);
    extremeTip_ = addText(*boatStep_, "convoy_extremeBtnTip");
    addButton(*boatStep_, "convoy_nextBtn", "convoy_nextBtn", {this, &ConvoyPreparePanel::showInviteStep});

    inviteArea_->setPosition(ResourceStore::getStyle("convoypanel_inviteAreaa").place());
    inviteStep_->add(inviteArea_);
    // Asking a guard is no condition for the start. The button sends the request and leaves the
    // panel as it is.
    addButton(*inviteStep_, "convoy_startBtn", "convoy_startBtn", [] { ConvoyMessages::CG_START_CONVOY(); });
    // Until this call neither step is on display and the title has no text.
    showBoatStep();
}

ConvoyPreparePanel::~ConvoyPreparePanel() = default;

Ref<Button> ConvoyPreparePanel::addRefitButton(const std::string& skin, Refit kind) {
    const Ref<Button> button = make<Button>("", skin, skin);
    button->setStyleName(skin);
    button->glowOnPress = true;
    // A press does not pay yet. The question gets a function instead of a finished offer, so that
    // the offer can be built again with the price and slots of that moment.
    const auto ask = [this, kind] { PriceQuestion::ask(*this, {this, [this, kind] { return refit(kind); }}); };
    button->clickCallBack = {this, ask};
    boatStep_->add(button);
    return button;
}

// ---- The two steps

void ConvoyPreparePanel::showStep(const Ref<Sprite>& step, const std::string& titleKey) {
    remove(step == boatStep_ ? inviteStep_ : boatStep_);
    addAt(step, 0); // the title and the way out stay on top
    title_->singleLineHtml(ResourceStore::getHtmlLang(titleKey));
    // Centred after the text is set, because the width depends on it.
    centre(*title_, 0, WIDTH);
}

void ConvoyPreparePanel::showBoatStep() {
    showStep(boatStep_, "convoy_t1");
}

void ConvoyPreparePanel::showInviteStep() {
    showStep(inviteStep_, "convoy_t2");
}

void ConvoyPreparePanel::closePanel() {
    // The invitations are cleared and the server is told before the owner of the panel takes it
    // off the screen.
    inviteArea_->clear();
    ConvoyMessages::CG_CLOSE_CONVOY_PANEL();
    closedCallBack();
}

// ---- What the server says

void ConvoyPreparePanel::setBoatTemplates(const std::vector<ConvoyBoatTemplateRecord>& grades) {
    // Grades that are missing from the new list vanish, and of two with the same id the later one
    // stays. The cards keep their old data until setPrepareInfo.
    grades_.clear();
    for (const ConvoyBoatTemplateRecord& grade : grades)
        grades_[grade.id] = grade;
}

void ConvoyPreparePanel::updateRights() {
    // A button and a text field have different types, so the casts give the list a common one.
    for (DisplayObject* object :
         {static_cast<DisplayObject*>(extremeButton_), static_cast<DisplayObject*>(extremeTip_)})
        FeatureGate::setVisable(FunctionRightIds::CONVOY_SUPER_REPAIR, *object);
}

void ConvoyPreparePanel::setPrepareInfo(int grade, const ConvoyRefitRecord& refit) {
    // Id 1 belongs to the card at index 0. Ids outside 1 to 5 have no card and are skipped.
    for (const auto& [id, known] : grades_)
        if (id >= 1 && id <= int(cards_.size()))
            cards_[size_t(id) - 1]->setData(known);
    slots_->setData(refit);
    setCurrentGrade(grade);
}

void ConvoyPreparePanel::setCurrentGrade(int grade) {
    // Grade 3 marks the card at index 2 and unmarks the others. A grade outside 1 to 5 leaves none
    // marked.
    for (size_t i = 0; i < cards_.size(); ++i)
        cards_[i]->setCurrent(int(i) + 1 == grade);
    // The tip names the best boat. While its template is unknown, the tip keeps its former text.
    if (const auto best = grades_.find(BEST_GRADE); best != grades_.end())
        extremeTip_->fitHtml(ResourceStore::getHtmlLang("convoypanel_extremeBtnTip", {Html::plain(best->second.name)}));
}

void ConvoyPreparePanel::updateRefitTimes(int refitsToday) {
    // Stored first, as refitPrice() reads it for the tip.
    refitsToday_ = refitsToday;
    goldTip_->fitHtml(ResourceStore::getHtmlLang("convoypanel_ingotBtnTip", {refitPrice()}));
}

void ConvoyPreparePanel::showRefitSuccess(int grade, int slot) {
    // May run only after the flicker, so it holds copies of the grade and the slot.
    const auto apply = [this, grade, slot] {
        setCurrentGrade(grade);
        slots_->setActiveSlot(slot);
    };
    // After a refit with gold the result waits for the flicker. Otherwise it appears at once.
    if (lastRefit_ == GOLD)
        slots_->startTurn({this, apply});
    else
        apply();
}

void ConvoyPreparePanel::showRefitFail(int image) {
    // A failure changes only the picture in the slot under work; the grade and the finished slots
    // stay.
    slots_->startTurn({this, [this, image] { slots_->setActiveSlotImage(image); }});
}

// ---- Refits

int ConvoyPreparePanel::refitPrice() const {
    // The first refit costs 10, after three it is 10 + 2 * 3 = 16, and from five on it stays at
    // 20. DEAREST limits the count as well, which keeps the product small however large the count
    // is: 30 refits give 10 + 2 * 20 = 50, cut to 20.
    return std::clamp(REPARIECOSTBASE + DEARER * std::min(refitsToday_, DEAREST), REPARIECOSTBASE, DEAREST);
}

// When the last slot is done while the player reads, he is asked again.
Offer ConvoyPreparePanel::refit(Refit kind) {
    // The kind is noted when the player pays, not when he is asked, so a question he declines does
    // not change how the next result is shown.
    const auto pay = [this, kind] {
        lastRefit_ = kind;
        ConvoyMessages::CG_REPAIR_CONVOY_BOAT(kind);
    };
    return {.question = kind == GOLD ? ResourceStore::getLang("convoyrepaire1", {refitPrice()})
                                     : ResourceStore::getLang("convoyrepaire2"),
            .pay = {this, pay},
            .subject = {slots_->isDone()}};
}
