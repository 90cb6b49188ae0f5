#pragma once
#include "demo/artist/Recipes.h"
#include "runtime/base/Bytes.h"

#include <string>
#include <vector>

// Draws recipes on all cores, and only those that it has never drawn before: what is made is kept under a name made of
// all that decides how it looks.
class Workshop {
public:
    // `stamp` changes with the program that draws, `shelf` is the folder where pictures are kept.
    Workshop(const Recipes& recipes, std::string stamp, std::string shelf);

    // Draws what is missing of these. Complains about all that cannot be drawn, and then throws DataError.
    void draw(const std::vector<Recipe>& wanted);
    int drawn() const { return drawn_; }

    // What the recipe became: a file in its own format, or a skin pack with only this picture.
    Bytes result(const Recipe& recipe) const;

private:
    std::string fileOf(const Recipe& recipe) const;
    Bytes make(const Recipe& recipe) const;

    const Recipes& recipes_;
    std::string stamp_;
    std::string shelf_;
    int drawn_ = 0;
};
