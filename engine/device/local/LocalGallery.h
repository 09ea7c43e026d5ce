#pragma once

#include "engine/device/Gallery.h"
#include "engine/device/local/StandIn.h"

// A folder of pictures. The player picks the newest one and cuts out its middle.
class LocalGallery : public Gallery, StandIn {
public:
    using StandIn::StandIn;
    void Pick(DeviceAnswer<std::string> done) override;
    void Crop(ImageData picture, int side, DeviceAnswer<ImageData> done) override;
    void CloseCrop() override { _crop++; }
    void Save(std::string png, std::string album, std::string name, DeviceAnswer<> done) override;

    static std::string Folder();

private:
    int _crop = 0; // tells an answer that its crop was closed
};
