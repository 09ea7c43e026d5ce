#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/data/tables/TutorialTables.h"
#include "client/tutorial/TutorialTargetObjectInfo.h"

class Image;
class RectTransform;
class Sprite;
class TextLabel;

// The bubble beside what a tutorial points at.
class TutorialDescriptUI : public CommonBehaviour {
    COMPONENT(TutorialDescriptUI, CommonBehaviour)
public:
    // With `useUISize` it keeps clear of the target.
    void SetData(const TutorialTargetObjectInfo& target, const std::string& msg, TutorialDescriptDirType dir,
                 bool useUISize);
    void Clear();

protected:
    void LateUpdate() override;

private:
    void PutOnScreen(Vector2 place); // of the bubble, seen from the middle of the target

    std::vector<Shared<Sprite>> _bgSprites; // for each direction, from Top_Left on
    Ref<RectTransform> _positionObject, _layoutGroupObject;
    Ref<Image> _bgImage;
    Ref<TextLabel> _descriptText;
    std::optional<TutorialTargetObjectInfo> _target;
    Ref<Transform> _targetTransform;
    bool _keepsClear = false; // of the target
    TutorialDescriptDirType _dir{};
};
