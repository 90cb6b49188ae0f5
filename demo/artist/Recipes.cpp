/*
 * Turns the text of recipe files into a list of pictures to draw and a map of named symbols. A
 * recipe is gathered from its first line and the indented lines after it, and is finished when the
 * next unindented line or the end of the text comes. Then its brace lists are unfolded, its calls
 * are filled in, and each resulting line is cut into name, size and layers. Symbols take their
 * parts from indented lines and may copy those of symbols read before. They stay from one text to
 * the next, so the order of reading matters.
 */
#include "demo/artist/Recipes.h"

#include "demo/artist/Words.h"
#include "runtime/base/Bytes.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

#include <algorithm>

namespace {

// The entries of "{a,b,c}" or "{1..9}"; with "{01..12}" they all have two digits.
std::vector<std::string> entriesOf(const std::string& list) {
    const size_t dots = list.find("..");
    if (dots == std::string::npos)
        return split(list, ",");
    const std::string first = list.substr(0, dots);
    std::vector<std::string> entries;
    // Both ends count: "1..3" gives 1, 2 and 3.
    for (int i = toInt(first); i <= toInt(list.substr(dots + 2)); ++i) {
        std::string number = std::to_string(i);
        // Zeros fill up to the width of the first number. The maximum keeps the unsigned
        // subtraction from wrapping when a number is wider than that, as 100 is in "08..100".
        if (first.size() > 1 && first[0] == '0')
            number.insert(0, std::max<size_t>(first.size(), number.size()) - number.size(), '0');
        entries.push_back(number);
    }
    return entries;
}

// Splits at " + ", but not inside quotes.
std::vector<std::string> layersOf(const std::string& line) {
    std::vector<std::string> layers(1);
    bool quoted = false;
    for (size_t i = 0; i < line.size(); ++i) {
        quoted ^= line[i] == '"';
        if (!quoted && line.compare(i, 3, " + ") == 0) {
            layers.emplace_back();
            // The loop's own step passes the third character of " + ".
            i += 2;
        } else {
            layers.back() += line[i];
        }
    }
    for (std::string& layer : layers)
        layer = trim(layer);
    return layers;
}

// A remark inside a line needs a blank on both sides of its #, so a colour such as skin=#ebbc93
// stays. Without a remark, find gives npos and the whole line is kept.
std::string withoutRemark(const std::string& line) {
    if (line.starts_with("#"))
        return "";
    size_t remark = line.find(" # ");
    return trim(line.substr(0, remark));
}

// Cuts "flag 64x32 red + gold" into the name flag, the size 64 by 32 and the layers red and gold.
Recipe recipeOf(const std::string& line) {
    Recipe recipe;
    size_t blank = line.find(' ');
    recipe.name = line.substr(0, blank);
    std::string rest = blank == std::string::npos ? "" : trim(line.substr(blank));
    const std::string size = rest.substr(0, rest.find(' '));
    const size_t times = size.find('x');
    // Only a number on each side of the x makes a size. Otherwise the word stays in the first
    // layer, and width and height stay 0.
    if (times != std::string::npos && isNumber(size.substr(0, times)) && isNumber(size.substr(times + 1))) {
        recipe.width = toInt(size.substr(0, times));
        recipe.height = toInt(size.substr(times + 1));
        rest = trim(rest.substr(size.size()));
    }
    if (rest.empty())
        throw DataError("\"" + line + "\" does not say what to draw");
    recipe.layers = layersOf(rest);
    return recipe;
}

// Cuts "gold turn=45 M10 10" into the words "gold turn=45" and the outline "M10 10". A capital in
// the middle of a word does not start the outline.
SymbolPart partOf(const std::string& line) {
    // The outline begins with its first command, the only word that begins with a capital.
    size_t begin = 0;
    while (begin < line.size() && !(line[begin] >= 'A' && line[begin] <= 'Z' && (begin == 0 || line[begin - 1] == ' ')))
        ++begin;
    if (begin == line.size())
        throw DataError("\"" + line + "\" has no outline");
    return {trim(line.substr(0, begin)), trim(line.substr(begin))};
}

} // namespace

// Builds all the lines side by side, adding to each the text before a list and then its own entry.
// "a{1,2} b{x,y}" grows from "a1" and "a2" to "a1 bx" and "a2 by".
std::vector<std::string> unfolded(const std::string& line) {
    std::vector<std::string> lines;
    size_t end = 0; // of the last list
    for (size_t begin = line.find('{'); begin != std::string::npos; begin = line.find('{', begin + 1)) {
        const size_t close = line.find('}', begin);
        if (close == std::string::npos)
            throw DataError("a \"{\" has no \"}\"");
        const std::string list = line.substr(begin + 1, close - begin - 1);
        // Since end does not move here, these braces are copied later as ordinary text.
        if (!hasPart(list, ",") && !hasPart(list, ".."))
            continue;
        const std::vector<std::string> entries = entriesOf(list);
        if (lines.empty())
            lines.resize(entries.size());
        if (lines.size() != entries.size())
            throw DataError("the lists in braces are not equally long");
        for (size_t i = 0; i < lines.size(); ++i)
            lines[i] += line.substr(end, begin - end) + entries[i];
        end = close + 1;
    }
    if (lines.empty())
        return {line};
    for (std::string& unfoldedLine : lines)
        unfoldedLine += line.substr(end);
    return lines;
}

std::string Recipe::written() const {
    return std::to_string(width) + "x" + std::to_string(height) + " " + join(layers, " + ");
}

// All parts of other symbols, which stand further up: "like head body". "redsilk=jade" gives them another material.
void Recipes::addParts(Symbol& symbol, const std::vector<std::string>& words) const {
    // Changes apply from here on, so parts the symbol already had keep their material.
    const size_t before = symbol.size();
    for (const std::string& name : words) {
        if (hasPart(name, "="))
            continue;
        const auto other = symbols.find(name);
        // The symbol itself is refused too, because inserting a vector's own elements into it
        // would invalidate the range being read.
        if (other == symbols.end() || &other->second == &symbol)
            throw DataError("there is no symbol \"" + name + "\" above");
        symbol.insert(symbol.end(), other->second.begin(), other->second.end());
    }
    // Runs after all the copying, so a change may stand before or after the names in the line. It
    // replaces the beginning of a part's words: "redsilk=jade" makes "jade turn=45" of "redsilk
    // turn=45". Later changes see what earlier ones wrote.
    for (const std::string& change : words)
        if (const size_t equals = change.find('='); equals != std::string::npos)
            for (size_t i = before; i < symbol.size(); ++i)
                if (std::string& part = symbol[i].words; part.starts_with(change.substr(0, equals)))
                    part.replace(0, equals, change.substr(equals + 1));
}

// The pack and the calls hold for this text alone, while recipes and symbols add to what earlier
// texts gave. When it throws, what was read before the bad line stays.
void Recipes::read(const std::string& text, const std::string& place) {
    std::string into;
    Symbol* symbol = nullptr;
    std::string forAllParts;
    std::string recipe; // may go on in indented lines
    std::map<std::string, std::string> calls;
    int recipeLine = 0, number = 0;
    const auto finishRecipe = [&] {
        if (recipe.empty())
            return;
        if (into.empty())
            throw DataError("no line above says \"into\" which pack the pictures go");
        // A recipe is finished while a later line is being read, so the number goes back to the
        // recipe's first line in case something below throws.
        const int reading = std::exchange(number, recipeLine); // which line a complaint names
        for (std::string& one : unfolded(recipe)) {
            const std::string name = one.substr(0, one.find(' '));
            // Comes after unfolding, so each line uses its own name: for "heroes/guard", "@*"
            // becomes "@guard". It must also come before the calls are filled in, as they look for
            // the finished "@guard".
            one = replaceAll(one, "@*", "@" + name.substr(name.rfind('/') + 1));
            for (const auto& [call, words] : calls)
                one = replaceAll(one, call, words);
            all.push_back(recipeOf(one));
            all.back().into = into;
            all.back().place = place + ":" + std::to_string(recipeLine);
        }
        recipe.clear();
        number = reading;
    };

    try {
        for (const std::string& whole : split(text + "\n", "\n")) {
            ++number;
            const std::string line = withoutRemark(whole);
            if (line.empty())
                continue;
            if (whole[0] == ' ' || whole[0] == '\t') {
                if (symbol) {
                    const size_t before = symbol->size();
                    if (line.starts_with("like "))
                        addParts(*symbol, wordsOf(line.substr(5)));
                    else
                        symbol->push_back(partOf(line));
                    // Copied parts get these words as well, behind the ones they brought along.
                    for (size_t i = before; i < symbol->size(); ++i)
                        (*symbol)[i].words += forAllParts;
                } else
                    recipe += " " + line;
                continue;
            }
            // Must come before the new line is handled: an "into" or "call" there holds for later
            // recipes, not for the one just ended.
            finishRecipe();
            symbol = nullptr;
            const std::vector<std::string> words = wordsOf(line);
            if (words[0] == "into" && words.size() == 2) {
                into = words[1];
            } else if (words[0] == "call" && words.size() > 2) {
                calls["@" + words[1]] = trim(line.substr(line.find(words[1]) + words[1].size()));
            } else if (words[0] == "symbol" && words.size() >= 2) {
                // A map's elements stay where they are when others are added, so the pointer holds
                // while the indented lines are read. A name used again starts empty, but parts
                // copied from it earlier are unaffected.
                symbol = &symbols[words[1]];
                symbol->clear();
                forAllParts.clear(); // as in "symbol sword turn=45"
                for (size_t i = 2; i < words.size(); ++i)
                    forAllParts += " " + words[i];
            } else {
                recipe = line;
                recipeLine = number;
            }
        }
        // No unindented line follows the last recipe to finish it.
        finishRecipe();
    } catch (const DataError& error) {
        throw DataError(place + ":" + std::to_string(number) + ": " + error.what());
    }
}
