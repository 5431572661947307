using Infrastructure.Localization;

namespace Game.Altars;

public enum AltarType { LevelUp, RankUp, Ascend, Abilities }

public static class AltarTypeExtensions
{
    /// The text of buttons for this kind of upgrade, such as "Level up", on a character's details and at the altar, where the player upgrades him.
    public static string ButtonText(this AltarType altar) => (altar switch
    {
        AltarType.LevelUp => "HeroCard.LevelUp",
        AltarType.RankUp => "HeroCard.RankUp",
        AltarType.Ascend => "HeroCard.Ascend",
        _ => "HeroCard.SkillUp",
    }).Translate();
}
