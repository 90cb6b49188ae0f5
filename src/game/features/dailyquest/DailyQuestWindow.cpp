/*
 * Lays out the list of quests, the stars and the buttons, and shows the chosen quest in the detail
 * area. The constructor builds all parts but the intro once; showInfo then copies the quests,
 * switches between the plain and the senior layout, fills the rows and ends in selectRow. The
 * copied list and the selected row are the shared state: a tap on a row goes through selectRow
 * too. Clicks on the star buttons leave through two public callbacks that the owner sets.
 */
#include "game/features/dailyquest/DailyQuestWindow.h"

#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/StarRating.h"
#include "core/ui/tab/CheckBox.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/NarrowText.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/PanelIds.h"
#include "game/features/dailyquest/DailyQuestConstants.h"
#include "game/features/dailyquest/DailyQuestController.h"
#include "game/features/dailyquest/DailyQuestDetailView.h"
#include "game/features/dailyquest/DailyQuestItem.h"
#include "game/features/divineweapons/ShenbingDebrisChoicePopup.h"
#include "game/features/divineweapons/ShenbingIntroView.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"

#include <algorithm>

using Constants = DailyQuestConstants;

DailyQuestWindow::DailyQuestWindow()
    : curStar_(make<StarRating>(Constants::MAX_STAR)),
      curNumLabel_(make<StyledLabel>("dqui_label_curnum", "DailyQuestUI_num_label")), curNum_(make<BaseTextField>()),
      detailArea_(make<DailyQuestDetailView>()), finishPopUp_(make<ShenbingDebrisChoicePopup>()),
      refreshBtn_(make<Button>(ResourceStore::getLang("dqui_btn_refresh"), ButtonLook::PLAIN)),
      allStarBtn_(make<Button>(ResourceStore::getLang("dqui_btn_allstar"), ButtonLook::PLAIN)),
      refreshText_(make<BaseTextField>()),
      highStarWarnCB_(make<CheckBox>(ResourceStore::getLang("tavernDrinkWager_highStarWarnCB"))),
      weekStarLabel_(make<StyledLabel>("dqui_label_weekstar", "DailyQuestUI_weekstar_label")),
      tenStar_(make<StarRating>(Constants::WEEK_MAX_STAR)),
      sbIntroBtn_(make<Button>(ResourceStore::getLang("dqui_btn_sbIntroBtn"), ButtonLook::PLAIN)) {
    panelId = PanelIds::DAILYQUEST;
    setTitle(ResourceStore::getLang("top_dailyQuest"));
    for (const char* frame : {"DailyQuestUI_b1", "DailyQuestUI_b2"})
        add(SkinResources::getRectShape("component_bg_rect", frame));
    add(make<StyledLabel>("dqui_label_curstar", "DailyQuestUI_star_label"));
    curStar_->setStyleName("DailyQuestUI_star");
    tenStar_->setStyleName("DailyQuestUI_weekstar");
    curNum_->setStyleName("DailyQuestUI_num");
    refreshText_->setStyleName("DailyQuestUI_dqItem_refreshlabel");
    refreshText_->fitHtml(ResourceStore::getHtmlLang("dqui_btn_refreshLabel"));
    const StyleRecord place = ResourceStore::getStyle("DailyQuestUI_dqItem_refreshlabel");
    narrow(*refreshText_, place.w, place.h);
    highStarWarnCB_->setStyleName("DailyQuestUI_dqItem_highStarWarnCB");

    allStarBtn_->setStyleName("DailyQuestUI_allstar_btn");
    // Wrapped in a lambda so that the callback is looked up at the click. The owner can assign it
    // only after this constructor has run.
    allStarBtn_->clickCallBack = {this, [this](Button&) { allStarCallBack(); }};
    allStarBtn_->tipShowCallBack = [] {
        ToolTip::show(ResourceStore::getLang("dqui_allstar_tip", {DailyQuestController::fullStarCost()}));
    };
    refreshBtn_->setStyleName("DailyQuestUI_dqItem_refreshbtn");
    refreshBtn_->clickCallBack = {this, [this](Button&) { refreshCallBack(); }};
    refreshBtn_->tipShowCallBack = {this, &DailyQuestWindow::showRefreshTip};
    for (const Ref<Button>& button : {allStarBtn_, refreshBtn_})
        button->tipHideCallBack = &ToolTip::hide;
    sbIntroBtn_->setStyleName("DailyQuestUI_sbIntroBtn");
    sbIntroBtn_->clickCallBack = {this, &DailyQuestWindow::showIntro};
    detailArea_->setStyleName("DailyQuestUI_detail");
    for (DisplayObject* part : std::initializer_list<DisplayObject*>{
             curStar_, curNumLabel_, curNum_, allStarBtn_, refreshText_, highStarWarnCB_, refreshBtn_, weekStarLabel_,
             tenStar_, sbIntroBtn_, detailArea_})
        add(part);

    const StyleRecord first = ResourceStore::getStyle("DailyQuestUI_dqItem");
    // A row knows only its index, so a tap selects whichever quest stands there at that moment.
    // Each row lies one height plus the space below the last: with a height of 50 and a space of
    // 10, row 2 would be 120 below row 0.
    for (size_t i = 0; i < dqItems_.size(); ++i) {
        dqItems_[i] = make<DailyQuestItem>(Callback<void()>{this, [this, i] { selectRow(i); }});
        dqItems_[i]->setPosition(first.x, first.y + int(i) * (first.h + first.number("space")));
        add(dqItems_[i]);
    }
}

void DailyQuestWindow::selectKind(int kind) {
    wantedKind_ = kind;
    // One past the last row, which no list can reach, as showInfo cuts it to the number of rows.
    // This forces the next showInfo to search for the wanted kind.
    selected_ = dqItems_.size();
}

void DailyQuestWindow::showInfo(const DailyQuestInfo& info) {
    quests_ = info.questList;
    // Cut to the rows there are, so that an index into the quests is also valid for the rows.
    quests_.resize(std::min(quests_.size(), dqItems_.size()));
    FeatureGate::setVisable(FunctionRightIds::DQ_REFRESH, *refreshBtn_);
    // Asked anew with each info, so a right gained while the window is open changes the layout at
    // the next call.
    setSenior(FeatureGate::isVisable(FunctionRightIds::SENIOR_DQ));
    const int places = isSenior_ ? Constants::WEEK_MAX_STAR : Constants::MAX_STAR;
    curStar_->setMaxStars(places);
    curStar_->update(info.star, places);
    tenStar_->update(info.weeklyMaxStar, Constants::WEEK_MAX_STAR);

    for (size_t i = 0; i < dqItems_.size(); ++i) {
        // Rows past the end of the list are hidden and keep their old text: with three quests,
        // rows 3 and 4 disappear.
        dqItems_[i]->setVisible(i < quests_.size());
        if (i < quests_.size())
            dqItems_[i]->setData(quests_[i]);
    }
    // A row that is still valid stays selected even if another quest has moved into it. Otherwise
    // the wanted kind is searched, and row 0 is taken when it is not found. With an empty list row
    // 0 is invalid too, so the next info searches again.
    if (selected_ >= quests_.size()) {
        const auto wanted = std::ranges::find(quests_, wantedKind_, &DailyQuestTargetRecord::subType);
        selected_ = wanted == quests_.end() ? 0 : size_t(wanted - quests_.begin());
    }
    selectRow(selected_);
}

void DailyQuestWindow::selectRow(size_t row) {
    // With no quest in the row, the detail area is hidden and the selection stays as it was.
    detailArea_->setVisible(row < quests_.size());
    if (row >= quests_.size())
        return;
    selected_ = row;
    // The same border bitmap serves whichever row is chosen; the row sets its place and size
    // again.
    dqItems_[row]->addBorder(*SkinResources::selelctBorder);
    detailArea_->showInfo(quests_[row]);
}

void DailyQuestWindow::setSenior(bool senior) {
    isSenior_ = senior;
    curNumLabel_->setPosition(
        ResourceStore::getStyle(senior ? "DailyQuestUI_num_label_70" : "DailyQuestUI_num_label").place());
    // The senior number stands directly behind its label, so the label has to be placed first. The
    // plain layout takes the place from the style.
    curNum_->setPosition(senior ? curNumLabel_->position() + Point{curNumLabel_->width(), 0}
                                : ResourceStore::getStyle("DailyQuestUI_num").place());
    refreshBtn_->setText(ResourceStore::getLang(senior ? "dqui_btn_refresh70" : "dqui_btn_refresh"));
    allStarBtn_->setVisible(!senior);
    for (DisplayObject* part :
         std::initializer_list<DisplayObject*>{refreshText_, highStarWarnCB_, weekStarLabel_, tenStar_, sbIntroBtn_})
        part->setVisible(senior);
}

void DailyQuestWindow::setTimes(int done, int ofAll) {
    // A negative first number, as when more has been counted than the maximum allows, is shown as
    // "error".
    curNum_->fitText((done < 0 ? "error" : std::to_string(done)) + "/" + std::to_string(ofAll));
}

bool DailyQuestWindow::warnsOfManyStars() const {
    return highStarWarnCB_->selected();
}

void DailyQuestWindow::showRefreshTip() {
    const int cost = controllers().dailyTask().refreshCost();
    ToolTip::show(ResourceStore::getLang(isSenior_ ? "dqui_refresh_tip" : "dqui_refresh_tip70", {cost}));
}

void DailyQuestWindow::showIntro() {
    // Built at the first click and then kept. The check for a parent stops a second click from
    // adding a panel that is already open.
    if (!intro_)
        intro_ = make<ShenbingIntroView>();
    if (!intro_->parent())
        addChildPanel(intro_);
}

void DailyQuestWindow::openDebrisChoice(int direct, int cost, const std::vector<DailyQuestItemRecord>& pieces) {
    // Without this right the offer is dropped: no popup opens and no answer is sent from here.
    if (!FeatureGate::isVisable(FunctionRightIds::DQ_SELECT_DEBRIS))
        return;
    finishPopUp_->updateInfo(cost, pieces, direct);
    // Lies over the detail area and is added after the other parts, so it covers them.
    finishPopUp_->setPosition(detailArea_->position());
    add(finishPopUp_);
}

void DailyQuestWindow::closePopups() {
    // The intro may never have been built, or may be closed already; the popup for the pieces
    // exists from the constructor on.
    if (intro_ && intro_->parent())
        intro_->hide();
    finishPopUp_->hide();
}
