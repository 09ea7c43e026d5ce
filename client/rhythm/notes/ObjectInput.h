#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"

// What objects in the play field hear of touches. Each handler is called only while its gate is open.
struct IObjectInputBase {
    virtual ~IObjectInputBase() = default;
};
struct IObjectInputDown : virtual IObjectInputBase {
    virtual bool ValidInputDown() const = 0;
    virtual void InputDown(Vector3 pos) = 0;
};
struct IObjectInputUp : virtual IObjectInputBase {
    virtual bool ValidInputUp() const = 0;
    virtual void InputUp() = 0;
};
struct IObjectInputMove : virtual IObjectInputBase { // also while the finger rests on the object
    virtual bool ValidInputMove() const = 0;
    virtual void InputMove(Vector3 pos) = 0;
};
struct IObjectInputNotHitMove : virtual IObjectInputBase { // the finger has left it, and is still down
    virtual bool ValidInputNotHitMove() const = 0;
    virtual void InputNotHitMove(Vector3 pos) = 0;
};
struct IObjectInputPressOutFocus : virtual IObjectInputBase { // the same, after the one above
    virtual bool ValidInputPressOutFocus() const = 0;
    virtual void InputPressOutFocus() = 0;
};

// An object that can be touched. It hears nothing until a deriving class opens a gate.
class ObjectInputBase : public CommonBehaviour,
                        public IObjectInputDown,
                        public IObjectInputUp,
                        public IObjectInputMove,
                        public IObjectInputNotHitMove,
                        public IObjectInputPressOutFocus {
    COMPONENT(ObjectInputBase, CommonBehaviour)
public:
    // When it registers itself. Custom: whoever owns it does that.
    enum class AddRemoveType : int { Custom, AwakeDestroy, EnableDisable };

    virtual Ref<SceneObject> InputObject() const { return GetObject(); }
    bool ValidInputDown() const override { return false; }
    void InputDown(Vector3 pos) override {}
    bool ValidInputUp() const override { return false; }
    void InputUp() override {}
    bool ValidInputMove() const override { return false; }
    void InputMove(Vector3 pos) override {}
    bool ValidInputNotHitMove() const override { return false; }
    void InputNotHitMove(Vector3 pos) override {}
    bool ValidInputPressOutFocus() const override { return false; }
    void InputPressOutFocus() override {}

    void AddInputInterface();
    void RemoveInputInterface();

protected:
    void Wake() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnDestroyed() override;

private:
    AddRemoveType _type = AddRemoveType::Custom;
};
DESCRIBED_ENUM(ObjectInputBase::AddRemoveType)
