#pragma once
#include "core/ui/core/BasePanel.h"
#include "game/features/tax/TaxFactorRecord.h"

#include <string>
#include <vector>

class BaseTextField;
class Button;
class Effect;
class IconHeadItem;
class RadioGroup;

// Shows the chosen general, the grades of the levy, and what the general will bring. The window stands above the strip
// of heads; a tap beside it closes it.
class TaxLevyWindow : public BasePanel, public IClickable {
public:
    TaxLevyWindow();

    Callback<void()> closeCallBack;
    Callback<void()> gradeCallBack; // the player has chosen another grade
    Callback<void()> buttonCallBack;

    void show() override; // other windows stay open
    void hide() override;
    void layout(); // again, when the screen has another size

    void showGrades(const std::vector<TaxFactorRecord>& grades);
    int chosenType() const; // FunctionRightIds::TAX_GENERAL ...
    void setYields(int crop, int experience);
    void setCount(const std::string& text);
    void setPet(const std::string& head, const std::string& name, int level);
    void setAway(bool away);
    void setButton(const std::string& text);
    void setButtonDisabled(bool disabled);
    void setUsedUp(bool usedUp); // a text takes the place of the button
    void playEffect();

    void onClick() override { closeCallBack(); }

private:
    class Content;

    Ref<BaseTextField> addNumber(const std::string& style);
    void addGrades();

    const Ref<Sprite> content_;
    const Ref<Sprite> gradeBlock_ = make<Sprite>();
    const Ref<RadioGroup> gradeGroup_;
    const Ref<IconHeadItem> head_;
    Ref<Button> taxBtn_;
    Ref<BaseTextField> end_, crop_, experience_, name_, state_, away_, count_;
    Ref<Effect> effect_; // as long as the one for a success plays
};
