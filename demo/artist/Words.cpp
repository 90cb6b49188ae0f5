/*
 * Splits a layer of a recipe into words and hands them out on request. The first word becomes the
 * kind; the rest keep their order and can be asked for as flags, name=value settings, plain words
 * or paints. Each answer found is noted in `asked_`, so `finish` has to come after all questions.
 */
#include "demo/artist/Words.h"

#include "runtime/base/Bytes.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

// A quote only switches `quoted` and is dropped itself, so symbol="two words" gives the one word
// symbol=two words. It also sets `begun`, which lets "" through as an empty word, while runs of
// blanks yield none.
std::vector<std::string> wordsOf(const std::string& line) {
    std::vector<std::string> words;
    std::string word;
    bool quoted = false, begun = false;
    for (const char c : line) {
        if (c == '"') {
            quoted = !quoted;
            begun = true;
        } else if (!quoted && (c == ' ' || c == '\t' || c == '\r')) {
            if (begun)
                words.push_back(word);
            word.clear();
            begun = false;
        } else {
            word += c;
            begun = true;
        }
    }
    if (begun)
        words.push_back(word);
    return words;
}

Words::Words(const std::string& text) : words_(wordsOf(text)) {
    if (words_.empty())
        throw DataError("a layer is empty");
    kind_ = words_.front();
    words_.erase(words_.begin());
}

bool Words::has(const std::string& word) const {
    if (std::find(words_.begin(), words_.end(), word) == words_.end())
        return false;
    asked_.insert(word);
    return true;
}

std::string Words::text(const std::string& name, const std::string& otherwise) const {
    // The first match wins: with size=30 size=40 the answer is 30, and `finish` later rejects
    // size=40.
    for (const std::string& word : words_) {
        if (word.starts_with(name + "=")) {
            asked_.insert(word);
            return word.substr(name.size() + 1);
        }
    }
    return otherwise;
}

double Words::number(const std::string& name, double otherwise) const {
    const std::string value = text(name);
    if (value.empty())
        return otherwise;
    if (!isNumber(value))
        throw DataError("\"" + value + "\" is no number for " + name);
    return toNumber(value);
}

Rgb Words::colour(const std::string& name, Rgb otherwise) const {
    const std::string value = text(name);
    return value.empty() ? otherwise : Paint::named(value).tones[2];
}

Paint Words::paint(const std::string& name, const std::string& otherwise) const {
    return Paint::named(text(name, otherwise));
}

std::string Words::next(const std::string& otherwise) const {
    for (const std::string& word : words_) {
        // `insert` both tests and marks. Where a paint is wanted too, ask `nextPaint` first, since
        // this would hand out jade as well.
        if (word.find('=') == std::string::npos && asked_.insert(word).second)
            return word;
    }
    return otherwise;
}

Paint Words::nextPaint(const std::string& otherwise) const {
    for (const std::string& word : words_) {
        if (!asked_.contains(word) && Paint::isKnown(word)) {
            asked_.insert(word);
            return Paint::named(word);
        }
    }
    return Paint::named(otherwise);
}

void Words::finish() const {
    for (const std::string& word : words_)
        if (!asked_.contains(word))
            throw DataError("\"" + kind_ + "\" does not know \"" + word + "\"");
}
