/*
 * Draws one guild member as a line of the help list, with a picture for the sex and texts for
 * name, job and level. The fields are made once in the constructor, and setData() refills them
 * whenever the list gives the row another record.
 */
#include "game/features/landlords/LandlordsHelperRow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/landlords/LandlordPlayerRecord.h"

namespace {

constexpr int WIDTH = 462;
constexpr int HEIGHT = 44; // the list adds a gap of 1

} // namespace

LandlordsHelperRow::LandlordsHelperRow()
    : GridListItem(WIDTH, HEIGHT), sex_(make<SkinBitmap>()), name_(addText(*this, "landlords_labourhelp_name")),
      job_(addText(*this, "landlords_labourhelp_work")), level_(addText(*this, "landlords_labourhelp_level")) {
    sex_->setPosition(15, 15);
    add(sex_);
    add(make<SkinBitmap>("component_tip_line", "landlords_labourhelp_line"));
}

void LandlordsHelperRow::setData(const Ref<DataGridRowBase>& data) {
    GridListItem::setData(data);
    const Ref<LandlordPlayerRecord> player = data.as<LandlordPlayerRecord>();
    // Without a player record the old picture and texts stay.
    if (!player)
        return;
    sex_->setBg("chat_sex" + player->property(GamePropertyKeys::LANDOWNER_SEX));
    // The name may only reach as far as the left edge of the job, so a long one cannot run into
    // the next column.
    name_->fitText(player->roleName, job_->x() - name_->x());
    job_->fitText(ResourceStore::getLang("job_" + player->property(GamePropertyKeys::JOB)));
    level_->fitText(std::to_string(player->level));
}
