#pragma once

#include "client/base/CommonBehaviour.h"

class PopStarNotePositionContoller;
class SpriteRenderer;

// What is seen of the field itself: its plate, the beats of a page, and the line that sweeps over it.
class PopStarField : public CommonBehaviour {
    COMPONENT(PopStarField, CommonBehaviour)
public:
    void SetEnableUI(bool enable) { _noteArea->SetActive(enable); }
    void UpdateScanLine(int page, float part); // of that page

protected:
    void Start() override;

private:
    Ref<PopStarNotePositionContoller> _popStarNotePositionContoller;
    Ref<SceneObject> _noteArea;
    Ref<SpriteRenderer> _noteAreaSpriteRenderer;
    std::vector<Ref<SpriteRenderer>> _scanLineSpriteRenderers, _beatLines; // as wide as the field
    Ref<Transform> _scanLine;                                              // its upper side is ahead
};
