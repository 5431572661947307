using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Automation;

/// What an ability would do, and from where it would do the same. Only the places themselves are worth more or less.
sealed class Outlook
{
    public ActionPredictionResult Prediction { get; } = new();
    public TileSet Places { get; set; }
    public float Score { get; private set; }
    public bool IsMeaningless { get; private set; }
    public bool AffectsOnlyAvoidedTargets { get; private set; }

    /// The player wants to see a blow fail.
    public void Judge(ICharacter actor, CharacterAbility ability, bool isForPlayer)
    {
        Score = Prediction.GetEffectsScore(actor, ability.Cooldown);
        IsMeaningless = isForPlayer ? Prediction.IsResultMeaninglessForManualPlay(actor) : Prediction.IsResultMeaningless(actor);
        AffectsOnlyAvoidedTargets = Prediction.AffectsOnlyAvoidedTargets(actor);
    }

    /// For those to whom a victim near by is worth more.
    public void JudgeFrom(GridPosition stand, ICharacter actor, CharacterAbility ability)
    {
        Prediction.actionPosition = stand;
        Score = Prediction.GetEffectsScore(actor, ability.Cooldown);
    }
}
