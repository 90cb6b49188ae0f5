#pragma once
#include "demo/artist/Paint.h"

#include <set>
#include <string>
#include <vector>

// One layer of a recipe, as a person wrote it: what it is, then words and settings in any order.
//
//   button jade pressed symbol=sword size=30
//
// A word that nobody asks for is a mistake in the recipe, and `finish` says so.
class Words {
public:
    explicit Words(const std::string& text); // "two words" stand in quotes

    const std::string& kind() const { return kind_; }

    bool has(const std::string& word) const;
    std::string text(const std::string& name, const std::string& otherwise = "") const;
    double number(const std::string& name, double otherwise) const;
    Rgb colour(const std::string& name, Rgb otherwise) const; // "#rrggbb"
    Paint paint(const std::string& name, const std::string& otherwise) const;
    // The first plain word that no one has asked for yet: "sword" in "symbol sword gold".
    std::string next(const std::string& otherwise = "") const;
    // The same, when it is the name of a paint.
    Paint nextPaint(const std::string& otherwise) const;

    void finish() const; // throws DataError for the first word that was never asked for

private:
    std::string kind_;
    std::vector<std::string> words_;
    mutable std::set<std::string> asked_;
};

// The words of a line; what stands in double quotes is one.
std::vector<std::string> wordsOf(const std::string& line);
