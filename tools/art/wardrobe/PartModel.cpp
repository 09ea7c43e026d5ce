/*
 * Turns a finished part into the nodes, skins, materials and meshes of a glTF file. The
 * constructor sets the order: nodes of bones and springs come first, then the choice of joints for
 * the skin, then the materials, and last a mesh for each cut, which refers to all of these. Joints
 * are known by one number throughout, in which the bones come first and the spring joints follow
 * from Skeleton::BoneCount on. Lengths are in centimetres until they are written into the XML of a
 * component, which takes metres.
 */
#include "tools/art/wardrobe/PartModel.h"

#include "tools/art/wardrobe/Fittings.h"

namespace {

constexpr Color UsualSkin = {1, 0.87058824f, 0.80784315f, 1};

// The place is measured from the model's origin, not from the bone; AddBelow takes the difference.
// Springs find colliders by name, so a new name here must also go into the lists in SpringOf.
struct Collider {
    const char* name;
    Bone bone;
    Vector3 place;
    float radius;
};
constexpr Collider TrunkColliders[] = {{"HeadBall", Bone::Head, {0, 136, 0}, 13.5f},
                                       {"ChestBall", Bone::Chest, {0, 109, 0}, 11},
                                       {"WaistBall", Bone::Spine, {0, 95, 0}, 11}};
constexpr float AboveKnee = 52, ThighRadius = 6.7f, ShinRadius = 5, ShoulderRadius = 5.5f;

constexpr Collider PackCollider = {"PackRod", Bone::Chest, {0, 107, -10}, 11};
constexpr float PackLength = 10;

// XML has the engine's axes and metres.
std::string InXml(Vector3 place) { return Filled("{} {} {}", place.x / 100, place.y / 100, -place.z / 100); }

// The rod hangs straight down from its node: a radius of 11 and a length of 10 become 0.11 and an
// end 0.1 below.
std::string Rod(float radius, float length) {
    return Filled("<SpringCapsuleCollider radius='{}' end='{}'/>", radius / 100, InXml({0, -length, 0}));
}

// How far a skirt stands off the line from its root to its hem.
float BulgeOf(const SpringChain& chain) {
    Vector3 root = chain.joints.front(), along = (chain.joints.back() - root).Normalized();
    // Leaving out the hem's height gives the direction in which it lies from the body's upright
    // axis.
    Vector3 outwards = Across(chain.joints.back() * Vector3(1, 0, 1), along);
    // Starting from 0 keeps the radius from becoming negative when all the cloth lies inside the
    // line. Cloth at or above the root doesn't count.
    float bulge = 0;
    for (Vector3 point : chain.cloth)
        if (point.y < root.y) bulge = std::max(bulge, Dot(point - root, outwards));
    return bulge;
}

// The tip is relative to the spring's own node. Stiffer hair and trinkets may swing less far: a
// stiffness of 1 gives hair a limit of 26, and a trinket's limit falls from 40 to 20 when its
// stiffness goes from 1 to 2. Only a skirt has its radius measured from the cloth; the others take
// 1 cm.
std::string SpringOf(const SpringChain& chain, Vector3 tip) {
    std::string manner;
    switch (chain.kind) {
    case SpringChain::Kind::Hair:
        manner = Filled("limit='{}' hang='0.45' "
                        "colliderNames='HeadBall PackRod ChestBall WaistBall LeftShoulderBall RightShoulderBall'",
                        std::round(23 / chain.stiffness + 3));
        break;
    case SpringChain::Kind::Skirt:
        // A hem below 52 cm can touch the shins as well, while a shorter skirt needs only the
        // thighs.
        manner = Filled("skirt='true' limit='18' hang='0.6' colliderNames='LeftThighRod RightThighRod{}'",
                        chain.joints.back().y < AboveKnee ? " LeftShinRod RightShinRod" : "");
        break;
    case SpringChain::Kind::Trinket:
        manner = Filled("limit='{}' hang='0.6' colliderNames='PackRod'", std::round(40 / chain.stiffness));
        break;
    }
    float radius = chain.kind == SpringChain::Kind::Skirt ? BulgeOf(chain) : 1;
    return Filled("<SpringBone tip='{}' stiffness='{}' radius='{}' {}/>", InXml(tip), chain.stiffness, radius / 100,
                  manner);
}

std::string Words(const Tags& tags) {
    std::string words;
    for (const std::string& tag : tags) words += (words.empty() ? "" : " ") + tag;
    return words;
}

} // namespace

PartModel::PartModel(const Part& part) : _part(part), _skeleton(part.Cuts().front().figure) {
    // A body has to set _top before the first call of NodeOf, or its hips would not hang from
    // "Size". For other parts _top stays None and the hips are the root.
    if (part.GetCostume().slots.empty()) AddFigure();
    NodeOf(Skeleton::IndexOf(Bone::Hips));
    // The first cut's chains serve for all cuts, so spring nodes are made only once.
    const std::vector<SpringChain>& chains = part.Cuts().front().chains;
    for (size_t i = 0; i < chains.size(); ++i) AddChain(chains[i], i);
    for (const Anchor& anchor : AnchorsOf(part.GetCostume()))
        AddBelow(Skeleton::IndexOf(anchor.bone, anchor.side), anchor.name, anchor.place);
    if (part.Covers().contains(Fittings::Pack))
        AddBelow(Skeleton::IndexOf(PackCollider.bone), PackCollider.name, PackCollider.place,
                 Rod(PackCollider.radius, PackLength));
    // This has to follow the chains: NodeOf can make a missing bone but not a missing spring
    // joint, whose number lies beyond the skeleton's bones.
    ChooseJoints();
    AddMaterials();
    for (const Cut& cut : part.Cuts()) AddCut(cut);
}

std::vector<PartModel::Anchor> PartModel::AnchorsOf(const Costume& costume) {
    static const std::map<std::string, std::vector<Anchor>> anchors = {
        {"Hair", {{"HairDeco", "Default", Bone::Head, Side::Left, {0, 142, 0}}}},
        {"HairAcc", {{"HairAccDeco", "Default", Bone::Head, Side::Left, {0, 150, 0}}}},
        {"Jacket", {{"JacketDeco", "Default", Bone::Chest, Side::Left, {0, 100, 0}}}},
        {"Set", {{"SetDeco", "Default", Bone::Hips, Side::Left, {0, 90, 0}}}},
        {"Shoes",
         {{"LeftShoeDeco", "Left", Bone::Foot, Side::Left, {6, 5, 3}},
          {"RightShoeDeco", "Right", Bone::Foot, Side::Right, {-6, 5, 3}}}}};
    // A body, or a kind that isn't in the table, has no such anchors.
    auto found = costume.slots.empty() ? anchors.end() : anchors.find(costume.Kind());
    return found == anchors.end() ? std::vector<Anchor>() : found->second;
}

// High heels raise "Height".
void PartModel::AddFigure() {
    // "Size" hangs below "Height", so the scale of the figure doesn't change how far "Height" is
    // raised.
    int height = Gltf::Add(_file.nodes, {.name = "Height"});
    _top = Gltf::Add(_file.nodes, {.name = "Size", .parent = height, .scale = Vector3(1, 1, 1) * _skeleton.Scale()});
    for (int bone = 0; bone < Skeleton::BoneCount; ++bone) NodeOf(bone);
    for (const Skeleton::Joint& anchor : _skeleton.Anchors()) AddBelow(anchor.parent, anchor.name, anchor.place);
    AddColliders();
}

// Makes a bone's node when it is first asked for, and its missing parents before it, so a part
// carries just the bones it needs. Later calls return the same node.
int PartModel::NodeOf(int bone) {
    if (!_nodes.contains(bone)) {
        const Skeleton::Joint& joint = _skeleton.Bones()[bone];
        int parent = joint.parent == Skeleton::NoParent ? _top : NodeOf(joint.parent);
        _nodes[bone] = Gltf::Add(_file.nodes, {joint.name, parent, _skeleton.FromParent(joint)});
    }
    return _nodes[bone];
}

// Callers give the place from the model's origin, and it is turned into an offset from the bone
// here.
int PartModel::AddBelow(int bone, const std::string& name, Vector3 place, std::string components) {
    Gltf::Node node{name, NodeOf(bone), place - _skeleton.Bones()[bone].place};
    node.components = std::move(components);
    return Gltf::Add(_file.nodes, node);
}

void PartModel::AddColliders() {
    auto ball = [](float radius) { return Filled("<SpringSphereCollider radius='{}'/>", radius / 100); };
    for (const Collider& collider : TrunkColliders)
        AddBelow(Skeleton::IndexOf(collider.bone), collider.name, collider.place, ball(collider.radius));
    for (Side side : BothSides) {
        std::string prefix = side == Side::Left ? "Left" : "Right";
        AddBelow(Skeleton::IndexOf(Bone::Shoulder, side), prefix + "ShoulderBall",
                 _skeleton.Place(Bone::Shoulder, side), ball(ShoulderRadius));
        AddBelow(Skeleton::IndexOf(Bone::Thigh, side), prefix + "ThighRod", _skeleton.Place(Bone::Thigh, side),
                 Rod(ThighRadius, Skeleton::ThighLength));
        AddBelow(Skeleton::IndexOf(Bone::Shin, side), prefix + "ShinRod", _skeleton.Place(Bone::Shin, side),
                 Rod(ShinRadius, Skeleton::ShinLength));
        // This goes onto the arm's own node instead of a new one below it. Its radius is already
        // in metres.
        _file.nodes[NodeOf(Skeleton::IndexOf(Bone::Arm, side))].components =
            Filled("<YieldingArm hand='{}Hand {}Index2 {}Little2' shoulder='{}Shoulder' radius='0.035'/>", prefix,
                   prefix, prefix, prefix);
    }
}

// Their names are unlike those of any other part that may be worn with this one.
void PartModel::AddChain(const SpringChain& chain, size_t number) {
    int parent = NodeOf(Skeleton::IndexOf(chain.parent));
    Vector3 from = _skeleton.Place(chain.parent);
    // The last joint gets no node, as it only serves as the tip of the one before: four joints
    // make three springs, numbered 0 to 2.
    for (size_t i = 0; i + 1 < chain.joints.size(); ++i) {
        Gltf::Node node{Filled("{}Spring{}_{}", _part.GetCostume().Kind(), number, i), parent, chain.joints[i] - from};
        node.components = SpringOf(chain, chain.joints[i + 1] - chain.joints[i]);
        parent = Gltf::Add(_file.nodes, node);
        from = chain.joints[i];
        // Spring joints are counted on through all chains, so the first of them is BoneCount
        // itself. The vertices' weights must use the same numbers, and AddCut subtracts BoneCount
        // again to find the place.
        _nodes[Skeleton::BoneCount + Gltf::Add(_springPlaces, from)] = parent;
    }
}

void PartModel::ChooseJoints() {
    // Joints are gathered from all cuts, so one numbering fits every mesh. The hips are always
    // among them, which keeps the skin from being empty.
    std::set<int> used{Skeleton::IndexOf(Bone::Hips)};
    for (const Cut& cut : _part.Cuts())
        for (const CutVertex& vertex : cut.vertices)
            for (auto [joint, weight] : vertex.weights) used.insert(joint);
    for (int joint : used) {
        NodeOf(joint);
        // The set runs in rising order, and so does the map: joints 0, 4 and 9 get 0, 1 and 2.
        // AddCut lists the skin's joints in the map's order and relies on this match.
        _inSkin.emplace(joint, _inSkin.size());
    }
}

void PartModel::AddMaterials() {
    const std::vector<Picture>& sheets = _part.Sheets();
    for (size_t i = 0; i < sheets.size(); ++i)
        _file.images.push_back({sheets.size() > 1 ? Swatches::Moods[i] : "paint", sheets[i].EncodePng()});
    Gltf::Material solid{.name = "Solid", .image = 0, .color = UsualSkin, .floats = {{"_USE_SKIN_COLOR", 1}}};
    // Only a part with several sheets gets these: the first goes under "_EyeTex", each later one
    // under the name of its mood.
    for (size_t i = 0; sheets.size() > 1 && i < sheets.size(); ++i)
        solid.images[i == 0 ? "_EyeTex" : Swatches::Moods[i]] = static_cast<int>(i);
    _solid = Gltf::Add(_file.materials, solid);
    if (std::ranges::any_of(_part.Cuts().front().triangles, &CutTriangle::isShadow))
        _shadow = Gltf::Add(_file.materials, {.name = "Shadow", .shader = "Plain", .image = 0, .isBlended = true});
}

void PartModel::AddCut(const Cut& cut) {
    // The nodes follow the first cut's figure, but each skin notes where the bones lie in the
    // figure that its own cut was made for.
    Skeleton skeleton(cut.figure);
    Gltf::Skin skin;
    for (auto [joint, place] : _inSkin) {
        skin.joints.push_back(_nodes[joint]);
        bool isBone = joint < Skeleton::BoneCount;
        skin.places.push_back(isBone ? skeleton.Bones()[joint].place : _springPlaces[joint - Skeleton::BoneCount]);
    }
    Gltf::Node node{.name = "Mesh", .mesh = Gltf::Add(_file.meshes, MeshOf(cut)), .skin = Gltf::Add(_file.skins, skin)};
    // Each tag narrows down when the mesh is shown. The figure matters only if the costume is made
    // for more than one.
    if (_part.GetCostume().figures.size() > 1) node.shownBy.push_back(Body::TagOf(cut.figure));
    if (cut.isFine) node.shownBy.push_back("Fine");
    if (cut.isUnderPack) node.shownBy.push_back(Fittings::Pack);
    // What the part covers is written once, on the first mesh. The addresses can be compared
    // because the constructor passes the cuts by reference from the same list.
    if (&cut == &_part.Cuts().front() && !_part.Covers().empty())
        node.components = "<SkinnedMeshRenderer covers='" + Words(_part.Covers()) + "'/>";
    _file.nodes.push_back(node);
}

Gltf::Mesh PartModel::MeshOf(const Cut& cut) const {
    Gltf::Mesh mesh;
    std::map<int, uint32_t> indices;
    auto indexOf = [&](int corner) {
        // The next free index is noted before the vertex is added, so corners 7, 9, 7 become 0, 1,
        // 0. Vertices that no triangle uses any more never reach the file.
        auto [entry, isNew] = indices.try_emplace(corner, mesh.positions.size());
        if (!isNew) return entry->second;
        const CutVertex& vertex = cut.vertices[corner];
        mesh.positions.push_back(vertex.position);
        // A normal too short to give a direction is replaced by one that points up.
        mesh.normals.push_back(vertex.normal.Length() > 0.5f ? vertex.normal : Vector3(0, 1, 0));
        mesh.uvs.push_back(_part.PlaceOnSheet(vertex));
        mesh.toon.push_back(vertex.toon);
        mesh.weights.push_back(WeightsOf(vertex));
        return entry->second;
    };
    // Triangles with the same material and the same tags share a primitive. As false sorts before
    // true, the solid ones come before the shadows.
    std::map<std::tuple<bool, Tags, Tags>, std::vector<const CutTriangle*>> groups;
    for (const CutTriangle& triangle : cut.triangles)
        groups[{triangle.isShadow, triangle.shownBy, triangle.hiddenBy}].push_back(&triangle);
    for (const auto& [key, triangles] : groups) {
        const auto& [isShadow, shownBy, hiddenBy] = key;
        Gltf::Primitive primitive{.material = isShadow ? _shadow : _solid,
                                  .hiddenBy = {hiddenBy.begin(), hiddenBy.end()},
                                  .shownBy = {shownBy.begin(), shownBy.end()}};
        for (const CutTriangle* triangle : triangles)
            for (int corner : triangle->corners) primitive.indices.push_back(indexOf(corner));
        mesh.primitives.push_back(std::move(primitive));
    }
    return mesh;
}

// Keeps the strongest joints that there is room for and scales them to a sum of 1. If there were
// room for two, 0.5, 0.3 and 0.2 would become 0.625 and 0.375. Equal weights keep their order, so
// the choice between them is steady.
Gltf::Weights PartModel::WeightsOf(const CutVertex& vertex) const {
    std::vector<std::pair<int, float>> strongest(vertex.weights.begin(), vertex.weights.end());
    std::ranges::stable_sort(strongest, std::greater(), &std::pair<int, float>::second);
    Gltf::Weights weights{.weights = {}};
    strongest.resize(std::min(strongest.size(), weights.joints.size()));
    float sum = 0;
    for (auto [joint, weight] : strongest) sum += weight;
    for (size_t i = 0; i < strongest.size(); ++i) {
        // The joint is surely there, as ChooseJoints has gone through the weights of all cuts.
        weights.joints[i] = _inSkin.at(strongest[i].first);
        weights.weights[i] = strongest[i].second / sum;
    }
    return weights;
}
