#pragma once

#include "engine/core/Asset.h"
#include "engine/render/Image.h"

// A picture for drawing. Its pixels stay readable and writable; the graphics card gets them when it draws them next.
class Texture : public Asset {
public:
    explicit Texture(ImageData image) : _image(std::move(image)) {}
    Texture(int width, int height) : _image{width, height} {}
    ~Texture() override;

    int Width() const { return _image.width; }
    int Height() const { return _image.height; }
    // From the lower left corner, row by row.
    virtual const ImageData& Pixels() const { return _image; }
    void SetPixels(ImageData image);
    void SetPixels(int x, int y, const ImageData& part);

    bool IsRepeated() const { return _isRepeated; } // beyond its edges; otherwise the edge goes on
    void SetRepeated(bool isRepeated);
    bool IsSmooth() const { return _isSmooth; }
    void SetSmooth(bool isSmooth);

protected:
    friend class GraphicsDevice;
    ImageData _image;
    bool _isRepeated = false, _isSmooth = true;
    unsigned _handle = 0;     // of the graphics card; 0 before the first use
    bool _isChanged = true;
};

// What a camera draws into instead of the screen.
class RenderTexture : public Texture {
public:
    using Texture::Texture;
    const ImageData& Pixels() const override; // reads them back

private:
    friend class GraphicsDevice;
    unsigned _frame = 0;
};
