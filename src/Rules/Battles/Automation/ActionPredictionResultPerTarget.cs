using Game.Characters;

namespace Game.Battles.Automation;

/// The predicted effect of a battle action on one character.
public sealed class ActionPredictionResultPerTarget
{
    /// The character that is affected by the action. Null for effects without a certain target.
    public ICharacter? target;

    /// The guaranteed and the possible change of this character's health by the action. Negative for damage.
    public int minHealthDelta, maxHealthDelta;
    public int shieldDelta;

    /// The part of the damage in minHealthDelta that isn't certain, since an attack with bad random values deals less.
    public int sparedByWeakBlows;

    public bool isGuaranteedKill, isMaybeKill;

    /// True if the attack would have killed a target that is protected from death.
    public bool isHitAbsorbedByUnkillable;

    public float score;

    /// Adds a score for the action's effect on this character, with which the auto-battle compares actions. Negative scores are ignored. Only half is added
    /// if the action can fail.
    public void AddScore(ICharacter actor, AutomationSchemaFactorType factorType, bool isActionGuaranteed, float score)
    {
        if (score <= 0) return;
        var weighted = actor.GetAIFactorByType(factorType) * score;
        this.score += isActionGuaranteed ? weighted : ActionPredictionScoreConsts.NonGuaranteedMultiplier * weighted;
    }

    /// The change of the target's health that the predicted action causes even with the worst random values.
    public int SureHealthDelta => minHealthDelta + sparedByWeakBlows;

    public bool IsMereLoss => score == 0 && maxHealthDelta <= 0 && shieldDelta <= 0;

    public bool IsResultMeaningless() =>
        minHealthDelta == 0 && maxHealthDelta == 0 && shieldDelta == 0 && !isGuaranteedKill && !isMaybeKill && score == 0;

    /// True if the other prediction for this target is more informative for the player.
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
