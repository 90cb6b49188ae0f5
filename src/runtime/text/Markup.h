#pragma once
#include "runtime/text/RichText.h"

// Rich text as it is written in language files and sent by the server; TextField.h tells what it knows. Any text can be
// read: what is no markup stands for itself.

RichText readMarkup(std::string_view markup, const TextFormat& plain);

// Markup that gives the same look when it is read with the same plain format.
std::string writeMarkup(const RichText& text, const TextFormat& plain);
