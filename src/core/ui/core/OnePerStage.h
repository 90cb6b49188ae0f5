#pragma once
#include "core/ui/core/StageLayers.h"

// The one dialog, tooltip or menu of the display: made when it is first needed, and anew when the stage layers are.
//
//   OnePerStage<TipBox> tip;
//   tip->show(...);                  // makes it
//   if (tip.isMade()) tip->hide();
template <class T> class OnePerStage {
public:
    bool isMade() const { return object_ && root_ == StageLayers::rootLayout.get(); }
    T* operator->() {
        if (!isMade()) {
            object_ = make<T>();
            root_ = StageLayers::rootLayout;
        }
        return object_.get();
    }

private:
    Ref<T> object_;
    Weak<Sprite> root_;
};
