#include "game/features/landlords/LandlordsBasePropLine.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/landlords/LandlordMessages.h"
#include "game/widgets/PriceQuestion.h"

LandlordsBasePropLine::LandlordsBasePropLine(const std::string& textKey, int baseProp, const std::string& questionKey)
    : textKey_(textKey), content_(BaseTextField::styled("landlords_baseprop")) {
    add(content_);
    if (!questionKey.empty()) {
        buy_ = BaseTextField::styled("landlords_baseprop_buyText");
        buy_->setTextColor(QualityColors::WHITE);
        buy_->singleLineHtml(ResourceStore::getHtmlLang("landlords_baseprop_buyLink"));
        buy_->linkTapped.add({this, [this, baseProp, questionKey](TextField&, const std::string&) {
                                  PriceQuestion::ask(*this, ResourceStore::getHtmlLang(questionKey),
                                                     [baseProp] { LandlordMessages::CG_LANDOWNER_ADD_NUM(baseProp); });
                              }});
        add(buy_);
    }
    setValues({0});
}

void LandlordsBasePropLine::setValues(const Value::List& values) {
    content_->singleLineHtml(ResourceStore::getHtmlLang(textKey_, values));
    if (buy_)
        buy_->setVisible(values.front().toInt() == 0);
}
