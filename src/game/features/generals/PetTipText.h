#pragma once
#include <string>

struct PetInfoRecord;

// A general's name in the colour of his quality.
std::string petNameText(const PetInfoRecord& pet, int size);

// What holding a general's head tells: his name, level, skills and strength as they are now. Empty until the server has
// told of him; a tooltip shows nothing then.
std::string petTipText(const PetInfoRecord* pet);
