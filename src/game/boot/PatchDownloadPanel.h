#pragma once
#include "game/frame/NotBuilt.h"

class PatchDownloadPanel : public UnbuiltView {};
