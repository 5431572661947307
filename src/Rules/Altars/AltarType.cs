using Infrastructure.Localization;

namespace Game.Altars;

public enum AltarType { LevelUp, RankUp, Ascend, Abilities }

public static class AltarTypeExtensions
{
    /// The text of the altar's main button.
    public static string ButtonText(this AltarType altar) => (altar switch
    {
        AltarType.LevelUp => "HeroCard.LevelUp",
        AltarType.RankUp => "HeroCard.RankUp",
        AltarType.Ascend => "HeroCard.Ascend",
        _ => "HeroCard.SkillUp",
    }).Translate();
}
