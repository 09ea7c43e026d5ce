/*
 * Puts off the costly work on pictures. Read decodes only the size and keeps the bytes packed; in
 * a window a worker unpacks them ahead, and a queue then hands the textures to the graphics device
 * one by one. Whoever asks for the pixels sooner gets them through Unpacked, which decodes them on
 * the spot or waits for a worker that has already begun.
 */
#include "engine/render/Texture.h"

#include "engine/app/Worker.h"
#include "engine/content/Content.h"
#include "engine/render/DrawTarget.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/render/PackedImage.h"

[[maybe_unused]] static const bool isRegistered = Content::RegisterLoader(
    typeid(Texture), {".png", ".jpg"},
    [](const std::string& bytes, const std::string&) -> std::shared_ptr<Asset> { return Texture::Read(bytes); });

namespace {

// Unpacked, but not yet with the graphics card.
std::deque<std::weak_ptr<Texture>>& Waiting() {
    static auto& waiting = *new std::deque<std::weak_ptr<Texture>>;
    return waiting;
}

// A package brings many pictures at once: each frame sends one, or the frame that gets them all would be late. What is
// drawn earlier doesn't wait for its turn.
void SendNext() {
    const std::shared_ptr<Texture> texture = Waiting().front().lock();
    Waiting().pop_front();
    // Posted before Prepare, so that an error there can't stall the queue: SendSoon only starts it
    // again when it was empty.
    if (!Waiting().empty()) Worker::Post(&SendNext);
    if (texture) GraphicsDevice::Instance().Prepare(*texture);
}

void SendSoon(const std::weak_ptr<Texture>& texture) {
    Waiting().push_back(texture);
    if (Waiting().size() == 1) Worker::Post(&SendNext);
}

} // namespace

Texture::~Texture() { GraphicsDevice::Instance().Release(*this); }

std::shared_ptr<Texture> Texture::Read(std::string_view bytes) {
    auto texture = std::make_shared<Texture>(ImageData::DecodeSize(bytes));
    texture->_packed = std::make_shared<PackedImage>(bytes);
    if (!GraphicsDevice::Instance().IsInWindow()) return texture;
    // Both steps hold weak pointers, so a texture dropped meanwhile is neither kept alive nor
    // unpacked for nothing.
    auto run = [waiting = std::weak_ptr(texture->_packed)] {
        if (auto packed = waiting.lock()) packed->Unpack();
        return true;
    };
    auto take = [unpacked = std::weak_ptr(texture)](bool) { SendSoon(unpacked); };
    Worker::Run<bool>(run, Action<void(bool)>::WithoutOwner(take));
    return texture;
}

ImageData& Texture::Unpacked() const {
    if (!_packed) return _image;
    try {
        // _packed is emptied before Take runs, so a broken file throws once; later calls return
        // the blank image of the same size.
        return _image = std::exchange(_packed, {})->Take();
    } catch (const std::exception&) {
        _image = ImageData(_image.width, _image.height); // it stays transparent
        throw;
    }
}

void Texture::SetPixels(ImageData image) {
    // The old file needn't be decoded, as every pixel is replaced.
    _packed.reset();
    _image = std::move(image);
    _isNew = true;
}

void Texture::SetPixels(int x, int y, const ImageData& part) {
    if (x < 0 || y < 0 || x + part.width > Width() || y + part.height > Height())
        throw std::out_of_range("the pixels lie outside the texture");
    ImageData& image = Unpacked();
    for (int row = 0; row < part.height; ++row)
        std::copy_n(part.pixels.begin() + static_cast<ptrdiff_t>(row) * part.width, part.width, &image.At(x, y + row));
    // The range grows to cover both changes and leaves out its end: rows 2 to 5, then 8 to 10,
    // become 2 to 10. Equal ends mean no change.
    bool hasOthers = _changed.from < _changed.to;
    _changed = {hasOthers ? std::min(_changed.from, y) : y,
                hasOthers ? std::max(_changed.to, y + part.height) : y + part.height};
    _hasSmallerCopies = false;
}

RenderTexture::RenderTexture(int width, int height) : Texture(width, height) { _hasSmallerCopies = false; }
RenderTexture::~RenderTexture() = default;

const ImageData& RenderTexture::Pixels() const {
    // _isRead starts out true, so until it is cleared this gives the image as it was made.
    if (!_isRead) GraphicsDevice::Instance().Read(*this);
    return _image;
}
