#pragma once
#include "game/frame/NotBuilt.h"

class WebBrowserPanel : public UnbuiltView {};
