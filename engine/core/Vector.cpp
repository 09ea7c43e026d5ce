/*
 * Does the arithmetic of rotations, matrices and 8-bit colours. Matrices are stored column by
 * column and multiply column vectors, so in a product of matrices or quaternions the right factor
 * acts first. Rotations are expected to be quaternions of length 1, and angles go in and out in
 * degrees. Both projections look along +z and map the near plane to -1 and the far plane to 1.
 */
#include "engine/core/Vector.h"

Vector3 Vector3::Normalized() const {
    float length = Length();
    // Too short a vector gives zero instead of a division by almost nothing; LookRotation tests
    // for that zero.
    return length > 1e-5f ? *this / length : Vector3();
}

Color32::Color32(const Color& color) {
    // Clamped first, so that the result fits a byte: 0.5 gives 127.5 and rounds to 128, 1.2 gives
    // 255.
    auto channel = [](float v) { return static_cast<unsigned char>(std::lround(Clamp01(v) * 255)); };
    r = channel(color.r);
    g = channel(color.g);
    b = channel(color.b);
    a = channel(color.a);
}

Quaternion operator*(const Quaternion& a, const Quaternion& b) {
    return {a.w * b.x + a.x * b.w + a.y * b.z - a.z * b.y, a.w * b.y - a.x * b.z + a.y * b.w + a.z * b.x,
            a.w * b.z + a.x * b.y - a.y * b.x + a.z * b.w, a.w * b.w - a.x * b.x - a.y * b.y - a.z * b.z};
}

// Equals q * v * inverse(q) for a q of length 1, with fewer multiplications. A quarter turn about
// y has y = w = 0.707: for v = (0, 0, 1), t is (1.414, 0, 0), and the sum is (1, 0, 0).
Vector3 operator*(const Quaternion& q, Vector3 v) {
    Vector3 u(q.x, q.y, q.z);
    Vector3 t = Cross(u, v) * 2;
    return v + t * q.w + Cross(u, t);
}

// The axis may have any length but zero, which would leave no rotation of length 1. The angle is
// halved because rotating a vector applies the quaternion twice.
Quaternion Quaternion::AngleAxis(float degrees, Vector3 axis) {
    Vector3 n = axis.Normalized() * std::sin(degrees * DegreesToRadians / 2);
    return {n.x, n.y, n.z, std::cos(degrees * DegreesToRadians / 2)};
}

// Turns about z first, then x, then y. ToEuler undoes exactly this order, so the two must change
// together.
Quaternion Quaternion::FromEuler(Vector3 degrees) {
    return AngleAxis(degrees.y, {0, 1, 0}) * AngleAxis(degrees.x, {1, 0, 0}) * AngleAxis(degrees.z, {0, 0, 1});
}

Vector3 Quaternion::ToEuler() const {
    float sinX = 2 * (w * x - y * z);
    Vector3 angles;
    // Also catches a sine that rounding pushed beyond 1, for which asin has no answer. Z becomes 0
    // and y takes the whole turn: 90 50 20 comes back as 90 30 0.
    if (std::abs(sinX) > 0.999999f) { // straight up or down: only the sum of the other two is known
        angles = {std::copysign(90.0f, sinX), 2 * std::atan2(y, w) * RadiansToDegrees, 0};
    } else {
        angles = {std::asin(sinX) * RadiansToDegrees,
                  std::atan2(2 * (w * y + x * z), 1 - 2 * (x * x + y * y)) * RadiansToDegrees,
                  std::atan2(2 * (w * z + x * y), 1 - 2 * (x * x + z * z)) * RadiansToDegrees};
    }
    auto positive = [](float angle) { return angle < 0 ? angle + 360 : angle; };
    return {positive(angles.x), positive(angles.y), positive(angles.z)};
}

Quaternion Quaternion::LookRotation(Vector3 forward, Vector3 up) {
    Vector3 z = forward.Normalized();
    if (z == Vector3()) return {};
    Vector3 x = Cross(up, z).Normalized();
    // `up` is zero or parallel to the view, so another helper direction is tried. It fails as well
    // when the view runs along z, and then x is fixed.
    if (x == Vector3()) x = Cross(Vector3(0, 0, -1), z).Normalized();
    if (x == Vector3()) x = {1, 0, 0};
    Vector3 y = Cross(z, x);
    float trace = x.x + y.y + z.z;
    // The axes are the columns of a rotation matrix. Each branch takes the root for a component
    // that is at least about a half, with s four times that component, so no division is by a
    // number near 0. Without a turn, trace = 3, s = 4 and w = 1.
    if (trace > 0) {
        float s = std::sqrt(trace + 1) * 2;
        return {(y.z - z.y) / s, (z.x - x.z) / s, (x.y - y.x) / s, s / 4};
    }
    if (x.x > y.y && x.x > z.z) {
        float s = std::sqrt(1 + x.x - y.y - z.z) * 2;
        return {s / 4, (x.y + y.x) / s, (z.x + x.z) / s, (y.z - z.y) / s};
    }
    if (y.y > z.z) {
        float s = std::sqrt(1 + y.y - x.x - z.z) * 2;
        return {(x.y + y.x) / s, s / 4, (y.z + z.y) / s, (z.x - x.z) / s};
    }
    float s = std::sqrt(1 + z.z - x.x - y.y) * 2;
    return {(z.x + x.z) / s, (y.z + z.y) / s, s / 4, (x.y - y.x) / s};
}

Quaternion Slerp(const Quaternion& a, const Quaternion& b, float t) {
    float dot = a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w;
    // q and -q are the same rotation; turning the sign of b takes the shorter way. The min keeps
    // rounding from giving acos more than 1.
    float sign = dot < 0 ? -1.0f : 1.0f;
    dot = std::min(dot * sign, 1.0f);
    float angle = std::acos(dot), wa = 1 - t, wb = t;
    // For nearly equal rotations the sine is close to 0, so the plain weights 1 - t and t stay.
    // The division by the length at the end makes up for the difference.
    if (angle > 1e-3f) {
        wa = std::sin((1 - t) * angle) / std::sin(angle);
        wb = std::sin(t * angle) / std::sin(angle);
    }
    wb *= sign;
    Quaternion q{a.x * wa + b.x * wb, a.y * wa + b.y * wb, a.z * wa + b.z * wb, a.w * wa + b.w * wb};
    float length = std::sqrt(q.x * q.x + q.y * q.y + q.z * q.z + q.w * q.w);
    return {q.x / length, q.y / length, q.z / length, q.w / length};
}

Matrix4 Matrix4::Transform(Vector3 position, const Quaternion& rotation, Vector3 scale) {
    // Each column is a scaled and then rotated axis, so scale acts first, then rotation, then
    // position.
    Vector3 x = rotation * Vector3(scale.x, 0, 0), y = rotation * Vector3(0, scale.y, 0),
            z = rotation * Vector3(0, 0, scale.z);
    return {{x.x, x.y, x.z, 0, y.x, y.y, y.z, 0, z.x, z.y, z.z, 0, position.x, position.y, position.z, 1}};
}

Matrix4 Matrix4::Orthographic(float left, float right, float bottom, float top, float near, float far) {
    // Looks along +z: nearer things have smaller z.
    return {{2 / (right - left), 0, 0, 0, 0, 2 / (top - bottom), 0, 0, 0, 0, 2 / (far - near), 0,
             -(right + left) / (right - left), -(top + bottom) / (top - bottom), -(far + near) / (far - near), 1}};
}

Matrix4 Matrix4::Perspective(float verticalDegrees, float aspect, float near, float far) {
    float f = 1 / std::tan(verticalDegrees * DegreesToRadians / 2);
    // The 1 in the third column copies z into w, by which Project divides. With near = 1 and far =
    // 3 depth is (2z - 3) / z: -1 at z = 1 and 1 at z = 3. `near` must be above 0.
    return {{f / aspect, 0, 0, 0, 0, f, 0, 0, 0, 0, (far + near) / (far - near), 1, 0, 0,
             -2 * far * near / (far - near), 0}};
}

Matrix4 operator*(const Matrix4& a, const Matrix4& b) {
    Matrix4 result;
    for (int column = 0; column < 4; ++column)
        for (int row = 0; row < 4; ++row) {
            float sum = 0;
            for (int i = 0; i < 4; ++i) sum += a.m[i * 4 + row] * b.m[column * 4 + i];
            result.m[column * 4 + row] = sum;
        }
    return result;
}

Matrix4 Matrix4::Inverse() const {
    // Gauss-Jordan in double: UI cameras have clip planes a hundred thousand units apart.
    double a[4][8] = {};
    for (int row = 0; row < 4; ++row) {
        // The left half takes the matrix row by row, the right half starts as identity. The steps
        // that turn the left into identity turn the right into the inverse.
        for (int column = 0; column < 4; ++column) a[row][column] = m[column * 4 + row];
        a[row][4 + row] = 1;
    }
    for (int column = 0; column < 4; ++column) {
        // The largest entry of the column goes to the diagonal, which avoids dividing by 0 while
        // another row has something, and keeps rounding errors small.
        int pivot = column;
        for (int row = column + 1; row < 4; ++row)
            if (std::abs(a[row][column]) > std::abs(a[pivot][column])) pivot = row;
        if (a[pivot][column] == 0) return {}; // flattened by a scale of 0: nothing to see or to hit
        std::swap(a[pivot], a[column]);
        double scale = 1 / a[column][column];
        for (double& v : a[column]) v *= scale;
        for (int row = 0; row < 4; ++row) {
            if (row == column) continue;
            // Copied first, as the loop sets this very entry to 0 on its way.
            double factor = a[row][column];
            for (int i = 0; i < 8; ++i) a[row][i] -= factor * a[column][i];
        }
    }
    Matrix4 result;
    for (int row = 0; row < 4; ++row)
        for (int column = 0; column < 4; ++column) result.m[column * 4 + row] = static_cast<float>(a[row][4 + column]);
    return result;
}

// Leaves out the fourth row, so it fits matrices without perspective; Project is for the others.
Vector3 Matrix4::Point(Vector3 p) const {
    return {m[0] * p.x + m[4] * p.y + m[8] * p.z + m[12], m[1] * p.x + m[5] * p.y + m[9] * p.z + m[13],
            m[2] * p.x + m[6] * p.y + m[10] * p.z + m[14]};
}

// Leaves out the position, as moving a thing doesn't change its directions.
Vector3 Matrix4::Direction(Vector3 d) const {
    return {m[0] * d.x + m[4] * d.y + m[8] * d.z, m[1] * d.x + m[5] * d.y + m[9] * d.z,
            m[2] * d.x + m[6] * d.y + m[10] * d.z};
}

Vector3 Matrix4::Project(Vector3 p) const {
    float w = m[3] * p.x + m[7] * p.y + m[11] * p.z + m[15];
    // Where w is 0 there is nothing to divide by, and the point stays undivided. Behind the eye of
    // a perspective w is negative, so x and y change sides.
    return w != 0 ? Point(p) / w : Point(p);
}

Bounds Matrix4::Box(const Bounds& box) const {
    // The extent along one axis of the box around the transformed box; absolute values let every
    // edge add to it. A size of 2 by 4 turned a quarter about z becomes 4 by 2.
    auto reach = [&](int row) {
        return std::abs(m[row]) * box.size.x + std::abs(m[4 + row]) * box.size.y + std::abs(m[8 + row]) * box.size.z;
    };
    return {Point(box.center), {reach(0), reach(1), reach(2)}};
}
