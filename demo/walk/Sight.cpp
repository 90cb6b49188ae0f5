/*
 * Walks the visible display tree from the main stage and tallies texts, pictures and animations by
 * name, so that two moments can be compared. The recursion starts with counting switched off and
 * turns it on for the subtrees worth reading. What has no picture is tallied in both cases, under
 * "no ".
 */
#include "demo/walk/Sight.h"

#include "core/ani/FrameAnimation.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "runtime/base/Text.h"
#include "runtime/display/Stage.h"
#include "runtime/display/TextField.h"

namespace {

void collect(const Sprite& container, Sight& sight, bool reads) {
    // As reads is passed by value, it stays on for everything below the panel layer or a scene
    // background, but not for their siblings.
    reads |= &container == &StageLayers::panel() || dynamic_cast<const SceneBackground*>(&container);
    for (const Ref<DisplayObject>& child : container.children()) {
        if (!child->visible())
            continue;
        const auto count = [&](bool isThere, const std::string& path) {
            if (!isThere)
                ++sight["no " + path];
            else if (reads)
                ++sight[path];
        };
        if (const TextField* field = dynamic_cast<TextField*>(child.get()); field && reads) {
            std::string words = field->text();
            // Without digits "120/200" is just "/" and falls out as a number, while "Left today:
            // 9" and "Left today: 10" share one key. Empty text counts as a number too.
            std::erase_if(words, [](char letter) { return letter >= '0' && letter <= '9'; });
            const bool isNumber = words.find_first_not_of(" :/%+-") == std::string::npos;
            const bool isChat = words.starts_with("["), isReward = words == "Claim"; // a minute after each login
            if (!isNumber && !isChat && !isReward)
                ++sight["\"" + words + "\""];
        } else if (const LoadImage* image = dynamic_cast<LoadImage*>(child.get()); image && !image->path().empty()) {
            // An image that still shows the shared "delay_1" picture counts as missing.
            count(image->picture() && image->picture() != ResourceStore::getImgData("delay_1").get(), image->path());
        } else if (const FrameAnimation* figure = dynamic_cast<FrameAnimation*>(child.get())) {
            count(figure->frameBitmap->picture() && !hasPart(figure->resPath(), "/00000.img"), figure->resPath());
        }
        if (const Ref<Sprite> inner = child.as<Sprite>())
            collect(*inner, sight, reads);
    }
}

} // namespace

Sight lookAround() {
    Sight sight;
    collect(*Stage::main(), sight, false);
    return sight;
}

std::vector<std::string> lackingIn(const Sight& sight, const Sight& otherDay) {
    std::vector<std::string> lacking;
    // What is not found counts as 0: 3 then and 2 now is lacking, 2 and 2 is not.
    for (const auto& [what, count] : otherDay)
        if (const auto found = sight.find(what); count > (found == sight.end() ? 0 : found->second))
            lacking.push_back(what);
    return lacking;
}
