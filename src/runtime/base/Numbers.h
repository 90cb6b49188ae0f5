#pragma once
#include <cstdint>
#include <string>
#include <string_view>

// How numbers and texts turn into each other everywhere in the client: in layout files, properties and shown texts.

// A whole number from a text: decimal or 0x..., blanks around it allowed, a fraction cut off. Anything else is 0.
int32_t toInt(std::string_view text);

// A real number cut toward zero and wrapped to 32 bits; not-a-number and infinities are 0.
int32_t toInt(double number);

// A real number from a text, by the same rules; 0 when the text is none.
double toNumber(std::string_view text);

// Whether the whole text is a number.
bool isNumber(std::string_view text);

// The shortest decimal that reads back as the same number: "12.5", "20", "-0.001". Never an exponent.
std::string numberText(double number);

// Text in hexadecimal, lower case, filled up with zeros to `digits`.
std::string hexText(uint64_t number, int digits = 1);

// A random whole number, uniform, with both ends included.
int32_t randomInt(int32_t least, int32_t most);

// A random real number, at least 0 and below 1.
double randomReal();

// Makes the random numbers that follow repeatable, for tests.
void seedRandom(uint32_t seed);
