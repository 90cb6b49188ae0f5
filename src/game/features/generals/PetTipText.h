#pragma once
#include <string>

class BaseTextField;
struct HireablePetRecord;
struct PetInfoRecord;

// The grade of a general's quality. One of the player's own has the quality of today, however old his record is.
int petQuality(const PetInfoRecord& pet);
int petQuality(const HireablePetRecord& pet);

// A general's name in the colour of his quality.
std::string petNameText(const PetInfoRecord& pet, int size);
std::string petNameText(const std::string& name, int quality, int size);
// Writes the name below a cell, in its middle. A long name has smaller letters, and ends in "…" where it is still too
// wide.
void showPetName(BaseTextField& field, const std::string& name, int quality, int size, double cellWidth,
                 double mostWidth);

// What a general's head tells when it is held: his name, level, skills and strength as they are now. Empty until the
// server has sent his properties; a tooltip shows nothing then.
std::string petTipText(const PetInfoRecord* pet);
