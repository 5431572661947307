using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Automation;

/// What an ability would do from some places with the same effect. The places themselves may still be worth more or less.
sealed class AbilityPrediction
{
    public ActionPredictionResult Prediction { get; } = new();
    public TileSet Places { get; set; }
    public float Score { get; private set; }
    public bool IsMeaningless { get; private set; }
    public bool AffectsOnlyAvoidedTargets { get; private set; }

    /// For the player, a blow that can't kill its target isn't meaningless.
    public void Evaluate(ICharacter actor, CharacterAbility ability, bool isForPlayer)
    {
        Score = Prediction.GetEffectsScore(actor, ability.Cooldown);
        IsMeaningless = isForPlayer ? Prediction.IsResultMeaninglessForManualPlay(actor) : Prediction.IsResultMeaningless(actor);
        AffectsOnlyAvoidedTargets = Prediction.AffectsOnlyAvoidedTargets(actor);
    }

    /// Needed for actors who get more for a kill if other victims are near.
    public void EvaluateFrom(GridPosition stand, ICharacter actor, CharacterAbility ability)
    {
        Prediction.actionPosition = stand;
        Score = Prediction.GetEffectsScore(actor, ability.Cooldown);
    }
}
