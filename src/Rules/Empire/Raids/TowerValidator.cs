/*
 * Checks that the loaded content covers what raids and towers ask of it, and yields one message
 * per gap found in war machine, maps, experience or reward bundles.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Game.Rewards;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Empire.Raids;

sealed class TowerValidator(TowerStructureDefinition towers, Rows<CharacterBaseData> characters, RewardBundlesContainer rewards) : IContentValidator
{
    public IEnumerable<string> Mistakes() => Missing().Select(thing => $"{TowerStructureDefinition.File}: there is no {thing}");

    /// <summary>
    /// Experience stops at the first day without any, and Except drops repeated labels, so a bundle
    /// shared by hundreds of days is reported once.
    /// </summary>
    IEnumerable<string> Missing() =>
    [
        .. characters.Values.Any(known => known.id == towers.WarMachineCharacterId && known.ShouldInflate) ? [] : new[] { "war machine for every class" },
        .. from kind in CharacterClassesExtensions.VALUES
           where towers.TowerMaps.All(map => map.Scenery != RaidBattleFactory.ResolveSceneryForClass(kind))
           select $"map for the tower of {kind}",
        .. Days.Where(day => towers.XpPerHeroPerDay.GetValue(day) == 0).Take(1).Select(day => $"experience for the raiders of day {day}"),
        .. Days.Select(TowerAttackDefinition.ResolveRewardBundle).Except(rewards.Bundles.Select(bundle => bundle.label)).Select(label => $"bundle \"{label}\""),
    ];

    /// <summary>
    /// The same range, 1 to 3000, to which a raid's effective days are clamped.
    /// </summary>
    static IEnumerable<int> Days => Enumerable.Range(1, TowerAttackDefinition.EFFECTIVE_MAX_DAYS);
}
