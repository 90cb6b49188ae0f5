#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/dailyquest/DailyQuestInfo.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Bitmap.h"
#include "runtime/display/Sprite.h"

class BaseTextField;

// A quest in the list of the day.
class DailyQuestItem : public Sprite, public IClickable {
public:
    explicit DailyQuestItem(const Callback<void()>& clicked);

    void setData(const DailyQuestTargetRecord& quest);
    void addBorder(Bitmap& border); // marks it as the chosen one

    void onClick() override { clicked_(); }

private:
    const Callback<void()> clicked_;
    const Ref<BaseTextField> content_;
};
