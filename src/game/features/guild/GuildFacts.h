#pragma once
#include "core/ui/core/StyledSprite.h"

#include <vector>

class BaseTextField;

// A few facts about a guild: labels in a column, each with its value beside it.
class GuildFacts : public StyledSprite {
public:
    GuildFacts(const std::string& styleName, const std::vector<std::string>& labelKeys);

    void setValues(const std::vector<std::string>& values); // plain texts, as many as there are labels

private:
    std::vector<Ref<BaseTextField>> values_;
};
