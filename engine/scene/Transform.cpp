/*
 * Places an object by its position, rotation and scale relative to its parent, and works out world
 * values by walking up the parents. Only the world matrix is cached. World setters convert into
 * the parent's space and end in the local ones, whose MarkMoved drops the cached matrices of the
 * object and its descendants.
 */
#include "engine/scene/Transform.h"

#include "engine/scene/SceneObject.h"

DESCRIBE(Transform, (_position, Key("position")), (_rotation, Key("rotation")), (_scale, Key("scale")))

const Transform* Transform::ParentTransform() const {
    const SceneObject* parent = GetObject().Parent();
    return parent ? &parent->GetTransform() : nullptr;
}

Vector3 Transform::LocalPosition() const { return ComputeLocalPosition(); }

void Transform::SetLocalPosition(Vector3 position) {
    // An unchanged value must not raise the versions below, or whoever compares them would redo
    // work for nothing.
    if (position == LocalPosition()) return;
    StoreLocalPosition(position);
    MarkMoved();
}

void Transform::SetLocalRotation(const Quaternion& rotation) {
    if (rotation == _rotation) return;
    _rotation = rotation;
    MarkMoved();
}

void Transform::SetLocalScale(Vector3 scale) {
    if (scale == _scale) return;
    _scale = scale;
    MarkMoved();
}

Vector3 Transform::Position() const {
    const Transform* parent = ParentTransform();
    return parent ? parent->ToWorld(LocalPosition()) : LocalPosition();
}

void Transform::SetPosition(Vector3 position) {
    const Transform* parent = ParentTransform();
    SetLocalPosition(parent ? parent->ToLocal(position) : position);
}

Quaternion Transform::Rotation() const {
    const Transform* parent = ParentTransform();
    return parent ? parent->Rotation() * _rotation : _rotation;
}

void Transform::SetRotation(const Quaternion& rotation) {
    const Transform* parent = ParentTransform();
    // World rotation is parent * local, so the inverse goes on the left. With the parent at 90
    // degrees about Y and 120 wanted, 30 is stored.
    SetLocalRotation(parent ? parent->Rotation().Inverse() * rotation : rotation);
}

Vector3 Transform::LossyScale() const {
    const Transform* parent = ParentTransform();
    return parent ? parent->LossyScale() * _scale : _scale;
}

const Matrix4& Transform::LocalToWorld() const {
    if (!_isMatrixValid) {
        Matrix4 local = Matrix4::Transform(LocalPosition(), _rotation, _scale);
        const Transform* parent = ParentTransform();
        // The recursion also refreshes outdated matrices further up.
        _localToWorld = parent ? parent->LocalToWorld() * local : local;
        _isMatrixValid = true;
    }
    return _localToWorld;
}

static bool HoldsRect(const SceneObject& object) {
    return object.HasRect() || std::ranges::any_of(object.Children(), [](auto* child) { return HoldsRect(*child); });
}

void Transform::MarkMoved() {
    if (!_object) return;
    MarkBelow();
    if (HoldsRect(GetObject()))
        GetObject().MarkChanged(); // the bones of a figure on a screen are nothing to its canvas
}

// Descends even where the matrix is already invalid, because versions must count every change: two
// moves without a read between them add 2.
void Transform::MarkBelow() {
    _isMatrixValid = _isSizeValid = false;
    ++_version;
    for (SceneObject* child : GetObject().Children()) child->GetTransform().MarkBelow();
}
