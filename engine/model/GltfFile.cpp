/*
 * Loads a binary glTF from memory and hands out its contents as checked numbers with z turned
 * round. The constructor tests the frame of the file and its JSON before the library parses them.
 * Afterwards accessors are read on demand: Numbers finds the bytes through View, checks kind and
 * range, pays for the memory through Spend and lets each number pass Finite. Vectors, Rotations
 * and Matrices mirror what it returns. Whatever doesn't fit ends in Fail, which throws, so code
 * after a check can rely on it.
 */
#include "engine/model/GltfFile.h"

#include "engine/render/Matrices.h"

#include <rapidjson/reader.h>

namespace {

// In bytes: 64 MiB for the file and 4 MiB for its JSON.
constexpr size_t HeadSize = 12, ChunkHeadSize = 8, LargestFile = 64 << 20, LargestJson = 4 << 20;

// Copies because the place needn't be aligned for T. It tests no range; the caller has to have
// done that.
template <class T> T ReadAt(std::string_view bytes, size_t place) {
    T value;
    std::memcpy(&value, bytes.data() + place, sizeof value);
    return value;
}

// Stops at what the library would follow blindly: deep nesting, other files, and a copy of the data for each buffer.
struct JsonGuard : rapidjson::BaseReaderHandler<rapidjson::UTF8<>, JsonGuard> {
    static constexpr int Deepest = 24;
    int depth = 0, buffers = 0;
    bool isInBuffers = false;
    // Stays as it is when the parser itself finds the fault; Refuse puts a more exact reason in
    // its place.
    const char* fault = "its description is no JSON";

    // A handler that returns false makes rapidjson stop with an error.
    bool Refuse(const char* why) {
        fault = why;
        return false;
    }
    bool Key(const char* text, rapidjson::SizeType length, bool) {
        std::string_view key(text, length);
        // At depth 1 the keys are those of the root, so each of them starts or ends the stretch
        // that belongs to the buffers.
        if (depth == 1) isInBuffers = key == "buffers";
        // Refused at any depth, wherever the key stands.
        return key != "uri" || Refuse("it names another file");
    }
    bool StartArray() { return ++depth <= Deepest || Refuse("its description is nested too deeply"); }
    bool StartObject() {
        // The root is depth 1 and the list of buffers 2, so an object that opens there is a
        // buffer. Objects deeper inside one aren't counted.
        if (isInBuffers && depth == 2 && ++buffers > 1) return Refuse("it has more than one buffer");
        return StartArray();
    }
    bool EndArray(rapidjson::SizeType) { return depth-- > 0; }
    bool EndObject(rapidjson::SizeType) { return depth-- > 0; }
};

template <class T> float ReadNumber(std::string_view bytes, size_t place, bool isNormalized) {
    auto number = static_cast<float>(ReadAt<T>(bytes, place));
    if (!isNormalized || std::is_floating_point_v<T>) return number;
    // Whole numbers are spread over -1 to 1 or 0 to 1: an unsigned byte of 51 becomes 0.2. A
    // signed -128 would give -1.008 and is held at -1.
    return std::max(number / static_cast<float>(std::numeric_limits<T>::max()), -1.0f);
}

// Every ReadNumber has the same signature, so Numbers can choose one before its loop. An unknown
// type gives null, which Numbers refuses.
auto ReaderFor(int componentType) -> decltype(&ReadNumber<float>) {
    switch (componentType) {
    case TINYGLTF_COMPONENT_TYPE_BYTE: return ReadNumber<int8_t>;
    case TINYGLTF_COMPONENT_TYPE_UNSIGNED_BYTE: return ReadNumber<uint8_t>;
    case TINYGLTF_COMPONENT_TYPE_SHORT: return ReadNumber<int16_t>;
    case TINYGLTF_COMPONENT_TYPE_UNSIGNED_SHORT: return ReadNumber<uint16_t>;
    case TINYGLTF_COMPONENT_TYPE_UNSIGNED_INT: return ReadNumber<uint32_t>;
    case TINYGLTF_COMPONENT_TYPE_FLOAT: return ReadNumber<float>;
    default: return nullptr;
    }
}

// glTF has z the other way.
Vector3 Mirrored(Vector3 v) { return {v.x, v.y, -v.z}; }
// Turning z round reverses turns about x and y and keeps those about z. Unit evens out a length
// that isn't quite 1.
Quaternion Mirrored(const Quaternion& q) { return Unit(Quaternion{-q.x, -q.y, q.z, q.w}); }
Matrix4 Mirrored(const Matrix4& matrix) {
    Matrix4 mirror = Matrix4::Transform({}, {}, {1, 1, -1});
    // Mirrors what goes in and what comes out; the mirror is its own inverse.
    return mirror * matrix * mirror;
}

template <class T> std::vector<T> MirroredAll(const std::vector<float>& numbers) {
    // Six floats make two Vector3. T has to consist of nothing but floats, as the numbers are
    // copied over it.
    std::vector<T> values(numbers.size() * sizeof(float) / sizeof(T));
    std::memcpy(static_cast<void*>(values.data()), numbers.data(), values.size() * sizeof(T));
    for (T& value : values) value = Mirrored(value);
    return values;
}

} // namespace

GltfFile::GltfFile(std::string_view bytes, std::string path) : _path(std::move(path)) {
    CheckFrame(bytes);
    tinygltf::TinyGLTF reader;
    // Without callbacks the library has no means to open files.
    reader.SetFsCallbacks({});
    reader.SetImageLoader([](auto...) { return true; }, nullptr); // it would hand over bytes that it hasn't tested
    std::string error, warning;
    bool isRead = false;
    try {
        isRead = reader.LoadBinaryFromMemory(&_model, &error, &warning, reinterpret_cast<const uint8_t*>(bytes.data()),
                                             static_cast<unsigned>(bytes.size()));
    } catch (const std::exception& exception) {
        // isRead is still false here, so an exception ends in the same Fail as an ordinary error.
        error = exception.what();
    }
    if (!isRead) Fail(error.substr(0, error.find('\n')));
    // Extensions that are used but not required don't stop the loading.
    if (!_model.extensionsRequired.empty()) Fail("it needs the extension " + _model.extensionsRequired.front());
}

void GltfFile::Fail(const std::string& what) const { throw std::runtime_error(_path + " is no usable model: " + what); }

void GltfFile::CheckFrame(std::string_view bytes) const {
    // The size is tested first, since the header fields are read without a check of their own. The
    // version stands at byte 4, the whole length at byte 8.
    if (bytes.size() < HeadSize + ChunkHeadSize || !bytes.starts_with("glTF") || ReadAt<uint32_t>(bytes, 4) != 2)
        Fail("it is no binary glTF 2");
    if (bytes.size() > LargestFile || ReadAt<uint32_t>(bytes, 8) != bytes.size()) Fail("its length is wrong");
    for (size_t place = HeadSize; place < bytes.size();) {
        if (bytes.size() - place < ChunkHeadSize) Fail("a chunk is cut off");
        size_t size = ReadAt<uint32_t>(bytes, place);
        // Compares with what is left instead of adding up, so a huge size can't wrap round. A
        // first chunk of 40 bytes puts the next one at 12 + 8 + 40 = 60.
        if (size > bytes.size() - place - ChunkHeadSize) Fail("a chunk is cut off");
        // The first chunk is the JSON; of the others only the frame is tested.
        if (place == HeadSize) CheckJson(bytes.substr(place + ChunkHeadSize, size));
        place += ChunkHeadSize + size;
    }
}

void GltfFile::CheckJson(std::string_view json) const {
    if (json.size() > LargestJson) Fail("its description is too long");
    JsonGuard guard;
    if (json.find('\0') != json.npos) Fail(guard.fault); // this reader would stop there
    // Parsing in place writes into the text, so it gets a copy, whose closing zero also marks the
    // end.
    std::string copy(json);
    rapidjson::InsituStringStream stream(copy.data());
    // Numbers stay text, as the guard has no use for their values.
    constexpr unsigned flags = rapidjson::kParseInsituFlag | rapidjson::kParseNumbersAsStringsFlag;
    if (rapidjson::Reader().Parse<flags>(stream, guard).IsError()) Fail(guard.fault);
}

// One allowance serves all reads of this file. Many accessors may point at the same bytes, so the
// size of the file doesn't limit what they unfold to.
void GltfFile::Spend(size_t bytes) {
    if (bytes > _allowance) Fail("it is too large");
    _allowance -= bytes;
}

std::string_view GltfFile::View(int place) const {
    const tinygltf::BufferView& view = At(_model.bufferViews, place, "buffer view");
    const std::vector<unsigned char>& data = At(_model.buffers, view.buffer, "buffer").data;
    // With the offset tested first, the subtraction can't go below zero, and no sum can overflow.
    if (view.byteOffset > data.size() || view.byteLength > data.size() - view.byteOffset)
        Fail("a view lies outside its buffer");
    // Points into _model and is valid only as long as its buffer is.
    return {reinterpret_cast<const char*>(data.data()) + view.byteOffset, view.byteLength};
}

int GltfFile::Width(int accessor) const {
    return tinygltf::GetNumComponentsInType(At(_model.accessors, accessor, "accessor").type);
}

std::vector<float> GltfFile::Numbers(int place, int width) {
    const tinygltf::Accessor& accessor = At(_model.accessors, place, "accessor");
    auto read = ReaderFor(accessor.componentType);
    if (!read || Width(place) != width || accessor.sparse.isSparse) Fail("an accessor has the wrong kind of elements");
    std::string_view bytes = View(accessor.bufferView);
    size_t numberSize = tinygltf::GetComponentSizeInBytes(accessor.componentType), size = numberSize * width;
    // A stride of 0 means that the elements lie close together, so their size takes its place.
    size_t stride = std::max(_model.bufferViews[accessor.bufferView].byteStride, size);
    // The last element needs only its size, not a full stride: three of 12 bytes at a stride of 16
    // fit into 44 bytes, as (44 - 12) / 16 = 2.
    if (accessor.count == 0 || accessor.byteOffset > bytes.size() || bytes.size() - accessor.byteOffset < size ||
        accessor.count - 1 > (bytes.size() - accessor.byteOffset - size) / stride)
        Fail("an accessor lies outside its view");
    // Paid before the memory is reserved, so a huge count fails here.
    Spend(accessor.count * width * sizeof(float));
    std::vector<float> numbers;
    numbers.reserve(accessor.count * width);
    for (size_t element = 0; element < accessor.count; ++element)
        for (int i = 0; i < width; ++i)
            numbers.push_back(
                Finite(read(bytes, accessor.byteOffset + element * stride + i * numberSize, accessor.normalized)));
    return numbers;
}

float GltfFile::Finite(double number) const {
    constexpr double Largest = 1 << 24; // up to here floats hold every index
    // Written as a negation so that NaN, for which every comparison is false, fails too.
    if (!(std::abs(number) < Largest)) Fail("a number is out of range");
    return static_cast<float>(number);
}

std::vector<Vector3> GltfFile::Vectors(int accessor) { return MirroredAll<Vector3>(Numbers(accessor, 3)); }
std::vector<Quaternion> GltfFile::Rotations(int accessor) { return MirroredAll<Quaternion>(Numbers(accessor, 4)); }
std::vector<Matrix4> GltfFile::Matrices(int accessor) { return MirroredAll<Matrix4>(Numbers(accessor, 16)); }

GltfFile::Place GltfFile::PlaceOf(const tinygltf::Node& node) const {
    auto read = [&]<class T>(const std::vector<double>& given, T otherwise) {
        if (given.empty()) return otherwise;
        // As many floats as T holds; bit_cast needs exactly the same size.
        std::array<float, sizeof(T) / sizeof(float)> numbers;
        if (given.size() != numbers.size()) Fail("the place of \"" + node.name + "\" has too many or too few numbers");
        std::ranges::transform(given, numbers.begin(), [&](double number) { return Finite(number); });
        return std::bit_cast<T>(numbers);
    };
    // The scale isn't mirrored, since sizes along the axes have no direction.
    if (node.matrix.empty())
        return {Mirrored(read(node.translation, Vector3())), Mirrored(read(node.rotation, Quaternion())),
                read(node.scale, Vector3(1, 1, 1))};
    Matrix4 matrix = Mirrored(read(node.matrix, Matrix4()));
    Vector3 scale(Axis(matrix, 0).Length(), Axis(matrix, 1).Length(), Axis(matrix, 2).Length());
    // Lengths lose the sign, so x carries it: axes of 2, 1 and 1 in a mirroring matrix give -2, 1,
    // 1. Mirrored itself adds no sign, as it turns z round twice.
    if (IsMirroring(matrix)) scale.x = -scale.x;
    return {Translation(matrix), RotationOf(matrix), scale};
}

std::string GltfFile::NameOf(int node) const {
    constexpr size_t LongestName = 200;
    const std::string& name = At(_model.nodes, node, "node").name;
    if (name.size() > LongestName) Fail("the name of a node is too long");
    // A nameless node is called by its index, such as "Node3", so nameless nodes don't share one
    // empty name.
    return name.empty() ? "Node" + std::to_string(node) : name;
}

std::string GltfFile::Extra(const tinygltf::Value& extras, const std::string& name) {
    // An entry that is absent or no string gives an empty text instead of a failure.
    return extras.Has(name) && extras.Get(name).IsString() ? extras.Get(name).Get<std::string>() : "";
}
