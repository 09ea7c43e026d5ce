/*
 * What the example shop sells; All is the default kind and also the filter that lets each product
 * through.
 */
#pragma once

#include "engine/render/Sprite.h"

enum class ExampleProductKind { All, Money, Clothes, Music };
DESCRIBED_ENUM(ExampleProductKind)

struct ExampleProduct {
    RECORD(ExampleProduct)
    std::string name, tag;
    ExampleProductKind kind = ExampleProductKind::All;
    Shared<Sprite> thumb;
    int price = 0; // in den

    friend bool operator==(const ExampleProduct&, const ExampleProduct&) = default;
};
