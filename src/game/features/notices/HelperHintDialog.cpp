#include "game/features/notices/HelperHintDialog.h"

#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "game/frame/ViewManager.h"

HelperHintDialog::HelperHintDialog() : portrait_(make<LoadImage>()), text_(BaseTextField::styled("helperui_dialogTF")) {
    portrait_->setStyleName("helperui_portrait");
    add(portrait_);
    add(make<SkinBitmap>("helper_dialogbg", "helperui_dialogBG"));
    text_->setOutlined(false);
    add(text_);
    add(make<SkinBitmap>("helper_xin", "helperui_xinIMG"));
    const auto addButton = [this](int id, const Ref<Button>& button, const std::string& style) {
        button->setStyleName(style);
        button->clickCallBack = {this, [this, id](Button&) { buttonCallBack(id); }};
        add(button);
    };
    addButton(LOOK, make<Button>(ResourceStore::getLang("open_func_topanel")), "helperui_lookBtn");
    addButton(CLOSE, make<Button>("", "helper_closeBtn", "helper_closeBtnDown", "", "", true), "helperui_closeBtn");
}

void HelperHintDialog::showHint(const Ref<PopupNoticeRecord>& hint) {
    data = hint;
    text_->fitHtml(hint->desc);
    const std::string path = ResourcePaths::getNpcBodyHeadIcon(hint->icon);
    if (portrait_->path() == path && portrait_->picture())
        return appear(); // it is not loaded again
    portrait_->load(path, {this, &HelperHintDialog::appear});
}

void HelperHintDialog::appear() {
    DisplayUtil::addChild(&views().stageLayers->ui(), this);
    setPosition(StageLayers::WIN_WIDTH - width(), (StageLayers::WIN_HEIGHT - height()) / 2);
}
