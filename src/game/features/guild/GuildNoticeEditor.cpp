/*
 * Builds a sheet with two editable text fields, and hands both texts to setCallBack when the
 * player confirms. The owner fills the fields with setInfo first and calls show afterwards,
 * because setInfo does nothing while the sheet has a parent. Cancelling only takes the sheet off
 * the stage.
 */
#include "game/features/guild/GuildNoticeEditor.h"

#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"

namespace {

constexpr int HEIGHT = 340;
constexpr int MOST_LETTERS = 100;
constexpr double INDENT = 8; // from a field's frame to its text

} // namespace

// Both fields are made in the initializer list, where addField already puts them on sheet_. This
// works because sheet_ is declared before them and so exists by then.
GuildNoticeEditor::GuildNoticeEditor() : inner_(addField("guildinfo_inner")), outer_(addField("guildinfo_outer")) {
    const Ref<Shape> background =
        SkinResources::getScaleBitmap("component_bg_sysPropBg", StageLayers::WIN_WIDTH, HEIGHT);
    background->setY(StageLayers::WIN_HEIGHT - HEIGHT);
    add(background);
    // Centres the narrower sheet on the background: if the window is 100 wider than its minimum,
    // the sheet starts at 50.
    sheet_->setPosition((StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN) / 2.0, background->y());
    add(sheet_);
    for (const char* label : {"guild_info_inner", "guild_info_outer"})
        sheet_->add(make<StyledLabel>(label, label));
    // Setting passes on the texts but does not hide the sheet, so closing it is left to the
    // callback.
    addButton(*sheet_, "guildinfo_set", "guildinfo_set",
              {this, [this] { setCallBack(inner_->text(), outer_->text()); }});
    addButton(*sheet_, "guildinfo_cancel", "guildinfo_cancel", {this, &GuildNoticeEditor::hide}, ButtonLook::NO);
}

Ref<BaseTextField> GuildNoticeEditor::addField(const char* style) {
    addFrame(*sheet_, style);
    const Ref<BaseTextField> field = make<BaseTextField>(true);
    field->setStyleName(style);
    // The style has to be applied before this, as the inset starts from its place and size. A
    // field of 400 by 100 moves by 8 each way and shrinks to 384 by 84.
    field->setPosition(field->position() + Point{INDENT, INDENT});
    field->setSize(field->width() - 2 * INDENT, field->height() - 2 * INDENT);
    field->setEditable(true);
    field->setMultiline(true);
    field->setWordWrap(true);
    field->setMaxChars(MOST_LETTERS);
    sheet_->add(field);
    return field;
}

void GuildNoticeEditor::setInfo(const std::string& innerNotice, const std::string& outerNotice) {
    if (parent())
        return; // the chair is writing new ones
    inner_->setText(innerNotice);
    outer_->setText(outerNotice);
}

void GuildNoticeEditor::show() {
    StageLayers::prompt().addAt(this, 0);
    DisplayUtil::drawRect(this, StageLayers::window(), 0.8);
}

void GuildNoticeEditor::hide() {
    removeFromParent();
}
