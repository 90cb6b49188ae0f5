#pragma once
#include "core/ui/txt/FlickerNumberText.h"
#include "runtime/display/Bitmap.h"

// An amount of money, shortened when it is large, with or without the picture of its currency.
class MoneyAmountText : public FlickerNumberText {
public:
    static constexpr int YUANBAO = 1;
    static constexpr int CION = 3;
    static constexpr int FOYUAN_XIANG = 4;

    MoneyAmountText();

    void setCurrency(int type); // gives the text the colour of this currency, without its picture
    void setIcon(int type);     // gives the text the colour of this currency, and its picture
    void setDisplayText(const std::string& text) override;
    std::string buildTipText() const; // the currency and the whole amount

private:
    Ref<Bitmap> iconImage_;
    int currency_ = -1;
};
