/*
 * Decodes the bytes exactly once, whichever thread comes first; a failure is kept until Take
 * throws it again.
 */
#include "engine/render/PackedImage.h"

void PackedImage::Unpack() {
    std::call_once(_isBegun, [this] {
        try {
            _image = ImageData::Decode(_bytes);
        } catch (...) {
            _error = std::current_exception();
        }
        _bytes = {};
    });
}

ImageData PackedImage::Take() {
    Unpack();
    if (_error) std::rethrow_exception(_error);
    return std::move(_image);
}
