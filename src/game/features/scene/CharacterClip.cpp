/*
 * Loads a figure, with a default picture in place until its animation has come.
 */
#include "game/features/scene/CharacterClip.h"

#include "core/config/ResourcePaths.h"
#include "core/load/LoadPaths.h"
#include "core/res/ResourceStore.h"

bool CharacterClip::load(const std::string& name, int) {
    if (!FrameAnimation::load(ResourcePaths::getCharPath(name), LoadConstants::CHAR_PRIORITY))
        return false;
    if (aniData && aniData->resPath == resPath())
        return true; // it was there already
    aniData = nullptr;
    frameBitmap->setPicture(ResourceStore::getImgData("main_default"));
    // The picture's bottom edge lies on the origin. At a width of 100, dir 1 gives x -50, dir -1
    // gives 50.
    frameBitmap->setPosition(-dir() * frameBitmap->width() / 2, -frameBitmap->height());
    return true;
}
