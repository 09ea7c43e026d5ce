#pragma once

#include "engine/scene/Transform.h"

class ObjectTemplate;
class SkinnedMeshRenderer;

enum class PartsHeightType : uint8_t { Default, A }; // A raises the avatar
DESCRIBED_ENUM(PartsHeightType)
enum class PartsDecoDirectionType : uint8_t { None, Default, Left, Right };
DESCRIBED_ENUM(PartsDecoDirectionType)

// Where a decoration sits.
struct PartsDecoInfo {
    RECORD(PartsDecoInfo)
    std::string ParentBoneName;
    PartsDecoDirectionType DirectionType{};
    Ref<Transform> DecoParentTransform;
    Ref<SceneObject> DecoObject; // none without one
};

// What the template of a costume's part says besides its model.
class PartsDataInfo : public Component {
    COMPONENT(PartsDataInfo, Component)
public:
    const Ref<SkinnedMeshRenderer>& GetRenderer() const { return _skinnedMeshRenderer; }
    const std::vector<PartsDecoInfo>& DecoList() const { return _decoList; }
    float GetPartsHeight() const; // metres, for either gender

    void HangDecorations(const ObjectTemplate& deco); // one at each place
    void SetActive_Deco(bool isActive);
    void SetPause_Deco(bool pause);

private:
    Ref<SkinnedMeshRenderer> _skinnedMeshRenderer;
    PartsHeightType _heightType{};
    std::vector<PartsDecoInfo> _decoList;
};
