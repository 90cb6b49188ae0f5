/*
 * Finds the drawing function for the word that names a layer, through one table that all callers
 * share.
 */
#include "demo/artist/Kinds.h"

const std::map<std::string, Kind>& kinds() {
    // Filled at the first call and kept until the program ends, so the returned reference stays
    // valid. A new kind needs a line here besides its declaration; a word listed twice would count
    // once, without any message.
    static const std::map<std::string, Kind> all{
        {"band", Frames::band},
        {"bar", Frames::bar},
        {"bead", Marks::bead},
        {"border", Frames::border},
        {"building", Buildings::building},
        {"box", Buttons::box},
        {"button", Buttons::button},
        {"cell", Frames::cell},
        {"chart", Landscapes::chart},
        {"coin", Marks::coin},
        {"creature", Beasts::creature},
        {"divider", Frames::divider},
        {"face", Faces::face},
        {"fill", Marks::fill},
        {"highlight", Frames::highlight},
        {"inset", Frames::inset},
        {"land", Landscapes::land},
        {"panel", Frames::panel},
        {"pond", Gardens::pond},
        {"portrait", Figures::portrait},
        {"round", Buttons::round},
        {"scroll", Frames::scroll},
        {"seal", Marks::seal},
        {"shade", Marks::shade},
        {"symbol", Marks::symbol},
        {"tab", Buttons::tab},
        {"text", Marks::text},
        {"tip", Frames::tip},
        {"tree", Gardens::tree},
        {"window", Frames::window},
    };
    return all;
}
