#pragma once
#include "core/mvc/NotificationBus.h"

// The one object of a class, under the name by which all reach it. It is made when it is first asked for, and stays.
// Only whoever asks includes its header, so a change in it compiles nobody else.
//
//   Single<MallController> mall;
//   mall().open();
template <class T> struct Single {
    T& operator()() const { return NotificationBus::createObject<T>(); }
};
