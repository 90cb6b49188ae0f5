/*
 * Builds a heading on a ground and, when asked to, a line and a text field below it. The ground
 * and the lines begin at -INDENT, so the owner has to place the section INDENT to the right: at x
 * 50 its ground begins at 0.
 */
#include "game/features/newactivity/NewActivitySection.h"

#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

NewActivitySection::NewActivitySection(const std::string& headKey, bool hasContent)
    : content_(hasContent ? make<BaseTextField>() : nullptr) {
    const Ref<SkinBitmap> ground = make<SkinBitmap>("newactivity_tibg");
    ground->setX(-INDENT);
    add(ground);
    const Ref<BaseTextField> head = BaseTextField::styled("newactivity_text");
    head->fitText(ResourceStore::getLang(headKey));
    add(head);
    if (!hasContent)
        return;
    const double bottom = head->y() + head->height();
    addLine(bottom);
    content_->setStyleName("newactivity_content");
    content_->setY(bottom + 3);
    add(content_);
}

void NewActivitySection::addLine(double y) {
    const Ref<SkinBitmap> line = make<SkinBitmap>("component_bg_line");
    line->setSize(WIDTH, 2);
    line->setPosition(-INDENT, y);
    add(line);
}

void NewActivitySection::setContent(const std::string& html) {
    // content_ is null when the section was made with hasContent false, so only sections made with
    // true may get here.
    content_->fitHtml(html);
}
