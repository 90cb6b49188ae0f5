/*
 * Turns the socket text of a piece of equipment into grades of colour and compares them with what
 * a set needs. `getInlayIds` reads the raw sockets, and `of` keeps the gems among them and asks
 * the GemStoneController for their colours. `content` and `isOpen` then work on those grades
 * alone.
 */
#include "game/features/gems/GemInlayData.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/features/gems/GemStoneController.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

#include <algorithm>

using Keys = GamePropertyKeys;

GemInlayData GemInlayData::of(const ItemInstanceRecord* item) {
    GemInlayData data;
    const Sockets sockets = getInlayIds(item);
    for (size_t i = 0; i < sockets.size(); ++i) {
        // A gem whose colour is not known yet is left out, and `colorOf` sees to it that its
        // template is asked for. The data has to be built again once the colour is there.
        const std::optional<int> color =
            isTmplID(sockets[i]) ? controllers().jewel().colorOf(sockets[i]) : std::nullopt;
        // Sockets 0 and 1 are of the sky, 2 and 3 of the land.
        if (color)
            (i < 2 ? data.skyColors : data.landColors).push_back(*color);
    }
    return data;
}

GemInlayData::Sockets GemInlayData::getInlayIds(const ItemInstanceRecord* item) {
    Sockets sockets;
    sockets.fill(NO_SOCKET);
    for (const auto& [first, key] : {std::pair(0, Keys::SKY_JEWEL), std::pair(2, Keys::LAND_JEWEL)}) {
        const std::vector<std::string> contents = split(ItemInstanceRecord::getSpecProByKey(item, key), ",");
        // For the land, "1,,7" puts EMPTY into socket 2 and leaves NO_SOCKET in socket 3; the
        // third part is ignored.
        for (size_t i = 0; i < std::min(contents.size(), size_t(2)); ++i)
            if (!contents[i].empty())
                sockets[first + i] = toInt(contents[i]);
    }
    return sockets;
}

std::string GemInlayData::content() const {
    std::string html;
    for (const auto& [colors, key] :
         {std::pair(&skyColors, "GemStoneInLayTipUI_sky"), std::pair(&landColors, "GemStoneInLayTipUI_land")})
        for (const int color : *colors)
            html += Html::coloured(ResourceStore::getLang(key), QualityColors::getColorByType(color));
    return html;
}

// One good gem on each side is enough: sky {1, 3} and land {2} are open for colour 2, but not for
// 3. A side without gems is never open.
bool GemInlayData::isOpen(int color) const {
    const auto isEnough = [color](int held) { return held >= color; };
    return std::ranges::any_of(skyColors, isEnough) && std::ranges::any_of(landColors, isEnough);
}
