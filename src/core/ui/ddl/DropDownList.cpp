/*
 * Lets the player pick one of several labels: a face shows the choice, and a background with
 * scrolling rows hangs below it. Taps arrive in onFace and onRow, touches elsewhere in onDragMove;
 * all three use open, which shows or hides the list and changes its place in the parent. Whether
 * it is open is read from the background's visibility alone. A new face or list skin leads to
 * updateListSize, which redraws the background and passes the width on to the rows.
 */
#include "core/ui/ddl/DropDownList.h"

#include "core/res/SkinResources.h"
#include "core/ui/core/VerticalStack.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/display/Stage.h"

namespace {

constexpr int MARGIN = 3; // between the list's upper edge and its rows

} // namespace

DropDownList::DropDownList()
    : face_(make<DropDownItem>("", "", labelIndent, true)), listBox_(make<VerticalStack>()),
      itemScroll_(make<ScrollList>("DropDownList_scroll", listBox_)) {
    listBg_->setVisible(false);
    add(listBg_);
    listBox_->setY(MARGIN);
    listBg_->add(listBox_);
    face_->answerCallBack = {this, &DropDownList::onFace};
    add(face_);
    setFaceSkin("component_dropdownlist_face");
}

void DropDownList::setData(const std::vector<std::string>& labels) {
    rows_.clear();
    itemScroll_->removeAll();
    double y = 0;
    for (const std::string& label : labels) {
        const Ref<DropDownItem> row = make<DropDownItem>(label, selectedSkin_, labelIndent);
        row->setBg("component_bg_select");
        // The width comes first, as it lays the row out again before its height is read for
        // stacking; rows 30 high stand at 0, 30 and 60.
        row->setLayoutWidth(listWidth_);
        row->answerCallBack = {this, &DropDownList::onRow};
        row->setY(y);
        y += row->height();
        itemScroll_->add(row);
        rows_.push_back(row);
    }
    if (labels.empty())
        face_->setLabel("");
    updateListSize();
    // Closes without calling `closed`, so an owner that fills the list from there is not called
    // again.
    open(false);
    itemScroll_->reset();
}

void DropDownList::setLabels(const std::vector<std::string>& labels) {
    if (labels.size() != rows_.size())
        return;
    for (size_t i = 0; i < labels.size(); ++i)
        rows_[i]->setLabel(labels[i]);
}

void DropDownList::setLabel(int index, const std::string& label) {
    if (index >= 0 && index < itemCount())
        rows_[index]->setLabel(label);
}

void DropDownList::setSelectedIndex(int index) {
    if (index < 0 || index >= itemCount())
        return;
    selectedIndex_ = index;
    face_->setLabel(rows_[index]->label());
}

void DropDownList::chooseNone() {
    selectedIndex_ = -1;
    face_->setLabel("");
}

void DropDownList::reset() {
    if (!rows_.empty())
        onRow(*rows_[0]);
}

void DropDownList::setListWidth(int width) {
    // fitToFace overwrites this with the face's width, so a width of its own has to be set after
    // the face's skin or image.
    listWidth_ = width;
}

void DropDownList::setFaceSkin(const std::string& name) {
    face_->setSkin(name);
    fitToFace();
}

void DropDownList::setFaceImage(const Ref<Picture>& picture) {
    face_->setSkinBitmap(picture);
    fitToFace();
}

void DropDownList::setArrowSkin(const std::string& name) {
    face_->setArrowSkin(name);
}

void DropDownList::setListSkin(const std::string& name) {
    listSkin_ = name;
    updateListSize();
}

void DropDownList::setSelectedSkin(const std::string& name) {
    selectedSkin_ = name;
    for (const Ref<DropDownItem>& row : rows_)
        row->setSkin(name);
}

void DropDownList::fitToFace() {
    listBg_->setY(face_->height());
    listWidth_ = int(face_->width());
    updateListSize();
    fitRows();
}

void DropDownList::updateListSize() {
    double height = 0;
    for (int i = 0; i < std::min(maxCount, itemCount()); ++i)
        height += rows_[i]->height();
    visibleHeight_ = int(height);
    SkinResources::drawByScaleBitmap(listSkin_, listBg_->drawing(), listWidth_, visibleHeight_ + MARGIN);
    fitRows();
}

void DropDownList::fitRows() {
    itemScroll_->setViewportSize(listWidth_, visibleHeight_);
    for (const Ref<DropDownItem>& row : rows_)
        row->setLayoutWidth(listWidth_);
}

void DropDownList::open(bool open) {
    const bool wasOpen = isOpen();
    listBg_->setVisible(open);
    if (!stage())
        return;
    // The list is still a child of its parent here, so childCount - 1 is the last place it can
    // take if siblings have gone meanwhile.
    if (wasOpen && !open)
        parent()->addAt(this, std::min(closedIndex_, parent()->childCount() - 1));
    if (open) {
        // Has to be read before bringTop changes it.
        closedIndex_ = parent()->indexOf(this);
        DisplayUtil::bringTop(this); // it covers what its owner has added later
        stage()->pointerDown.add({this, &DropDownList::onDragMove});
    } else {
        stage()->pointerDown.remove({this, &DropDownList::onDragMove});
    }
}

void DropDownList::onFace() {
    // A callback may drop the last other reference to the list; this one keeps it alive to the end
    // of the method.
    const Ref<DropDownList> keep = this;
    const bool opens = !isOpen();
    // The owner hears of it first and can fill the list before it appears. The direction is
    // already decided, so the open(false) in setData does not stop the opening.
    opens ? openCallBack() : closeCallBack();
    open(opens);
    if (!opens)
        closed();
}

void DropDownList::onRow(DropDownItem& row) {
    const Ref<DropDownList> keep = this;
    // The row is not touched after this, since answerCallBack may lead to setData, which drops the
    // rows.
    setSelectedIndex(int(std::find(rows_.begin(), rows_.end(), &row) - rows_.begin()));
    const bool wasOpen = isOpen();
    open(false);
    answerCallBack(*this);
    if (wasOpen)
        closed();
}

void DropDownList::onDragMove() {
    const Point finger = pointer();
    // The face belongs to the area because a tap on it closes through onFace; if the list closed
    // here already, that same tap would open it again.
    if (!rows_.empty() && !Rect{0, 0, double(listWidth_), face_->height() + visibleHeight_}.contains(finger)) {
        open(false);
        closed();
    }
}
