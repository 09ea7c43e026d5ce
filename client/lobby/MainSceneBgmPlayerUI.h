/*
 * Holds the slide state and the parts of the panel, while the song, the pause and the playlist
 * stay with BGMPlayer.
 */
#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/tween/TweenHandle.h"

class Button;
class CanvasGroup;
class Image;
class Sprite;
class TextLabel;

// The music player in the lobby: what plays, and its buttons. It slides out of the way.
class MainSceneBgmPlayerUI : public CommonBehaviour {
    COMPONENT(MainSceneBgmPlayerUI, CommonBehaviour)
public:
    enum class State : int { Close, Open };
    // Changes when a slide starts, not when it ends.
    State CurrentState() const { return _state; }
    void OpenBgm();
    void CloseBgm();

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void UpdateUI();
    void UpdatePauseIcon();
    void TextTween();
    void MoveBgmPlayerTween();

    void OnClickBgm(); // opens or closes it
    void OnClickNext();
    void OnClickPrev();
    void OnClickPause();
    void OnClickOpenBGMPop();

    Ref<RectTransform> _bgmMoveRectTransform, _bgmTextMaskRectTransform;
    Ref<TextLabel> _titleText;
    Ref<Button> _bgmAppearDisAppearButton;
    Ref<CanvasGroup> _canvasGroup;
    Ref<Image> _pauseImage;
    Shared<Sprite> _pauseSprite, _playSprite;
    float _twnenTime = 0.5f;
    // The x position when closed. The open position is 0.
    float _closedPosition = 420;

    // Holds only until the first OnEnabled, which opens the panel each time.
    State _state = State::Close;
    // Kept so that a new scroll or slide can cancel the one under way.
    TweenHandle _textMoveTween, _moveTween;
};
