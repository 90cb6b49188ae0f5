/*
 * Shows and hides a page over its ground picture, and empties it both when it opens and when it
 * closes, so nothing is carried over.
 */
#include "game/features/skillstones/SkillStonePage.h"

#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/skillstones/SkillStonePanel.h"
#include "game/frame/ViewManager.h"

SkillStonePage::SkillStonePage(const std::string& ground)
    : groundPath_(ResourcePaths::getWeaponSkillImg(ground)), ground_(make<LoadImage>()) {
    ground_->setStyleName("skillStone_embedInfoBg");
    add(ground_);
    setVisible(false);
}

void SkillStonePage::open() {
    ground_->load(groundPath_);
    // Must come before onOpen, so that what a page asks for there meets an empty page.
    clear();
    setVisible(true);
    onOpen();
}

void SkillStonePage::close() {
    setVisible(false);
    clear();
}

SkillStonePanel& SkillStonePage::panel() {
    return views().skillStone();
}
