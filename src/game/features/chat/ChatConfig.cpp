#include "game/features/chat/ChatConfig.h"

#include "core/res/ResourceStore.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

#include <algorithm>

namespace {

constexpr const char* LINK = "[l ";
constexpr int MOST_LETTERS = 500; // more than anybody can type

std::string nameLink(const Long64& id, const std::string& name) {
    return Html::link(ChatConfig::playerLink(id, name), Html::plain(name), QualityColors::ROSE_RED);
}

// Ends a line, or turns the direction of what follows.
bool isUnseen(char16_t c) {
    return c < ' ' || (c >= 0x7F && c < 0xA0) || c == 0x2028 || c == 0x2029 || (c >= 0x202A && c <= 0x202E) ||
           (c >= 0x2066 && c <= 0x2069);
}

// A blank of any width, and the fillers that look like one.
bool isBlank(char16_t c) {
    return c == ' ' || c == 0xA0 || c == 0x115F || c == 0x1160 || c == 0x1680 || (c >= 0x2000 && c <= 0x200B) ||
           c == 0x202F || c == 0x205F || c == 0x2800 || c == 0x3000 || c == 0x3164 || c == 0xFFA0;
}

constexpr char16_t TAG = 0xDB40; // the first half of the letters from 0xE0000 on, none of which can be seen

// Joins, parts or varies the letters beside it, and takes no room itself.
bool hasNoWidth(char16_t c) {
    return c == 0xAD || c == 0x34F || c == 0x61C || c == 0x17B4 || c == 0x17B5 || (c >= 0x180B && c <= 0x180F) ||
           (c >= 0x200C && c <= 0x200F) || (c >= 0x2060 && c <= 0x206F) || (c >= 0xFE00 && c <= 0xFE0F) ||
           c == 0xFEFF || (c >= 0xFFF0 && c <= 0xFFF8) || c == TAG;
}

// A link of the server in a text, or what stands between two of them.
struct Piece {
    std::string text;
    std::string payload{}; // empty unless it is a link
};

// What only looks like a link is text.
std::vector<Piece> piecesOf(const std::string& text) {
    std::vector<Piece> pieces;
    size_t done = 0; // up to here the text stands in the pieces
    for (size_t begin = 0; (begin = text.find(LINK, begin)) != std::string::npos;) {
        const size_t end = text.find_first_of("]\n", begin);
        if (end == std::string::npos)
            break;
        if (text[end] == ']') {
            // What players have typed arrives escaped, and a ";" of that would part fields.
            const std::string payload = Html::textOf(replaceAll(text.substr(begin, end - begin), LINK, ""));
            if (!ChatConfig::parseLinkInfo(payload).name.empty()) {
                pieces.push_back({text.substr(done, begin - done)});
                pieces.push_back({text.substr(begin, end + 1 - begin), payload});
                done = end + 1;
            }
        }
        begin = end + 1;
    }
    pieces.push_back({text.substr(done)});
    return pieces;
}

std::string linkTo(const std::string& payload) {
    const ChatConfig::Link link = ChatConfig::parseLinkInfo(payload);
    const std::string name = ChatConfig::oneLine(StringUtil::getPlayerName(link.name));
    return Html::link(payload, Html::plain(name), link.color);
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
    for (const Piece& piece : piecesOf(text))
        html += piece.payload.empty() ? piece.text : linkTo(piece.payload);
    return html;
}

std::string ChatConfig::formatTyped(const std::string& text) {
    std::string html;
    int room = MOST_LETTERS;
    for (const Piece& piece : piecesOf(text)) {
        const std::string words = piece.payload.empty() ? oneLine(Html::textOf(piece.text)) : "";
        html += piece.payload.empty() ? Html::plain(textPart(words, 0, room)) : linkTo(piece.payload);
        room -= textLength(words) + textLength(piece.payload);
        if (room <= 0)
            break;
    }
    return html;
}

std::string ChatConfig::formatLinkForServer(const std::string& text) {
    return Html::plain(replaceAll(oneLine(text), LINK, "[ l "));
}

std::string ChatConfig::oneLine(const std::string& text) {
    std::u16string line = toUtf16(textPart(text, 0, MOST_LETTERS));
    std::ranges::replace_if(line, isUnseen, u' ');
    bool followsBlank = false;
    char16_t before = 0;
    std::erase_if(line, [&](char16_t c) {
        const bool hasWidth = std::exchange(before, c) != TAG && !hasNoWidth(c);
        if (isBlank(c))
            return std::exchange(followsBlank, true);
        followsBlank = followsBlank && !hasWidth;
        return false;
    });
    return toUtf8(line);
}

bool ChatConfig::isSpeaker(const std::string& payload, const std::string& line) {
    const std::string link = Html::link(payload, "", QualityColors::ROSE_RED);
    const size_t first = line.find("<a ");
    return first != std::string::npos && line.substr(first).starts_with(link.substr(0, link.find("</u>")));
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
