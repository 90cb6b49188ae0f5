#pragma once
#include "core/ui/core/StyledSprite.h"

#include <string>
#include <vector>

class BaseTextField;
class BeautySkillArea;
struct BeautyRecord;
struct BeautyStateRecord;

// The right part of the window. For a beauty whom the player has yet to meet it lists what she asks for and gives, for
// any other it shows her skill.
class BeautyDetailSidePanel : public StyledSprite {
public:
    BeautyDetailSidePanel();

    // Without a state she has yet to come along.
    void setData(const BeautyRecord& beauty, const BeautyStateRecord* state);
    void showSkillArea(int beautyId); // shows nothing before the server has told of her skill
    void stopSkillCountdown();

private:
    double addLines(const std::vector<std::string>& lines, double bottom, BaseTextField& heading, bool isPlain);

    const Ref<BaseTextField> needLabel_;
    const Ref<BaseTextField> propLabel_;
    std::vector<Ref<BaseTextField>> lines_;
    const Ref<BeautySkillArea> skillArea_;
};
