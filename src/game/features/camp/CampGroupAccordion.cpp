#include "game/features/camp/CampGroupAccordion.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/datagrid/GridList.h"
#include "core/ui/ddl/Accordion.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

namespace {

constexpr int WIDTH = 240;
constexpr int HEIGHT = 34;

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

CampGroupAccordion::CampGroupAccordion(const std::string& background) {
    add(make<SkinBitmap>(background));
    const auto accordion = make<Accordion>();
    accordion->setStyleName("camp_GroupAcoordion");
    for (size_t i = 0; i < groups_.size(); ++i) {
        groups_[i] = make<GridList>(&GridList::row<CampMemberLine>, "camp_groupSbContent");
        accordion->addItem(ResourceStore::getLang("camp_gride_" + std::to_string(i)), groups_[i]);
    }
    add(accordion);
}

CampGroupAccordion::~CampGroupAccordion() = default;

void CampGroupAccordion::setSide(const CampSideRecord& side) {
    clearGroups();
    const std::array members = {&side.highGroup, &side.lowerGroup};
    for (size_t i = 0; i < groups_.size(); ++i) {
        for (const CampLevelNameRecord& member : *members[i])
            groups_[i]->addItem(make<Member>(member, side.side), false);
        groups_[i]->reorderItems();
    }
}

void CampGroupAccordion::clearGroups() {
    for (const Ref<GridList>& group : groups_)
        group->recycleItems();
}
