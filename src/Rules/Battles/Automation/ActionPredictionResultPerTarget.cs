using Game.Characters;

namespace Game.Battles.Automation;

/// What an action would do to one character.
public sealed class ActionPredictionResultPerTarget
{
    /// Null in the part that belongs to no single target.
    public ICharacter? target;

    /// The certain and the possible change of health. Losses are negative.
    public int minHealthDelta, maxHealthDelta;
    public int shieldDelta;

    /// So much of the certain loss is that of a usual blow: the weakest one would spare it.
    public int sparedByWeakBlows;

    public bool isGuaranteedKill, isMaybeKill;

    /// The blow would have killed a target that can't be killed.
    public bool isHitAbsorbedByUnkillable;

    public float score;

    /// Only positive scores count, and only half if the action may fail.
    public void AddScore(ICharacter actor, AutomationSchemaFactorType factorType, bool isActionGuaranteed, float score)
    {
        if (score <= 0) return;
        var weighted = actor.GetAIFactorByType(factorType) * score;
        this.score += isActionGuaranteed ? weighted : ActionPredictionScoreConsts.NonGuaranteedMultiplier * weighted;
    }

    /// What changes however the dice fall.
    public int SureHealthDelta => minHealthDelta + sparedByWeakBlows;

    public bool IsMereLoss => score == 0 && maxHealthDelta <= 0 && shieldDelta <= 0;

    public bool IsResultMeaningless() =>
        minHealthDelta == 0 && maxHealthDelta == 0 && shieldDelta == 0 && !isGuaranteedKill && !isMaybeKill && score == 0;

    /// Whether another prediction for the same target tells the player more.
    public bool ShouldReplaceForDisplay(ActionPredictionResultPerTarget other) => other.isGuaranteedKill && !isGuaranteedKill
        || Math.Abs(other.maxHealthDelta) > Math.Abs(maxHealthDelta)
        || Math.Abs(other.minHealthDelta) > Math.Abs(minHealthDelta)
        || Math.Abs(other.shieldDelta) > Math.Abs(shieldDelta)
        || other.score > score;

    public void Copy(ActionPredictionResultPerTarget other) =>
        (target, minHealthDelta, maxHealthDelta, sparedByWeakBlows, shieldDelta, isGuaranteedKill, isMaybeKill, isHitAbsorbedByUnkillable, score) =
        (other.target, other.minHealthDelta, other.maxHealthDelta, other.sparedByWeakBlows, other.shieldDelta,
            other.isGuaranteedKill, other.isMaybeKill, other.isHitAbsorbedByUnkillable, other.score);

    public void Clear()
    {
        target = null;
        minHealthDelta = maxHealthDelta = sparedByWeakBlows = shieldDelta = 0;
        isGuaranteedKill = isMaybeKill = isHitAbsorbedByUnkillable = false;
        score = 0;
    }
}
