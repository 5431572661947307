using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Automation;

/// The predicted effect of an ability, shared by all tiles from which it is the same. The value of the tiles themselves can differ.
sealed class AbilityPrediction
{
    public ActionPredictionResult Prediction { get; } = new();
    public TileSet Places { get; set; }
    public float Score { get; private set; }
    public bool IsMeaningless { get; private set; }
    public bool AffectsOnlyAvoidedTargets { get; private set; }

    /// Rates the prediction. For the player, an attack on an unkillable target isn't considered useless.
    public void Evaluate(ICharacter actor, CharacterAbility ability, bool isForPlayer)
    {
        Score = Prediction.GetEffectsScore(actor, ability.Cooldown);
        IsMeaningless = isForPlayer ? Prediction.IsResultMeaninglessForManualPlay(actor) : Prediction.IsResultMeaningless(actor);
        AffectsOnlyAvoidedTargets = Prediction.AffectsOnlyAvoidedTargets(actor);
    }

    /// Rates the prediction for one tile. Only needed for actors who benefit from kills near other possible victims.
    public void EvaluateFrom(GridPosition standPosition, ICharacter actor, CharacterAbility ability)
    {
        Prediction.actionPosition = standPosition;
        Score = Prediction.GetEffectsScore(actor, ability.Cooldown);
    }
}
