/*
 * Builds the adviser's dialog and puts it on the stage when a hint comes. showHint sets the data
 * and the text at once, but the dialog is added and placed only in appear, after the portrait has
 * loaded. Both buttons just report LOOK or CLOSE through buttonCallBack; hiding is left to
 * closePanel.
 */
#include "game/features/notices/HelperHintDialog.h"

#include "core/config/ResourcePaths.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/DisplayUtil.h"
#include "game/frame/ViewManager.h"

HelperHintDialog::HelperHintDialog() : portrait_(make<LoadImage>()), text_(BaseTextField::styled("helperui_dialogTF")) {
    portrait_->setStyleName("helperui_portrait");
    add(portrait_);
    add(make<SkinBitmap>("helper_dialogbg", "helperui_dialogBG"));
    text_->setOutlined(false);
    add(text_);
    add(make<SkinBitmap>("helper_xin", "helperui_xinIMG"));
    addButton(*this, "helperui_lookBtn", "open_func_topanel", {this, [this] { buttonCallBack(LOOK); }});
    const auto close = make<Button>("", "helper_closeBtn", "helper_closeBtnDown", "", "", true);
    close->setStyleName("helperui_closeBtn");
    close->clickCallBack = {this, [this](Button&) { buttonCallBack(CLOSE); }};
    add(close);
}

void HelperHintDialog::showHint(const Ref<PopupNoticeRecord>& hint) {
    data = hint;
    text_->fitHtml(hint->desc);
    const std::string path = ResourcePaths::getNpcBodyHeadIcon(hint->icon);
    // A matching path without a picture is not enough, and then load is called again.
    if (portrait_->path() == path && portrait_->picture())
        return appear(); // the loader says nothing of a picture that it has shown already
    portrait_->load(path, {this, &HelperHintDialog::appear});
}

void HelperHintDialog::appear() {
    DisplayUtil::addChild(&views().stageLayers->ui(), this);
    // The size is read only now, with the text and the portrait in place.
    setPosition(StageLayers::WIN_WIDTH - width(), (StageLayers::WIN_HEIGHT - height()) / 2);
}
