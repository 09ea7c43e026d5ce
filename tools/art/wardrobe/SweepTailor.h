#pragma once

#include "tools/art/common/Sweep.h"
#include "tools/art/wardrobe/Workbench.h"

// Makes one "sweep" of a recipe with all its copies, which may share chains of springs.
class SweepTailor {
public:
    SweepTailor(Workbench& bench, const RecipeLine& line);
    void Make();

private:
    Sweep Read(const RecipeLine& copy) const;
    void AddChain(float share);
    void AddBunch(const RecipeLine& copy, const Sweep& core);
    void Add(const RecipeLine& copy, const Sweep& sweep);
    SweepDetail Detail(const RecipeLine& copy) const;
    Swatches::Swatch TakeSwatch(const RecipeLine& copy, const Sweep& sweep);
    void HangOnChain(float along, CutVertex& vertex) const;
    void NoteFringe(const Sweep& lock);

    Workbench& _bench;
    const RecipeLine& _line;
    std::string _space;
    Place _place;
    bool _isHair, _isLock; // a lock is hair that lies on the scalp
    int _firstJoint = 0, _jointCount = 0;
    unsigned _sweepCount = 0;
};
