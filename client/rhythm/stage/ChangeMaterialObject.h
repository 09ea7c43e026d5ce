#pragma once

#include "client/rhythm/stage/StageObjectDirectionBase.h"
#include "engine/render/Renderer.h"

struct MaterialChange {
    RECORD(MaterialChange)
    StageDirectionPlayType _playType{};
    Shared<Material> _newMaterial;
};

// Gives a renderer another material for each direction, such as a screen its picture.
class ChangeMaterialObject : public StageObjectDirectionBase {
    COMPONENT(ChangeMaterialObject, StageObjectDirectionBase)
public:
    void ObjectAction(StageDirectionPlayType type) override;

private:
    Ref<Renderer> _renderer;
    std::vector<MaterialChange> _materials;
};
