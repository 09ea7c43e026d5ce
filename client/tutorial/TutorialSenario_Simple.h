#pragma once

#include "client/tutorial/TutorialSenario.h"

// A tutorial that shows all its steps in one go, as the table has them.
class TutorialSenario_Simple : public TutorialSenario {
public:
    explicit TutorialSenario_Simple(TutorialType tutorial);
    bool HasPhases() const { return !_curPhaseTableList.empty(); }

    void OnPhaseStart(uint8_t phase, const Row& row) override;

protected:
    void UpdatePlayTutorialPhase(uint8_t phase) override;

private:
    std::vector<Row> _curPhaseTableList;
};
