/*
 * Shows quests as rows of text under a heading for each kind, and lets a tap on a heading fold or
 * unfold that kind. Each call of show builds all rows anew from the quests, the chosen one and the
 * set of folded kinds. Folding changes only that set and then shows the same quests again, while a
 * tap on a title is handed to questCallBack.
 */
#include "game/features/quest/QuestListBox.h"

#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/Html.h"
#include "game/features/quest/QuestController.h"

namespace {

constexpr int WIDTH = 330;
constexpr int ROW_HEIGHT = 50;
constexpr int GAP = 6;

// A line of the list.
class Row : public Sprite, public IClickable, public ILongPressTip {
public:
    Row(const std::string& styleName, const std::string& html, const Callback<void()>& tapped)
        : text_(make<BaseTextField>()), tapped_(tapped) {
        DisplayUtil::drawHitByRect(this, {0, 0, WIDTH, ROW_HEIGHT - GAP});
        text_->setStyleName(styleName);
        text_->singleLineHtml(html, WIDTH - text_->x());
        add(text_);
    }

    // The borders come from SkinResources and are not made per row, so the size is set each time.
    // Index 0 puts the border behind the text.
    void mark(Bitmap& border) {
        addAt(&border, 0);
        border.setPosition(0, 0);
        border.setSize(WIDTH, ROW_HEIGHT - GAP);
    }

    void onClick() override { tapped_(); }
    void showLongPressTip() override { mark(*SkinResources::overBorder); }
    void hideLongPressTip() override { SkinResources::overBorder->removeFromParent(); }

private:
    const Ref<BaseTextField> text_;
    const Callback<void()> tapped_;
};

// The level note is added last, so it stays outside the wrapping of an accomplished title.
std::string titleOf(const QuestRecord& quest) {
    std::string title = Html::plain(quest.title);
    if (quest.isAccomplished)
        title = ResourceStore::getHtmlLang("questItemTitle", {title});
    if (QuestController::isTooHigh(quest))
        title += ResourceStore::getHtmlLang("questAccept", {quest.level});
    return title;
}

// The name of a kind, above the quests of that kind.
class QuestTypeBranch : public Row {
public:
    QuestTypeBranch(int kind, const Callback<void()>& tapped)
        : Row("questTypeName", ResourceStore::getHtmlLang("questType" + std::to_string(kind)), tapped) {
        addAt(make<SkinBitmap>("questLog_heading"), 0);
    }
};

// The title of a quest.
class QuestLeafItem : public Row {
public:
    QuestLeafItem(const QuestRecord& quest, const Callback<void()>& tapped)
        : Row("questLeafName", titleOf(quest), tapped) {}
};

} // namespace

QuestListBox::QuestListBox() : rows_(make<ScrollList>("questBoxScroll", this, false, true, true)) {}

void QuestListBox::show(const std::vector<Ref<QuestRecord>>& quests, const Ref<QuestRecord>& chosen) {
    quests_ = quests;
    // Only a new choice unfolds its kind. With the same choice the set stays as it is, or else the
    // kind of the chosen quest could never be folded.
    if (chosen != std::exchange(chosen_, chosen) && chosen)
        folded_.erase(chosen->label);
    rows_->removeAll();
    int kind = 0;
    for (const Ref<QuestRecord>& quest : quests) {
        // A heading is added whenever the label changes: labels 1, 1, 2 give two headings, but 1,
        // 2, 1 would give three.
        if (quest->label != kind) {
            kind = quest->label;
            rows_->addListItem(make<QuestTypeBranch>(kind, Callback<void()>{this, [this, kind] { fold(kind); }}));
        }
        // Skipped only after the heading has been added, so that a folded kind can still be tapped
        // open.
        if (folded_.contains(kind))
            continue;
        const auto row = make<QuestLeafItem>(*quest, Callback<void()>{this, [this, quest] { questCallBack(quest); }});
        if (quest == chosen)
            row->mark(*SkinResources::selelctBorder);
        rows_->addListItem(row);
    }
    rows_->layoutRows(ROW_HEIGHT);
}

void QuestListBox::fold(int kind) {
    // erase returns how many it removed: 0 means that the kind was not folded, so it is folded
    // now.
    if (!folded_.erase(kind))
        folded_.insert(kind);
    // Copies are passed because show assigns to quests_ and chosen_ while it still reads its
    // arguments.
    show(std::vector(quests_), Ref(chosen_));
}
