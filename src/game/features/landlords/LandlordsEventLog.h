#pragma once
#include "core/ui/core/StyledSprite.h"

#include <deque>
#include <string>
#include <vector>

class BaseTextField;
class ScrollList;
struct LandlordListRecord;

// What has happened between the player and others, the latest at the end.
class LandlordsEventLog : public StyledSprite {
public:
    LandlordsEventLog();

    void setLogList(const std::vector<LandlordListRecord>& logs); // replaces all entries
    void append(const LandlordListRecord& log);

private:
    void add(const LandlordListRecord& log);
    void show();

    const Ref<ScrollList> scrollBar_;
    const Ref<BaseTextField> content_;
    std::deque<std::string> entries_; // rich texts, the latest at the end
};
