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
//   if (FateSlotPanel* window = views.fateSlot.ifMade())
//       window->updateCell(...);
template <class T> struct Single {
    T& operator()() const { return NotificationBus::createObject<T>(); }
    T* ifMade() const { return NotificationBus::existingObject<T>(); }
};
