#pragma once

#include "engine/ui/Graphic.h"

// Draws the graphic of its object a second time, behind it.
class Shadow : public Component {
    COMPONENT(Shadow, Component)
public:
    Color GetColor() const { return _color; }
    void SetColor(Color color);
    Vector2 Distance() const { return _distance; }
    void SetDistance(Vector2 distance);

    virtual void Apply(Geometry& geometry) const;

protected:
    void AddCopy(Geometry& geometry, size_t vertices, Vector2 distance) const;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFieldsSet() override;

private:
    Color _color{0, 0, 0, 0.5f};
    Vector2 _distance{1, -1};
};

// The same on all sides.
class Outline : public Shadow {
    COMPONENT(Outline, Shadow)
public:
    void Apply(Geometry& geometry) const override;
};
