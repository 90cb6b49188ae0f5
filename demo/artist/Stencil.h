#pragma once
#include <vector>

// How far each dot of a part of an artwork is covered by a shape, from 0 to 1. Outside of its part nothing is covered.
struct Stencil {
    int x = 0;
    int y = 0;
    int width = 0;
    int height = 0;
    std::vector<float> values{};

    Stencil() = default;
    Stencil(int left, int top, int columns, int rows)
        : x(left), y(top), width(columns), height(rows), values(size_t(columns) * rows) {}

    float* row(int line) { return &values[size_t(line - y) * width] - x; } // so that row(y)[x] is the dot at x, y
    const float* row(int line) const { return &values[size_t(line - y) * width] - x; }
    float at(int column, int line) const {
        const bool inside = column >= x && line >= y && column < x + width && line < y + height;
        return inside ? row(line)[column] : 0;
    }

    Stencil grown(int dots) const; // the same shape with more empty room around it
    Stencil moved(int right, int down) const;
    Stencil blurred(float radius) const;
    Stencil depth() const; // how many dots it is from each place to the nearest edge inside; 0 outside

    // The shape made fatter (or thinner, when `by` is below 0), its edges still smooth.
    Stencil spread(float by) const;

    Stencil operator+(const Stencil& other) const; // where either is
    Stencil operator*(const Stencil& other) const; // where both are
    Stencil operator-(const Stencil& other) const; // where only this one is
    Stencil operator*(float factor) const;
};
