#include "client/tutorial/TutorialTouchPointUI.h"

#include "engine/scene/RectTransform.h"

DESCRIBE(TutorialTouchPointUI::PointImageInfo, _type, _pointObject)
DESCRIBE(TutorialTouchPointUI, _positionObject, _sizeRectTransform, _pointImageInfo, OnClickPoint)

void TutorialTouchPointUI::SetData(const TutorialTargetObjectInfo& target, Action<void()> onClickCallback) {
    GetObject().SetActive(true);
    _targetTransform = target.TargetObject;
    _hasSeenTarget = false;
    _onClickCallback = std::move(onClickCallback);
    LateUpdate();
    _sizeRectTransform->SetSizeDelta(target.UISize);
    for (const PointImageInfo& image : _pointImageInfo)
        image._pointObject->SetActive(image._type == target.TargetObjectType);
}

void TutorialTouchPointUI::Clear() {
    _targetTransform = nullptr;
    _hasSeenTarget = false;
    GetObject().SetActive(false);
}

void TutorialTouchPointUI::LateUpdate() {
    if (!_targetTransform) return;
    _positionObject->SetPosition(MiddleOf(*_targetTransform));
    _hasSeenTarget |= _targetTransform->GetObject().IsActive();
}

bool TutorialTouchPointUI::HasLostTarget() const {
    return _hasSeenTarget && !(_targetTransform && _targetTransform->GetObject().IsActive());
}
