#pragma once
#include "core/ui/core/StyledSprite.h"

#include <string>
#include <vector>

class BaseTextField;
class BeautySkillArea;
struct BeautyRecord;
struct BeautyStateRecord;

// The right part of the window: what a stranger asks for and gives, or what somebody who has come along can do.
class BeautyDetailSidePanel : public StyledSprite {
public:
    BeautyDetailSidePanel();

    void setData(const BeautyRecord& beauty, const BeautyStateRecord* state); // no state: a stranger
    void showSkillArea(int beautyId); // nothing until the server has told what she can do
    void stopSkillCountdown();

private:
    double addLines(const std::vector<std::string>& lines, double bottom, BaseTextField& heading, bool isPlain);

    const Ref<BaseTextField> needLabel_;
    const Ref<BaseTextField> propLabel_;
    std::vector<Ref<BaseTextField>> lines_;
    const Ref<BeautySkillArea> skillArea_;
};
