#pragma once
#include "core/mvc/NotificationBus.h"

// The one object of a class, under the name by which all reach it. It is made when it is first asked for, and stays.
// Only whoever asks includes its header, so a change in it compiles nobody else.
//
//   Single<MallController> mall;
//   mall().open();
//
// News for a window that fills itself when it opens need not make it first, which takes its time while a player enters:
//
//   views.fateSlot.tell(&FateSlotPanel::updateCell, item);
//   views.npcDialog.close();
template <class T> struct Single {
    T& operator()() const { return NotificationBus::createObject<T>(); }
    T* ifMade() const { return NotificationBus::existingObject<T>(); }
    template <class News, class... Arguments> void tell(News news, const Arguments&... arguments) const {
        if (T* made = ifMade())
            (made->*news)(arguments...);
    }
    void close() const { tell(&T::close); }
};
