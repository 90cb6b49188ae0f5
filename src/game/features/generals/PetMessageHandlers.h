#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(PetMessageHandlers, GC_PET_LIST, GC_PET_INFO, GC_HIREABLE_PET_LIST, GC_PET_REMOVED,
                 GC_HIRE_PET_SUCCESS, GC_ROLE_PET_DETAILS);
