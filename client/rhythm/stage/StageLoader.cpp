/*
 * Creates a stage by its index, below the configured parent or, without one, below the loader
 * itself.
 */
#include "client/rhythm/stage/StageLoader.h"

#include "client/rhythm/stage/StageBase.h"
#include "client/rhythm/stage/StageUtility.h"

DESCRIBE(StageLoader, _parentTransform)

Ref<StageBase> StageLoader::LoadStageData(int stageIndex) {
    return StageUtility::GetStage(stageIndex, _parentTransform ? *_parentTransform : GetTransform());
}
