#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/data/tables/NoteTables.h"

class InputField;
class TextLabel;

// The tools of the chart editor, and the values of the note that is selected. Each button with several choices goes on
// to the next one.
class PopStarMidiToolPanel : public CommonBehaviour {
    COMPONENT(PopStarMidiToolPanel, CommonBehaviour)
public:
    void OnClickLoad();
    void OnClickSave();
    void OnSong(); // its number
    void OnRows(); // of a page
    void OnClickPage(int step);
    void OnClickPlay(); // or pause
    void OnClickStop();
    void OnClickTool();
    void OnClickNote();
    void OnClickSlide();
    void OnClickSnap();
    void OnClickFixed();
    void OnClickPrevious();
    void OnValue(); // of the selected note; a length alone is that of the next ones

protected:
    void Start() override;
    void Update() override;

private:
    void Refresh();
    void ShowValues();
    void Tell(const char* key);

    Ref<InputField> _nameField, _songField, _rowsField, _xField, _tickField, _lengthField, _pointsField;
    Ref<TextLabel> _toolText, _noteText, _slideText, _snapText, _fixedText, _previousText, _pageText, _playText,
        _message;
    int _shownPage = -1;
};
