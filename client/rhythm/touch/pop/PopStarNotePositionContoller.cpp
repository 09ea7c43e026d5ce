/*
 * Turns a tick of the song and a place across the field into a world position. Wake must run
 * first: it scales the field to the camera and the screen's aspect, and until then both sides are
 * 0.
 */
#include "client/rhythm/touch/pop/PopStarNotePositionContoller.h"

#include "client/app/screen/CameraManager.h"
#include "client/rhythm/touch/pop/PopStarPage.h"
#include "engine/app/Screen.h"
#include "engine/render/Camera.h"

DESCRIBE(PopStarNotePositionContoller, _width, _height)

void PopStarNotePositionContoller::Wake() {
    CommonBehaviour::Wake();
    float unit = CameraManager::Instance()->UIDefaultUICamera()->OrthographicSize() / 10;
    _noteAreaWidth = _width * unit * Screen::Size().x / Screen::Size().y / NormalAspectRatio;
    _noteAreaHeight = _height * unit;
}

Vector2 PopStarNotePositionContoller::GetPosition(int midiPosition, float xPos, int horizontalDivisors) const {
    int ticks = horizontalDivisors * PopStarPage::RowTicks, page = ticks > 0 ? midiPosition / ticks : 0;
    // Both divisions round down, so a tick inside a row lies at its start: with 32 rows, 2430 is
    // page 1, row 8, a quarter of the height below the middle.
    int row = (midiPosition - page * ticks) / PopStarPage::RowTicks;
    float part = horizontalDivisors > 0 ? static_cast<float>(row) / static_cast<float>(horizontalDivisors) : 0;
    return {(xPos - 0.5f) * _noteAreaWidth, LineHeight(page, part)};
}

float PopStarNotePositionContoller::LineHeight(int page, float part) const {
    return (page % 2 == 0 ? 0.5f - part : part - 0.5f) * _noteAreaHeight;
}
