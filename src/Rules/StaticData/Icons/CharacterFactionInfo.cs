using Game.Characters;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.StaticData.Icons;

/// How a faction is presented.
public readonly record struct CharacterFactionInfo(CharacterFaction Faction)
{
    /// A faction has one name, wherever it stands.
    public string NameLocalized => DisplayName;
    public string DisplayName => Faction.Translate();
    public string DescriptionLocalized => $"HeroCard.Faction.{Faction}.Description".Translate();
    public string? sprite => CharacterFactionIcons.GetIcon(Faction);

    /// Its crest; only the factions of heroes stand in the book.
    public string? bookSprite => Faction.IsHeroesFaction() ? $"crest-{IconNameResolver.Word(Faction)}" : null;
}
