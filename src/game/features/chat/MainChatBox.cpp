/*
 * Switches between the strip and the whole chat, so that one of them shows at a time.
 * togglePanel() serves both the tap on the strip and the cross, and tells the two cases apart by
 * whether the panel has a parent.
 */
#include "game/features/chat/MainChatBox.h"

#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/chat/ChatPanel.h"
#include "game/features/chat/ChatPreviewStrip.h"
#include "game/widgets/ItemTipManager.h"

MainChatBox::MainChatBox() : panel_(make<ChatPanel>()), strip_(make<ChatPreviewStrip>()) {
    strip_->setPosition(2, -3);
    strip_->tapped = {this, &MainChatBox::togglePanel};
    add(strip_);
    panel_->closeCallBack = {this, &MainChatBox::togglePanel};
}

void MainChatBox::appendMessage(const std::string& line, int channel) {
    panel_->appendMessage(line, channel);
}

void MainChatBox::showStripLine(const std::string& line) {
    strip_->showLine(line);
}

void MainChatBox::togglePanel() {
    if (panel_->parent())
        return close();
    ItemTipManager::hide();
    PopupMenu::hide();
    panel_->show();
    // The panel is on the prompt layer and not a child of this box, so it stays visible.
    setVisible(false);
}

void MainChatBox::close() {
    ItemTipManager::hide();
    panel_->hide();
    setVisible(true);
}

void MainChatBox::clear() {
    close();
    panel_->clear();
    strip_->clear();
}

void MainChatBox::showSimpleIn(Sprite& container) {
    constexpr int HEIGHT = 80;
    DisplayUtil::addChild(&container, this);
    // The corner is reckoned in the root layout and then turned into the container's coordinates,
    // so it holds wherever the container stands.
    setPosition(StageLayers::rootLayout->toObject(container, {0, double(StageLayers::WIN_HEIGHT - HEIGHT)}));
}
