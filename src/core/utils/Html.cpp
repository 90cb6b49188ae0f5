#include "core/utils/Html.h"

#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"
#include "runtime/text/Markup.h"

std::string Html::plain(const std::string& text) {
    return escapeMarkup(text);
}

std::string Html::coloured(const std::string& html, uint32_t colour, int size) {
    const std::string ofSize = size == 0 ? "" : " size=\"" + std::to_string(size) + "\"";
    return "<font color=\"#" + hexText(colour) + "\"" + ofSize + ">" + html + "</font>";
}

std::string Html::link(const std::string& payload, const std::string& html, uint32_t colour) {
    return "<a href=\"event:" + escapeMarkup(payload) + "\">" + coloured("<u>" + html + "</u>", colour) + "</a>";
}

std::string Html::textOf(const std::string& html) {
    return readMarkup(html, {}).text();
}
