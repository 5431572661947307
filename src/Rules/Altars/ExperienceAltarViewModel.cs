using Game.Characters;
using Game.Rewards;
using Infrastructure.Localization;

namespace Game.Altars;

/// Base class of altars at which a character gains experience from the heroes and items that the player gives away.
public abstract class ExperienceAltarViewModel(AltarDependencies services) : BaseAltarViewModel(services)
{
    public override AltarType Type => AltarType.LevelUp;
    public XpParams CurrentXpParams => TargetCharacter is { } target ? XpParams.Of(target, GetXpToAddAfterSacrifice()) : default;
    public int AdditionalLevels => CurrentXpParams.additionalLevels;

    /// The level that the selected character would reach with the selected sacrifices and items.
    public int TargetAdjustedLevel => TargetCharacter is { } target ? target.Level + AdditionalLevels : 0;
    public override bool IsSacrificeAllowed => TargetCharacter is { } target && TargetAdjustedLevel < target.MaxLevel;
    public override string SacrificeNotAllowedMessage => "Altars.ReachedLevelLimit".Translate();

    protected override string ActionKey => "Altars.LevelUpAction";
    protected abstract int CalculateXpFromItems();

    public int GetXpToAddAfterSacrifice() => CalculateXpFromItems() + SacrificedCharacters.Sum(GetXpFromSacrifice);

    protected abstract int GetXpFromSacrifice(ICharacter hero);

    protected override SacrificeCompletePopupViewModel PerformMainActionWithCharacter(ICharacter before, ICharacter target)
    {
        var xp = GetXpToAddAfterSacrifice();
        target.GainExperience(xp, ExperienceHolder.ExperienceSource.Sacrifice);
        if (!target.HasMoreLevels) Player.data.MultiBattleCharactersQueueSerialIds.Remove(target.SerialId);
        return new(Type, before, target) { XpGained = xp };
    }
}
