/*
 * Shows one eudemon and turns the player's taps into callbacks. setData() stores the record, and
 * update() draws everything from it and ends with applyAllRights(), which sets the soul buttons
 * and wakes the meridian. A tap on a cell comes back through toggleCell(), which sends it to the
 * server and notes it in lockTaps_. awaitsLocks() compares these notes with what the cells show,
 * so that a price is not worked out from an outdated number of locks.
 */
#include "game/features/eudemon/EudemonLevelUpWindow.h"

#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/TapVeil.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/PanelIds.h"
#include "game/features/eudemon/EudemonConstants.h"
#include "game/features/eudemon/EudemonLabelValueRow.h"
#include "game/features/eudemon/EudemonMeridianCell.h"
#include "game/features/eudemon/EudemonMessages.h"
#include "game/frame/FeatureGate.h"
#include "game/widgets/IconHeadItem.h"
#include "runtime/time/Clock.h"

#include <algorithm>

using Constants = EudemonConstants;

namespace {

constexpr int CELLS = 9, COLUMNS = 3;
constexpr double CELL_GAP_X = 35, CELL_GAP_Y = 20, CELLS_X = 23;

// The souls as the texts and styles of this window call them, and what must be open to the player for each.
const struct {
    const char* name;
    const char* icon;
    const char* levelTip;
    int right;
} SOULS[] = {{"jingHun", "jingHunIcon", "jingUpdata_tips", FunctionRightIds::EUDEMON},
             {"qiHun", "qiHunIcon", "xuemaiUpdata_tips", FunctionRightIds::EUDEMON_ACU_POWER},
             {"shenHun", "shenHunIcon", "shenUpdata_tips", FunctionRightIds::EUDEMON_TEAM_POWER}};

// Kinds count from 1 and the table from 0: ofSoul(2, "Need") reads SOULS[1] and gives
// "EudemonLevelUpUI_qiHunNeed". Only 1 to 3 fit, so TALENT must not be passed here. souls_ is
// indexed in the same way.
std::string ofSoul(int kind, const std::string& part) {
    return std::string("EudemonLevelUpUI_") + SOULS[kind - 1].name + part;
}

// A list may be shorter than expected, as it is in the empty record that update() uses; a missing
// number counts as 0.
int entry(const std::vector<int>& numbers, size_t index) {
    return index < numbers.size() ? numbers[index] : 0;
}

// "Life:+20  Attack:+5  "
std::string inOneLine(const std::vector<PropertyPair>& props) {
    std::string all;
    // Empty lines and those that begin with "prop_0" are left out. Blanks inside a line go too, so
    // "Life: +20" becomes "Life:+20", and two blanks then part it from the next.
    for (const std::string& line : Constants::getPropArrsByAttrInfos(props))
        if (!line.empty() && !line.starts_with("prop_0"))
            all += StringUtil::replace(line, " ", "") + "  ";
    return all;
}

} // namespace

EudemonLevelUpWindow::EudemonLevelUpWindow()
    : head_(make<IconHeadItem>()), battleIcon_(make<SkinBitmap>("eudemon_battleIcon", "EudemonLevelUpUI_chuZhanIcon")) {
    panelId = PanelIds::EUDEMON_LEVELUP;
    setTitle(ResourceStore::getLang("EudemonLevelUpUI_title"));
    // The grounds come first, so that all that is added later lies on top of them.
    for (const char* half :
         {"EudemonLevelUpUI_left", "EudemonLevelUpUI_right", "EudemonLevelUpUI_body", "EudemonLevelUpUI_team"}) {
        const StyleRecord style = ResourceStore::getStyle(half);
        addScaledBg("component_bg_rect", {double(style.x), double(style.y), double(style.w), double(style.h)});
    }
    head_->setStyleName("EudemonLevelUpUI_eudemonIcon");
    add(head_);
    add(battleIcon_);
    name_ = addText(*this, "EudemonLevelUpUI_eudemonName");
    level_ = addText(*this, "EudemonLevelUpUI_eudemonLevel");
    talent_ = addText(*this, "EudemonLevelUpUI_talent");
    jingProps_ = addText(*this, "EudemonLevelUpUI_jingHunProPerty");
    qiLevel_ = addText(*this, "EudemonLevelUpUI_qiHunLevel");
    shenLevel_ = addText(*this, "EudemonLevelUpUI_shenHunLevel");
    shenProps_ = addText(*this, "EudemonLevelUpUI_shenHunProPerty");
    // This is only the order in which the parts are added; each one still lands in souls_ by its
    // kind.
    for (const int kind : {Constants::JINGHUN, Constants::SHENHUN, Constants::QIHUN})
        addSoul(kind);
    addMeridian();
    // The talent shares raiseCallBack with the souls and is told apart by its kind. The empty last
    // argument means that the button has no tip.
    addAction("EudemonIntelligenceUI_talent", "EudemonLevelUpUI_talentBtn",
              {this, [this] { raiseCallBack(Constants::TALENT); }}, {});
    const auto sell = addAction("", "EudemonLevelUpUI_delEudemonBtn", {this, [this] { sellCallBack(); }},
                                [] { return ResourceStore::getLang("EudemonLevelUpUI_sellTips"); });
    sell->setHtmlText(
        Html::coloured(ResourceStore::getHtmlLang("EudemonLevelUpUI_delEudemonBtn"), QualityColors::ORANGE));
    // This has to stay last, because it writes to the texts, souls, cells and refresh button made
    // above. With no record yet, it puts the window into its empty state.
    update();
}

Ref<Button> EudemonLevelUpWindow::addAction(const std::string& label, const std::string& style,
                                            const Callback<void()>& tapped, const Callback<std::string()>& tip) {
    // data_ is checked when the button is tapped, not when it is made, so one button serves every
    // later eudemon. This check keeps the promise that the callbacks run only with an eudemon in
    // the window. The lambda copies the callback, since the parameter is gone by then.
    const Callback<void(Button&)> act{this, [this, tapped](Button&) {
                                          if (data_)
                                              tapped();
                                      }};
    const auto button = addButton(*this, style, label, act, ButtonLook::PLAIN);
    if (tip) {
        button->tipShowCallBack = {this, [this, tip] {
                                       if (data_)
                                           ToolTip::show(tip());
                                   }};
        button->tipHideCallBack = &ToolTip::hide;
    }
    return button;
}

void EudemonLevelUpWindow::addSoul(int kind) {
    Soul& soul = souls_[size_t(kind) - 1];
    add(make<StyledLabel>(ofSoul(kind, "Title"), ofSoul(kind, "Title")));
    soul.need = make<EudemonLabelValueRow>("hunLabel", "hunValue", SOULS[kind - 1].icon, ofSoul(kind, "Need_inputBg"));
    soul.need->setStyleName(ofSoul(kind, "Need"));
    soul.need->setLabel(ResourceStore::getHtmlLang(ofSoul(kind, "NeedLabel")));
    // The number in the tip is read from the row when the tip opens, so it matches what update()
    // wrote last.
    soul.need->overCallBack = {this, [this, kind, &need = *soul.need] {
                                   if (data_)
                                       ToolTip::show(ResourceStore::getLang(ofSoul(kind, "NeedTip"), {need.value()}));
                               }};
    soul.need->outCallBack = &ToolTip::hide;
    add(soul.need);
    // The slot is captured by reference because levelBtn is filled in only below. souls_ is a
    // fixed array, so the reference holds as long as the window does.
    const auto tip = [kind, &soul]() -> std::string {
        // A disabled button explains which level opens the soul. It is disabled without an eudemon
        // too, but then addAction() shows no tip at all.
        if (!soul.levelBtn->disabled())
            return ResourceStore::getLang(SOULS[kind - 1].levelTip);
        return ResourceStore::getLang("openHunFunLevel", {Constants::EudemonFunOpenLevel[size_t(kind) - 1],
                                                          ResourceStore::getLang(ofSoul(kind, "Title"))});
    };
    soul.levelBtn = addAction("EudemonLevelUpUI_activate", ofSoul(kind, "LevelBtn"),
                              {this, [this, kind] { raiseCallBack(kind); }}, {this, tip});
}

void EudemonLevelUpWindow::addMeridian() {
    const auto grid = make<Sprite>();
    grid->setPosition(ResourceStore::getStyle("EudemonLevelUpUI_xuemaiGridLayout").place());
    add(grid);
    for (int pos = 0; pos < CELLS; ++pos) {
        const auto cell = make<EudemonMeridianCell>(pos);
        // Cell 5 is in column 5 % 3 = 2 and row 5 / 3 = 1, so it stands at x = 23 + 2 * (width +
        // 35) and y = height + 20. The row has to be divided as an integer before it becomes a
        // double.
        cell->setPosition(CELLS_X + pos % COLUMNS * (cell->width() + CELL_GAP_X),
                          double(pos / COLUMNS) * (cell->height() + CELL_GAP_Y));
        cell->clickCallBack = {this, &EudemonLevelUpWindow::toggleCell};
        grid->add(cell);
        cells_.push_back(cell);
    }
    refreshBtn_ = addAction("EudemonLevelUpUI_refreshXuMaiBtn", "EudemonLevelUpUI_refreshXuMaiBtn",
                            {this, [this] { refreshCallBack(); }},
                            [] { return ResourceStore::getHtmlLang("xuemaiFreash_tips"); });
}

// ---- The eudemon

void EudemonLevelUpWindow::setData(const Ref<EudemonRecord>& eudemon, bool isBattle) {
    // The noted taps belong to the cells of one eudemon. They are kept when the same one comes
    // again, since that record may be older than the last tap.
    if (!eudemon || !data_ || eudemon->eudemonId != data_->eudemonId)
        lockTaps_.clear();
    if (parent() && data_ && eudemon && eudemon->eudemonId != data_->eudemonId) // the former one has been sold
        TapVeil::cover(*this);
    // The old record is replaced only here, as both checks above need its id.
    data_ = eudemon;
    battleIcon_->setVisible(isBattle);
    update();
}

// Can also be called alone, when the player's rights change but the record does not.
void EudemonLevelUpWindow::applyAllRights() {
    for (const int kind : {Constants::JINGHUN, Constants::QIHUN, Constants::SHENHUN}) {
        Button& button = *souls_[size_t(kind) - 1].levelBtn;
        const bool granted = FeatureGate::isVisable(SOULS[kind - 1].right);
        button.setDisabled(!data_ || !granted);
        // A soul with the right but not yet open gives an enabled "activate" button. Without the
        // right, the text is "activate" as well, even for an open soul, and the button is
        // disabled.
        button.setText(ResourceStore::getLang(granted && data_ && data_->isOpen(kind) ? "EudemonLevelUpUI_levelUp"
                                                                                      : "EudemonLevelUpUI_activate"));
    }
    // The meridian needs an eudemon, its open qi soul and the player's right, all three.
    const bool hasMeridian =
        data_ && data_->isOpen(Constants::QIHUN) && FeatureGate::isVisable(FunctionRightIds::EUDEMON_ACU_POWER);
    refreshBtn_->setDisabled(!hasMeridian);
    for (const Ref<EudemonMeridianCell>& cell : cells_)
        cell->setActive(hasMeridian);
}

void EudemonLevelUpWindow::update() {
    // Without an eudemon a default record is drawn, so the lines below need no check for null.
    const EudemonRecord none, &eudemon = data_ ? *data_ : none;
    if (eudemon.head.empty())
        head_->head().destroy();
    else
        head_->loadIcon(ResourcePaths::getNpcSmallHeadIcon(eudemon.head));
    name_->singleLineHtml(ResourceStore::getHtmlLang("EudemonLevelUpUI_EudemonNameStr") +
                              Html::coloured(Html::plain(eudemon.name), QualityColors::getColorByType(eudemon.color)),
                          ResourceStore::getStyle("EudemonLevelUpUI_eudemonName").w);
    const auto levelText = [](int level) { return ResourceStore::getLang("EudemonLevelUpUI_eudemonLevel", {level}); };
    level_->fitText(levelText(eudemon.level));
    talent_->singleLineHtml(ResourceStore::getHtmlLang("EudemonLevelUpUI_talent", {eudemon.talent}));
    // An empty window shows no needs at all, while an eudemon whose list is too short shows 0.
    for (size_t i = 0; i < souls_.size(); ++i)
        souls_[i].need->setValue(data_ ? std::to_string(entry(eudemon.hunNeeds, i)) : "");
    jingProps_->fitHtml(Html::plain(inOneLine(eudemon.jingHunProps)));
    // hunLevels has the order of souls_: 1 is the qi soul and 2 the shen soul. The level of the
    // jing soul is the eudemon's own, shown above.
    qiLevel_->fitText(levelText(entry(eudemon.hunLevels, 1)));
    shenLevel_->fitText(levelText(entry(eudemon.hunLevels, 2)));
    shenProps_->fitHtml(Html::plain(inOneLine(eudemon.shenHunProps)));
    for (const Ref<EudemonMeridianCell>& cell : cells_) {
        // Records are found by their pos, so the list may come in any order and with gaps. A cell
        // without a record is emptied, or it would keep that of the former eudemon.
        const auto found = std::ranges::find(eudemon.xuemaiInfos, cell->pos, &EudemonLevelRecord::pos);
        cell->setData(found == eudemon.xuemaiInfos.end() ? std::nullopt : std::optional(*found), eudemon.level);
    }
    applyAllRights();
}

// ---- The meridian

int EudemonLevelUpWindow::lockedCells(int besides) const {
    // The default of -1 fits no cell, so then all locked ones count.
    return int(std::ranges::count_if(
        cells_, [&](const Ref<EudemonMeridianCell>& cell) { return cell->isLocked() && cell->pos != besides; }));
}

bool EudemonLevelUpWindow::awaitsLocks() const {
    constexpr double PATIENCE = 6'000; // milliseconds; the server may have refused
    return std::ranges::any_of(cells_, [this](const Ref<EudemonMeridianCell>& cell) {
        // A tap that asked for free = true is unanswered if the cell is still locked, and one with
        // free = false if it is not. The cell shows the wish at once, so this becomes true only
        // when a later record brings the old state back. After six seconds the tap no longer
        // counts.
        const auto tap = lockTaps_.find(cell->pos);
        return tap != lockTaps_.end() && !Clock::reached(tap->second.time + PATIENCE) &&
               cell->isLocked() == tap->second.free;
    });
}

// One cell always stays free.
bool EudemonLevelUpWindow::toggleCell(int pos, bool free) {
    if (!data_)
        return false;
    const auto open =
        std::ranges::count_if(cells_, [](const Ref<EudemonMeridianCell>& cell) { return cell->isOpen(); });
    // Locking is refused when all other open cells are locked already. With 3 open cells and 1
    // other locked, 2 <= 1 is false and the lock goes out; with 2 others locked, 2 <= 2 stops it.
    // Freeing needs no such check.
    if (!free && open - 1 <= lockedCells(pos)) {
        AlertDialog::confirm(ResourceStore::getLang("EudemonStellXueMaiTip"));
        return false;
    }
    EudemonMessages::CG_EUDEMON_REFESH_LOCK(data_->eudemonId, pos, free);
    // A newer tap on the same cell replaces the older one and starts the waiting time again.
    lockTaps_[pos] = {free, Clock::milliseconds()};
    // True lets the cell turn its own lock; after false it stays as it was.
    return true;
}
