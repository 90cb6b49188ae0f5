#pragma once
#include "core/ui/core/BasePanel.h"
#include "game/features/tax/TaxFactorRecord.h"

#include <string>
#include <vector>

class BaseTextField;
class Button;
class CheckBox;
class Effect;
class IconHeadItem;
class RadioGroup;

// Who levies, in which grade, and what he will bring. It stands above the strip of heads; a tap beside it closes it.
class TaxLevyWindow : public BasePanel, public IClickable {
public:
    TaxLevyWindow();

    Callback<void()> closeCallBack;
    Callback<void()> gradeCallBack; // another one is chosen
    Callback<void()> buttonCallBack;

    void show() override; // other windows stay open
    void hide() override;
    void layout(); // in a window of another size

    void showGrades(const std::vector<TaxFactorRecord>& grades);
    int chosenType() const; // FunctionRightIds::TAX_GENERAL ...
    void setYields(int crop, int experience);
    void setCount(const std::string& text);
    void setPet(const std::string& head, const std::string& name, int level);
    void setAway(bool away);
    void setButton(const std::string& text);
    void setButtonDisabled(bool disabled);
    void setUsedUp(bool usedUp); // a text stands in the place of the button
    void playEffect();

    void onClick() override { closeCallBack(); }

private:
    class Content;

    void addFrame(const std::string& styleName);
    Ref<BaseTextField> addText(const std::string& styleName, const std::string& key = "");
    Ref<BaseTextField> addNumber(const std::string& styleName);
    void addGrades();

    const Ref<Sprite> content_;
    const Ref<Sprite> gradeBlock_ = make<Sprite>();
    const Ref<RadioGroup> gradeGroup_;
    const Ref<Button> taxBtn_;
    const Ref<IconHeadItem> head_;
    Ref<BaseTextField> end_, crop_, experience_, name_, state_, away_, count_;
    Ref<Effect> effect_; // of a success, as long as it plays
};
