/*
 * Keeps one Pango context for the whole program and writes the size, weight and slant of the
 * wanted style into it at each request. Fontconfig gets its rules from the text below rather than
 * from the system's configuration, and the font map is bound to those rules before the context is
 * made from it. Line heights come from the size alone; no font is asked.
 */
#include "runtime/text/Fonts.h"

#include <cmath>
#include <fontconfig/fontconfig.h>
#include <pango/pangocairo.h>
#include <pango/pangofc-fontmap.h>

namespace {

constexpr char FAMILIES[] = "Open Sans,WenQuanYi Micro Hei";

// Where fonts are found, and how one without a bold face becomes bold.
constexpr char CONFIGURATION[] = R"(<fontconfig>
    <dir>/usr/share/fonts</dir>
    <dir>/usr/local/share/fonts</dir>
    <dir prefix="xdg">fonts</dir>
    <cachedir>/var/cache/fontconfig</cachedir>
    <cachedir prefix="xdg">fontconfig</cachedir>
    <match target="font">
        <test name="weight" compare="less_eq"><const>medium</const></test>
        <test target="pattern" name="weight" compare="more_eq"><const>bold</const></test>
        <edit name="embolden" mode="assign"><bool>true</bool></edit>
    </match>
</fontconfig>)";

PangoContext* makeContext() {
    // Starts empty, so the folders and the bold rule above are all that it knows.
    FcConfig* configuration = FcConfigCreate();
    FcConfigParseAndLoadFromMemory(configuration, reinterpret_cast<const FcChar8*>(CONFIGURATION), FcTrue);
    FcConfigBuildFonts(configuration);
    PangoFontMap* fonts = pango_cairo_font_map_new_for_font_type(CAIRO_FONT_TYPE_FT);
    pango_fc_font_map_set_config(PANGO_FC_FONT_MAP(fonts), configuration);
    FcConfigDestroy(configuration); // the map has its own reference

    PangoContext* context = pango_font_map_create_context(fonts);
    g_object_unref(fonts);
    pango_context_set_language(context, pango_language_from_string("zh-cn"));
    // Glyphs may stand at fractions of a pixel; with hinting off too, widths do not snap to whole
    // pixels.
    pango_context_set_round_glyph_positions(context, false);
    cairo_font_options_t* options = cairo_font_options_create();
    cairo_font_options_set_hint_style(options, CAIRO_HINT_STYLE_NONE);
    cairo_font_options_set_hint_metrics(options, CAIRO_HINT_METRICS_OFF);
    pango_cairo_context_set_font_options(context, options);
    cairo_font_options_destroy(options);
    return context;
}

} // namespace

PangoContext* Fonts::contextFor(const TextStyle& style) {
    static PangoContext* const context = makeContext();
    static PangoFontDescription* const font = pango_font_description_from_string(FAMILIES);
    // Absolute sizes are pixels rather than points, counted in 1024ths: 12 becomes 12288.
    pango_font_description_set_absolute_size(font, style.format.size * double(PANGO_SCALE));
    pango_font_description_set_weight(font, style.format.bold ? PANGO_WEIGHT_BOLD : PANGO_WEIGHT_NORMAL);
    pango_font_description_set_style(font, style.italic ? PANGO_STYLE_ITALIC : PANGO_STYLE_NORMAL);
    pango_context_set_font_description(context, font);
    return context;
}

double Fonts::ascent(int size) {
    return size;
}

double Fonts::descent(int size) {
    // Rounded to whole pixels: size 12 gives 2.52 and so 3, size 20 gives 4.2 and so 4.
    return std::round(size * 0.21);
}
