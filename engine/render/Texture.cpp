#include "engine/render/Texture.h"

Texture::~Texture() = default;

void Texture::SetPixels(ImageData image) {
    _image = std::move(image);
    _isChanged = true;
}

void Texture::SetPixels(int x, int y, const ImageData& part) {
    if (x < 0 || y < 0 || x + part.width > _image.width || y + part.height > _image.height)
        throw std::out_of_range("the pixels reach beyond the texture");
    for (int row = 0; row < part.height; ++row) std::copy_n(&part.At(0, row), part.width, &_image.At(x, y + row));
    _isChanged = true;
}

void Texture::SetRepeated(bool isRepeated) { _isRepeated = isRepeated; }

void Texture::SetSmooth(bool isSmooth) { _isSmooth = isSmooth; }
