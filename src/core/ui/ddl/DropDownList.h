#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"
#include "core/ui/ddl/DropDownItem.h"

#include <vector>

class ScrollList;
class VerticalStack;

// Shows the chosen one of several labels. A tap on it opens the list of all labels below it, a tap on one of these
// chooses, and a touch beside the list closes it.
//
// New rows close the list. An owner whose rows change with the news leaves them alone while it is open, so that nothing
// moves under the finger, and fills it when `closed` comes.
class DropDownList : public StyledSprite, public IMouseBlocker {
public:
    DropDownList();

    void setData(const std::vector<std::string>& labels);   // rich texts, a row each
    void setLabels(const std::vector<std::string>& labels); // as many as there are rows, or nothing changes
    void setLabel(int index, const std::string& label);
    int itemCount() const { return int(rows_.size()); }

    int selectedIndex() const { return selectedIndex_; } // -1: none is chosen
    void setSelectedIndex(int index);                    // shows the label of this row, and calls nobody
    void chooseNone();                                   // empties the face, and calls nobody
    void reset();                                        // chooses the first row, and calls the owner as a tap does
    bool isOpen() const { return listBg_->visible(); }

    // `maxCount`, `labelIndent` and the width count from the next `setData` or new face on.
    int maxCount = 5; // rows that the open list shows at once
    int labelIndent = 7;
    void setListWidth(int width);

    void setFaceSkin(const std::string& name); // the list becomes as wide as its face
    void setFaceImage(const Ref<Picture>& picture);
    void setArrowSkin(const std::string& name);
    void setListSkin(const std::string& name);
    void setSelectedSkin(const std::string& name);

    Callback<void(DropDownList&)> answerCallBack; // a row was chosen by a tap
    Callback<void()> openCallBack;                // a tap on the face opens or closes the list
    Callback<void()> closeCallBack;
    Callback<void()> closed; // the open list has closed, for whatever reason; comes after `answerCallBack`

    void onDragMove(); // closes the list when the finger is somewhere else

private:
    void onFace();
    void onRow(DropDownItem& row);
    void open(bool open);
    void fitToFace();
    void updateListSize();
    void fitRows();

    const Ref<DropDownItem> face_;
    const Ref<Sprite> listBg_ = make<Sprite>();
    const Ref<VerticalStack> listBox_;
    const Ref<ScrollList> itemScroll_;
    std::vector<Ref<DropDownItem>> rows_;
    std::string listSkin_ = "component_listbg";
    std::string selectedSkin_ = "component_dropdownlist_selected";
    int listWidth_ = 0;
    int visibleHeight_ = 0;
    int selectedIndex_ = 0;
    int closedIndex_ = 0; // the place in its parent that it has while it is closed; open, it lies on top
};
