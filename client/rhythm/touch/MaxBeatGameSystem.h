#pragma once

#include "client/data/CSVTable.h"
#include "client/rhythm/touch/MaxBeatJudgeMent.h"
#include "client/rhythm/touch/TouchGameSystem.h"

class JudgeMentRateContoller;
class MaxBeatFadeInOut;
class MaxBeatFinishUI;
class MaxBeatInputObject;
class MaxBeatJudgeMentComboUI;
class MaxBeatNoteBase;
class MaxBeatNoteController;
class MaxBeatNotePositionInfo;
enum class InputActionType : int;

struct MaxBeatInputLayout {
    RECORD(MaxBeatInputLayout)
    ::KeyNoteType KeyNoteType{};
    Ref<SceneObject> RootObject;
    std::vector<Ref<MaxBeatInputObject>> InputObjectList; // the finish button, too
};

// The dance with falling notes, in rooms and campaigns: a chart, whose notes fly down their lanes to the player's
// buttons and are judged one by one. Deriving games tell the servers (ReportNotes) and show what they answer.
class MaxBeatGameSystem : public TouchGameSystem {
    COMPONENT(MaxBeatGameSystem, TouchGameSystem)
public:
    void Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                    KeyNoteDifficulty difficulty, int randomSeed) override;
    float GetStartEnableUIDelayTime() const override; // when the first note appears
    void SetStartEnableUI() override;

    // What every report of two bars tells, wherever it goes.
    template <class Madi>
    static void FillReport(const TouchMadi& touched, const std::vector<MaxBeatJudgeMentInfo>& notes, Madi& madi) {
        madi.MotionIndex = touched.MotionIndex;
        madi.JudgementMadi = touched.JudgementMadi;
        for (const MaxBeatJudgeMentInfo& note : notes)
            madi.Nodes.push_back({note.JudgementType, note.Judgement, note.Length});
        madi.HasFinishNote = touched.HasFinishNote;
        madi.IsMissJudge = touched.IsMissJudge;
    }

protected:
    void ReleaseBundleResource() override;
    void EnableNotes(bool enable) override;
    void SpawnNotes() override;
    void ReportMadi(const TouchMadi& madi) override;
    int TakeMotion(int currentMadi, bool isFinish) override;

    // Where a game's rules differ: which notes don't come, and how many checks of a hold count at most.
    virtual bool IsSkipped(const MaxBeatNoteCSVData& row) const { return false; }
    virtual int GetMostHeldCount(const MaxBeatNoteCSVData& row) const { return INT_MAX; }

    virtual void ReportNotes(const TouchMadi& madi, const std::vector<MaxBeatJudgeMentInfo>& notes) {}
    virtual void NoteJudged(const MaxBeatJudgeMentInfo& judged) {}

    virtual void DarkenStage(); // while notes fly over it
    void EndFinish();           // all buttons are back in their places
    void PlayFinishAction();    // the great moment on the stage; the player's next reports name no move
    const Ref<MaxBeatNoteController>& NoteController() const { return _noteController; }
    int LongMiddleJudgeMentCheckTick() const { return _longMiddleJudgeMentCheckTick; }

private:
    using Note = TableRow<MaxBeatNoteCSVData>;

    void CreateSkillList(int musicIndex, int randomSeed);
    bool IsPlayable(const MaxBeatNoteCSVData& row) const;
    Ref<MaxBeatNoteBase> StartNote(const MaxBeatNoteCSVData& row, const Ref<MaxBeatNoteBase>& prevNote);
    void StartLongNote(const MaxBeatNoteCSVData& row, MaxBeatNoteBase& note, const Ref<MaxBeatNoteBase>& prevNote);
    struct MaxBeatFlight FlightOf(const MaxBeatNoteCSVData& row, MaxBeatInputKeyType lane) const;

    Judgement CheckMaxBeatJudgeMentCallback(const MaxBeatNoteJudgeMent& note);
    void CheckMaxBeatLongMiddleJudgeMentCallback(int noteIndex, Judgement judgement, int count);
    Judgement GetJudgement(const MaxBeatNoteJudgeMent& note) const;
    void CountJudgement(MaxBeatJudgementType type, Judgement judgement);
    void ShowOnButton(const MaxBeatNoteJudgeMent& note, Judgement judgement);

    void StartFinish();
    void JudgementFinishAction(bool isMiss);

    const MaxBeatInputLayout* Layout() const;
    Ref<MaxBeatInputObject> GetInputObject(MaxBeatInputKeyType key) const; // none when the layout lacks it
    template <class F> void ForEachButton(F call) const;
    void SetInputButtonStateAll(InputActionType action, bool ignoreFinishInputObject) const;

    Ref<MaxBeatNotePositionInfo> _maxBeatNotePositionInfo;
    Ref<MaxBeatNoteController> _noteController;
    std::vector<MaxBeatInputLayout> _maxBeatInputLayouts;
    Ref<MaxBeatJudgeMentComboUI> _maxBeatJudgeMentComboUI;
    Ref<MaxBeatFinishUI> _maxBeatFinishUI;
    Ref<MaxBeatFadeInOut> _maxBeatFadeInOut;
    Ref<JudgeMentRateContoller> _judgeMentNormalNoteRateContoller, _judgeMentSlideNoteRateContoller,
        _judgeMentFinishRateContoller;
    Vector2 _startNoteScale{0.2f, 0.2f}, _endNoteScale{1, 1};
    float _prevTime = 2;                     // seconds for which a note flies until its beat
    float _maxBeatjudgeMentTime = 0.3f;      // … in which it can be hit
    int _longMiddleJudgeMentCheckTick = 120; // of the hold of a long one, in 1920ths of the flight

    std::vector<Note> _skillList;
    size_t _prevCheckSkillIndex = 0;                            // the next note to appear
    std::vector<MaxBeatJudgeMentInfo> _accumulateJudgeMentInfo; // since the last report
    int _doNotdanceCheckMadi = 0;                               // no move is named before that bar
    TweenHandle _finishEnd;
};
