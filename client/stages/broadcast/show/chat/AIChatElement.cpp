/*
 * Fills one chat line with picture, name and text, and shows or hides it by scale and layout
 * instead of switching the object off. The name gets a new random colour at each Set, so a reused
 * element looks like another viewer.
 */
#include "client/stages/broadcast/show/chat/AIChatElement.h"

#include "engine/core/Random.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(AIChatElement, imgThumb, txtNickname, txtDesc, layoutElement)

static Color RandomColor() {
    // Each channel is drawn apart between 0.4 and 1, which keeps names from getting too dark.
    constexpr float Darkest = 0.4f;
    auto draw = [] { return Random::Range(Darkest, 1.0f); };
    return {draw(), draw(), draw(), 1};
}

void AIChatElement::Set(const Shared<Sprite>& thumb, const std::string& nickname, const std::string& desc) {
    imgThumb->SetSprite(thumb);
    // Without a picture the image is switched off, so that no blank one is drawn.
    imgThumb->SetEnabled(thumb != nullptr);
    txtNickname->SetText(nickname);
    txtNickname->SetColor(RandomColor());
    txtDesc->SetText(desc);
}

void AIChatElement::SetIgnore(bool ignore) {
    layoutElement->SetIgnoresLayout(ignore);
    const float scale = ignore ? 0 : 1;
    GetTransform().SetLocalScale({scale, scale, scale});
}
