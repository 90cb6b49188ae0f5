/*
 * Lays out the heads of the generals, nine position slots and the labels of the formations, and
 * shows one formation in them. The panel hands in data through setPets and setArrays; setArrays
 * refreshes the labels and passes the selected formation to showArray, which fills the slots and
 * marks the heads. The heads must therefore be there before the formation is shown. Taps on a slot
 * stay inside the window, while the wishes to use a formation or to name a leader leave it as
 * notifications.
 */
#include "game/features/formation/DeployFormationWindow.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/PanelIds.h"
#include "game/features/formation/DeployLabel.h"
#include "game/features/formation/DeployPetListHead.h"
#include "game/features/formation/DeploySlot.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

namespace {

constexpr int ROWS = 3; // of positions

// Ids are compared by value. Whoever is not among the members is FREE, and the position tells a
// substitute from one who stands in a slot.
DeployPetListHead::Mark markOf(const ArrayRecord& array, const Long64& petId) {
    for (const ArrayMemberRecord& member : array.members)
        if (Long64::compare(member.petUid, petId))
            return member.position == ArrayMemberRecord::SUBPOS ? DeployPetListHead::SUBSTITUTE
                                                                : DeployPetListHead::STANDS;
    return DeployPetListHead::FREE;
}

} // namespace

DeployFormationWindow::DeployFormationWindow()
    : name_(make<BaseTextField>()), desc_(make<BaseTextField>()),
      labelList_(make<ScrollList>("deploy_label_scroll", this, false, false, true)),
      headList_(make<ScrollList>("deploy_head_scroll", this, false, false)),
      teamButton_(make<Button>(ResourceStore::getLang("setTeamLeader"), ButtonLook::BRONZE)),
      teamIcon_(make<SkinBitmap>("tavern_teamicon")), place_(ResourceStore::getStyle("deploy_item")) {
    panelId = PanelIds::DEPLOY;
    tips->fitText(ResourceStore::getLang("panel_zhenfa"));
    for (const char* frame : {"deploy_left_bg", "deploy_right_bg"})
        add(SkinResources::getRectShape("component_bg_rect", frame));
    add(make<SkinBitmap>("component_bg_vline", "deploy_left_vline"));
    add(make<SkinBitmap>("component_scrollBar_arrowUp2", "deploy_left_arrowUp"));
    const auto arrowDown = make<SkinBitmap>("component_scrollBar_arrowUp2", "deploy_left_arrowDown");
    arrowDown->setRotation(180);
    add(arrowDown);

    name_->setStyleName("deploy_cur_use");
    add(name_);
    desc_->setStyleName("deploy_desc");
    add(desc_);
    const auto dragHint = BaseTextField::styled("deploy_drag_txt");
    dragHint->fitHtml(ResourceStore::getHtmlLang("deploy_drag_desc"));
    add(dragHint);
    labelList_->bringToFront();
    headList_->bringToFront();

    const int space = place_.number("space");
    for (int i = 0; i < ITEMCOUNT; ++i) {
        const auto slot = make<DeploySlot>(i);
        // i / ROWS is the column, counted from the right, and i % ROWS the row. Position 5 gives
        // column 1 and row 2: one step to the left of the first position and two steps down.
        slot->setPosition(place_.x - i / ROWS * (place_.w + space), place_.y + i % ROWS * (place_.h + space));
        slot->clickCallBack = {this, &DeployFormationWindow::selectSlot};
        add(slot);
        slots_[size_t(i)] = slot;
    }
    teamButton_->setStyleName("Deploy.teamButton");
    teamButton_->clickCallBack = {this, &DeployFormationWindow::setTeamLeader};
    // Stays hidden until a slot is selected, because it acts on the selected position.
    teamButton_->setVisible(false);
    add(teamButton_);

    using Targets = TutorTargets;
    Targets::offer(Targets::DEPLOY_CLOSE, {this, [this] { return closeBtn.get(); }});
    Targets::offer(Targets::DEPLOY_PLACE, {this, &DeployFormationWindow::slotAt});
    // Looks the head up at the time of the question, because setPets replaces all heads; an index
    // outside the list gives nothing.
    Targets::offer(Targets::DEPLOY_HEAD,
                   {this, [this](int index) -> DisplayObject* {
                        return index >= 0 && index < int(heads_.size()) ? heads_[size_t(index)].get() : nullptr;
                    }});
}

void DeployFormationWindow::onCloseClick() {
    WindowPanel::onCloseClick();
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
}

// Builds the heads anew, without battle marks. The marks come with the next showArray, so
// setArrays has to follow.
void DeployFormationWindow::setPets(const std::vector<Ref<PetInfoRecord>>& pets) {
    headList_->removeAll();
    heads_.clear();
    for (size_t i = 0; i < std::min<size_t>(pets.size(), HEADMAX); ++i) {
        heads_.push_back(make<DeployPetListHead>());
        heads_.back()->setData(pets[i]);
        headList_->addListItem(heads_.back());
    }
    headList_->layoutRows(ResourceStore::getStyle("deploy_head_scroll").number("row"));
    headList_->reset();
}

void DeployFormationWindow::setArrays(const std::vector<Ref<ArrayRecord>>& arrays, int selected, int inUse) {
    const size_t count = std::min<size_t>(arrays.size(), DEPLOYMAX);
    // Labels are built anew just when their number changes. Otherwise they are refilled in place,
    // and the list is not reset to its start at each update.
    if (labels_.size() != count) {
        labelList_->removeAll();
        labels_.clear();
        for (size_t i = 0; i < count; ++i) {
            labels_.push_back(make<DeployLabel>(int(i)));
            // Takes the callback as it is now, so labelCallBack must be set before the first call
            // of setArrays.
            labels_.back()->clickCallBack = labelCallBack;
            labels_.back()->useCallBack = {this, &DeployFormationWindow::useDeploy};
            labelList_->addListItem(labels_.back());
        }
        labelList_->layoutRows(ResourceStore::getStyle("deploy_label_scroll").number("row"));
        labelList_->reset();
    }
    for (size_t i = 0; i < count; ++i)
        labels_[i]->setData(*arrays[i], int(i) == selected);

    // The index refers to the whole list, not to the labels, so a formation in use beyond
    // DEPLOYMAX still has its name and description shown.
    const ArrayRecord* used = inUse == -1 ? nullptr : arrays[size_t(inUse)].get();
    name_->fitText(used ? ResourceStore::getLang("deploy_name_lev", {used->name, used->level}) : "",
                   ResourceStore::getStyle("deploy_cur_use").w); // beside it stands the button that closes the window
    desc_->fitHtml(used ? used->desc : "");
    selected_ = selected;
    if (selected != -1)
        showArray(*arrays[size_t(selected)]);
}

void DeployFormationWindow::showArray(const ArrayRecord& array) {
    // Closes every slot first, since positions of the formation shown before may be absent from
    // this one.
    for (const Ref<DeploySlot>& slot : slots_)
        slot->release();
    // Takes away the selection and its button, which belonged to the earlier contents of the
    // slots.
    selectSlot(-1);
    int turn = 0;
    for (const ArrayMemberRecord& member : array.members) {
        DeploySlot* slot = slotAt(member.position);
        if (slot)
            slot->open(member.petUid);
        // A free position has a member entry too, but its id finds no general. It is opened above
        // and takes no turn: with generals at 4 and 7 and a free 1 listed between them, 4 gets
        // turn 0 and 7 gets turn 1. A general without a slot still uses up a number.
        if (!controllers().pet().getPetById(member.petUid))
            continue;
        if (slot)
            slot->setOrderIndex(turn);
        ++turn;
    }
    for (const Ref<DeployPetListHead>& head : heads_)
        head->setBattleMark(markOf(array, head->data()->petId));
    if (const std::string leader = PropertyPair::getProByKey(array.props, GamePropertyKeys::TEAM_LEADER_POSITION);
        !leader.empty())
        setLeaderMark(toInt(leader));
}

DeploySlot* DeployFormationWindow::slotAt(int position) const {
    return position >= 0 && position < ITEMCOUNT ? slots_[size_t(position)].get() : nullptr;
}

void DeployFormationWindow::setLeaderMark(int position) {
    DeploySlot* slot = slotAt(position);
    if (!slot)
        return;
    teamPosition_ = position;
    slot->setLeaderIcon(*teamIcon_);
    // Runs the selection again because the button depends on teamPosition_: if the new leader
    // stands on the selected position, it disappears.
    selectSlot(selectPos_);
}

void DeployFormationWindow::showDesc(int index) {
    // Formations beyond DEPLOYMAX have no label and so no tip.
    if (index < int(labels_.size()))
        labels_[size_t(index)]->showLongPressTip();
}

void DeployFormationWindow::playEffect() {
    for (const Ref<DeploySlot>& slot : slots_)
        slot->playEffect();
}

void DeployFormationWindow::selectSlot(int position) {
    selectPos_ = position;
    for (const Ref<DeploySlot>& slot : slots_)
        slot->setGlow(slot->pos == position);
    const DeploySlot* slot = slotAt(position);
    // Nobody can be named leader where the leader stands already, nor without a selected slot.
    teamButton_->setVisible(slot && position != teamPosition_);
    // Centred below the slot: with a slot 100 wide and a button 60 wide, it begins 20 to the right
    // of the slot's edge.
    if (slot)
        teamButton_->setPosition(slot->x() + (place_.w - teamButton_->width()) / 2, slot->y() + place_.h);
}

void DeployFormationWindow::useDeploy(int index) {
    NotificationBus::sendNotification(NotificationIds::DEPLOY_USEIT, index);
}

void DeployFormationWindow::setTeamLeader() {
    // The formation travels as the body and the position as the type; DeployPanel::onSetLeader
    // unpacks them in that way.
    NotificationBus::sendNotification(NotificationIds::DEPLOY_TEAMLEADER, selected_, selectPos_);
}
