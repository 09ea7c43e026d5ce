#pragma once

#include "engine/core/Vector.h"
#include "engine/scene/Component.h"

// Where a scene object is. Every object has one, in the 2D interface a RectTransform.
class Transform : public Component {
    COMPONENT(Transform, Component)
public:
    Vector3 LocalPosition() const;
    void SetLocalPosition(Vector3 position);
    const Quaternion& LocalRotation() const { return _rotation; }
    void SetLocalRotation(const Quaternion& rotation);
    Vector3 LocalEulerAngles() const { return _rotation.ToEuler(); }
    void SetLocalEulerAngles(Vector3 degrees) { SetLocalRotation(Quaternion::FromEuler(degrees)); }
    Vector3 LocalScale() const { return _scale; }
    void SetLocalScale(Vector3 scale);

    Vector3 Position() const;
    void SetPosition(Vector3 position);
    Quaternion Rotation() const;
    void SetRotation(const Quaternion& rotation);
    Vector3 EulerAngles() const { return Rotation().ToEuler(); }
    Vector3 LossyScale() const; // of the whole way up; exact only without skewing parents

    Vector3 Forward() const { return Rotation() * Vector3(0, 0, 1); }
    Vector3 Right() const { return Rotation() * Vector3(1, 0, 0); }
    Vector3 Up() const { return Rotation() * Vector3(0, 1, 0); }
    void Rotate(float degrees, Vector3 localAxis) {
        SetLocalRotation(_rotation * Quaternion::AngleAxis(degrees, localAxis));
    }
    void LookAt(Vector3 target) { SetRotation(Quaternion::LookRotation(target - Position())); }

    const Matrix4& LocalToWorld() const;
    Matrix4 WorldToLocal() const { return LocalToWorld().Inverse(); }
    Vector3 ToWorld(Vector3 local) const { return LocalToWorld().Point(local); }
    Vector3 ToLocal(Vector3 world) const { return WorldToLocal().Point(world); }

    // Grows with every change of the place of this object or of one above it. Whoever keeps something that follows from
    // the place compares it.
    uint32_t Version() const { return _version; }

protected:
    virtual Vector3 ComputeLocalPosition() const { return _position; }
    virtual void StoreLocalPosition(Vector3 position) { _position = position; }
    void MarkMoved(); // this object and everything below it

    void OnFieldsSet() override { MarkMoved(); }

    Vector3 _position;
    mutable bool _isSizeValid = false; // of a rectangle

private:
    friend class SceneObject;
    friend class TemplateReader;
    friend class Component;
    const Transform* ParentTransform() const;
    void MarkBelow();

    Quaternion _rotation;
    Vector3 _scale{1, 1, 1};
    mutable Matrix4 _localToWorld;
    mutable bool _isMatrixValid = false;
    uint32_t _version = 0;
};
