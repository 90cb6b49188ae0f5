#pragma once
#include "runtime/text/RichText.h"

struct _PangoContext;

// The fonts that all texts are shown in, whatever name a format gives: Open Sans, and WenQuanYi Micro Hei for Chinese.
// Other installed fonts stand in for characters that neither has. What the user prefers elsewhere has no say, so that
// texts have the same width on every machine.
namespace Fonts {

// What Pango needs to find the glyphs of a text in this style. It holds until the next call.
_PangoContext* contextFor(const TextStyle& style);

// How far letters of a size reach above and below their baseline. It is the same for all glyphs, so that one Chinese
// name does not push the lines apart.
double ascent(int size);
double descent(int size);

} // namespace Fonts
