using Game.Artifacts;
using Game.Battles.Map;
using Infrastructure.Content;
using Infrastructure.Localization;

namespace Game.Passes;

public sealed class PassPrimaryConfigObject : IPerPassType
{
    public required PassType PassType { get; init; }

    /// The definitions of the pass's cycles, ordered by the first cycle in which each is used.
    public IReadOnlyList<BattlePassCycleDefinition> CycleDefinitions { get; init; } = [new()];

    public int LengthInDays { get; init; } = 28;

    /// The day of the month on which the pass's cycle with the number AnchorCycleNumber ends, at the beginning of that day. All other cycles are calculated
    /// from it.
    public int AnchorCycleEndDay { get; init; } = 1;
    public int AnchorCycleEndMonth { get; init; } = 1;
    public int AnchorCycleEndYear { get; init; } = 2026;
    public int AnchorCycleNumber { get; init; } = 1;

    public IReadOnlyList<SeasonInitialBonusConfig> InitialBonusConfigs { get; init; } = [];

    /// The artifact sets that the pass's paid reward tracks give. Each new cycle of the pass uses the next set of the list.
    public IReadOnlyList<ArtifactSetData> RotatingArtifactSets { get; init; } = [];

    [FileReference("drawings/icons")] public required string MissionPointsIcon { get; init; }
    [FileReference("drawings/icons")] public required string PremiumPassIcon { get; init; }
    [FileReference("drawings/icons")] public required string ElitePassIcon { get; init; }
    public BattleScenery PanelBackground { get; init; } = BattleScenery.Overworld;

    /// The characters shown on the pass's screen.
    public IReadOnlyList<string> Hosts { get; init; } = [];
    public BattleScenery AnnouncementBackground { get; init; } = BattleScenery.Overworld;
    public string PremiumPurchaseRibbonLocalizationKey { get; init; } = "Pass.BonusRibbonText";

    /// The days between two cycles of the pass. The battle pass has no pause, while the dragon pass and the forge pass run alternately.
    public int CooldownDays => PassType == PassType.BattlePass ? 0 : 14;

    public string InfoDialogTextLocalized => $"{PassType}.Info".Translate();
    public string InfoDialogTextWithEliteTierLocalized => $"{PassType}.WithEliteTier.Info".Translate();

    /// The pass's current cycle. During a pause, the next cycle.
    public PassCycle CalculateCurrentCycleData(DateTime now)
    {
        var since = now - CycleOf(AnchorCycleNumber).End;
        return CycleOf(AnchorCycleNumber + (since < TimeSpan.Zero ? 0 : 1 + (int)(since.TotalDays / (LengthInDays + CooldownDays))));
    }

    public PassCycle CycleOf(int number)
    {
        var end = new DateTime(AnchorCycleEndYear, AnchorCycleEndMonth, AnchorCycleEndDay, 0, 0, 0, DateTimeKind.Local)
            .AddDays((number - AnchorCycleNumber) * (LengthInDays + CooldownDays));
        return new(end.AddDays(-LengthInDays), end, number);
    }

    /// The definition that a pass uses in this cycle: the last one that has become active.
    public BattlePassCycleDefinition PickActiveCycleDefinition(int cycleNumber) =>
        CycleDefinitions.LastOrDefault(definition => definition.ActiveFromCycleNumber <= cycleNumber) ?? CycleDefinitions[^1];

    /// The definition with which a cycle was started. If it no longer exists, the first one.
    public BattlePassCycleDefinition DefinitionOf(BattlePassRunningCycleData? cycle) =>
        CycleDefinitions.FirstOrDefault(definition => definition.Id == cycle?.cycleDefinitionId) ?? CycleDefinitions[0];

    public int? GetRotatingArtifactSetId(int cycleNumber)
    {
        var count = RotatingArtifactSets.Count;
        return count == 0 ? null : RotatingArtifactSets[((cycleNumber - 1) % count + count) % count].Id;
    }
}

/// A bonus that players get for a pass at the start of a certain season: levels that are skipped, and possibly the premium track for free.
public sealed record SeasonInitialBonusConfig(int SeasonNumber, int TiersToSkip = 0, bool PremiumGiveaway = false);
