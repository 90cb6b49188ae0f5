#pragma once
#include "demo/artist/sound/Score.h"
#include "runtime/base/Bytes.h"

// Plays a score in a room, and gives back the MP3 file. Throws DataError for an instrument that nobody has.
Bytes recordingOf(const Score& score);
