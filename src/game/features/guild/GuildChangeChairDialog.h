#pragma once
#include "core/data/Long64.h"
#include "core/ui/core/PromptPopup.h"
#include "runtime/base/Callback.h"

#include <vector>

class BaseTextField;
class RadioGroup;
struct GuildMemberRecord;

// Asks the chair of the guild which of the assistants shall be the next chair.
class GuildChangeChairDialog : public PromptPopup {
public:
    GuildChangeChairDialog();

    void updateList(const std::vector<Ref<GuildMemberRecord>>& assistants); // none of them chosen

    Callback<void(const Long64& memberId)> sureCallBack;

private:
    void onSure();

    const Ref<BaseTextField> nobody_;
    const Ref<Sprite> boxes_ = make<Sprite>();
    const Ref<Sprite> buttons_ = make<Sprite>();
    Ref<RadioGroup> group_;
};
