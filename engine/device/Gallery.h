#pragma once

#include "engine/device/DeviceResult.h"
#include "engine/render/Image.h"

// The player's photos.
class Gallery {
public:
    virtual ~Gallery() = default;
    virtual void Pick(DeviceAnswer<std::string> done) = 0; // lets the player choose a picture and gives its file
    // Lets the player choose a square part of the picture, which is scaled to the given side.
    virtual void Crop(ImageData picture, int side, DeviceAnswer<ImageData> done) = 0;
    virtual void CloseCrop() = 0; // as if the player had cancelled
    virtual void Save(std::string png, std::string album, std::string name, DeviceAnswer<> done) = 0;
};
