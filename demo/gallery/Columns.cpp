/*
 * Builds a page with a guild list, three inputs and a column of numbers drawn from pictures.
 * columnsPage lays down the layers, the background and two frames, then lets each helper add its
 * share on top. Guild holds the data of one line, and GuildRow shows it with a button that follows
 * the selection. The page must already be on a stage, because addGuilds ends with a click sent
 * through it.
 */
#include "core/ui/core/Button.h"
#include "core/ui/datagrid/ColumnHead.h"
#include "core/ui/datagrid/ColumnRow.h"
#include "core/ui/datagrid/GridList.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/InputBox.h"
#include "demo/gallery/Gallery.h"
#include "demo/gallery/Skins.h"
#include "game/widgets/DigitNumber.h"
#include "runtime/display/Stage.h"

// A list with columns and whatever stands around such a list: inputs, and numbers made of pictures.

namespace {

constexpr int ROW = 48;

struct Guild : DataGridRowBase {
    Guild(int rank, std::string name, std::string leader, int members)
        : rank(rank), name(std::move(name)), leader(std::move(leader)), members(members) {}
    // The name alone decides, so a changed rank or member count still means the same guild. The
    // cast is unchecked: other must be a Guild.
    bool isSame(const DataGridRowBase& other) const override { return name == static_cast<const Guild&>(other).name; }
    int rank;
    std::string name;
    std::string leader;
    int members;
};

class GuildRow : public ColumnRow {
public:
    GuildRow() : ColumnRow("gallery_guilds", ROW) {
        // Scaled before it is centred, so that the centring meets the button at its final size.
        apply_->setScale(0.8);
        columns.centre(*apply_, 4, ROW);
        add(apply_);
    }
    void setData(const Ref<DataGridRowBase>& data) override {
        ColumnRow::setData(data);
        // Data that is no Guild leaves the texts as ColumnRow::setData left them.
        if (const Ref<Guild> guild = data.as<Guild>())
            setTexts({std::to_string(guild->rank), guild->name, guild->leader, std::to_string(guild->members) + "/50"},
                     QualityColors::WHITE2);
    }
    void setSelected(bool selected) override {
        ColumnRow::setSelected(selected);
        apply_->setVisible(selected);
    }

private:
    const Ref<Button> apply_ = make<Button>("Apply", "component_btn_up4", "component_btn_down4");
};

void addGuilds(Sprite& page) {
    page.add(make<ColumnHead>("gallery_guilds", std::vector<std::string>{"Rank", "Guild", "Leader", "Members"}));
    const Ref<GridList> guilds = make<GridList>(&GridList::row<GuildRow>, "gallery_guilds");
    const std::pair<const char*, const char*> names[] = {{"Moon over the River", "Zhao Lan"},
                                                         {"The Honourable Company of Late Breakfasts", "Old Wei"},
                                                         {"Reed", "Guardian of the Northern Gate"},
                                                         {"Wolves", "Ling"},
                                                         {"Ten Thousand Lanterns on Ten Thousand Boats", "Xiao Mei"},
                                                         {"Tide", "Qin"},
                                                         {"Plum Blossom", "Tao"},
                                                         {"Iron Bridge", "Captain Ma"},
                                                         {"Quiet Hills", "Doctor Hua"}};
    // length() is read before the item goes in, so the first guild gets rank 1 and 50 members, and
    // the ninth rank 9 and 50 - 24 = 26.
    for (const auto& [name, leader] : names)
        guilds->addItem(make<Guild>(guilds->length() + 1, name, leader, 50 - 3 * guilds->length()), false);
    guilds->reorderItems();
    page.add(guilds);
    // A click made by hand, press and release at one point inside the left frame. It has to follow
    // the adding of the list, or there would be no row there to meet it.
    page.stage()->press({200, 230});
    page.stage()->release({200, 230});
}

void addInputs(Sprite& page) {
    page.add(make<InputBox>("gallery_search", "Name of the guild"));
    const Ref<InputBox> leader = make<InputBox>("gallery_search2", "Name of the leader");
    leader->setValue("Old Wei");
    page.add(leader);
    const Ref<InputBox> password = make<InputBox>("gallery_search3", "Password");
    password->setMasked(true);
    password->setValue("plum-tree");
    page.add(password);
}

void addNumbers(Sprite& page) {
    struct Kind {
        const char* family;
        DigitNumber::Spacing spacing;
        int number;
        const char* sign;
    };
    // The sign is a picture named apart from the number: 7 is positive and yet comes with one,
    // while an empty name goes with 12 and 64800.
    const Kind kinds[] = {{"battle_nega_", DigitNumber::every(22), -1250, "battle_nega_nega"},
                          {"battle_plus_", DigitNumber::every(22), 380, "battle_plus_plus"},
                          {"battle_crt_", DigitNumber::every(22), -99999, "battle_nega_nega"},
                          {"misson_", DigitNumber::apart(-14), 12, ""},
                          {"rechargeaward_", DigitNumber::apart(-10), 64800, ""},
                          {"blackhouse_red_", DigitNumber::apart(-8), 7, "blackhouse_red_-"}};
    double y = 272;
    for (const Kind& kind : kinds) {
        const Ref<DigitNumber> number = make<DigitNumber>(kind.family, kind.spacing);
        number->setNumber(kind.number, kind.sign);
        number->setPosition(720, y);
        page.add(number);
        // Each number moves the next one down by its own height and 8 more, so it is measured
        // after setNumber: one 30 high at 272 puts the next at 310.
        y += number->height() + 8;
    }
}

} // namespace

void columnsPage(Sprite& page) {
    showLayers(page);
    page.add(make<SkinBitmap>("component_bg_panelBg"));
    // Position and size: the left frame reaches from 20 to 674 and the right one from 690 to 940,
    // and both end at 572. The numbers at 720 fall into the right one.
    frame(page, {20, 108, 654, 464});
    frame(page, {690, 108, 250, 464});
    addInputs(page);
    addNumbers(page);
    addGuilds(page);
}
