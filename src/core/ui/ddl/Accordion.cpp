/*
 * Stacks titled sections, one of which shows its content. A tap on a title runs the callback from
 * addItem, which goes through onTitle to setSelected; that opens one section, closes the others
 * and calls relayout. Sections are only appended, so the index that a title's callback holds stays
 * right.
 */
#include "core/ui/ddl/Accordion.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

namespace {

class AccordionTitle : public Sprite, public IClickable {
public:
    AccordionTitle(const std::string& skin, const std::string& title, const Callback<void()>& tapped)
        : tapped_(tapped) {
        const Ref<SkinBitmap> image = make<SkinBitmap>(skin);
        add(image);
        const Ref<BaseTextField> text = make<BaseTextField>();
        text->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_NORMAL, QualityColors::WHITE2));
        text->fitText(title);
        text->setPosition(20, (image->height() - text->height()) / 2);
        add(text);
    }
    void onClick() override { tapped_(); }

private:
    const Callback<void()> tapped_;
};

} // namespace

class AccordionSection : public Sprite {
public:
    AccordionSection(const Ref<Sprite>& title, DisplayObject* content) : title_(title), content_(content) {
        add(title_);
        content_->setY(title_->height());
        add(content_);
        setOpen(false);
    }
    void setOpen(bool open) { content_->setVisible(open); }
    // A closed section counts as its title alone, so relayout leaves no gap for the hidden
    // content.
    double height() const override { return content_->visible() ? Sprite::height() : title_->height(); }

private:
    const Ref<Sprite> title_;
    const Ref<DisplayObject> content_;
};

Accordion::Accordion() = default;
Accordion::~Accordion() = default;

void Accordion::addItem(const std::string& title, DisplayObject* content) {
    const int index = int(sections_.size());
    const Ref<AccordionTitle> bar =
        make<AccordionTitle>(titleSkin, title, Callback<void()>(this, [this, index] { onTitle(index); }));
    sections_.push_back(make<AccordionSection>(bar, content));
    add(sections_.back());
    // With openIndex set to 2 beforehand, the first two calls change nothing here, and the third
    // section opens as it arrives.
    setSelected(openIndex);
}

void Accordion::setSelected(int index) {
    if (index < 0 || index >= int(sections_.size()))
        return;
    for (int i = 0; i < int(sections_.size()); ++i)
        sections_[i]->setOpen(i == index);
    openIndex = index;
    relayout();
}

// The open section's title closes it, and the one above opens in its place.
void Accordion::onTitle(int index) {
    setSelected(index == openIndex && index > 0 ? index - 1 : index);
}

void Accordion::relayout() {
    // Sections up to the open one are placed from the top, the others from the bottom edge
    // upwards. With h 400, titles 30 high and section 1 of four open, sections 0 and 1 stand at 0
    // and 30, section 3 at 370 and section 2 at 340.
    double top = 0;
    double bottom = h;
    for (int i = 0; i <= openIndex && i < int(sections_.size()); ++i) {
        sections_[i]->setY(top);
        top += sections_[i]->height();
    }
    for (int i = int(sections_.size()) - 1; i > openIndex; --i) {
        bottom -= sections_[i]->height();
        sections_[i]->setY(bottom);
    }
}
