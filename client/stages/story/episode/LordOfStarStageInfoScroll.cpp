/*
 * Fits the scrolled content to its text and allows scrolling only where the text needs it.
 */
#include "client/stages/story/episode/LordOfStarStageInfoScroll.h"

#include "engine/ui/Layouts.h"
#include "engine/ui/ScrollView.h"

DESCRIBE(LordOfStarStageInfoScroll, _scrollRect, _scrollRectRectTransform, _checkRectTransform, _yOffset)

void LordOfStarStageInfoScroll::CheckScroll() {
    // The layout has to be brought up to date first, or the height read next could belong to the
    // previous text.
    Layouts::Refresh(*_checkRectTransform);
    const float height = _checkRectTransform->Size().y;
    RectTransform& content = *_scrollRect->Content();
    content.SetSizeDelta({content.SizeDelta().x, height});
    // With an offset of 0, a text exactly as high as its place does not scroll.
    _scrollRect->SetVertical(_scrollRectRectTransform->Size().y < height + _yOffset);
    _scrollRect->SetVerticalNormalizedPosition(1);
}
