/*
 * Lays out one reward within a given width: the icon with its frame on top, and below them one
 * line with name and count in the colour of the item's quality. Frame and line are each centred by
 * their own width.
 */
#include "game/features/battle/results/BattleRewardItem.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "runtime/base/Numbers.h"

BattleRewardItem::BattleRewardItem(const BattleResultData::Item& item, double room) {
    constexpr double GAP = 6; // between two names
    const auto frame = make<SkinBitmap>("component_grid_depress");
    const auto icon = make<LoadImage>();
    // With a room of 100 and a frame 60 wide, the frame begins at 20 and the icon at 22.
    frame->setX((room - frame->width()) / 2);
    icon->setPosition(frame->x() + 2, 2);
    icon->load(ResourcePaths::getItemIcon(item.icon));
    add(icon);
    add(frame);

    const auto name = BaseTextField::styled("BattleItemName");
    name->setSize(FontSizes::FONT_SIZE_SMALLL_BEST);
    // Two neighbours of full width still keep 6 between them, as each is centred and leaves 3 free
    // on either side. The line needs its text before it can be centred.
    name->singleLineHtml(
        ResourceStore::getHtmlLang("battleWin.item", {Html::plain(item.name), Html::plain(item.count),
                                                      hexText(QualityColors::getColorByType(toInt(item.color)))}),
        room - GAP);
    name->setX((room - name->width()) / 2);
    add(name);
}
