/*
 * Gathers the texts, styles and tutorial markup of many sources and writes each sort out as one
 * XML document. The reading methods check a piece, and texts and styles go through one shared step
 * that refuses contradictions. Both are kept sorted by name, so their output does not depend on
 * the order of reading, while tutorial pieces stay in the order in which they came. Bad input ends
 * in a DataError that begins with its place.
 */
#include "demo/artist/Joining.h"

#include "demo/artist/Recipes.h"
#include "runtime/base/Bytes.h"
#include "runtime/base/Text.h"
#include "runtime/files/Xml.h"

namespace {

const std::string HEAD = "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n";

bool isName(const std::string& name) { // of an XML element
    // Keys become element names in texts(), so a first character that XML forbids there, such as a
    // digit, is refused too.
    return !name.empty() &&
           name.find_first_not_of("abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789._-") ==
               std::string::npos &&
           std::string("0123456789.-").find(name[0]) == std::string::npos;
}

// "picture:x,y,width,height" is the only value with a colon that the client can read.
bool isReadable(const std::string& value) {
    const std::vector<std::string> parts = split(value, ":");
    return parts.size() == 1 || (parts.size() == 2 && split(parts[1], ",").size() == 4);
}

// "\n" is a line's end and "\_" a blank that would get lost at the end of a text.
std::string unescaped(const std::string& text) {
    return replaceAll(replaceAll(text, "\\n", "\n"), "\\_", " ");
}

} // namespace

void Joining::add(std::map<std::string, Entry>& entries, const std::string& name, Entry entry) {
    // An entry that is already there stays as it is, so the same content may come twice and the
    // message names the place that had it first.
    const auto [there, isNew] = entries.emplace(name, entry);
    if (!isNew && there->second.content != entry.content)
        throw DataError(entry.place + ": \"" + name + "\" is something else in " + there->second.place);
}

void Joining::readTexts(const std::string& text, const std::string& place) {
    int number = 0;
    for (const std::string& line : split(text, "\n")) {
        // Counted before the skip below, so that comment lines have their number too.
        const std::string here = place + ":" + std::to_string(++number);
        if (trim(line).empty() || line[0] == '#')
            continue;
        // Only a brace before the first "=" makes a list; one in the text itself does not.
        const bool isList = hasPart(line.substr(0, line.find('=')), "{");
        for (const std::string& one : isList ? unfolded(line) : std::vector{line}) {
            const size_t equals = one.find('=');
            const std::string key = trim(one.substr(0, equals));
            if (equals == std::string::npos || !isName(key))
                throw DataError(here + ": a text is written \"key = text\"");
            // Trimmed first and unescaped afterwards: "a = Hi\_" keeps its last blank, and "a = b
            // = c" gives "a" the text "b = c".
            add(texts_, key, {unescaped(trim(one.substr(equals + 1))), here});
        }
    }
}

void Joining::readLayout(const std::string& markup, const std::string& place) {
    Xml styles;
    try {
        // The added root lets the markup hold several elements side by side.
        styles = Xml::parse("<styles>" + markup + "</styles>");
    } catch (const DataError& error) {
        throw DataError(place + ": " + error.what());
    }
    for (const Xml& style : styles.children()) {
        std::string content;
        for (const auto& [name, value] : style.attributes()) {
            if (!isReadable(value))
                throw DataError(place + ": " + style.name() + " has a " + name + " that nobody can read");
            content += " " + name + "=\"" + escapeMarkup(value) + "\"";
        }
        add(styles_, style.name(), {content, place});
    }
}

void Joining::readTutorial(const std::string& markup, const std::string& place) {
    try {
        // Parsed only as a check: the markup is added as it was written, and not at all if this
        // throws.
        Xml::parse("<tutor>" + markup + "</tutor>");
    } catch (const DataError& error) {
        throw DataError(place + ": " + error.what());
    }
    tutorial_ += markup;
}

// Plain texts are read from the attribute and rich ones from the content, so both are there for everybody.
std::string Joining::texts() const {
    std::string file = HEAD + "<lang>\n";
    for (const auto& [key, entry] : texts_) {
        const std::string text = escapeMarkup(entry.content);
        // XML readers turn a bare line break in an attribute into a blank, hence the "&#10;". It
        // is put in after escaping, which would otherwise spoil its "&".
        file += "<" + key + " text=\"" + replaceAll(text, "\n", "&#10;") + "\">" + text + "</" + key + ">\n";
    }
    return file + "</lang>\n";
}

std::string Joining::layout() const {
    std::string file = HEAD + "<styles>\n<defaultSkin>\n";
    for (const auto& [name, entry] : styles_)
        file += "<" + name + entry.content + "/>\n";
    return file + "</defaultSkin>\n</styles>\n";
}

std::string Joining::tutorial() const {
    return HEAD + "<tutor>\n" + tutorial_ + "</tutor>\n";
}

namespace {

template <class Entries> bool hasName(const Entries& entries, const std::string& name) {
    // Names with the same beginning stand together in a sorted map, so the first one not before
    // `name` decides: "shop_" passes over "shop" and finds "shop_buy".
    const auto similar = entries.lower_bound(name);
    return similar != entries.end() &&
           (similar->first == name || (name.ends_with("_") && similar->first.starts_with(name)));
}

} // namespace

bool Joining::hasText(const std::string& name) const {
    return hasName(texts_, name);
}

bool Joining::hasStyle(const std::string& name) const {
    return hasName(styles_, name);
}
