#pragma once
#include "game/frame/NotBuilt.h"

class PetTrainController : public UnbuiltController {};
