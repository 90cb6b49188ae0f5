/*
 * Picks a patch from the mobile configuration by the level of the player and hands its address to
 * a popup for the download. The mark of an installed patch is stored under a hash of that address,
 * so a patch at a new address counts as new. A patch with the cover flag neither reads nor writes
 * a mark.
 */
#include "game/boot/PatchDownloadPanel.h"

#include "core/patch/PatchConstants.h"
#include "core/patch/PatchDownloadWindow.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/utils/LocalSharedStore.h"
#include "core/utils/MD5.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "mobile/MobileConfig.h"
#include "runtime/base/Numbers.h"

namespace {

// Under this name, 0 is stored when the patch has been installed.
std::string markOf(const std::string& url) {
    return PatchConstants::PATCHID + MD5::hash(url);
}

Xml patchFor(int level) {
    const Xml patches = MobileConfig::mobileConfig.child("patch");
    // The lower bound belongs to the range and the upper one does not: with 10 to 20 and 20 to 30,
    // level 20 gets the second patch. Where ranges overlap, the first match wins.
    if (patches.attribute("enable") == "1")
        for (const Xml& patch : patches.children())
            if (toInt(patch.attribute("min")) <= level && level < toInt(patch.attribute("max")))
                return patch;
    return {};
}

} // namespace

PatchDownloadPanel::PatchDownloadPanel() : popup_(make<PatchDownloadWindow>()) {}

void PatchDownloadPanel::load() {
    const Xml patch = patchFor(controllers().playerProps().level());
    if (!patch)
        return;
    const std::string mark = markOf(patch.text());
    const bool isCover = patch.attribute("cover") == "1"; // such a patch may be installed again and again
    if (!isCover && LocalSharedStore::getNumber(mark) == 0)
        return FloatingNotice::showFailTip(ResourceStore::getLang(PatchConstants::ALREADY));
    show();
    // The mark is written only in this callback, so until it has run the patch can be loaded
    // again.
    popup_->load(patch.text(), {this, [mark, isCover] {
                                    if (!isCover)
                                        LocalSharedStore::addData(mark, 0);
                                }});
}

void PatchDownloadPanel::show() {
    popup_->show();
}

void PatchDownloadPanel::close() {
    popup_->hide();
}
