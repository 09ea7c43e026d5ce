#pragma once

#include "engine/render/Image.h"

#include <exception>
#include <mutex>
#include <string>

// The bytes of a picture file that somebody will want to see. Another thread may unpack them ahead, so that no frame
// waits for it; whoever needs the picture earlier does it himself.
class PackedImage {
public:
    explicit PackedImage(std::string_view bytes) : _bytes(bytes) {}
    void Unpack();
    ImageData Take(); // once; throws what was wrong with the file

private:
    std::string _bytes;
    std::once_flag _isBegun;
    ImageData _image;
    std::exception_ptr _error;
};
