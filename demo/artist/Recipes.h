#pragma once
#include <map>
#include <string>
#include <vector>

// One picture or animation to be made.
struct Recipe {
    std::string into; // the pack or folder, see Recipes
    std::string name;
    int width = 0; // 0 for animations, which find their own size
    int height = 0;
    std::vector<std::string> layers; // from the bottom up, each read by Words
    std::string place;               // "common/pictures.txt:12", for complaints

    std::string written() const; // all that decides how it looks
};

// One material of a symbol and the shapes that are cut from it, in a square of 100 by 100.
struct SymbolPart {
    std::string words; // the paint and its settings
    std::string outline;
};
using Symbol = std::vector<SymbolPart>;

// A line with lists in braces, "{a,b,c}" or "{1..9}", stands for as many lines as the lists have entries; all lists
// step together. Other braces stay.
std::vector<std::string> unfolded(const std::string& line);

// The recipe files of all features. demo/resources/README.md explains how they are written.
class Recipes {
public:
    void read(const std::string& text, const std::string& place); // throws DataError

    std::vector<Recipe> all;
    std::map<std::string, Symbol> symbols;

private:
    void addParts(Symbol& symbol, const std::vector<std::string>& words) const;
};
