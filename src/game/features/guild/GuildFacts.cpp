/*
 * Sets out labels and values in two columns. The constructor fixes the lines and the left edge of
 * the values; setValues later fills in the texts and picks a font size for each one separately.
 */
#include "game/features/guild/GuildFacts.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"

namespace {

constexpr double GAP = 4; // between a label and its value

} // namespace

GuildFacts::GuildFacts(const std::string& styleName, const std::vector<std::string>& labelKeys) {
    setStyleName(styleName);
    // The height is shared out evenly: 100 with five labels puts the lines at 0, 20, 40, 60 and
    // 80.
    const double step = double(h) / double(labelKeys.size());
    double right = 0;
    const auto addText = [&](size_t line, uint32_t colour) {
        const Ref<BaseTextField> text = make<BaseTextField>();
        text->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_SMALLL, colour));
        text->setY(step * double(line));
        add(text);
        return text;
    };
    for (size_t i = 0; i < labelKeys.size(); ++i) {
        const Ref<BaseTextField> label = addText(i, QualityColors::GOLD);
        label->fitText(ResourceStore::getLang(labelKeys[i]));
        right = std::max(right, label->width());
        values_.push_back(addText(i, QualityColors::WHITE));
    }
    // The values can only be placed now that the widest label is known.
    for (const Ref<BaseTextField>& value : values_)
        value->setX(right + GAP);
}

void GuildFacts::setValues(const std::vector<std::string>& values) {
    // The shorter list sets the end: surplus values are ignored, and a line without a new value
    // keeps its old text.
    for (size_t i = 0; i < values_.size() && i < values.size(); ++i) {
        const double room = w - values_[i]->x();
        // The sizes are tried in turn until the text fits. With w 200 and the value at x 84 there
        // is room for 116, so a text 130 wide goes on to the next size.
        for (const int size :
             {FontSizes::FONT_SIZE_SMALLL, FontSizes::FONT_SIZE_SMALLL_BEST, FontSizes::FONT_SIZE_SHORT}) {
            values_[i]->setDefaultFormat(BaseTextField::getTextFormat(size, QualityColors::WHITE));
            values_[i]->fitText(values[i]);
            if (values_[i]->width() <= room)
                break;
        }
        values_[i]->fitText(values[i], room);
    }
}
