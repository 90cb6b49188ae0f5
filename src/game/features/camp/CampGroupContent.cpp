/*
 * Shows players as lines of 34 px, with the text in the colour of their side. setMembers wraps
 * each player in a Member row, and CampMemberLine::setData takes the colour and the words from
 * that row. A new call replaces the former players.
 */
#include "game/features/camp/CampGroupContent.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/camp/CampBattleRecords.h"

namespace {

constexpr int WIDTH = 240;
constexpr int HEIGHT = 34;

// The row carries the side because a line has nothing but its row to choose the colour by.
struct Member : DataGridRowBase {
    explicit Member(const CampLevelNameRecord& member, int side) : member(member), side(side) {}
    const CampLevelNameRecord member;
    const int side;
};

class CampMemberLine : public GridListItem {
public:
    CampMemberLine() : GridListItem(WIDTH, HEIGHT), text_(make<BaseTextField>()) {
        text_->setStyleName("CampMemberLabel");
        add(text_);
        const auto line = make<SkinBitmap>("component_bg_line2");
        line->setSize(WIDTH, 2);
        line->setY(HEIGHT - 2);
        add(line);
    }
    void setData(const Ref<DataGridRowBase>& data) override {
        GridListItem::setData(data);
        const Ref<Member> row = data.as<Member>();
        if (!row)
            return;
        text_->setTextColor(row->side == 2 ? QualityColors::ROSE_RED : QualityColors::BLUE);
        text_->fitText(ResourceStore::getLang("camp_member", {row->member.level, row->member.name}),
                       WIDTH - text_->x());
    }
    void setSelected(bool) override {} // there is nothing to choose

private:
    const Ref<BaseTextField> text_;
};

} // namespace

CampGroupContent::CampGroupContent() : GridList(&GridList::row<CampMemberLine>, "camp_groupSbContent") {}

void CampGroupContent::setMembers(const std::vector<CampLevelNameRecord>& members, int side) {
    // Without this the new players would be added to the old ones.
    recycleItems();
    for (const CampLevelNameRecord& member : members)
        addItem(make<Member>(member, side), false);
    reorderItems();
}
