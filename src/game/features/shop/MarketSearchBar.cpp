/*
 * Joins an input box and a button so that Enter and a tap both end in search, which passes on the
 * text as it stands, even an empty one. setWords just fills the box and does not call search.
 */
#include "game/features/shop/MarketSearchBar.h"

#include "core/ui/core/WindowParts.h"
#include "core/ui/txt/InputBox.h"

MarketSearchBar::MarketSearchBar() : input_(make<InputBox>("market_SearchArea_inputText", "market_search_inputText")) {
    input_->clearOnFocus();
    input_->enterCallBack = {this, &MarketSearchBar::search};
    add(input_);
    addButton(*this, "market_searchArea_searchBtn", "market_searchArea_searchBtn", {this, &MarketSearchBar::search},
              ButtonLook::PLAIN);
}

void MarketSearchBar::setWords(const std::string& words) {
    input_->setValue(words);
}

void MarketSearchBar::search() {
    searchCallBack(input_->value());
}
