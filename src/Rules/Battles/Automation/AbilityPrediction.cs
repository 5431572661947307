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

    /// Rates the predicted effect of the ability, and determines whether using it would be pointless. If the player has chosen the ability himself, an attack
    /// on an unkillable target isn't considered pointless.
    public void Evaluate(ICharacter actor, CharacterAbility ability, bool isForPlayer)
    {
        Score = Prediction.GetEffectsScore(actor, ability.Cooldown);
        IsMeaningless = isForPlayer ? Prediction.IsResultMeaninglessForManualPlay(actor) : Prediction.IsResultMeaningless(actor);
        AffectsOnlyAvoidedTargets = Prediction.AffectsOnlyAvoidedTargets(actor);
    }

    /// Rates the predicted effect of an ability for the tile from which it is used. Only needed for actors who can attack again after a kill, since the
    /// rating of their kills depends on the tile.
    public void EvaluateFrom(GridPosition standPosition, ICharacter actor, CharacterAbility ability)
    {
        Prediction.actionPosition = standPosition;
        Score = Prediction.GetEffectsScore(actor, ability.Cooldown);
    }
}
