#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rhythm/touch/pop/PopStarNoteBase.h"
#include "client/rhythm/touch/pop/editor/PopStarChartDraft.h"

class AudioClip;
class AudioSource;
class PopStarField;
class PopStarJudgeMentUI;
class PopStarMidiToolGrid;
class PopStarMidiToolNote;
class PopStarMidiToolNoteController;
class PopStarNoteController;
class PopStarNoteSpawner;

enum class SelectToolbarType : int { Select, Move, Add, Delete };
DESCRIBED_ENUM(SelectToolbarType)
enum class AddToolbarType : int { Normal, Slide, Hold, Tracking };
DESCRIBED_ENUM(AddToolbarType)

// The chart editor: shows a page of the field with its notes, which the pointer selects, adds, moves and deletes, and
// plays the song from that page on as if somebody hit every note perfectly. A panel sets its properties.
class PopStarMidiToolScene : public CommonBehaviour {
    COMPONENT(PopStarMidiToolScene, CommonBehaviour)
public:
    static const Ref<PopStarMidiToolScene>& Instance() { return _instance; }

    PopStarChartDraft Chart; // DrawNote shows what was changed in it
    SelectToolbarType SelectTool{};
    AddToolbarType AddTool{};
    PopStarSlideType SlideNoteTool = PopStarSlideType::Right;
    int NoteLength = 0; // of added notes, in ticks
    bool IsXPosSnap = false, IsFixedYPos = false, IsViewPrevPageNote = true;
    float BPM = 240;
    Shared<AudioClip> CurrentMusic;
    Event<> OnSelected; // another note, or the same one with other values

    int CurrentPage() const { return _currentPage; }
    void ChangePage(int page);
    void DrawNote();
    const PopStarNoteInfo* CurrentSelectNoteInfo() const { return Chart.Find(_selectedIndex); } // may be none
    void ChangeCurrentSelectNoteInfo(PopStarNoteInfo note); // its way stays on this page

    bool IsGameRunning() const { return _isGameRunning; }
    bool IsGamePause() const { return _isGamePause; }
    void Play(); // from the page that is shown
    void Pause(bool pause);
    void Stop();

protected:
    void Wake() override;
    void Start() override;
    void Update() override;
    void OnDestroyed() override;

private:
    void Edit();
    void Press(Vector2 pointer);
    void Drag(Vector2 pointer);
    void Drop();
    void Select(int index);
    void ShowNote(const PopStarNoteInfo& note, float alpha);
    void AddNote(Vector2 place);
    void PlayOn();
    PopStarNoteCallbacks GetNoteCallbacks();

    inline static Ref<PopStarMidiToolScene> _instance;
    Ref<PopStarField> _popStarField;
    Ref<PopStarNoteController> _popStarNoteController; // of the preview
    Ref<PopStarNoteSpawner> _popStarNoteSpawner;
    Ref<PopStarMidiToolNoteController> _toolNoteController;
    Ref<PopStarMidiToolGrid> _grid;
    Ref<PopStarJudgeMentUI> _popStarJudgeMentUI;
    Ref<AudioSource> _audioSource;

    int _currentPage = 0, _selectedIndex = 0;
    Ref<PopStarMidiToolNote> _moved; // follows the pointer
    bool _isGameRunning = false, _isGamePause = false;
    double _time = 0; // of the song
};
