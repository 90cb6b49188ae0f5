/*
 * Builds the label of a row from category and description, and turns a tap into a call of
 * rowCallback with the entry's id.
 */
#include "game/features/player/GuideEntryRow.h"

#include "game/features/player/PlayerGuideEntryRecord.h"

GuideEntryRow::GuideEntryRow(const PlayerGuideEntryRecord& entry)
    : Button("[" + entry.category + "]: " + entry.desc, "battlevalue_itembg", "battlevalue_itembg") {
    glowOnPress = true;
    // The id is copied into the lambda, because the entry is only a reference and need not outlive
    // the constructor.
    clickCallBack = {this, [this, id = entry.funcId] { rowCallback(id); }};
}
