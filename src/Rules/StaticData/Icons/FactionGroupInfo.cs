/*
 * Derives all texts and the icon from the group alone, so nothing is stored besides it.
 */
using Game.Characters;
using Game.Wording;

namespace Game.StaticData.Icons;

/// The name, description and icon of a group of factions.
public readonly record struct FactionGroupInfo(FactionGroup Group)
{
    public string DisplayName => Group.Translate();
    /// <summary>
    /// The translated faction names, joined in the order of ComprisingFactions.
    /// </summary>
    public string Description => GameConsts.GeneralStrings.Commas(ComprisingFactions.Select(faction => faction.Translate()));
    public string Icon => CharacterFactionIcons.GetIcon(Group);
    /// <summary>
    /// Not translated, so it is the same in all languages.
    /// </summary>
    public string AnalyticsName => Group.ToString();
    public IReadOnlyList<CharacterFaction> ComprisingFactions => FactionGroupExtensions.FACTIONS_PER_GROUP[Group];
}
