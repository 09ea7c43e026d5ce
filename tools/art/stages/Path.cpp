/*
 * Builds the points of a path from the rows of a line, along a spline or hanging between them, and
 * notes how far each is from the start. Lookups by share go through those distances.
 */
#include "tools/art/stages/Path.h"

#include "tools/art/common/Spline.h"

Path::Path(const RecipeLine& line) {
    Spline<Vector3> curve(3);
    for (const RecipeLine& row : line.rows) {
        std::vector<float> numbers = row.Numbers();
        if (numbers.size() < 2 || numbers.size() > 3) row.Fail("a point has two or three numbers");
        // A missing third number is 0.
        numbers.resize(3);
        Vector3 point(numbers[0], numbers[1], numbers[2]);
        curve.Add(point, curve.Keys().empty() ? 0 : (point - curve.Keys().back()).Length());
    }
    const std::vector<Vector3>& keys = curve.Keys();
    if (keys.size() < 2) line.Fail("this needs two points or more");

    float sag = line.Number("sag");
    int steps = static_cast<int>(line.Number("smooth", sag != 0 ? 8 : 1));
    // Each stretch leaves its end to the next one, and the last key follows after the loop: 3 keys
    // in 8 steps make 17 points.
    for (size_t key = 0; key + 1 < keys.size(); ++key)
        for (int step = 0; step < steps; ++step) {
            float t = static_cast<float>(step) / static_cast<float>(steps);
            // The drop is the whole sag at t = 0.5 and 0 at the keys.
            _points.push_back(sag != 0 ? Lerp(keys[key], keys[key + 1], t) - Vector3(0, 4 * sag * t * (1 - t))
                                       : curve.At(Lerp(curve.ShareOf(key), curve.ShareOf(key + 1), t)));
        }
    _points.push_back(keys.back());
    for (size_t i = 0; i < _points.size(); ++i)
        _ways.push_back(i == 0 ? 0 : _ways.back() + (_points[i] - _points[i - 1]).Length());
}

Vector3 Path::DirectionAt(size_t point) const {
    size_t last = _points.size() - 1;
    // A closed path holds its first point twice, so the neighbour beyond an end is the second from
    // the other end.
    bool isClosed = _points.front() == _points.back();
    size_t before = point > 0 ? point - 1 : isClosed ? last - 1 : 0;
    size_t after = point < last ? point + 1 : isClosed ? 1 : last;
    return ((_points[point] - _points[before]).Normalized() + (_points[after] - _points[point]).Normalized())
        .Normalized();
}

Vector3 Path::At(float share) const {
    float way = share * Length();
    // With ways of 0, 2 and 6, a share of 0.5 is 3 along: next is 2, and the point lies (3 - 2) /
    // (6 - 2) = 0.25 into that stretch.
    size_t next = 1;
    while (next + 1 < _ways.size() && _ways[next] < way) ++next;
    return Lerp(_points[next - 1], _points[next], (way - _ways[next - 1]) / (_ways[next] - _ways[next - 1]));
}
