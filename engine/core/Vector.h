/*
 * Arithmetic for placing, turning and colouring things. Vector2 widens to Vector3 by itself, and
 * Vector3 is what Bounds, Quaternion and Matrix4 take and give, so points pass between them
 * without conversions. Default values are neutral: zero vectors, opaque white, no rotation, the
 * identity matrix. Nothing here checks its input, so a zero divisor or a ratio outside 0 to 1 goes
 * straight into the result.
 */
#pragma once

#include <cmath>

// Vectors, colours, rotations and rectangles: plain values with public fields, 32-bit floats throughout.

struct Vector2 {
    // No constructor is declared, so {1, 2} fills the fields in this order. The operators build
    // their results that way, and swapping the fields would swap their results too.
    float x = 0, y = 0;

    // Compares the floats exactly: results that differ only by rounding are unequal, and a vector
    // holding NaN doesn't equal itself.
    friend constexpr bool operator==(const Vector2&, const Vector2&) = default;
    constexpr Vector2 operator-() const { return {-x, -y}; }
    constexpr Vector2& operator+=(Vector2 b) {
        x += b.x;
        y += b.y;
        return *this;
    }
    constexpr Vector2& operator-=(Vector2 b) {
        x -= b.x;
        y -= b.y;
        return *this;
    }
    constexpr Vector2& operator*=(float s) {
        x *= s;
        y *= s;
        return *this;
    }
    // The left operand is a copy, so += can change it and the caller's vector stays as it was.
    friend constexpr Vector2 operator+(Vector2 a, Vector2 b) { return a += b; }
    friend constexpr Vector2 operator-(Vector2 a, Vector2 b) { return a -= b; }
    friend constexpr Vector2 operator*(Vector2 a, float s) { return a *= s; }
    friend constexpr Vector2 operator*(float s, Vector2 a) { return a *= s; }
    // With IEEE floats a zero divisor gives infinity, or NaN for a component that is zero itself.
    friend constexpr Vector2 operator/(Vector2 a, float s) { return {a.x / s, a.y / s}; }
    // Component by component, as for sizes and scales.
    friend constexpr Vector2 operator*(Vector2 a, Vector2 b) { return {a.x * b.x, a.y * b.y}; }
    // {3, 4} gives 5. The squares must fit into a float, so components beyond about 1.8e19 give
    // infinity.
    float Length() const { return std::sqrt(x * x + y * y); }
};

struct Vector3 {
    float x = 0, y = 0, z = 0;

    constexpr Vector3() = default;
    // Without a third number the point lies in the plane z = 0.
    constexpr Vector3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
    // Deliberately not explicit: a Vector2 can stand wherever a Vector3 is expected, with z = 0.
    // The way back loses z and so has to be asked for with XY().
    constexpr Vector3(Vector2 v) : x(v.x), y(v.y) {}
    constexpr Vector2 XY() const { return {x, y}; }

    friend constexpr bool operator==(const Vector3&, const Vector3&) = default;
    constexpr Vector3 operator-() const { return {-x, -y, -z}; }
    constexpr Vector3& operator+=(Vector3 b) {
        x += b.x;
        y += b.y;
        z += b.z;
        return *this;
    }
    constexpr Vector3& operator-=(Vector3 b) {
        x -= b.x;
        y -= b.y;
        z -= b.z;
        return *this;
    }
    constexpr Vector3& operator*=(float s) {
        x *= s;
        y *= s;
        z *= s;
        return *this;
    }
    friend constexpr Vector3 operator+(Vector3 a, Vector3 b) { return a += b; }
    friend constexpr Vector3 operator-(Vector3 a, Vector3 b) { return a -= b; }
    friend constexpr Vector3 operator*(Vector3 a, float s) { return a *= s; }
    friend constexpr Vector3 operator*(float s, Vector3 a) { return a *= s; }
    friend constexpr Vector3 operator/(Vector3 a, float s) { return {a.x / s, a.y / s, a.z / s}; }
    // A Vector2 as one operand is widened first, so its z of 0 also makes the z of the product 0.
    // Give scales a z of 1 where depth must survive.
    friend constexpr Vector3 operator*(Vector3 a, Vector3 b) { return {a.x * b.x, a.y * b.y, a.z * b.z}; }
    float Length() const { return std::sqrt(x * x + y * y + z * z); }
    Vector3 Normalized() const;
};

struct Vector4 {
    float x = 0, y = 0, z = 0, w = 0;

    friend constexpr bool operator==(const Vector4&, const Vector4&) = default;
};

// Zero for perpendicular vectors, positive when they point to the same side, negative when they
// point apart.
constexpr float Dot(Vector2 a, Vector2 b) { return a.x * b.x + a.y * b.y; }
constexpr float Dot(Vector3 a, Vector3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
// Perpendicular to both operands, and the order matters: {1, 0, 0} with {0, 1, 0} gives {0, 0, 1},
// swapped it gives {0, 0, -1}. Parallel vectors give zero, which has no direction to normalize.
constexpr Vector3 Cross(Vector3 a, Vector3 b) {
    return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
}

// NaN fails both comparisons and comes out unchanged.
constexpr float Clamp01(float t) { return t < 0 ? 0 : t > 1 ? 1 : t; }
// Linear interpolation with the ratio as it is; clamp it first where the end must not be passed.
template <class T> constexpr T Lerp(T a, T b, float t) { return a + (b - a) * t; }

constexpr float Pi = 3.14159265f;
// Multiply by it: 90 degrees become about 1.5708.
constexpr float DegreesToRadians = Pi / 180;
constexpr float RadiansToDegrees = 180 / Pi;

struct Color {
    float r = 1, g = 1, b = 1, a = 1;

    friend constexpr bool operator==(const Color&, const Color&) = default;
    // Channels aren't limited to 1, and alpha is added like the rest: two opaque whites give 2 in
    // all four.
    friend constexpr Color operator+(Color x, Color y) { return {x.r + y.r, x.g + y.g, x.b + y.b, x.a + y.a}; }
    // Negative channels are kept because Lerp needs them: from 1 to 0.2 the difference is -0.8,
    // and half of it added to 1 gives 0.6.
    friend constexpr Color operator-(Color x, Color y) { return {x.r - y.r, x.g - y.g, x.b - y.b, x.a - y.a}; }
    // Scales alpha as well, so darkening a colour this way also makes it more transparent;
    // WithAlpha can put the old alpha back.
    friend constexpr Color operator*(Color x, float s) { return {x.r * s, x.g * s, x.b * s, x.a * s}; }
    // Tints: white leaves the other colour as it is, and two alphas of 0.5 give 0.25.
    friend constexpr Color operator*(Color x, Color y) { return {x.r * y.r, x.g * y.g, x.b * y.b, x.a * y.a}; }
    constexpr Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
};

// A pixel, as textures hold it.
struct Color32 {
    unsigned char r = 255, g = 255, b = 255, a = 255;

    Color32() = default;
    constexpr Color32(unsigned char r, unsigned char g, unsigned char b, unsigned char a = 255)
        : r(r), g(g), b(b), a(a) {}
    // Explicit, since a Color can hold fractions and values above 1 that bytes can't.
    explicit Color32(const Color& color);
    // The float divisor avoids integer division, which would turn everything below 255 into 0. 255
    // becomes exactly 1, 128 about 0.502.
    explicit operator Color() const { return {r / 255.0f, g / 255.0f, b / 255.0f, a / 255.0f}; }
    friend constexpr bool operator==(const Color32&, const Color32&) = default;
};

// A rotation. Euler angles are in degrees and turn about z, then x, then y.
struct Quaternion {
    // With w = 1 and the rest 0 it turns nothing. All four zero is no rotation.
    float x = 0, y = 0, z = 0, w = 1;

    static Quaternion FromEuler(Vector3 degrees);
    static Quaternion AngleAxis(float degrees, Vector3 axis);
    // The rotation whose forward axis (z) points along the direction.
    static Quaternion LookRotation(Vector3 forward, Vector3 up = {0, 1, 0});
    Vector3 ToEuler() const;
    // Only flips the axis and doesn't divide by the squared length, so it undoes the rotation only
    // for a quaternion of length 1.
    Quaternion Inverse() const { return {-x, -y, -z, w}; }

    friend constexpr bool operator==(const Quaternion&, const Quaternion&) = default;
    friend Quaternion operator*(const Quaternion& a, const Quaternion& b);
    friend Vector3 operator*(const Quaternion& q, Vector3 v);
};
Quaternion Slerp(const Quaternion& a, const Quaternion& b, float t);

struct Rect {
    // The far edges are derived, so changing x moves the whole rectangle and keeps its width. With
    // x = 10 and width = 20, XMax is 30, and Contains takes 10 but not 30. A width or height of
    // zero or less contains no point.
    float x = 0, y = 0, width = 0, height = 0;

    constexpr float XMax() const { return x + width; }
    constexpr float YMax() const { return y + height; }
    constexpr Vector2 Position() const { return {x, y}; }
    constexpr Vector2 Size() const { return {width, height}; }
    constexpr Vector2 Center() const { return {x + width / 2, y + height / 2}; }
    // Lower edges belong to the rectangle, upper ones don't.
    constexpr bool Contains(Vector2 p) const { return p.x >= x && p.x < XMax() && p.y >= y && p.y < YMax(); }
    friend constexpr bool operator==(const Rect&, const Rect&) = default;
};

// Space around or inside a rectangle, in whole units.
struct RectOffset {
    int left = 0, top = 0, right = 0, bottom = 0;

    friend constexpr bool operator==(const RectOffset&, const RectOffset&) = default;
};

struct Bounds {
    // The size is the full extent, not half of it: center {1, 0, 0} with size {4, 2, 2} reaches
    // from {-1, -1, -1} to {3, 1, 1}.
    Vector3 center, size;

    Vector3 Min() const { return center - size * 0.5f; }
    Vector3 Max() const { return center + size * 0.5f; }
    friend constexpr bool operator==(const Bounds&, const Bounds&) = default;
};

// Column by column, as the graphics library takes it; transforms points as columns.
struct Matrix4 {
    // Row r of column c is m[c * 4 + r], so a translation sits in m[12] to m[14].
    float m[16] = {1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1};

    static Matrix4 Transform(Vector3 position, const Quaternion& rotation, Vector3 scale);
    static Matrix4 Orthographic(float left, float right, float bottom, float top, float near, float far);
    static Matrix4 Perspective(float verticalDegrees, float aspect, float near, float far);
    Matrix4 Inverse() const;
    Vector3 Point(Vector3 p) const;      // with the translation
    Vector3 Direction(Vector3 d) const;  // without it
    Vector3 Project(Vector3 p) const;    // divided by w
    Bounds Box(const Bounds& box) const; // the one around the transformed box

    // As points are columns, the right matrix acts on them first: parent * child takes a point
    // from the child's space through the parent's.
    friend Matrix4 operator*(const Matrix4& a, const Matrix4& b);
    friend bool operator==(const Matrix4&, const Matrix4&) = default;
};
