/*
 * Fills two pages with the client's lists, tabs and choice widgets and gives them sample data.
 * Both pages call showLayers() first, because the widgets look up their styles and pictures by
 * name in the pack it loads. On the first page a table of members stands beside an accordion and a
 * drop-down list, which a simulated tap opens at the end. The second holds what is swiped or
 * ticked, among it a paged box that gets its cards through callbacks while it is being turned.
 */
#include "core/ui/core/Button.h"
#include "core/ui/datagrid/GridList.h"
#include "core/ui/ddl/Accordion.h"
#include "core/ui/ddl/DropDownList.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/CarouselBox.h"
#include "core/ui/scroll/PagedScrollBox.h"
#include "core/ui/scroll/TabScrollList.h"
#include "core/ui/tab/PagingBar.h"
#include "core/ui/tab/RadioGroup.h"
#include "core/ui/tab/ScrollSafeCheckBox.h"
#include "core/ui/tab/TabBar.h"
#include "core/utils/StringUtil.h"
#include "demo/gallery/Gallery.h"
#include "demo/gallery/Ornaments.h"
#include "demo/gallery/Skins.h"
#include "runtime/display/Stage.h"

// Whatever is scrolled, swiped and chosen from. All of it moves under the finger.

namespace {

// The data of one row. It derives from DataGridRowBase because that is the type in which setData()
// receives it.
struct Member : DataGridRowBase {
    Member(std::string name, int level, int head) : name(std::move(name)), level(level), head(head) {}
    std::string name;
    int level;
    int head;
};

class MemberRow : public GridListItem {
public:
    MemberRow() {
        // The row claims 590 but paints only 580, which leaves a strip of 10 free at its right.
        itemWidth = 590;
        itemHeight = 64;
        drawing().fill(0x000000, 0.2).rect({0, 0, 580, 64});
        head_->setPosition(8, 6);
        add(head_);
        const Ref<Button> invite = make<Button>("Invite", "component_btn_up4", "component_btn_down4");
        invite->setPosition(470, 12);
        add(invite);
    }
    // Data that is not a Member reaches the base class but leaves the head and both texts as they
    // were.
    void setData(const Ref<DataGridRowBase>& data) override {
        GridListItem::setData(data);
        const Ref<Member> member = data.as<Member>();
        if (!member)
            return;
        head_->setBg("gallery_head_" + std::to_string(member->head));
        name_->fitText(member->name);
        level_->fitText("Level " + std::to_string(member->level));
    }

private:
    // These initialisers run before the constructor's body. write() adds both texts to the row at
    // once, which works because the base class is complete by then; the head is only made here and
    // is added in the body, above the texts.
    const Ref<SkinBitmap> head_ = make<SkinBitmap>();
    const Ref<BaseTextField> name_ = write(*this, {76, 4}, "", 20);
    const Ref<BaseTextField> level_ = write(*this, {76, 30}, "", 16, QualityColors::GOLD);
};

Ref<GridList> memberList() {
    static const std::vector<std::string> names{"Zhao Lan",   "Old Wei",    "Sun Yi",    "Captain Ma",
                                                "Little Gu",  "Ling",       "Han of Xu", "Xiao Mei",
                                                "Doctor Hua", "Brother Lu", "Qin",       "Tao"};
    const Ref<GridList> members = make<GridList>(&GridList::row<MemberRow>, "", true, Rect{28, 108, 586, 450});
    for (size_t i = 0; i < names.size(); ++i)
        members->addItem(make<Member>(names[i], 60 - int(i) * 3, int(i) % 4 + 1), false);
    members->reorderItems();
    members->setShowLoadMore(true);
    return members;
}

Ref<Sprite> notes(const std::string& text) {
    const Ref<Sprite> sheet = make<Sprite>();
    write(*sheet, {16, 10}, text, 18, QualityColors::GOLD);
    return sheet;
}

// The number is the seed of the picture, so cards with different numbers show different mountains.
// The picture is 16 smaller than the frame and moved by 8, which leaves an even border: 134 by 194
// in a card of 150 by 210. Both sides must therefore be larger than 16.
Ref<Sprite> card(int number, double width, double height) {
    const Ref<Sprite> made = make<Sprite>();
    frame(*made, {0, 0, width, height}, "component_bg_rect");
    const Ref<Bitmap> picture = make<Bitmap>(Ornaments::landscape(int(width) - 16, int(height) - 16, number));
    picture->setPosition(8, 8);
    made->add(picture);
    return made;
}

// The page must already be on a stage. The place is handed to the stage as it is, so page
// coordinates fit only while the page lies at the stage's origin.
void tap(const Sprite& page, Point place) {
    page.stage()->press(place);
    page.stage()->release(place);
}

} // namespace

void listsPage(Sprite& page) {
    showLayers(page);
    page.add(make<SkinBitmap>("component_bg_panelBg"));
    const Ref<TabBar> tabs = make<TabBar>();
    tabs->setPosition(28, 46);
    for (const char* name : {"Guild", "Friends", "Requests", "Blocked"})
        tabs->addItem(name, {});
    tabs->selectIndex(0);
    page.add(tabs);
    frame(page, {20, 96, 610, 478});
    page.add(memberList());

    const Ref<Accordion> groups = make<Accordion>();
    groups->setStyleName("gallery_accordion");
    groups->addItem("Vanguard", notes("Eight riders wait at the bridge.\nThey need arrows."));
    groups->addItem("Archers", notes("On the wall since dawn."));
    groups->addItem("Supplies", notes("Three carts on their way."));
    page.add(groups);

    const Ref<DropDownList> ranks = make<DropDownList>();
    ranks->setPosition(656, 96);
    std::vector<std::string> labels;
    for (const char* rank : {"All ranks", "Leader", "Officer", "Veteran", "Member", "Recruit"})
        labels.push_back(StringUtil::styleStr(rank, QualityColors::WHITE, 20));
    ranks->maxCount = 4;
    ranks->setData(labels);
    ranks->setSelectedIndex(1);
    page.add(ranks);
    // This comes last, since the list has to be on the page to be hit: the point is 84 to the
    // right of its corner and 20 below it.
    tap(page, {740, 116}); // it opens
}

void swipesPage(Sprite& page) {
    showLayers(page);
    Ornaments::background(page);

    const Ref<TabScrollList> strip =
        make<TabScrollList>("component_tabbar_bg", "component_tabbar_top", Rect{396, 0, 128, 61});
    strip->setPosition(20, 20);
    for (const char* name : {"Crane", "Tiger", "Snake", "Turtle", "Phoenix", "Dragon", "Horse"})
        strip->addItem(name, {});
    strip->selectIndex(2);
    page.add(strip);

    const Ref<PagedScrollBox> book = make<PagedScrollBox>();
    book->setViewRect({0, 0, 430, 254});
    book->setPosition(36, 100);
    book->setPages(2, 4);
    book->addItem(card(2, 430, 226));
    // The callbacks are stored in the box itself. A Ref captured in them would make the box hold
    // on to itself, so they get a plain pointer, which is valid as long as the box that calls
    // them.
    PagedScrollBox* shown = book;
    book->preShowCallBack = {shown, [shown](int number) { shown->addItem(card(number, 430, 226), true); }};
    // Clearing the container removes the page just left as well as any card that preShowCallBack
    // put in ahead, so that one card remains after each turn.
    book->pageChangeCallBack = {shown, [shown](int number) {
                                    shown->container().removeAll();
                                    shown->addItem(card(number, 430, 226));
                                }};
    page.add(book);

    // The list gets the page as an argument here instead of being passed to page.add().
    const Ref<ScrollList> heads = make<ScrollList>("", &page, true, true, true, Rect{530, 112, 360, 70});
    for (int i = 0; i < 14; ++i) {
        const Ref<SkinBitmap> head = make<SkinBitmap>("gallery_head_" + std::to_string(i % 4 + 1));
        head->setX(i * 62);
        heads->add(head);
    }
    // The head at index 9 starts at 9 * 62 = 558, outside the 360 that the list shows at first.
    heads->scrollToItem(heads->childAt(9));

    const Ref<RadioGroup> group = make<RadioGroup>();
    for (const char* name : {"Attack first", "Hold the line", "Wait in ambush"}) {
        // The group's size before the box joins it serves as the index: 0, 1, 2. The second box is
        // therefore the one that starts selected, and the rows lie at 204, 250 and 296. Adding to
        // the group earlier would shift both.
        const Ref<CheckBox> box = make<CheckBox>(name, group->checkBoxes.size() == 1, "component_radioBtn_selected2",
                                                 "component_radioBtn_common2");
        box->setPosition(506, 204 + double(group->checkBoxes.size()) * 46);
        group->add(box);
        page.add(box);
    }
    const Ref<ScrollList> options = make<ScrollList>("", &page, false, true, false, Rect{690, 200, 240, 140});
    // childCount() is read before the new item goes in, so the first and third boxes start ticked.
    for (const char* name : {"Ask before buying", "Ask before selling", "Ask before a retreat", "Ask before a duel"})
        options->addListItem(make<ScrollSafeCheckBox>(name, "component_btn_up6", options->childCount() % 2 == 0));
    // Four rows of 54 make 216, more than the 140 in view, so there is something to scroll.
    options->layoutRows(54);

    const Ref<TabBar> sides = make<TabBar>("up2", "down2", "down2", true);
    sides->setPosition(36, 376);
    for (const char* name : {"East", "West"})
        sides->addItem(name, {});
    sides->selectIndex(0);
    page.add(sides);

    const Ref<CarouselBox> cards = make<CarouselBox>();
    cards->setStyleName("gallery_cards");
    cards->setPosition(120, 366);
    // Seeds 11 to 15 give five different pictures.
    for (int i = 1; i <= 5; ++i)
        cards->addChild(card(10 + i, 150, 210));
    // Needs all the cards in place, hence after the loop.
    cards->arrangeItems();
    page.add(cards);

    const Ref<PagingBar> pages = make<PagingBar>();
    pages->setStyleName("gallery_paging");
    pages->update(5, 2);
    page.add(pages);
}
