#pragma once
#include "demo/artist/Recipes.h"
#include "demo/artist/Words.h"

// One stroke, blow or breath.
struct Note {
    double at = 0;      // seconds from the beginning
    double seconds = 0; // as written; a string or bell rings on
    double pitch = 0;   // in semitones; 69 has 440 Hz
    double from = 0;    // where it slides from, or its own pitch
    double force = 1;
    bool rolls = false; // many strokes in place of one
};

// Music or an effect, written as demo/resources/README.md explains.
struct Score {
    explicit Score(const std::vector<std::string>& lines); // throws DataError

    Words manner;                                     // settings of the whole
    std::map<std::string, std::vector<Note>> players; // what each of them plays: "zither volume=0.7", for Words
    double seconds = 0;                               // without what rings on
};

// A recipe for each sound in a file. Its layers are the lines of its score.
std::vector<Recipe> soundsOf(const std::string& text, const std::string& place);
