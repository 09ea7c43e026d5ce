/*
 * Shows a sponsor's balloon and lets it burst. SetBalloonUI fills it but doesn't switch the body
 * on, so SetActiveBodyUI belongs to showing it; Pop fades it out and switches the body off by
 * itself.
 */
#include "client/stages/broadcast/show/game/BalloonUI.h"

#include "client/app/language/LanguageUtility.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/tween/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(BalloonUI, _bodyObject, _bodyImage, _nickNameText, _donationText, _balloonExplosionParticle, _canvasGroup,
         _alphaTime)

void BalloonUI::SetBalloonUI(const Shared<Sprite>& bodyImage, const BalloonUserInfo& sponsor) {
    _bodyImage->SetSprite(bodyImage);
    // Takes the size from the sprite, so it has to follow SetSprite.
    _bodyImage->SetNativeSize();
    _nickNameText->SetText(sponsor.NickName);
    _donationText->SetText(LanguageUtility::GetDescriptionFormat("broadcast_sponsor", sponsor.Score));
    // Pop leaves the alpha at 0, and a balloon used again would stay invisible.
    _canvasGroup->SetAlpha(1);
}

void BalloonUI::SetActiveBodyUI(bool active) { _bodyObject->SetActive(active); }

void BalloonUI::Pop() {
    _balloonExplosionParticle->Play();
    // The body goes off only once the fade is over, or there would be nothing to see fading. The
    // explosion starts at the same time as the fade.
    Tween::Fade(*_canvasGroup, {1, 0}, _alphaTime, {.onEnd = {this, [this] { SetActiveBodyUI(false); }}});
}

Rect BalloonUI::OverlapCheckRect() const {
    const Vector3 place = GetTransform().LocalPosition();
    // Measures the component's own rectangle, not the body image, whose size changes with its
    // sprite.
    const Vector2 size = GetRect().Size();
    return {place.x, place.y, size.x, size.y};
}
