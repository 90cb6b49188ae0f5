#pragma once
#include "core/config/SceneTypeIds.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/scene/BuildingFunctionHandler.h"
#include "game/frame/NotBuilt.h"
#include "runtime/base/Callback.h"

#include <map>

class ItemBagController : public UnbuiltController, public BuildingFunctionHandler {
public:
    std::map<int, Ref<ItemTemplateRecord>> itemTmplMap;

    // The template if it is known. If not, it is asked for, and the callback gets it when it comes.
    Ref<ItemTemplateRecord> getItemTemplate(int templateId,
                                            const Callback<void(const Ref<ItemTemplateRecord> &)> &callBack = {}) {
        const auto found = itemTmplMap.find(templateId);
        if (found == itemTmplMap.end()) {
            notBuilt("ItemBagController::getItemTemplate");
            return nullptr;
        }
        callBack(found->second);
        return found->second;
    }

    int functionId() const override { return SceneTypeIds::FUNC_OPEN_STORE; }
    bool openFunction(int) override {
        notBuilt("ItemBagController::openFunction");
        return false;
    }
};
