#pragma once

#include "engine/render/Geometry.h"
#include "engine/render/Material.h"
#include "engine/scene/Component.h"

class Canvas;

// Something that a canvas shows: an image, a text.
class Graphic : public Component {
    COMPONENT(Graphic, Component)
public:
    Color GetColor() const { return _color; }
    void SetColor(Color color);
    void SetAlpha(float alpha) { SetColor(_color.WithAlpha(alpha)); }
    // Whether touches hit it. Those that it doesn't stop go to what lies behind.
    bool IsTouchable() const { return _isTouchable; }
    void SetTouchable(bool isTouchable) { _isTouchable = isTouchable; }
    const Shared<Material>& GetMaterial() const { return _material; }
    void SetMaterial(Shared<Material> material);
    Ref<Canvas> GetCanvas() const;

    // Whether a point of the rectangle's own coordinates hits it.
    virtual bool IsHit(Vector2 local) const { return GetRect().GetRectangle().Contains(local); }
    // The size that it would like to have; 0 or less when it doesn't mind.
    virtual Vector2 PreferredSize() const { return {}; }
    // Triangles in the rectangle's own coordinates, without the colour of groups above.
    virtual void Fill(Geometry& geometry) const = 0;
    virtual const Texture* GetTexture() const { return nullptr; }

protected:
    void MarkChanged(); // its geometry is made anew
    void OnFieldsSet() override { MarkChanged(); }
    void OnEnabled() override { MarkChanged(); }
    void OnDisabled() override { MarkChanged(); }

private:
    Color _color;
    bool _isTouchable = true;
    Shared<Material> _material;
};
