using Game.Battles.Map;

namespace Game.Characters;

/// The factions of characters. The first twelve are those of heroes.
public enum CharacterFaction
{
    ArmsReach,
    Skeletons,
    Pirates,
    Amazons,
    Goblins,
    Cannibals,
    Barbarians,
    Miners,
    Hive,
    Tainted,
    Paladins,
    Demons,
    Dungeons,
    Seasonal,
    Dragons,
    Phantoms = 16,
    MysteryIsland,
}

public static class CharacterFactionExtenstion
{
    /// The factions of heroes, as ordered in the book of heroes.
    public static readonly IReadOnlyList<CharacterFaction> BOOK_SORTED_FACTIONS =
        [.. Enum.GetValues<CharacterFaction>().Where(IsHeroesFaction).OrderBy(faction => faction.ToString(), StringComparer.Ordinal)];

    public static readonly IReadOnlyList<FactionGroup> BOOK_SORTED_FACTION_GROUPS = Enum.GetValues<FactionGroup>();

    static readonly CharacterFaction[] episodes =
    [
        CharacterFaction.Skeletons, CharacterFaction.ArmsReach, CharacterFaction.Tainted, CharacterFaction.Pirates,
        CharacterFaction.Amazons, CharacterFaction.Hive, CharacterFaction.Cannibals, CharacterFaction.Goblins,
        CharacterFaction.Barbarians, CharacterFaction.Paladins, CharacterFaction.Miners, CharacterFaction.Demons,
    ];

    public static bool IsHeroesFaction(this CharacterFaction faction) =>
        faction is >= CharacterFaction.ArmsReach and <= CharacterFaction.Demons;

    public static FactionGroup ToFactionGroup(this CharacterFaction faction) =>
        FactionGroupExtensions.FACTIONS_PER_GROUP.FirstOrDefault(group => group.Value.Contains(faction)).Key;

    /// The campaign's episode, from 1 on, in which this faction lives. Null if it has none.
    public static int? ToCampaignEpisodeNumber(this CharacterFaction faction) =>
        Array.IndexOf(episodes, faction) is >= 0 and var index ? index + 1 : null;

    public static CharacterFaction? CampaignFactionForEpisode(int episode) =>
        episode >= 1 && episode <= episodes.Length ? episodes[episode - 1] : null;

    public static BattleScenery ToBattleScenery(this CharacterFaction faction) => faction switch
    {
        CharacterFaction.ArmsReach => BattleScenery.SummonKing,
        CharacterFaction.Skeletons => BattleScenery.Haunted,
        CharacterFaction.Pirates => BattleScenery.Ship,
        CharacterFaction.Amazons => BattleScenery.IslandGrass,
        CharacterFaction.Goblins => BattleScenery.GoblinLands,
        CharacterFaction.Cannibals => BattleScenery.Ice,
        CharacterFaction.Barbarians => BattleScenery.Desert,
        CharacterFaction.Miners => BattleScenery.IronMines,
        CharacterFaction.Hive => BattleScenery.Temple,
        CharacterFaction.Tainted => BattleScenery.Tainted,
        CharacterFaction.Paladins => BattleScenery.IronCity,
        CharacterFaction.MysteryIsland => BattleScenery.MysteryIsland,
        _ => BattleScenery.Woods,
    };

    /// The position of a faction's bosses in the book of heroes: first the factions of the campaign in its order, then the others.
    public static int BookBossFactionSortingIndex(this CharacterFaction faction) => faction switch
    {
        CharacterFaction.Dungeons => 12,
        CharacterFaction.Dragons => 13,
        CharacterFaction.MysteryIsland => 14,
        _ => faction.ToCampaignEpisodeNumber() - 1 ?? 99,
    };
}
