using Game.Battles.Map;

namespace Game.Battles.Deltas;

/// The predicted changes by earlier steps of an action, needed to predict later ones.
public sealed class PredictionDelta
{
    /// The least and the greatest number of tiles that the actor moves in those steps of his ability that were already predicted.
    public int minStepsTaken, maxStepsTaken;
    public int guaranteedRevives, possibleRevives;

    /// The tile to which the predicted action moves the actor. Null if he stays where he is.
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
