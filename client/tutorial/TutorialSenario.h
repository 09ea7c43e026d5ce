#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/TutorialTables.h"

#include <memory>

// The rules of one tutorial: which steps are shown together, which follows which, and what they wait for. Its numbers
// are those of the column "TutorialPhase". It lives from one load of the tables to the next, so that a later screen
// goes on where an earlier one stopped.
class TutorialSenario {
public:
    using Row = TableRow<TutorialCSVData>;

    explicit TutorialSenario(TutorialType tutorial) : Tutorial(tutorial) {}
    virtual ~TutorialSenario() = default;
    void Initialize(uint8_t startPhase, uint8_t completePhase, uint8_t completeRequestPhase);

    const TutorialType Tutorial;
    uint8_t CurrentPhase() const { return _currentPhase; } // the last one that was shown; 0: none
    uint8_t StartPhase() const { return _startPhase; }
    uint8_t CompletePhase() const { return _completePhase; } // follows the last one, and is never shown
    uint8_t NextPhase() const { return GetNextPhase(_currentPhase); }
    bool IsComplete() const { return _isComplete; }
    bool IsPlay() const;

    void PlayTutorialStartPhase() { PlayTutorialPhaseSingle(_startPhase); }
    void PlayTutorialPhaseSingle(uint8_t phase);
    void PlayTutorialPhase(const std::vector<uint8_t>& phases); // the one that comes next, or the first of them

    // Asked and told by the screen that shows the steps. The first ask for a wait differs from those that follow.
    virtual void OnPhaseStart(uint8_t phase, const Row& row);
    virtual void OnPhaseEnd(uint8_t phase, const Row& row);
    virtual bool WaitPhaseStart(uint8_t phase, const Row& row, bool isFirst) { return false; }
    virtual bool WaitPhaseEnd(uint8_t phase, const Row& row, bool isFirst) { return false; }
    virtual void Clear();

    // What a step waits for was refused or lost. The player has been told; he starts anew from the lobby.
    void GiveUp() { _isGivenUp = true; }
    bool IsGivenUp() const { return _isGivenUp; }

protected:
    virtual void UpdatePlayTutorialPhase(uint8_t phase) = 0; // adds what is shown when that phase is asked for
    virtual uint8_t GetNextPhase(uint8_t currentPhase) const { return GetDefaultNextPhase(currentPhase); }

    uint8_t GetDefaultNextPhase(uint8_t phase) const;
    bool IsCompleteRequestPhase(uint8_t phase) const { return phase >= _completeRequestPhase; }
    bool IsValidPhase(uint8_t phase) const { return phase == NextPhase(); }
    void SetCurrentPhase(uint8_t phase);
    template <class... PhaseType> void AddPlayPhaseList(PhaseType... phases) {
        (_playPhaseList.push_back(static_cast<uint8_t>(phases)), ...);
    }

private:
    void OpenTutorialUI();

    uint8_t _currentPhase = 0;
    uint8_t _startPhase = 0, _completePhase = 0, _completeRequestPhase = 0;
    bool _isComplete = false, _isGivenUp = false;
    std::vector<uint8_t> _playPhaseList;
};

// Makes a tutorial with rules of its own known, in its .cpp. All others show their steps from the table one by one.
//
//     static const TutorialSenarioClass training(TutorialType::Training, {1, 13, 12}, [] {
//         return std::make_shared<TutorialSenario_Training>();
//     });
class TutorialSenarioClass {
public:
    struct Phases {
        uint8_t start, complete, completeRequest;
    };
    using Make = std::shared_ptr<TutorialSenario> (*)();
    TutorialSenarioClass(TutorialType tutorial, Phases phases, Make make);

    static std::shared_ptr<TutorialSenario> MakeFor(TutorialType tutorial); // none when it has no rules of its own
};
