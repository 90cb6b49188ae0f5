#pragma once

class Bitmap;
class Sprite;

// Landscapes are painted for usual screens. Where the window is larger than one that stands in its middle, its mirror
// images go on around it, drawn by its parent below all children. What the parent had drawn itself stays below them.
void drawMirroredSides(Sprite& parent, const Bitmap& landscape);
