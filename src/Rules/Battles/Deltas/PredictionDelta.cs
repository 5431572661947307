using Game.Battles.Map;

namespace Game.Battles.Deltas;

/// The predicted changes by earlier steps of an action, needed to predict later ones.
public sealed class PredictionDelta
{
    /// The number of steps that the actor will move: at least and at most.
    public int minStepsTaken, maxStepsTaken;
    public int guaranteedRevives, possibleRevives;

    /// The tile to which the predicted action moves the actor.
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
