/*
 * Lays out one title per column with the same `ListColumns` measures that the rows use, so that
 * titles and texts line up.
 */
#include "core/ui/datagrid/ColumnHead.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

ColumnHead::ColumnHead(const std::string& listStyle, const std::vector<std::string>& titleKeys,
                       const std::string& columnStyle) {
    const StyleRecord list = ResourceStore::getStyle(listStyle);
    // The bottom of the head meets the top of the list: a list at y 200 puts the head at 170.
    setPosition(list.x, list.y - HEIGHT);
    const ListColumns columns(columnStyle.empty() ? listStyle : columnStyle);
    for (size_t i = 0; i < titleKeys.size(); ++i) {
        const Ref<BaseTextField> title = make<BaseTextField>();
        title->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_SMALLL_BEST, QualityColors::GOLD));
        title->fitText(ResourceStore::getLang(titleKeys[i]), columns.width(int(i)));
        // The titles are centred in 26 of the 30, which keeps them a little above the line.
        columns.centre(*title, int(i), HEIGHT - 4);
        add(title);
    }
    const Ref<SkinBitmap> line = make<SkinBitmap>("component_bg_line2");
    line->setWidth(list.w);
    line->setPosition(0, HEIGHT - line->height());
    add(line);
}
