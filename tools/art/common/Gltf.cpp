/*
 * Turns a File into the bytes of a binary glTF: a head, a chunk of JSON and, if there is any data,
 * a chunk with that data. The JSON is built as text from the inside out. An empty text means
 * "nothing to say", and Record drops a field that has it, so optional parts need no tests of their
 * own. Functions whose names begin with Add may also append to the buffer, the views and the
 * accessors that the Encoder gathers, and return what refers to them. That's why Describe may
 * write those three down only after everything else, and Encode may look at the buffer only after
 * Describe.
 */
#include "tools/art/common/Gltf.h"

#include <algorithm>
#include <charconv>
#include <stdexcept>

namespace Gltf {
namespace {

using Json = std::string;
using JsonList = std::vector<Json>;

// JSON has no way to write infinity or NaN. to_chars gives the shortest text that reads back as
// the same float, with a point in any locale.
Json Number(float value) {
    if (!std::isfinite(value)) throw std::runtime_error("a model holds a number that is none");
    char text[32];
    return {text, std::to_chars(text, std::end(text), value).ptr};
}
Json Whole(size_t value) { return std::to_string(value); }
// None becomes empty and its field goes, while 0 becomes "0" and stays, as it is a valid index.
Json Index(int place) { return place == None ? "" : Whole(place); }
Json Flag(bool isSet) { return isSet ? "true" : ""; }

// Control characters aren't allowed in a JSON string and become spaces, so a line break is lost.
// Without the cast, bytes of UTF-8 above 127 could count as negative and become spaces too.
Json Quoted(const std::string& text) {
    if (text.empty()) return "";
    Json quoted = "\"";
    for (char letter : text) {
        if (letter == '"' || letter == '\\') quoted += '\\';
        quoted += static_cast<unsigned char>(letter) < ' ' ? ' ' : letter;
    }
    return quoted + '"';
}

std::string Joined(const std::vector<std::string>& parts, const char* between) {
    std::string all;
    for (const std::string& part : parts) all += (all.empty() ? "" : between) + part;
    return all;
}

// glTF allows no empty lists, so what is empty is left out all the way up.
Json List(const JsonList& items) { return items.empty() ? "" : '[' + Joined(items, ",") + ']'; }
Json Words(const std::vector<std::string>& words) { return Quoted(Joined(words, " ")); }

using Fields = std::vector<std::pair<std::string, Json>>;
// {"a", "1"} and {"b", ""} give {"a":1}. When nothing is left the record is empty too, and the one
// around it drops it in turn.
Json Record(const Fields& fields) {
    JsonList given;
    for (const auto& [name, value] : fields)
        if (!value.empty()) given.push_back(Quoted(name) + ':' + value);
    return given.empty() ? "" : '{' + Joined(given, ",") + '}';
}

Json Numbers(std::initializer_list<float> values) {
    JsonList items;
    for (float value : values) items.push_back(Number(value));
    return List(items);
}
Json Numbers(Vector3 v) { return Numbers({v.x, v.y, v.z}); }

Json Indices(const std::vector<int>& places) {
    JsonList items;
    for (int place : places) items.push_back(Index(place));
    return List(items);
}

// Takes the number of an image, which works because Describe makes one texture for each image in
// the same order. None gives no record at all.
Json TextureOf(int image) { return Record({{"index", Index(image)}}); }

template <class T, class Convert> auto Each(const std::vector<T>& values, Convert convert) {
    // values[0] only serves to find the type and isn't evaluated, so an empty list is fine.
    std::vector<decltype(convert(values[0]))> converted;
    converted.reserve(values.size());
    for (const T& value : values) converted.push_back(convert(value));
    return converted;
}

// The codes that glTF uses for the types of numbers. Byte, Short and Int are the unsigned ones.
enum class Component { Byte = 5121, SignedShort = 5122, Short = 5123, Int = 5125, Float = 5126 };
constexpr int Repeat = 10497, ClampToEdge = 33071;

// Good for one call of Encode, since what it gathers isn't cleared. It keeps a reference, so the
// file must outlive it.
class Encoder {
public:
    explicit Encoder(const File& file) : _file(file) {}
    std::string Encode();

private:
    struct Layout {
        const char* type;
        Component component = Component::Float;
        bool isNormalized = false;
        // Stay empty where glTF doesn't ask for bounds. Positions and the times of keys need them.
        Json least, most;
    };

    bool IsMirrored() const { return _file.axes == File::Axes::Engine; }
    // The engine's z points the other way than that of glTF, so (1, 2, 3) becomes (1, 2, -3).
    // Whatever has a direction, place or turn must pass through these functions, or it no longer
    // fits the rest.
    Vector3 Direction(Vector3 v) const { return {v.x, v.y, IsMirrored() ? -v.z : v.z}; }
    Vector3 Place(Vector3 v) const { return Direction(v) * _file.metresPerUnit; }
    // Mirroring z reverses turns about x and y, but leaves those about z as they are.
    Quaternion Turn(Quaternion q) const { return IsMirrored() ? Quaternion{-q.x, -q.y, q.z, q.w} : q; }

    Json AddView(const void* bytes, size_t size);
    template <class T> Json AddAccessor(const std::vector<T>& values, const Layout& layout);
    Json AddPlaces(const std::vector<Vector3>& places);
    Json AddAttributes(const Mesh& mesh);
    Json AddTriangles(const Primitive& primitive, size_t vertexCount);
    Json AddTimes(size_t count);
    Json AddTurns(const std::vector<Quaternion>& turns);
    Json AddImage(const Image& image);
    Json AddMesh(const Mesh& mesh);
    Json AddSkin(const Skin& skin);
    Json AddClip(const Clip& clip);
    Json DescribeNode(const Node& node) const;
    std::vector<int> ChildrenOf(int parent) const;
    Json Describe();

    const File& _file;
    std::string _buffer;
    JsonList _views, _accessors;
    std::map<size_t, Json> _times; // by the number of keys
};

// Up to the next multiple of four: 6 bytes become 8, and 8 stay 8.
void Pad(std::string& bytes, char with) { bytes.resize((bytes.size() + 3) / 4 * 4, with); }

Json Encoder::AddView(const void* bytes, size_t size) {
    Json view = Record({{"buffer", "0"}, {"byteOffset", Whole(_buffer.size())}, {"byteLength", Whole(size)}});
    _buffer.append(static_cast<const char*>(bytes), size);
    // Makes the next view begin at a multiple of four, as glTF wants for its numbers. The length
    // in the view is that without the padding.
    Pad(_buffer, 0);
    return Index(Add(_views, view));
}

// Values are copied as they lie in memory, so T must consist of just the numbers that the layout
// names, with no gaps. An empty list adds nothing, and its field disappears.
template <class T> Json Encoder::AddAccessor(const std::vector<T>& values, const Layout& layout) {
    if (values.empty()) return "";
    return Index(Add(_accessors, Record({{"bufferView", AddView(values.data(), values.size() * sizeof(T))},
                                         {"componentType", Whole(static_cast<size_t>(layout.component))},
                                         {"normalized", Flag(layout.isNormalized)},
                                         {"count", Whole(values.size())},
                                         {"type", Quoted(layout.type)},
                                         {"min", layout.least},
                                         {"max", layout.most}})));
}

Json Encoder::AddPlaces(const std::vector<Vector3>& places) {
    if (places.empty()) return "";
    std::vector<Vector3> converted = Each(places, [&](Vector3 place) { return Place(place); });
    // The bounds are taken after the conversion, because mirroring swaps them: z from 1 to 3
    // becomes -3 to -1.
    Vector3 low = converted[0], high = low;
    for (Vector3 p : converted) {
        low = {std::min(low.x, p.x), std::min(low.y, p.y), std::min(low.z, p.z)};
        high = {std::max(high.x, p.x), std::max(high.y, p.y), std::max(high.z, p.z)};
    }
    return AddAccessor(converted, {.type = "VEC3", .least = Numbers(low), .most = Numbers(high)});
}

Json Encoder::AddAttributes(const Mesh& mesh) {
    // glTF wants as many values in each attribute as there are vertices. An empty list is allowed
    // and means that the mesh lacks that attribute.
    for (size_t size : {mesh.normals.size(), mesh.uvs.size(), mesh.lightMapUvs.size(), mesh.colors.size(),
                        mesh.weights.size(), mesh.toon.size()})
        if (size != 0 && size != mesh.positions.size()) throw std::runtime_error("a mesh has lists of unlike lengths");
    auto normals = Each(mesh.normals, [&](Vector3 normal) { return Direction(normal).Normalized(); });
    auto weights = Each(mesh.weights, [](const Weights& vertex) { return vertex.weights; });
    auto joints = Each(mesh.weights, [](const Weights& vertex) {
        std::array<uint8_t, 4> bytes;
        // A byte is enough, since AddSkin accepts no more than 255 joints.
        std::ranges::copy(vertex.joints, bytes.begin());
        return bytes;
    });
    return Record({{"POSITION", AddPlaces(mesh.positions)},
                   {"NORMAL", AddAccessor(normals, {"VEC3"})},
                   {"TEXCOORD_0", AddAccessor(mesh.uvs, {"VEC2"})},
                   {"TEXCOORD_1", AddAccessor(mesh.lightMapUvs, {"VEC2"})},
                   {"COLOR_0", AddAccessor(mesh.colors, {"VEC4", Component::Byte, /*isNormalized=*/true})},
                   {"JOINTS_0", AddAccessor(joints, {"VEC4", Component::Byte})},
                   {"WEIGHTS_0", AddAccessor(weights, {"VEC4"})},
                   {"_TOON", AddAccessor(mesh.toon, {"VEC4"})}});
}

Json Encoder::AddTriangles(const Primitive& primitive, size_t vertexCount) {
    std::vector<uint32_t> indices = primitive.indices;
    // Mirroring turns triangles inside out, so two corners change places to make them face
    // outwards again: 0 1 2 becomes 0 2 1.
    for (size_t i = 0; IsMirrored() && i + 2 < indices.size(); i += 3) std::swap(indices[i + 1], indices[i + 2]);
    // The index 65535 is reserved in glTF when indices have 16 bits, so from 65535 vertices on
    // they take 32.
    if (vertexCount >= UINT16_MAX) return AddAccessor(indices, {"SCALAR", Component::Int});
    return AddAccessor(std::vector<uint16_t>(indices.begin(), indices.end()), {"SCALAR", Component::Short});
}

Json Encoder::AddMesh(const Mesh& mesh) {
    // Added once, outside the loop, so that all primitives of the mesh share the same vertices.
    Json attributes = AddAttributes(mesh);
    JsonList primitives;
    for (const Primitive& primitive : mesh.primitives) {
        // Without this the field "indices" would be dropped, and glTF would then draw the vertices
        // in their order as triangles.
        if (primitive.indices.empty()) continue;
        Json extras = Record({{"hiddenBy", Words(primitive.hiddenBy)}, {"shownBy", Words(primitive.shownBy)}});
        primitives.push_back(Record({{"attributes", attributes},
                                     {"indices", AddTriangles(primitive, mesh.positions.size())},
                                     {"material", Index(primitive.material)},
                                     {"extras", extras}}));
    }
    if (primitives.empty()) throw std::runtime_error("a mesh has no triangles");
    return Record({{"primitives", List(primitives)}});
}

Json Encoder::AddSkin(const Skin& skin) {
    if (skin.joints.size() != skin.places.size() || skin.joints.empty() || skin.joints.size() > UINT8_MAX)
        throw std::runtime_error("a skin needs 1 to 255 joints, and a place for each");
    auto inverses = Each(skin.places, [&](Vector3 place) {
        Vector3 p = Place(place);
        // Column by column, so the shift comes last. Joints are taken as unturned at rest, and the
        // inverse just moves their place to the origin: for a joint at height 1, a vertex at 1.5
        // comes to 0.5.
        return Matrix4{{1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, -p.x, -p.y, -p.z, 1}};
    });
    return Record({{"joints", Indices(skin.joints)}, {"inverseBindMatrices", AddAccessor(inverses, {"MAT4"})}});
}

// Keys are spread evenly over the clip: 5 keys in 2 seconds lie at 0, 0.5, 1, 1.5 and 2. Channels
// with the same number of keys share one accessor. The count must not be 0, which AddClip sees to;
// a single key lies at 0, and the loop with its division is skipped.
Json Encoder::AddTimes(size_t count) {
    Json& accessor = _times[count];
    if (!accessor.empty()) return accessor;
    std::vector<float> times(count);
    for (size_t i = 1; i < count; ++i) times[i] = _file.clip->length * i / (count - 1);
    return accessor = AddAccessor(times, {.type = "SCALAR", .least = Numbers({0}), .most = Numbers({times.back()})});
}

Json Encoder::AddTurns(const std::vector<Quaternion>& turns) {
    auto shorts = Each(turns, [&](Quaternion turn) {
        // Stores -1 to 1 as -32767 to 32767, so 0.5 becomes 16384. This takes half the room of
        // floats, but the parts must not go beyond 1, or they don't fit.
        auto shorten = [](float part) { return static_cast<int16_t>(std::lround(part * INT16_MAX)); };
        Quaternion q = Turn(turn);
        return std::array{shorten(q.x), shorten(q.y), shorten(q.z), shorten(q.w)};
    });
    return AddAccessor(shorts, {"VEC4", Component::SignedShort, /*isNormalized=*/true});
}

Json Encoder::AddClip(const Clip& clip) {
    JsonList samplers, channels;
    auto add = [&](int node, const char* path, size_t count, const Json& values) {
        // A channel may have only turns or only places. The values were then empty as well, so
        // nothing has been added for them.
        if (count == 0) return;
        int sampler = Add(samplers, Record({{"input", AddTimes(count)}, {"output", values}}));
        Json target = Record({{"node", Index(node)}, {"path", Quoted(path)}});
        channels.push_back(Record({{"sampler", Index(sampler)}, {"target", target}}));
    };
    for (const Channel& channel : clip.channels) {
        add(channel.node, "rotation", channel.rotations.size(), AddTurns(channel.rotations));
        add(channel.node, "translation", channel.positions.size(), AddPlaces(channel.positions));
    }
    Json extras =
        Record({{"length", Number(clip.length)}, {"loop", Flag(clip.isLooping)}, {"tracks", Quoted(clip.tracks)}});
    return Record({{"channels", List(channels)}, {"samplers", List(samplers)}, {"extras", extras}});
}

Json Encoder::AddImage(const Image& image) {
    return Record({{"name", Quoted(image.name)},
                   {"mimeType", Quoted("image/png")},
                   {"bufferView", AddView(image.png.data(), image.png.size())}});
}

Json DescribeMaterial(const Material& material) {
    // What glTF has no field for goes here, under the names that the material itself gives.
    Fields extras = {{"shader", Quoted(material.shader)}};
    for (const auto& [name, value] : material.floats) extras.emplace_back(name, Number(value));
    for (const auto& [name, image] : material.images) extras.emplace_back(name, TextureOf(image));
    const Color& color = material.color;
    Json surface = Record({{"baseColorFactor", Numbers({color.r, color.g, color.b, color.a})},
                           {"baseColorTexture", TextureOf(material.image)},
                           {"metallicFactor", "0"}});
    return Record({{"name", Quoted(material.name)},
                   {"pbrMetallicRoughness", surface},
                   {"alphaMode", Quoted(material.isBlended ? "BLEND" : "")},
                   {"doubleSided", Flag(material.isDoubleSided)},
                   {"extras", Record(extras)}});
}

// Nodes know only their parent, but glTF lists children, so all nodes are searched on each call.
// None finds the roots of the scene.
std::vector<int> Encoder::ChildrenOf(int parent) const {
    std::vector<int> children;
    for (size_t i = 0; i < _file.nodes.size(); ++i)
        if (_file.nodes[i].parent == parent) children.push_back(static_cast<int>(i));
    return children;
}

// The node must be the element of the file's list and not a copy, since its number is worked out
// from its address. The translation is always written, so even a plain node isn't empty, which
// List relies on. Scale needs no conversion, as mirroring leaves it the same.
Json Encoder::DescribeNode(const Node& node) const {
    Quaternion q = Turn(node.rotation);
    return Record({{"name", Quoted(node.name)},
                   {"children", Indices(ChildrenOf(static_cast<int>(&node - _file.nodes.data())))},
                   {"translation", Numbers(Place(node.position))},
                   {"rotation", q == Quaternion() ? "" : Numbers({q.x, q.y, q.z, q.w})},
                   {"scale", node.scale == Vector3(1, 1, 1) ? "" : Numbers(node.scale)},
                   {"mesh", Index(node.mesh)},
                   {"skin", Index(node.skin)},
                   {"extras", Record({{"shownBy", Words(node.shownBy)}, {"components", Quoted(node.components)}})}});
}

Json Encoder::Describe() {
    JsonList textures, samplers;
    for (const Image& image : _file.images) {
        Json wrap = Whole(image.isRepeated ? Repeat : ClampToEdge);
        // One sampler for each image, so the same number serves as the place of image, sampler and
        // texture.
        Json place = Index(Add(samplers, Record({{"wrapS", wrap}, {"wrapT", wrap}})));
        textures.push_back(Record({{"source", place}, {"sampler", place}}));
    }
    // Fields in braces are evaluated from left to right, which is why their order here decides
    // when the lists are complete.
    return Record({{"asset", Record({{"version", Quoted("2.0")}})},
                   {"scene", "0"},
                   {"scenes", List({Record({{"nodes", Indices(ChildrenOf(None))}})})},
                   {"nodes", List(Each(_file.nodes, [&](const Node& node) { return DescribeNode(node); }))},
                   {"meshes", List(Each(_file.meshes, [&](const Mesh& mesh) { return AddMesh(mesh); }))},
                   {"skins", List(Each(_file.skins, [&](const Skin& skin) { return AddSkin(skin); }))},
                   {"animations", _file.clip ? List({AddClip(*_file.clip)}) : ""},
                   {"materials", List(Each(_file.materials, DescribeMaterial))},
                   {"textures", List(textures)},
                   {"samplers", List(samplers)},
                   {"images", List(Each(_file.images, [&](const Image& image) { return AddImage(image); }))},
                   {"accessors", List(_accessors)}, // last: all above add to these three
                   {"bufferViews", List(_views)},
                   {"buffers", _buffer.empty() ? "" : List({Record({{"byteLength", Whole(_buffer.size())}})})}});
}

// Copies the bytes in the order of the machine, while the format wants the lowest first, so this
// relies on a little-endian one. Sizes must fit in 32 bits.
std::string Word(size_t value) {
    auto word = static_cast<uint32_t>(value);
    return {reinterpret_cast<const char*>(&word), sizeof word};
}

std::string Encoder::Encode() {
    constexpr size_t HeadSize = 12, Version = 2;
    Json json = Describe();
    // Chunks must end at a multiple of four. JSON is filled up with spaces, which a parser skips;
    // the buffer has already been padded by AddView.
    Pad(json, ' ');
    std::string chunks = Word(json.size()) + "JSON" + json;
    // The length of 4 takes in the zero that ends the literal, as the name of a chunk has four
    // bytes.
    if (!_buffer.empty()) chunks += Word(_buffer.size()) + std::string("BIN", 4) + _buffer;
    // The total counts the head too: 100 bytes of JSON without a buffer make a chunk of 108 and a
    // file of 120.
    return "glTF" + Word(Version) + Word(HeadSize + chunks.size()) + chunks;
}

} // namespace

std::string Encode(const File& file) { return Encoder(file).Encode(); }

} // namespace Gltf
