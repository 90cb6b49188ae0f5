/*
 * Stacks an accordion of two player lists on a background picture and passes the players of a
 * side, or the order to empty, on to those lists.
 */
#include "game/features/camp/CampGroupAccordion.h"

#include "core/res/ResourceStore.h"
#include "core/ui/ddl/Accordion.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/features/camp/CampGroupContent.h"

CampGroupAccordion::CampGroupAccordion(const std::string& background) {
    add(make<SkinBitmap>(background));
    const auto accordion = make<Accordion>();
    accordion->setStyleName("camp_GroupAcoordion");
    // The index ties a list to its title: list 0 gets camp_gride_0 and, in setSide, the high
    // group; list 1 gets camp_gride_1 and the lower one.
    for (size_t i = 0; i < groups_.size(); ++i) {
        groups_[i] = make<CampGroupContent>();
        accordion->addItem(ResourceStore::getLang("camp_gride_" + std::to_string(i)), groups_[i]);
    }
    add(accordion);
}

CampGroupAccordion::~CampGroupAccordion() = default;

void CampGroupAccordion::setSide(const CampSideRecord& side) {
    groups_[0]->setMembers(side.highGroup, side.side);
    groups_[1]->setMembers(side.lowerGroup, side.side);
}

void CampGroupAccordion::clearGroups() {
    for (const Ref<CampGroupContent>& group : groups_)
        group->recycleItems();
}
