/*
 * Answers the GET requests of one HTTP connection. Bytes gather in receive until a blank line ends
 * a head; serve takes the head apart, gets the answer from a page or the pack and narrows it to
 * the range asked for. Only then does the manner of the path decide what is sent, so a page's
 * content is made, and the path counted as served, even when the client is refused or hears
 * nothing.
 */
#include "demo/server/DemoVisit.h"

#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

namespace {

// What any page turns into where a network wants its guests to log in first.
constexpr const char* FOREIGN_PAGE =
    "<html><head><title>Hotel</title></head><body><p>Your room number?</p></body></html>";

// Splits before it unescapes, so an escaped "&" or "=" stays part of its value. "a=1&b" gives "1"
// for a and an empty text for b; of equal names the last one counts.
DemoPage::Query readQuery(const std::string& text) {
    DemoPage::Query query;
    for (const std::string& pair : split(text, "&")) {
        const size_t end = std::min(pair.find('='), pair.size());
        query[unescapeUrl(pair.substr(0, end))] = unescapeUrl(pair.substr(std::min(end + 1, pair.size())));
    }
    return query;
}

// The bytes of a "Range: bytes=100-199" or "bytes=100-", or nothing.
std::optional<std::pair<size_t, size_t>> readRange(const std::string& head, size_t size) {
    // The line break in front makes it match only at the beginning of a header line.
    const std::string name = "\r\nrange: bytes=";
    const size_t found = lowerCase(head).find(name);
    if (found == std::string::npos)
        return {};
    // The search for the end starts behind the line break that the name itself begins with.
    const std::string range = head.substr(found + name.size(), head.find('\r', found + 2) - found - name.size());
    const size_t first = size_t(std::max(0, toInt(range.substr(0, range.find('-')))));
    const std::string end = range.substr(std::min(range.find('-') + 1, range.size()));
    // The last byte is included and kept within the body: of 150 bytes, "100-199" and "100-" both
    // give 100 to 149.
    const size_t last = end.empty() ? size - 1 : std::min(size_t(std::max(0, toInt(end))), size - 1);
    // With an empty body, size - 1 has wrapped round to a huge number, so the first test alone
    // would not do. Without a range the whole body is sent.
    if (first > last || size == 0)
        return {};
    return std::pair(first, last);
}

} // namespace

DemoVisit::DemoVisit(DemoServer& server, const Ref<DemoConnection>& connection)
    : server_(server), connection_(connection) {
    connection_->received = {this, &DemoVisit::receive};
}

void DemoVisit::receive(ByteView bytes) {
    unread_ += textOf(bytes);
    for (size_t end; (end = unread_.find("\r\n\r\n")) != std::string::npos;) {
        // Keeps the line break of the last header, by which readRange finds the end of its value.
        const std::string head = unread_.substr(0, end + 2);
        unread_.erase(0, end + 4);
        serve(head);
    }
}

void DemoVisit::serve(const std::string& head) {
    const std::vector<std::string> words = split(head.substr(0, head.find("\r\n")), " ");
    if (words.size() != 3 || words[0] != "GET" || words[1][0] != '/')
        return send({.status = 400, .body = "only GET is understood here"});
    // Without a "?" the mark is the end of the text and the query is empty. In "/register?a=1" it
    // is 9, which leaves the 8 letters of "register".
    const size_t mark = std::min(words[1].find('?'), words[1].size());
    const std::string path = unescapeUrl(words[1].substr(1, mark - 1));
    const DemoPage::Query query = readQuery(words[1].substr(std::min(mark + 1, words[1].size())));

    Answer answer = answerTo(path, query);
    // Has to come before the range, which turns 200 into 206.
    if (answer.status == 200)
        server_.served.insert(path);
    if (const auto range = readRange(head, answer.body.size()); range && answer.status == 200) {
        const auto [first, last] = *range;
        answer.range = "Content-Range: bytes " + std::to_string(first) + "-" + std::to_string(last) + "/" +
                       std::to_string(answer.body.size()) + "\r\n";
        answer.body = answer.body.substr(first, last + 1 - first);
        answer.status = 206;
    }

    switch (server_.mannerAt(path)) {
    case DemoManner::GOOD:
        return send(answer);
    case DemoManner::SLOW:
        // The answer is already made and copied here; only the sending waits.
        return server_.later({this, [this, answer] { send(answer); }});
    case DemoManner::REFUSES:
        return send({.status = 503, .body = "not now"});
    case DemoManner::CLOSES:
        return connection_->close();
    case DemoManner::SILENT:
        return;
    case DemoManner::GARBLES:
        return send({.body = FOREIGN_PAGE});
    }
}

DemoVisit::Answer DemoVisit::answerTo(const std::string& path, const DemoPage::Query& query) const {
    // A page goes before a file of the same path.
    if (const DemoPage::Content* content = DemoPage::find(path))
        return {.body = (*content)(server_, query)};
    // A path with ".." could lead out of the pack, so it gets the same 404 as a missing file.
    const bool isInside = path.find("..") == std::string::npos;
    const std::optional<Bytes> file = isInside ? server_.file(path) : std::nullopt;
    if (!file)
        return {.status = 404, .body = "there is no such file"};
    return {.body = textOf(*file)};
}

void DemoVisit::send(const Answer& answer) {
    // The connection stays open after an answer, so the client needs the length to know where the
    // body ends. The range is either empty or a whole line with its own line break.
    connection_->send(bytesOf("HTTP/1.1 " + std::to_string(answer.status) + " -\r\n" + answer.range +
                              "Content-Length: " + std::to_string(answer.body.size()) + "\r\n\r\n"));
    connection_->send(bytesOf(answer.body));
}
