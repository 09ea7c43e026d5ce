#pragma once

#include "engine/render/Geometry.h"
#include "engine/render/Material.h"
#include "engine/scene/Component.h"

// Something that a canvas shows: an image, a text.
class Graphic : public Component {
    COMPONENT(Graphic, Component)
public:
    Color GetColor() const { return _color; }
    void SetColor(Color color);
    void SetAlpha(float alpha) { SetColor(_color.WithAlpha(alpha)); }
    // Is laid over its colours, and those of everything below it, by the widget that it belongs to. It doesn't go into
    // copies.
    Color Tint() const { return _tint; }
    void SetTint(Color tint);
    // Whether touches hit it. Those that it doesn't stop go to what lies behind.
    bool IsTouchable() const { return _isTouchable; }
    void SetTouchable(bool isTouchable) { _isTouchable = isTouchable; }
    const Shared<Material>& GetMaterial() const { return _material; }

    // Whether a point of the rectangle's own coordinates hits it.
    virtual bool IsHit(Vector2 local) const;
    // Whether its upper left corner is moved to a whole pixel, as sharp letters need it.
    virtual bool StandsOnPixels() const { return false; }
    // The size that layouts give it when they follow its content; negative when it doesn't mind.
    virtual float PreferredWidth() const { return -1; }
    virtual float PreferredHeight() const { return -1; }

    // Triangles in the rectangle's own coordinates, without the colour of groups above. Called when something about
    // the graphic or its size has changed.
    virtual void Fill(Geometry& geometry) const = 0;
    virtual Shared<Texture> GetTexture() const { return nullptr; }
    // A graphic that needs several textures says from which index on each is used.
    struct TextureRange {
        Shared<Texture> texture; // none: white
        uint32_t firstIndex = 0;
    };
    virtual std::vector<TextureRange> Textures() const { return {{GetTexture(), 0}}; }

protected:
    void MarkChanged(); // its geometry is made anew
    void OnFieldsSet() override { MarkChanged(); }
    void OnEnabled() override;
    void OnDisabled() override { MarkChanged(); }

private:
    friend class CanvasPainter;
    Color _color, _tint;
    bool _isTouchable = true;
    Shared<Material> _material;

    // What it looked like when it was filled last.
    struct Shape {
        Geometry geometry;
        std::vector<TextureRange> textures;
        Rect rectangle; // of the object
        Rect bounds;
        uint32_t glyphVersion = 0;
        bool isValid = false;
    } _shape;
};
