/*
 * Names the attributes that ResourceStore::getStyle and the widgets look for in a style element.
 * getStyle puts x, y, w and h into fields of the record and stores the others among its values
 * under their own names: col as a whole number, the rest as text or, with a colon, as a picture
 * name with four numbers.
 */
#pragma once

// The attributes that a style of the layout file may have, and some of their values. What an attribute means to a
// widget stands at the widget.
struct LayoutKeys {
    // getStyle takes the first element of this name in a defaultSkin section and still notes the
    // name asked for as missing.
    static constexpr const char* DEFAULT = "UIComponent"; // the style of all names that have none

    // Place and size
    static constexpr const char* X = "x";
    static constexpr const char* Y = "y";
    // Like x, y and h it is not among the values of a record from getStyle, only in its field.
    static constexpr const char* WIDTH = "w";
    static constexpr const char* HEIGHT = "h";
    // Both letters may stand together: "RB" shifts x and y.
    static constexpr const char* FROM = "from"; // "R": x counts from where a wider window ends; "B": y, of a higher one
    static constexpr const char* BOTTOM = "B";
    static constexpr const char* ALIGN = "align";
    static constexpr const char* LEFT = "L";
    static constexpr const char* CENTER = "C";
    // Also the letter that getStyle looks for in "from".
    static constexpr const char* RIGHT = "R";
    static constexpr const char* PADDING = "padding";
    static constexpr const char* SPACE = "space";
    static constexpr const char* INNER = "inner";

    // Texts
    static constexpr const char* TEXT = "text";
    // A colon is kept for pictures: a value like "a:b" makes getStyle throw DataError.
    static constexpr const char* TITLE = "title";
    static constexpr const char* LABEL = "label";
    static constexpr const char* OK_LABEL = "ok";
    static constexpr const char* CANCEL_LABEL = "cancel";
    static constexpr const char* FONTSTYLE = "fontStyle";
    static constexpr const char* FONT = "font";
    // Arrives as text, as getStyle makes no number of it.
    static constexpr const char* FONTSIZE = "size";
    static constexpr const char* TEXTCOLOR = "color";
    static constexpr const char* BOLD = "bold";
    static constexpr const char* LEADING = "leading";
    static constexpr const char* GLOWFILTER = "glowFilter";
    static constexpr const char* WORDWRAP = "wordWrap";
    static constexpr const char* EDIT = "edit";
    // The attribute ends without an "l".
    static constexpr const char* IS_HTML = "isHtm";

    // Pictures
    static constexpr const char* BACKGROUND = "bg";
    static constexpr const char* BORDER = "border";
    static constexpr const char* BAR = "bar";
    static constexpr const char* ICON = "icon";
    static constexpr const char* TILE = "tile";
    static constexpr const char* UP = "up";
    static constexpr const char* DOWN = "down";
    static constexpr const char* SELECT = "select";
    static constexpr const char* ARROW_UP = "arrowUp";
    static constexpr const char* ARROW_DOWN = "arrowDown";
    static constexpr const char* THUMB = "thumb";
    // The layout file spells it "track"; the value counts, not the name of the constant.
    static constexpr const char* THACK = "track";
    static constexpr const char* PLUS = "plus";
    static constexpr const char* NEGA = "nega";

    // Lists, grids and counters
    static constexpr const char* COL = "col";
    // Stays a text, unlike "col".
    static constexpr const char* ROWMAX = "rowMax";
    static constexpr const char* ITEM_RENDER = "itemRender";
    static constexpr const char* ITEM_WIDTH = "itemWidth";
    static constexpr const char* ITEM_HIEGHT = "itemHeight";
    static constexpr const char* SELECTINDEX = "selectIndex";
    static constexpr const char* NAVITEM = "navItem";
    static constexpr const char* CUR = "cur";
    static constexpr const char* MAX = "max";

    // Behaviour
    static constexpr const char* STYLE_NAME = "styleName";
    static constexpr const char* pageId = "id";
    static constexpr const char* TIP_MSG = "tipsMsg";
    static constexpr const char* TIP_BG = "tipsBg";
    static constexpr const char* SHOW_TIP = "showTip";
    static constexpr const char* AS_BTN = "asBtn";
    // Names are compared letter by letter, so a file that writes "clickSound" sets another
    // attribute.
    static constexpr const char* CLICKSOUND = "ClickSound";
    // A text and no bool: getStyle stores flags as the file has them.
    static constexpr const char* TRUE = "true";
    static constexpr const char* FALSE = "false";
};
