using Game.Battles.Map;

namespace Game.Battles.Deltas;

/// What a predicted action would have changed, for its later steps.
public sealed class PredictionDelta
{
    /// How many steps the actor would take: certainly, and at most.
    public int minStepsTaken, maxStepsTaken;
    public int guaranteedRevives, possibleRevives;

    /// Where a move would have taken the actor.
    public GridPosition? arrival;

    public void ReportActorMove(int steps, GridPosition goal, bool isGuaranteed)
    {
        arrival = goal;
        maxStepsTaken += steps;
        if (isGuaranteed) minStepsTaken += steps;
    }

    public void ReportCharacterRevive(bool isGuaranteed)
    {
        possibleRevives++;
        if (isGuaranteed) guaranteedRevives++;
    }

    public void Clear()
    {
        minStepsTaken = maxStepsTaken = guaranteedRevives = possibleRevives = 0;
        arrival = null;
    }
}
