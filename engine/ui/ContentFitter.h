#pragma once

#include "engine/ui/Layouts.h"

// Gives its object the size that its content asks for: a text, or a layout group with what it holds.
class ContentFitter : public Component {
    COMPONENT(ContentFitter, Component)
public:
    bool Fits(Axis axis) const { return axis == Axis::Horizontal ? _fitsWidth : _fitsHeight; }

protected:
    void OnFieldsSet() override { GetObject().MarkChanged(); }

private:
    bool _fitsWidth = false, _fitsHeight = false;
};
