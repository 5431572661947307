using Infrastructure.Localization;

namespace Game.Altars;

public enum AltarType { LevelUp, RankUp, Ascend, Abilities }

public static class AltarTypeExtensions
{
    /// What is done there, as its button says it.
    public static string ButtonText(this AltarType altar) => (altar switch
    {
        AltarType.LevelUp => "HeroCard.LevelUp",
        AltarType.RankUp => "HeroCard.RankUp",
        AltarType.Ascend => "HeroCard.Ascend",
        _ => "HeroCard.SkillUp",
    }).Translate();
}
