#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/stages/broadcast/show/BalloonUserInfo.h"
#include "engine/core/Vector.h"

class CanvasGroup;
class Image;
class ParticleSystem;
class Sprite;
class TextLabel;

// A sponsor's balloon with his name and what he gives.
class BalloonUI : public CommonBehaviour {
    COMPONENT(BalloonUI, CommonBehaviour)
public:
    void SetBalloonUI(const Shared<Sprite>& bodyImage, const BalloonUserInfo& sponsor);
    void SetActiveBodyUI(bool active);
    void Pop();
    Rect OverlapCheckRect() const;

private:
    Ref<SceneObject> _bodyObject;
    Ref<Image> _bodyImage;
    Ref<TextLabel> _nickNameText, _donationText;
    Ref<ParticleSystem> _balloonExplosionParticle;
    Ref<CanvasGroup> _canvasGroup;
    float _alphaTime = 0.2f; // seconds in which it goes
};
