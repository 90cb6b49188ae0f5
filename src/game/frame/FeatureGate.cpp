/*
 * Answers from the right flags of FunctionRightsController, read afresh at every call. Nothing
 * here listens for changes, so a window asks again when the rights have changed.
 */
#include "game/frame/FeatureGate.h"

#include "core/ui/core/Button.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"

bool FeatureGate::isVisable(int rightId) {
    return controllers().right().rightFlags.get(rightId);
}

void FeatureGate::setVisable(int rightId, DisplayObject& object) {
    object.setVisible(isVisable(rightId));
}

void FeatureGate::setBtnDisabled(int rightId, Button* button) {
    // Equal values mean the wrong state: disabled although the right is open, or enabled although
    // it is closed. Only then is it flipped, so repeated calls change nothing.
    if (button && button->disabled() == isVisable(rightId))
        button->setDisabled(!button->disabled());
}

void FeatureGate::setAddChild(int rightId, DisplayObject* child, Sprite* parent) {
    if (isVisable(rightId))
        DisplayUtil::addChild(parent, child);
    else
        DisplayUtil::removeFromParent(child);
}

PopupMenu::Items FeatureGate::getMenu(const std::vector<MenuEntry>& menuList) {
    PopupMenu::Items items;
    for (const MenuEntry& entry : menuList)
        if (!entry.rightId || isVisable(entry.rightId))
            items.emplace_back(entry.text, entry.action);
    return items;
}
