#include "game/features/chat/ChatConfig.h"

#include "core/res/ResourceStore.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

#include <algorithm>

namespace {

constexpr const char* LINK = "[l ";

std::string nameLink(const Long64& id, const std::string& name) {
    return Html::link(ChatConfig::playerLink(id, name), Html::plain(name), QualityColors::ROSE_RED);
}

// Ends a line, or turns the direction of what follows.
bool isUnseen(char16_t c) {
    return c < ' ' || (c >= 0x7F && c < 0xA0) || c == 0x2028 || c == 0x2029 || (c >= 0x202A && c <= 0x202E) ||
           (c >= 0x2066 && c <= 0x2069);
}

// Of any width.
bool isBlank(char16_t c) {
    return c == ' ' || c == 0xA0 || c == 0x1680 || (c >= 0x2000 && c <= 0x200B) || c == 0x202F || c == 0x205F ||
           c == 0x2800 || c == 0x3000 || c == 0x3164;
}

} // namespace

ChatConfig::Link ChatConfig::parseLinkInfo(const std::string& payload) {
    std::vector<std::string> fields = split(payload, SPERATOR);
    Link link;
    link.type = toInt(replaceFirst(fields[0], "event:", ""));
    fields.resize(std::max<size_t>(fields.size(), 4));
    link.id = fields[1];
    if (link.type == CHAR_INFO || link.type == PANEL_OPEN) {
        link.name = fields[2];
        link.color = QualityColors::YELLOW;
    } else if (link.type == ITEM_INFO) {
        link.name = fields[3];
        link.color = QualityColors::getColorByType(toInt(fields[2]));
    }
    return link;
}

std::string ChatConfig::formatLinkForClient(const std::string& text) {
    std::string html;
    size_t done = 0; // up to here the text stands in `html`
    for (size_t begin = 0; (begin = text.find(LINK, begin)) != std::string::npos;) {
        const size_t end = text.find_first_of("]\n", begin);
        if (end == std::string::npos)
            break;
        if (text[end] == ']') {
            // What players have typed arrives escaped, and a ";" of that would part fields.
            const std::string payload = Html::textOf(replaceAll(text.substr(begin, end - begin), LINK, ""));
            if (const Link link = parseLinkInfo(payload); !link.name.empty()) {
                html.append(text, done, begin - done);
                html += Html::link(payload, Html::plain(StringUtil::getPlayerName(link.name)), link.color);
                done = end + 1;
            }
        }
        begin = end + 1;
    }
    return html.append(text, done);
}

std::string ChatConfig::formatLinkForServer(const std::string& text) {
    return Html::plain(replaceAll(text, LINK, "[ l "));
}

std::string ChatConfig::oneLine(const std::string& text) {
    constexpr int MOST_LETTERS = 500;
    std::u16string line = toUtf16(textPart(text, 0, MOST_LETTERS));
    std::ranges::replace_if(line, isUnseen, u' ');
    const auto repeated = std::ranges::unique(line, [](char16_t a, char16_t b) { return isBlank(a) && isBlank(b); });
    line.erase(repeated.begin(), repeated.end());
    return toUtf8(line);
}

std::string ChatConfig::playerLink(const Long64& roleId, const std::string& name) {
    return join({std::to_string(CHAR_INFO), roleId.toHexString(), name}, SPERATOR);
}

std::string ChatConfig::getChatName(const Message& message, const Long64& ownRoleId) {
    const std::string you = ResourceStore::getLang("you");
    const bool isOwn = Long64::compare(message.fromRoleId, ownRoleId);
    std::string who = isOwn ? you : nameLink(message.fromRoleId, message.fromRoleName);
    if (message.scope == CHANNEL_PRIVATE)
        who += ResourceStore::getLang("to") + (isOwn ? nameLink(message.toRoleId, message.toRoleName) : you);
    return who + ResourceStore::getLang("say");
}
