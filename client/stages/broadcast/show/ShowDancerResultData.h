#pragma once

// What a player has reached and won on air, as its result shows it.
struct ShowDancerResultData {
    int ShowDancerNum = 0;                                              // the stage
    int Combo = 0, Perfect = 0, Great = 0, Cool = 0, Bad = 0, Miss = 0; // the first are X-Perfects in an arrow game
    int AddExp = 0, AddExpBonus = 0;
    int AddGold = 0, AddBonusGold = 0;
};
