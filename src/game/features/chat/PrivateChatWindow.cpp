#include "game/features/chat/PrivateChatWindow.h"

#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/InputBox.h"
#include "core/utils/StringUtil.h"
#include "game/config/PanelIds.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/chat/ChatEmotePicker.h"
#include "game/features/chat/ChatMessageList.h"
#include "game/widgets/IconHeadItem.h"

namespace {

constexpr int MOST_LETTERS = 140;
constexpr int HEAD_STEP = 120;
constexpr int HEAD_MARGIN = 21; // the button that ends a talk lies on the corner of its head
constexpr double HEAD_SIZE = 88;

Ref<Button> labelled(const std::string& key, const std::string& number = "") {
    return make<Button>(ResourceStore::getLang(key), "component_btn_up" + number, "component_btn_down" + number);
}

} // namespace

PrivateChatWindow::PrivateChatWindow()
    : heads_(make<ScrollList>("PrivateChatUI_Content", this)), name_(make<BaseTextField>()),
      messages_(make<ChatMessageList>("PrivateChatUI_msg")),
      input_(make<InputBox>("PrivateChatUI_send", "chat_hint", "chat_input")),
      emotes_(make<ChatEmotePicker>(Callback<void(const std::string&)>(this, &PrivateChatWindow::insertEmote))) {
    panelId = PanelIds::PRIVATECHAT;
    for (const char* ground : {"PrivateChatUI_bg", "PrivateChatUI_leftbg", "PrivateChatUI_topbg"})
        add(SkinResources::getRectShape("component_bg_rect", ground));
    heads_->bringToFront();
    name_->setStyleName("PrivateChatUI_name");
    add(name_);

    const auto place = [this](const Ref<Button>& button, const std::string& style, const Callback<void()>& tapped) {
        button->setStyleName(style);
        button->clickCallBack = {this, [tapped](Button&) { tapped(); }};
        add(button);
    };
    place(labelled("PrivateChatUI_addFriendBtn", "2"), "PrivateChatUI_addFriendBtn",
          {this, [this] { addFriendCallBack(); }});
    place(labelled("PrivateChatUI_addBlackBtn", "2"), "PrivateChatUI_addBlackBtn",
          {this, [this] { blackListCallBack(); }});
    messages_->clickCallBack = {this, [this] { emotes_->hide(); }};
    add(messages_);
    input_->setMaxChars(MOST_LETTERS);
    input_->enterCallBack = {this, &PrivateChatWindow::send};
    add(input_);
    emotes_->addButton(*this, "PrivateChatUI_face");
    place(labelled("chat_send"), "PrivateChatUI_sendBtn", {this, &PrivateChatWindow::send});
}

void PrivateChatWindow::setPartners(const std::vector<Head>& heads) {
    heads_->removeAll();
    double y = HEAD_MARGIN;
    for (const Head& head : heads) {
        const Long64 id = head.partner.roleId;
        const auto row = make<Sprite>();
        const auto picture = make<ClickableHeadItem>("component_grid_bg88", head.partner.headName,
                                                     head.isCurrent ? "select_88_88" : "component_grid_border88");
        picture->clickCallBack = {this, [this, id] { selectCallBack(id); }};
        row->add(picture);
        const auto name = BaseTextField::styled("PrivateRoleHead.name");
        name->fitText(head.partner.name, HEAD_SIZE + 2 * HEAD_MARGIN);
        name->setX((HEAD_SIZE - name->width()) / 2);
        picture->add(name); // a finger finds it too
        if (head.isCurrent) {
            const auto end = make<Button>("", "component_btn_del", "component_btn_del");
            end->setPosition(-end->width() / 2, -end->height() / 2);
            end->clickCallBack = {this, [this, id](Button&) { removeCallBack(id); }};
            row->add(end);
        }
        if (head.hasNews)
            row->add(make<SkinBitmap>("main_tip", "PrivateRoleHead.news"));
        row->setPosition(HEAD_MARGIN, y);
        heads_->add(row);
        y += HEAD_STEP;
    }
    heads_->settle();
}

void PrivateChatWindow::showTalk(const ChatPartnerRecord& partner, const std::deque<std::string>& lines,
                                 const std::string& typed) {
    setTitle(ResourceStore::getLang("privateChatTitle", {partner.name}));
    name_->fitText(ResourceStore::getLang("privateChatName", {partner.name, partner.level}));
    messages_->clear();
    for (const std::string& line : lines)
        appendMessage(line);
    input_->setValue(typed);
}

void PrivateChatWindow::appendMessage(const std::string& line) {
    messages_->addLine(line, ChatConfig::CHANNEL_PRIVATE);
}

std::string PrivateChatWindow::typed() const {
    return input_->value();
}

void PrivateChatWindow::open() {
    messages_->open();
}

void PrivateChatWindow::clear() {
    messages_->close();
    messages_->clear();
    heads_->removeAll();
    input_->setValue("");
    emotes_->hide();
}

void PrivateChatWindow::send() {
    const std::string text = StringUtil::trim(typed());
    if (text.empty())
        return;
    input_->setValue("");
    input_->setFocus();
    sendCallBack(text);
}

void PrivateChatWindow::insertEmote(const std::string& code) {
    emotes_->hide();
    input_->append(code);
    input_->setFocus();
}
