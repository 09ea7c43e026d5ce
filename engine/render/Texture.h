#pragma once

#include "engine/core/Asset.h"
#include "engine/render/Image.h"

#include <memory>

// A picture for drawing. Its pixels stay readable and writable; the graphics card gets them when it draws them next.
class Texture : public Asset {
public:
    explicit Texture(ImageData image) : _image(std::move(image)) {}
    Texture(int width, int height) : _image{width, height} {}
    // Reads a PNG or JPEG file. Without a window few pictures are ever looked at: the others stay packed.
    static std::shared_ptr<Texture> Read(std::string_view bytes);
    ~Texture() override;

    int Width() const { return _image.width; }
    int Height() const { return _image.height; }
    // From the lower left corner, row by row.
    virtual const ImageData& Pixels() const { return Unpacked(); }
    void SetPixels(ImageData image);
    // Only the rows that it touches are sent to the graphics card again.
    void SetPixels(int x, int y, const ImageData& part);

    bool IsRepeated() const { return _isRepeated; } // beyond its edges; otherwise the edge goes on
    void SetRepeated(bool isRepeated) {
        _isRepeated = isRepeated;
        _isNew = true;
    }
    bool IsSmooth() const { return _isSmooth; }
    void SetSmooth(bool isSmooth) {
        _isSmooth = isSmooth;
        _isNew = true;
    }
    // The sheet of a model: never drawn much smaller than it is, since its cells would run into each other.
    void MarkAsSheet() { _isSheet = true; }

protected:
    friend class GraphicsDevice;
    ImageData& Unpacked() const;
    mutable ImageData _image; // without pixels while it is packed
    // For drawing it smaller than it is. They would have to be made anew with every change, so a texture that changes
    // in parts, like a page of glyphs, has none.
    bool _hasSmallerCopies = true;

private:
    struct Rows {
        int from, to;
    };
    mutable std::shared_ptr<class PackedImage> _packed;
    bool _isRepeated = false, _isSmooth = true, _isSheet = false;
    mutable Rows _changed{0, 0};
    mutable bool _isNew = true;
    mutable unsigned _handle = 0, _session = 0; // of the graphics card
};

// What a camera draws into instead of the screen.
class RenderTexture : public Texture {
public:
    RenderTexture(int width, int height);
    ~RenderTexture() override;
    const ImageData& Pixels() const override; // reads them back

private:
    friend class GraphicsDevice;
    std::unique_ptr<class DrawTarget> _target;
    mutable bool _isRead = true;
};
