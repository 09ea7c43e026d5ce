#include "client/avatar/PartsDataInfo.h"

#include "engine/figure/SkinnedMeshRenderer.h"

DESCRIBE_ENUM(PartsHeightType, Default, A)
DESCRIBE_ENUM(PartsDecoDirectionType, None, Default, Left, Right)
DESCRIBE(PartsDecoInfo, ParentBoneName, DirectionType, DecoParentTransform)
DESCRIBE(PartsDataInfo, _skinnedMeshRenderer, _heightType, _decoList)

float PartsDataInfo::GetPartsHeight() const {
    constexpr float HeelHeight = 0.033f;
    return _heightType == PartsHeightType::A ? HeelHeight : 0;
}
