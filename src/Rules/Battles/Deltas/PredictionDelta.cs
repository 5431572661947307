namespace Game.Battles.Deltas;

/// What a predicted action would have changed, for the conditions of its later steps.
public sealed class PredictionDelta
{
    /// Of the actor: sure and possible.
    public int minStepsTaken, maxStepsTaken;
    public int guaranteedRevives, possibleRevives;

    public void ReportActorMove(int steps, bool isGuaranteed)
    {
        maxStepsTaken += steps;
        if (isGuaranteed) minStepsTaken += steps;
    }

    public void ReportCharacterRevive(bool isGuaranteed)
    {
        possibleRevives++;
        if (isGuaranteed) guaranteedRevives++;
    }

    public void Clear() => minStepsTaken = maxStepsTaken = guaranteedRevives = possibleRevives = 0;
}
