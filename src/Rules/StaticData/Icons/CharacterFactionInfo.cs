using Game.Characters;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.StaticData.Icons;

/// How a faction is presented.
public readonly record struct CharacterFactionInfo(CharacterFaction Faction)
{
    public string DisplayName => Faction.Translate();
    public string DescriptionLocalized => $"HeroCard.Faction.{Faction}.Description".Translate();
    public string? sprite => CharacterFactionIcons.GetIcon(Faction);
}
