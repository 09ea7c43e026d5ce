/*
 * Places a chat bubble and fills it, and reports the room it takes, so that new bubbles can be
 * kept apart from it.
 */
#include "client/stages/broadcast/show/chat/StageShowDancerChatUIElement.h"

#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(StageShowDancerChatUIElement, _areaCheckRectTransform, _imgThumb, _txtMsg)

void StageShowDancerChatUIElement::Set(Vector2 pos, const Shared<Sprite>& sprite, const std::string& msg) {
    GetTransform().SetLocalPosition(pos);
    _imgThumb->SetSprite(sprite);
    _txtMsg->SetText(msg);
}

Rect StageShowDancerChatUIElement::OverlapCheckRect() const {
    // The position is local, so these rectangles compare only between elements under the same
    // parent.
    const Vector3 place = GetTransform().LocalPosition();
    const Vector2 size = _areaCheckRectTransform->Size();
    return {place.x, place.y, size.x, size.y};
}
