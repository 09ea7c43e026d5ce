/*
 * Turns a finished scenery into a glTF file held in memory. ToModel makes a ModelWriter that
 * serves for one file: it puts the light map first, then gives each part a mesh and a node in the
 * order of the scenery. Images and materials are gathered by name as the surfaces ask for them,
 * and surfaces of one material share a primitive within a mesh. Corners are in the world until
 * AddPart sets them against the pivot of their part.
 */
#include "tools/art/stages/ModelWriter.h"

namespace {

class ModelWriter {
public:
    explicit ModelWriter(const Scenery& scenery) : _scenery(scenery) {}

    Gltf::File Write() {
        _file.images.push_back({LightMapName, _scenery.lightMap.EncodePng()});
        for (size_t part = 0; part < _scenery.parts.size(); ++part) AddPart(part);
        return std::move(_file);
    }

private:
    int ImageOf(const Paint* paint) {
        if (!paint) return Gltf::None;
        // A picture is known by its name, so that one on many surfaces is encoded once.
        auto known = std::ranges::find(_file.images, paint->name, &Gltf::Image::name);
        if (known != _file.images.end()) return static_cast<int>(known - _file.images.begin());
        return Gltf::Add(_file.images, {paint->name, paint->picture.EncodePng(), paint->isTiled});
    }

    int MaterialOf(const Surface& surface) {
        // The name is also the key by which a material is found again: two-sided glowing "stars"
        // become "stars glow both".
        std::string name = surface.paint ? surface.paint->name : "plain";
        name += surface.finish == Finish::Lit ? "" : surface.finish == Finish::Bright ? " bright" : " glow";
        name += surface.isTwoSided ? " both" : "";
        auto known = std::ranges::find(_file.materials, name, &Gltf::Material::name);
        if (known != _file.materials.end()) return static_cast<int>(known - _file.materials.begin());
        Gltf::Material material{.name = name,
                                .shader = "Scenery",
                                .image = ImageOf(surface.paint),
                                .isBlended = surface.IsSeeThrough(),
                                .isDoubleSided = surface.isTwoSided};
        if (surface.finish != Finish::Lit) material.floats["_Bright"] = 1;
        if (surface.finish == Finish::Glow) material.floats["_Glow"] = 1;
        return Gltf::Add(_file.materials, material);
    }

    // What hides goes from near to far, so that little is painted twice; what is seen through the other way, glows
    // last.
    std::vector<const Surface*> SurfacesOf(size_t part) const {
        std::vector<const Surface*> surfaces;
        for (const Surface& surface : _scenery.surfaces)
            if (surface.part == static_cast<int>(part)) surfaces.push_back(&surface);
        std::ranges::stable_sort(surfaces, {}, [](const Surface* surface) {
            float distance = 0;
            for (const Corner& corner : surface->corners)
                distance = std::max(distance, (corner.position - Viewer).Length());
            bool isSeenThrough = surface->IsSeeThrough();
            // False sorts before true. Of solids at 5 and 9 metres the one at 5 comes first; of
            // see-through surfaces the one at 9, as its distance counts as -9.
            return std::tuple(isSeenThrough, surface->finish == Finish::Glow, isSeenThrough ? -distance : distance);
        });
        return surfaces;
    }

    void AddSurface(const Surface& surface, Vector3 pivot, Gltf::Mesh& mesh) {
        int material = MaterialOf(surface);
        auto primitive = std::ranges::find(mesh.primitives, material, &Gltf::Primitive::material);
        if (primitive == mesh.primitives.end()) primitive = mesh.primitives.insert(primitive, {.material = material});
        // The indices come before the corners, while the size of positions is still the place of
        // the surface's first corner: with 4 corners there, a triangle 0, 1, 2 becomes 4, 5, 6.
        for (const std::array<int, 3>& triangle : surface.triangles)
            for (int corner : triangle) primitive->indices.push_back(mesh.positions.size() + corner);
        for (const Corner& corner : surface.corners) {
            mesh.positions.push_back(corner.position - pivot);
            mesh.uvs.push_back(corner.uv);
            mesh.colors.emplace_back(corner.color);
            // SceneryReader keeps mapped and unmapped surfaces in different parts, so a mesh has
            // these for all of its corners or for none.
            if (surface.mapDensity > 0) mesh.lightMapUvs.push_back(corner.mapUv);
        }
    }

    void AddPart(size_t index) {
        const Part& part = _scenery.parts[index];
        Vector3 pivot = part.pivot.value_or(Vector3());
        Gltf::Mesh mesh;
        for (const Surface* surface : SurfacesOf(index)) AddSurface(*surface, pivot, mesh);
        // Called for the picture it leaves in the file, as there may be no surface that wears it;
        // the index isn't needed.
        for (const auto& [direction, paint] : part.changes) ImageOf(paint);
        _file.nodes.push_back({.name = NameOfPart(index), .position = pivot, .mesh = Gltf::Add(_file.meshes, mesh)});
    }

    const Scenery& _scenery;
    Gltf::File _file{.axes = Gltf::File::Axes::Engine, .metresPerUnit = 1};
};

} // namespace

std::string NameOfPart(size_t index) { return "Part" + std::to_string(index + 1); }

Gltf::File ToModel(const Scenery& scenery) { return ModelWriter(scenery).Write(); }
