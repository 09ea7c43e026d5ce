/*
 * Turns loose triangles into a mesh of walkable polygons with Recast and looks for paths on it
 * with Detour. The constructor does the slow work once and in a fixed order: Settings derives the
 * grid from the bounds of the shapes, FindFloors finds the polygons and their finer heights, and
 * Detour packs both into a single tile. FindPath then only reads that tile through the query
 * object. A step that fails throws through Require, so nobody gets a half-made mesh.
 */
#include "engine/navigation/NavigationMesh.h"

#include <array>
#include <numeric>
#include <recastnavigation/DetourNavMesh.h>
#include <recastnavigation/DetourNavMeshBuilder.h>
#include <recastnavigation/DetourNavMeshQuery.h>
#include <recastnavigation/Recast.h>
#include <stdexcept>

namespace {

// Who walks, in metres.
constexpr float Height = 1.6f, Radius = 0.3f, Climb = 0.25f;
constexpr float CellSize = 0.1f, CellHeight = 0.05f;

// The freeing function is part of the type, so a pointer needs no deleter handed to it, and what
// Recast allocated is also freed when Require throws.
template <class T, void (*Free)(T*)> struct Freed {
    void operator()(T* thing) const { Free(thing); }
};
template <class T, void (*Free)(T*)> using Owned = std::unique_ptr<T, Freed<T, Free>>;

void Require(bool isDone, const char* step) {
    if (!isDone) throw std::runtime_error(std::string("A navigation mesh can't be made: ") + step);
}

rcConfig Settings(const std::vector<Vector3>& triangles) {
    rcConfig settings{};
    settings.cs = CellSize;
    settings.ch = CellHeight;
    settings.walkableSlopeAngle = 40;
    // Height and radius are rounded up and the climb down, so rounding can only make the floor
    // smaller. 1.6 / 0.05 gives 32 cells of headroom, 0.25 / 0.05 a step of 5, and 0.3 / 0.1 a
    // margin of 3.
    settings.walkableHeight = static_cast<int>(std::ceil(Height / CellHeight));
    settings.walkableClimb = static_cast<int>(Climb / CellHeight);
    settings.walkableRadius = static_cast<int>(std::ceil(Radius / CellSize));
    settings.maxEdgeLen = static_cast<int>(12 / CellSize);
    settings.maxSimplificationError = 1.3f;
    // Both count cells of 0.01 square metres: islands below 0.2 square metres are dropped, and
    // regions below 4 are merged into a neighbour where that is possible.
    settings.minRegionArea = 20;
    settings.mergeRegionArea = 400;
    settings.maxVertsPerPoly = DT_VERTS_PER_POLYGON;
    settings.detailSampleDist = CellSize * 6;
    settings.detailSampleMaxError = CellHeight;
    // Reads the first element, so the constructor has to refuse an empty list before. Vector3 must
    // be three floats without gaps, as the list is read as one row of floats.
    rcCalcBounds(&triangles[0].x, static_cast<int>(triangles.size()), settings.bmin, settings.bmax);
    const float width = (settings.bmax[0] - settings.bmin[0]) / CellSize;
    const float depth = (settings.bmax[2] - settings.bmin[2]) / CellSize;
    const float height = (settings.bmax[1] - settings.bmin[1]) / CellHeight;
    // Also false for what is no number. The library would read outside its grid, or ask for all memory.
    constexpr float MostCells = 4'000'000, Farthest = 1'000'000;
    for (float end :
         {settings.bmin[0], settings.bmin[1], settings.bmin[2], settings.bmax[0], settings.bmax[1], settings.bmax[2]})
        Require(std::abs(end) <= Farthest, "its shapes lie too far away");
    // rcCalcGridSize rounds to whole cells: 0.04 m would become a grid of no cells.
    Require(width >= 1 && depth >= 1, "its shapes are too small");
    // A square place can be 200 m wide: 2000 by 2000 cells just reach the limit.
    Require(width * depth <= MostCells && height <= MostCells, "its shapes are too large");
    rcCalcGridSize(settings.bmin, settings.bmax, settings.cs, &settings.width, &settings.height);
    return settings;
}

using Polygons = Owned<rcPolyMesh, rcFreePolyMesh>;
using Details = Owned<rcPolyMeshDetail, rcFreePolyMeshDetail>;

std::pair<Polygons, Details> FindFloors(const std::vector<Vector3>& triangles, const rcConfig& settings) {
    rcContext context(false);
    const int count = static_cast<int>(triangles.size());
    std::vector<int> corners(count);
    // The triangles share no corners, so the index list simply counts 0, 1, 2 and so on.
    std::iota(corners.begin(), corners.end(), 0);
    // These start at 0, Recast's mark for ground nobody can walk on. The next call changes only
    // triangles that face up and are flatter than the slope limit, which is why the order of their
    // corners matters.
    std::vector<unsigned char> areas(count / 3);
    rcMarkWalkableTriangles(&context, settings.walkableSlopeAngle, &triangles[0].x, count, corners.data(), count / 3,
                            areas.data());

    Owned<rcHeightfield, rcFreeHeightField> solid(rcAllocHeightfield());
    Require(rcCreateHeightfield(&context, *solid, settings.width, settings.height, settings.bmin, settings.bmax,
                                settings.cs, settings.ch) &&
                rcRasterizeTriangles(&context, &triangles[0].x, count, corners.data(), areas.data(), count / 3, *solid,
                                     settings.walkableClimb),
            "its shapes are too large");
    // This makes low steps walkable again and would override rcFilterLedgeSpans, so it has to run
    // first.
    rcFilterLowHangingWalkableObstacles(&context, settings.walkableClimb, *solid);
    rcFilterLedgeSpans(&context, settings.walkableHeight, settings.walkableClimb, *solid);
    rcFilterWalkableLowHeightSpans(&context, settings.walkableHeight, *solid);

    Owned<rcCompactHeightfield, rcFreeCompactHeightfield> open(rcAllocCompactHeightfield());
    Owned<rcContourSet, rcFreeContourSet> outlines(rcAllocContourSet());
    std::pair<Polygons, Details> floors{rcAllocPolyMesh(), rcAllocPolyMeshDetail()};
    // Each step reads what the ones before it made, and the first failure ends the chain. Eroding
    // takes the radius off the edges, so that afterwards a walker can be treated as a point.
    Require(rcBuildCompactHeightfield(&context, settings.walkableHeight, settings.walkableClimb, *solid, *open) &&
                rcErodeWalkableArea(&context, settings.walkableRadius, *open) &&
                rcBuildDistanceField(&context, *open) &&
                rcBuildRegions(&context, *open, 0, settings.minRegionArea, settings.mergeRegionArea) &&
                rcBuildContours(&context, *open, settings.maxSimplificationError, settings.maxEdgeLen, *outlines) &&
                rcBuildPolyMesh(&context, *outlines, settings.maxVertsPerPoly, *floors.first) &&
                rcBuildPolyMeshDetail(&context, *floors.first, *open, settings.detailSampleDist,
                                      settings.detailSampleMaxError, *floors.second),
            "nobody can stand there");
    return floors;
}

} // namespace

// The query points into the mesh. Members are destroyed in reverse order, so the mesh has to stay
// declared before it.
struct NavigationMesh::Data {
    Owned<dtNavMesh, dtFreeNavMesh> mesh{dtAllocNavMesh()};
    Owned<dtNavMeshQuery, dtFreeNavMeshQuery> query{dtAllocNavMeshQuery()};
    dtQueryFilter filter;
};

// Defined here because unique_ptr can only delete Data where its members are known.
NavigationMesh::~NavigationMesh() = default;

NavigationMesh::NavigationMesh(const std::vector<Vector3>& triangles) : _data(std::make_unique<Data>()) {
    Require(!triangles.empty(), "it has no shapes");
    const rcConfig settings = Settings(triangles);
    const auto [floors, details] = FindFloors(triangles, settings);
    // The default filter passes over polygons without a flag, and Recast leaves them all at 0:
    // without this no path would be found.
    std::fill_n(floors->flags, floors->npolys, 1);

    // Only borrows the arrays of floors and details, which must live until dtCreateNavMeshData has
    // copied them.
    dtNavMeshCreateParams given{};
    given.verts = floors->verts;
    given.vertCount = floors->nverts;
    given.polys = floors->polys;
    given.polyAreas = floors->areas;
    given.polyFlags = floors->flags;
    given.polyCount = floors->npolys;
    given.nvp = floors->nvp;
    given.detailMeshes = details->meshes;
    given.detailVerts = details->verts;
    given.detailVertsCount = details->nverts;
    given.detailTris = details->tris;
    given.detailTriCount = details->ntris;
    // These three are in metres, not in cells as in Settings.
    given.walkableHeight = Height;
    given.walkableRadius = Radius;
    given.walkableClimb = Climb;
    std::copy_n(floors->bmin, 3, given.bmin);
    std::copy_n(floors->bmax, 3, given.bmax);
    given.cs = settings.cs;
    given.ch = settings.ch;
    given.buildBvTree = true;

    unsigned char* bytes = nullptr;
    int size = 0;
    // Shapes without any walkable floor can get this far with 0 polygons; Detour refuses them
    // here.
    Require(dtCreateNavMeshData(&given, &bytes, &size), "nobody can stand there");
    constexpr int Nodes = 2048;
    // With DT_TILE_FREE_DATA the mesh, once it has been set up, owns the bytes and frees them
    // itself.
    Require(dtStatusSucceed(_data->mesh->init(bytes, size, DT_TILE_FREE_DATA)) &&
                dtStatusSucceed(_data->query->init(_data->mesh.get(), Nodes)),
            "there is no memory");
}

NavigationPath NavigationMesh::FindPath(Vector3 from, Vector3 to) const {
    // How far to search to each side of the point, along x, y and z. Somebody 1 m above a flat
    // floor finds none and gets an empty path.
    const float reach[] = {0.3f, 0.4f, 0.3f};
    dtPolyRef start = 0, end = 0;
    Vector3 first, last;
    _data->query->findNearestPoly(&from.x, reach, &_data->filter, &start, &first.x);
    _data->query->findNearestPoly(&to.x, reach, &_data->filter, &end, &last.x);
    if (!start || !end) return {};

    std::array<dtPolyRef, 256> floors;
    std::array<Vector3, 256> corners;
    int floorCount = 0, cornerCount = 0;
    // When the end can't be reached, this leads to the polygon found nearest to it, and
    // findStraightPath then stops at that polygon's edge.
    _data->query->findPath(start, end, &first.x, &last.x, &_data->filter, floors.data(), &floorCount, floors.size());
    if (floorCount == 0) return {};
    _data->query->findStraightPath(&first.x, &last.x, floors.data(), floorCount, &corners[0].x, nullptr, nullptr,
                                   &cornerCount, corners.size());
    // Only a last polygon that is the wanted one makes the path complete; a way cut off after 256
    // polygons isn't.
    return {{corners.begin(), corners.begin() + cornerCount}, floors[floorCount - 1] == end};
}
