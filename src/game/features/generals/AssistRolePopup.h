#pragma once
#include "core/ui/core/SmallWindowPanel.h"

#include <string>
#include <vector>

class BaseTextField;
class LoadImage;
struct PetInfoRecord;

// A small window with the head and the values of one general who could assist in a battle.
class AssistRolePopup : public SmallWindowPanel {
public:
    AssistRolePopup();

    void setAssistRoleData(const PetInfoRecord* pet); // nothing changes nothing
    // The generals and positions to choose from. The window has no lists for them yet, and shows nothing of them.
    void setRoleList(const std::vector<std::string>& /*labels*/) {}
    void setPositionList(const std::vector<std::string>& /*labels*/) {}

    Callback<void(int)> clickCallBack; // one of AssistRoleClickTypes

private:
    const Ref<LoadImage> head_;
    const Ref<BaseTextField> hp_, strength_, uniqueSkill_, wisdom_;
};
