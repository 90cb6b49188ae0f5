/*
 * Creates tabs, lays them out one after another and keeps track of the current one. Taps and
 * selectIndex both end in select, which puts the old tab back to its plain look, marks the new one
 * and then runs its callback. The list holds the tabs in display order, and each place is worked
 * out from the tab before. The current tab is referenced apart from the list, so removing it from
 * the bar does not make the bar forget it.
 */
#include "core/ui/tab/TabBar.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/StringUtil.h"

namespace {

constexpr int LONGEST_TEXT = 6;

std::string skin(const std::string& ending) {
    return std::string("component_tabbar_") + (ResourceStore::COVER_OBRX ? "cover_" : "") + ending;
}

} // namespace

TabButton::TabButton(TabBar& bar, const std::string& up, const std::string& down, const std::string& chosen)
    : Button("", up, down, chosen) {
    // The button handed over is this tab itself, which is what makes the cast valid.
    clickCallBack = {&bar, [&bar](Button& tab) { bar.select(static_cast<TabButton*>(&tab)); }};
}

void TabButton::setLabelAndTip(const std::string& label, const std::string& tip) {
    setHtmlText(label);
    tipText = tip;
}

void TabButton::setChosen(bool chosen) {
    isChosen = chosen;
    image->setPicture(chosen ? chosenSkin : upSkin);
    if (!labelField)
        return;
    // The default format reaches only text that is set after it, so the markup is read first and
    // set again at the end.
    const std::string label = labelField->markup(); // coloured parts keep their colour
    TextFormat format = labelField->defaultFormat();
    format.color = chosen ? chosenColor : normalColor;
    labelField->setDefaultFormat(format);
    labelField->setMarkup(label);
}

// An owner that enables one tab after the other must not hide which one is current.
void TabButton::setDisabled(bool disabled) {
    Button::setDisabled(disabled);
    if (!disabled)
        setChosen(isChosen);
}

void TabButton::showLongPressTip() {
    if (!tipText.empty())
        ToolTip::show(tipText);
}

TabBar::TabBar(const std::string& up, const std::string& chosen, const std::string& down, bool vertical)
    : isVertical(vertical), upSkin_(skin(up)), downSkin_(skin(down)), chosenSkin_(skin(chosen)) {}

void TabBar::addItem(const std::string& key, const Callback<void()>& callback, const std::string& tip) {
    addTab(ResourceStore::getLang(key), callback, tip);
}

void TabBar::addTextItem(const std::string& text, const Callback<void()>& callback, const std::string& tip) {
    if (text.empty())
        return;
    const std::string label = StringUtil::getSpliteStr(text, LONGEST_TEXT);
    // The comparison tells whether anything was cut: only a shortened label gets the dot. Without
    // a tip of its own, the tab takes the whole text as its tip.
    addTab(label == text ? text : label + ".", callback, tip.empty() ? text : tip);
}

void TabBar::addTab(const std::string& label, const Callback<void()>& callback, const std::string& tip) {
    const Ref<TabButton> tab = make<TabButton>(*this, upSkin_, downSkin_, chosenSkin_);
    tab->setLabelAndTip(label, tip);
    tab->selectCallBack = callback;
    // The tab goes into the list first because place finds it, and the one before it, by index.
    list.push_back(tab);
    place(list.size() - 1);
    add(tab);
    standardW_ = tab->image->width();
}

// With a gap of 2, a tab at 0 that is 80 wide puts the next at 82. A hidden tab still counts.
// Sizes and gaps are read at the time of the call, so a later change of either needs realignItems.
void TabBar::place(size_t index) {
    const TabButton* before = index ? list[index - 1].get() : nullptr;
    if (isVertical)
        list[index]->setY(before ? before->y() + before->height() + verticalGap : 0);
    else
        list[index]->setX(before ? before->x() + before->width() + horizontalGap : 0);
}

void TabBar::realignItems() {
    for (size_t i = 0; i < list.size(); ++i)
        place(i);
}

void TabBar::setItemVisible(int index, bool visible) {
    if (index >= 0 && index < int(list.size()))
        list[index]->setVisible(visible);
}

void TabBar::removeItemAt(int index) {
    if (index < 1 || index >= int(list.size()))
        return;
    remove(list[index]);
    list.erase(list.begin() + index);
    realignItems();
}

void TabBar::removeAllItems() {
    removeAll();
    list.clear();
}

void TabBar::selectIndex(int index) {
    if (!list.empty())
        select(list[index >= 0 && index < int(list.size()) ? index : 0]);
}

void TabBar::select(TabButton* tab) {
    // Choosing the current tab again does not run its callback.
    if (tab == current_)
        return;
    if (current_) {
        current_->setChosen(false);
        if (isVertical)
            current_->setX(0);
    }
    current_ = tab;
    tab->setChosen(true);
    // With a usual width of 100 and a chosen picture 120 wide, the tab moves to -20, so the right
    // edges stay in line.
    if (isVertical) // a wider tab sticks out to the left
        tab->setX(standardW_ - tab->image->width());
    // The callback may remove this tab or select another, so this reference keeps the tab alive
    // until the method ends.
    const Ref<TabButton> keep = tab;
    tab->selectCallBack();
    ToolTip::hide();
    PopupMenu::hide();
}

int TabBar::selectedIndex() const {
    // Also gives -1 when the current tab has been removed, since it is then no longer in the list.
    const auto found = std::find(list.begin(), list.end(), current_);
    return found == list.end() ? -1 : int(found - list.begin());
}
