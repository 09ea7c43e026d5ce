#include "engine/render/Texture.h"

#include "engine/content/Content.h"
#include "engine/render/DrawTarget.h"
#include "engine/render/GraphicsDevice.h"

[[maybe_unused]] static const bool isRegistered = Content::RegisterLoader(
    typeid(Texture), {".png", ".jpg"}, [](const std::string& bytes, const std::string&) -> std::shared_ptr<Asset> {
        return std::make_shared<Texture>(ImageData::Decode(bytes));
    });

Texture::~Texture() { GraphicsDevice::Instance().Release(*this); }

void Texture::SetPixels(ImageData image) {
    _image = std::move(image);
    _isNew = true;
}

void Texture::SetPixels(int x, int y, const ImageData& part) {
    if (x < 0 || y < 0 || x + part.width > Width() || y + part.height > Height())
        throw std::out_of_range("the pixels lie outside the texture");
    for (int row = 0; row < part.height; ++row)
        std::copy_n(part.pixels.begin() + static_cast<ptrdiff_t>(row) * part.width, part.width, &_image.At(x, y + row));
    bool hasOthers = _changed.from < _changed.to;
    _changed = {hasOthers ? std::min(_changed.from, y) : y,
                hasOthers ? std::max(_changed.to, y + part.height) : y + part.height};
    _hasSmallerCopies = false;
}

RenderTexture::RenderTexture(int width, int height) : Texture(width, height) { _hasSmallerCopies = false; }
RenderTexture::~RenderTexture() = default;

const ImageData& RenderTexture::Pixels() const {
    if (!_isRead) GraphicsDevice::Instance().Read(*this);
    return _image;
}
