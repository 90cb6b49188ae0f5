#pragma once
#include "core/ui/core/StyledSprite.h"

#include <vector>

class BaseTextField;

// What there is to say of a guild in a few words: labels in a column, and a value beside each.
class GuildFacts : public StyledSprite {
public:
    GuildFacts(const std::string& styleName, const std::vector<std::string>& labelKeys);

    void setValues(const std::vector<std::string>& values); // plain texts, as many as there are labels

private:
    std::vector<Ref<BaseTextField>> values_;
};
