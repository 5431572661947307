/*
 * Sorts twelve factions into four groups of three, and gives each group its battle scenery. Both
 * mappings are fixed here, so a new group needs an entry in the dictionary and a case in the
 * switch.
 */
using Game.Battles.Map;

namespace Game.Characters;

public enum FactionGroup { Forsaken, Ironbound, Ravagers, Wildfolk }

public static class FactionGroupExtensions
{
    public static readonly IReadOnlyDictionary<FactionGroup, IReadOnlyList<CharacterFaction>> FACTIONS_PER_GROUP =
        new Dictionary<FactionGroup, IReadOnlyList<CharacterFaction>>
        {
            [FactionGroup.Forsaken] = [CharacterFaction.Skeletons, CharacterFaction.Demons, CharacterFaction.Tainted],
            [FactionGroup.Ironbound] = [CharacterFaction.ArmsReach, CharacterFaction.Paladins, CharacterFaction.Miners],
            [FactionGroup.Ravagers] = [CharacterFaction.Goblins, CharacterFaction.Barbarians, CharacterFaction.Cannibals],
            [FactionGroup.Wildfolk] = [CharacterFaction.Amazons, CharacterFaction.Hive, CharacterFaction.Pirates],
        };

    /// <summary>
    /// Throws a KeyNotFoundException for a value without an entry.
    /// </summary>
    public static IReadOnlyList<CharacterFaction> GetFactions(this FactionGroup group) => FACTIONS_PER_GROUP[group];

    /// <summary>
    /// Forsaken has no case of its own and gets its scenery from the default, as would a group that
    /// is missing here.
    /// </summary>
    public static BattleScenery ToBattleScenery(this FactionGroup group) => group switch
    {
        FactionGroup.Ironbound => BattleScenery.CryptEthereix,
        FactionGroup.Ravagers => BattleScenery.CryptSkullrex,
        FactionGroup.Wildfolk => BattleScenery.CryptAquarix,
        _ => BattleScenery.CryptValthorax,
    };
}
