#pragma once
#include "demo/artist/Recipes.h"
#include "runtime/base/Bytes.h"

#include <map>
#include <string>
#include <vector>

// Draws recipes on all cores, and only those that it has never drawn before: what is made is kept under a name made of
// all that decides how it looks.
class Workshop {
public:
    // `stamps` change with the program that draws: "" for all recipes, the others for those with a layer of that kind.
    // `shelf` is the folder where pictures are kept.
    using Stamps = std::map<std::string, std::string>;
    Workshop(const Recipes& recipes, Stamps stamps, std::string shelf);

    // Draws what is missing of these. Complains about all that cannot be drawn, and then throws DataError.
    void draw(const std::vector<Recipe>& wanted);
    int drawn() const { return drawn_; }
    bool isDrawn(const Recipe& recipe) const;

    // What the recipe became: a file in its own format, or a skin pack with only this picture.
    Bytes result(const Recipe& recipe) const;

private:
    std::string fileOf(const Recipe& recipe) const;
    Bytes make(const Recipe& recipe) const;

    const Recipes& recipes_;
    Stamps stamps_;
    std::string shelf_;
    int drawn_ = 0;
};
