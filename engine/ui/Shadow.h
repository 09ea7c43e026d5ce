#pragma once

#include "engine/core/Vector.h"
#include "engine/scene/Component.h"

// Draws the graphic of its object a second time, behind it and in one colour.
class Shadow : public Component {
    COMPONENT(Shadow, Component)
public:
    Color GetColor() const { return _color; }
    void SetColor(Color color);
    Vector2 Distance() const { return _distance; }

    // Where the copies stand, seen from the graphic.
    virtual int CopyCount() const { return 1; }
    virtual Vector2 CopyOffset(int copy) const { return _distance; }

protected:
    void OnFieldsSet() override;

private:
    Color _color{0, 0, 0, 0.5f};
    Vector2 _distance{1, -1};
};

// The same all around.
class Outline : public Shadow {
    COMPONENT(Outline, Shadow)
public:
    int CopyCount() const override { return 8; }
    Vector2 CopyOffset(int copy) const override;
};
