#pragma once
#include "core/data/Long64.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <vector>

class GridList;
struct GuildApplicantRecord;

// The list of all who want to join the guild. The chosen one can be let in, and all can be turned away at once.
class GuildApplicantReviewList : public Sprite {
public:
    GuildApplicantReviewList();

    void update(const std::vector<Ref<GuildApplicantRecord>>& applicants); // the first one is chosen

    Callback<void(const Long64& roleId)> agreeCallBack;
    Callback<void()> ignoreCallBack;

private:
    const Ref<GridList> applicants_;
};
