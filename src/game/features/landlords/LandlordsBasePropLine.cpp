/*
 * Shows one line of text with its numbers and, if a question key was given, a link for buying one
 * more. setValues shows the link when the first value is 0. A tap on it puts a price question, and
 * paying sends the request.
 */
#include "game/features/landlords/LandlordsBasePropLine.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "game/features/landlords/LandlordMessages.h"

LandlordsBasePropLine::LandlordsBasePropLine(const std::string& textKey, int baseProp, const std::string& questionKey)
    : textKey_(textKey), content_(addText(*this, "landlords_baseprop")) {
    // Without a question key there is no link and buy_ stays null, which setValues has to test.
    if (!questionKey.empty()) {
        buy_ = addText(*this, "landlords_baseprop_buyText");
        buy_->setTextColor(QualityColors::WHITE);
        buy_->singleLineHtml(ResourceStore::getHtmlLang("landlords_baseprop_buyLink"));
        buy_->linkTapped.add({this, [this, baseProp, questionKey](TextField&, const std::string&) {
                                  PriceQuestion::ask(*this, {this, [this, baseProp, questionKey] {
                                                                 return another(baseProp, questionKey);
                                                             }});
                              }});
    }
    // Fills the line before the first news arrives; it has to follow the making of the link, whose
    // visibility it sets.
    setValues({0});
}

void LandlordsBasePropLine::setValues(const Value::List& values) {
    content_->singleLineHtml(ResourceStore::getHtmlLang(textKey_, values));
    if (buy_)
        buy_->setVisible(values.front().toInt() == 0);
}

// The visible link stands for nothing being left. If a new count has hidden it in the meantime,
// there is no longer an offer.
Offer LandlordsBasePropLine::another(int baseProp, const std::string& questionKey) const {
    if (!buy_->visible())
        return Offer::none();
    return {.question = ResourceStore::getHtmlLang(questionKey),
            .pay = [baseProp] { LandlordMessages::CG_LANDOWNER_ADD_NUM(baseProp); }};
}
