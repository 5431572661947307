using System.Runtime.InteropServices;
using Game.Battles.Actions;
using Game.Battles.Map;
using Game.Battles.Triggers;
using Game.Characters;

namespace Game.Battles.Automation;

/// The predicted effects of an action and their rating. Instances are reused, so that predicting allocates nothing.
public sealed class ActionPredictionResult
{
    readonly List<ActionPredictionResultPerTarget> parts = [];
    int count;

    /// The predicted effects that concern no existing character, such as the arrival of a summoned one.
    public ActionPredictionResultPerTarget generalResult { get; } = new();

    /// The tile from which the action is used. locationScore is the rating of this tile.
    public GridPosition actionPosition;
    public float locationScore;

    /// The auto-battle's rating of the effects that an action has on the actor himself. Only counts if he isn't among the targets.
    public float selfActionScore;
    public float scoreMultiplier { get; private set; } = 1;

    public ReadOnlySpan<ActionPredictionResultPerTarget> targetResults => CollectionsMarshal.AsSpan(parts)[..count];

    public bool HasGuaranteedKill
    {
        get
        {
            foreach (var part in targetResults) if (part.isGuaranteedKill) return true;
            return false;
        }
    }

    public void Init(GridPosition actionPosition, float locationScore, float selfActionScore)
    {
        Clear();
        (this.actionPosition, this.locationScore, this.selfActionScore) = (actionPosition, locationScore, selfActionScore);
    }

    public void Clear()
    {
        count = 0;
        generalResult.Clear();
        (actionPosition, locationScore, selfActionScore, scoreMultiplier) = (default, 0, 0, 1);
    }

    public void Copy(ActionPredictionResult other)
    {
        Init(other.actionPosition, other.locationScore, other.selfActionScore);
        scoreMultiplier = other.scoreMultiplier;
        generalResult.Copy(other.generalResult);
        foreach (var part in other.targetResults) GetOrCreateTargetResult(part.target!).Copy(part);
    }

    public ActionPredictionResultPerTarget? GetTargetResult(ICharacter target)
    {
        foreach (var part in targetResults) if (part.target == target) return part;
        return null;
    }

    public ActionPredictionResultPerTarget GetOrCreateTargetResult(ICharacter target)
    {
        if (GetTargetResult(target) is { } known) return known;
        if (count == parts.Count) parts.Add(new());
        var part = parts[count++];
        part.Clear();
        part.target = target;
        return part;
    }

    public void AddScore(ICharacter actor, AutomationSchemaFactorType factorType, bool isActionGuaranteed, float score) =>
        generalResult.AddScore(actor, factorType, isActionGuaranteed, score);
    public void MultiplyScore(float multiplier) => scoreMultiplier *= multiplier;

    public float GetScore(ICharacter actor, int abilityCooldown) => GetEffectsScore(actor, abilityCooldown) + locationScore;

    /// The auto-battle's rating of an action's effects, without the rating of the tile from which the action is used. It is lower for abilities with a long
    /// cooldown.
    public float GetEffectsScore(ICharacter actor, int abilityCooldown)
    {
        var (score, killScore) = (generalResult.score, 0f);
        foreach (var part in targetResults)
        {
            score += part.score;
            if (part.isGuaranteedKill) killScore += ActionPredictionScoreConsts.KillScore(part.target!);
            else if (part.isMaybeKill) killScore += ActionPredictionScoreConsts.MaybeKillMultiplier * ActionPredictionScoreConsts.KillScore(part.target!);
        }
        if (GetTargetResult(actor) == null) score += selfActionScore;

        return score * ((killScore + 1) * actor.GetAIFactorByType(AutomationSchemaFactorType.Kill) * GetKillStreakFactor(actor, killScore))
            * ActionPredictionScoreConsts.CooldownFactor(abilityCooldown) * scoreMultiplier;
    }

    /// The factor by which a possible kill counts more if the actor gets another attack or turn for it. The farther he would move for the kill, the lower the
    /// factor. 1 for other actors.
    public float GetKillStreakFactor(ICharacter actor, float killScore)
    {
        if (killScore == 0 || !DoesCharacterHasKillStreak(actor)) return 1;
        var origin = actor.ContextData.Battle!.BattleMapManager.GetCharacterPositions(actor).Origin;
        return 1f / (IBattleMapManager.GetAirDistance(origin, actionPosition) + 1) * ActionPredictionScoreConsts.KillStreakFactor;
    }

    public static bool DoesCharacterHasKillStreak(ICharacter character) => character.ContextData.CharacterAbilities.Exists(ability =>
        ability.Trigger is BattleTriggerOnEnemyDeathByThisActor
            && (ability.HasActionOfType<BattleAtomicActionGainTurns>() || ability.HasActionOfType<BattleAtomicActionAttack>()));

    /// True if the action has no effect, except for its cost to the actor.
    public bool IsResultMeaningless(ICharacter actor)
    {
        if (!generalResult.IsResultMeaningless()) return false;
        foreach (var part in targetResults) if (!IsMeaningless(part, actor)) return false;
        return true;
    }

    /// True if the action has no effect, except for its cost to the actor. False for an attack on an unkillable target, since the player may want to try it.
    public bool IsResultMeaninglessForManualPlay(ICharacter actor)
    {
        foreach (var part in targetResults) if (part.isHitAbsorbedByUnkillable) return false;
        return IsResultMeaningless(actor);
    }

    public bool AffectsOnlyAvoidedTargets(ICharacter actor)
    {
        if (!generalResult.IsResultMeaningless()) return false;
        var affectsAny = false;
        foreach (var part in targetResults)
        {
            if (IsMeaningless(part, actor)) continue;
            if (!part.target!.IsAIFlagSet(AutomationSchemaFlags.AvoidAsTarget)) return false;
            affectsAny = true;
        }
        return affectsAny;
    }

    static bool IsMeaningless(ActionPredictionResultPerTarget part, ICharacter actor) =>
        part.IsResultMeaningless() || part.target == actor && part.IsMereLoss;
}
