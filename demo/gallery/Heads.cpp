/*
 * Builds two pages of portraits over a painted landscape. One lays out single heads by hand in a
 * popup; the other makes up six pets and gives them to the strip that the view manager hands out.
 * Both call showLayers before they use a layer or the strip, and the popup goes on the prompt
 * layer, not on the page.
 */
#include "core/res/SkinResources.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/SkinBitmap.h"
#include "demo/gallery/Gallery.h"
#include "demo/gallery/Ornaments.h"
#include "demo/gallery/Skins.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/generals/PetHeadStrip.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/IconHeadItem.h"
#include "game/widgets/ModalClickMask.h"
#include "runtime/display/Bitmap.h"

// A popup with heads: in three sizes, with a mark, and with a badge that says what a tap does.
void headsPage(Sprite& page) {
    page.add(make<Bitmap>(Ornaments::landscape(int(GalleryPage::WIDTH), int(GalleryPage::HEIGHT), 3)));
    showLayers(page);
    const auto popup = make<Sprite>();
    StageLayers::prompt().add(popup);
    popup->add(make<ModalClickMask>(Callback<void()>()));
    frame(*popup, {60, 220, 840, 206});

    double x = 90;
    const auto put = [&](const Ref<IconHeadItem>& head) {
        // The bottoms line up at y = 398 whatever the size: a head 88 high starts at 310. Then x
        // moves on by the head's own width and a gap of 30.
        head->setPosition(x, 398 - head->height());
        popup->add(head);
        x += head->width() + 30;
    };
    for (const std::string size : {"88", "128", "150"})
        put(make<IconHeadItem>("component_grid_bg" + size, "21001", "component_grid_border" + size));
    for (const std::string badge : {"", "component_btn_card", "component_btn_card2"}) {
        const auto head =
            make<IconHeadItem>("component_grid_bg88", "21002", "component_grid_border88", !badge.empty(), true);
        head->recommendMark->setVisible(true);
        head->badgeSkin().setBg(badge);
        head->setBadgeText("Hire");
        put(head);
    }
}

// The strip on which the player chooses a general for the window behind it.
void headStripPage(Sprite& page) {
    page.add(make<Bitmap>(Ornaments::landscape(int(GalleryPage::WIDTH), int(GalleryPage::HEIGHT), 3)));
    showLayers(page);
    SkinResources::init();
    PetHeadStrip::Pets pets;
    for (const char* name : {"Guan Yu", "Zhang Fei", "Zhuge Liang", "Huang Zhong", "Ma Chao", "Sun Shangxiang"}) {
        const auto pet = make<PetInfoRecord>();
        // The numbers come from the count before this pet is added, so ids run from 1 to 6,
        // pictures from 21001 to 21006 and colours from 0 to 5.
        pet->petId = {0, uint32_t(pets.size() + 1)};
        pet->name = name;
        pet->bodyImg = std::to_string(21001 + pets.size());
        pet->props = {{GamePropertyKeys::HERO_COLOR, std::to_string(pets.size())}};
        pets.push_back(pet);
    }
    PetHeadStrip& strip = views().petHeadStrip();
    strip.show(pets);
    // Picks the second pet, whose id is {0, 2}. The strip gets its pets first, so that there is
    // one to find.
    strip.selectById(pets[1]->petId);
}
