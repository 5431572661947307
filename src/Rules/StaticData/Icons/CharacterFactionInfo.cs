using Game.Characters;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.StaticData.Icons;

/// The name, description and icons of a faction.
public readonly record struct CharacterFactionInfo(CharacterFaction Faction)
{
    public string NameLocalized => DisplayName;
    public string DisplayName => Faction.Translate();
    public string DescriptionLocalized => $"HeroCard.Faction.{Faction}.Description".Translate();
    public string? sprite => CharacterFactionIcons.GetIcon(Faction);

    /// The faction's crest in the hero book. Null for factions without heroes.
    public string? bookSprite => Faction.IsHeroesFaction() ? $"crest-{IconNameConverter.FromEnum(Faction)}" : null;
}
