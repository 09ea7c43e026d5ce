#pragma once

#include "client/base/CommonBehaviour.h"

// A component that a scene brings and that stays for the rest of the run. The first one counts: a later scene's is
// destroyed as it wakes. T is the deriving class itself.
template <class T> class DontDestroyOnLoadObject : public CommonBehaviour {
    COMPONENT_TEMPLATE(DontDestroyOnLoadObject, CommonBehaviour)
public:
    static const Ref<T>& Instance() { return _instance; } // none before the first one has woken

protected:
    void Wake() final {
        CommonBehaviour::Wake();
        if (_instance) {
            DestroyNow(GetObject());
            return;
        }
        _instance = static_cast<T*>(this);
        GetObject().SurviveSceneChanges();
        OnAwake();
    }
    virtual void OnAwake() {}

private:
    inline static Ref<T> _instance;
};
