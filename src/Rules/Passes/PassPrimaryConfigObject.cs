using Game.Artifacts;
using Game.Battles.Map;
using Infrastructure.Content;
using Infrastructure.Localization;

namespace Game.Passes;

public sealed class PassPrimaryConfigObject : IPerPassType
{
    public required PassType PassType { get; init; }

    /// In ascending order of their first cycles.
    public IReadOnlyList<BattlePassCycleDefinition> CycleDefinitions { get; init; } = [new()];

    public int LengthInDays { get; init; } = 28;

    /// At the midnight with which this day begins, the cycle of this number ends. All others follow from it.
    public int AnchorCycleEndDay { get; init; } = 1;
    public int AnchorCycleEndMonth { get; init; } = 1;
    public int AnchorCycleEndYear { get; init; } = 2026;
    public int AnchorCycleNumber { get; init; } = 1;

    public IReadOnlyList<SeasonInitialBonusConfig> InitialBonusConfigs { get; init; } = [];

    /// Take turns from cycle to cycle: prizes of the paid tracks that are artifacts belong to the set of the cycle.
    public IReadOnlyList<ArtifactSetData> RotatingArtifactSets { get; init; } = [];

    [FileReference("drawings/icons")] public required string MissionPointsIcon { get; init; }
    [FileReference("drawings/icons")] public required string PremiumPassIcon { get; init; }
    [FileReference("drawings/icons")] public required string ElitePassIcon { get; init; }
    public BattleScenery PanelBackground { get; init; } = BattleScenery.Overworld;

    /// Who welcomes the player there.
    public IReadOnlyList<string> Hosts { get; init; } = [];
    public BattleScenery AnnouncementBackground { get; init; } = BattleScenery.Overworld;
    public string PremiumPurchaseRibbonLocalizationKey { get; init; } = "Pass.BonusRibbonText";

    /// Between two cycles. The dragon pass and the forge pass take turns.
    public int CooldownDays => PassType == PassType.BattlePass ? 0 : 14;

    public string InfoDialogTextLocalized => $"{PassType}.Info".Translate();
    public string InfoDialogTextWithEliteTierLocalized => $"{PassType}.WithEliteTier.Info".Translate();

    /// The one that runs, in a pause the next one, and before the first end always the first.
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

    /// The last one that has begun to hold.
    public BattlePassCycleDefinition PickActiveCycleDefinition(int cycleNumber) =>
        CycleDefinitions.LastOrDefault(definition => definition.ActiveFromCycleNumber <= cycleNumber) ?? CycleDefinitions[^1];

    /// With which a cycle was begun, or the first.
    public BattlePassCycleDefinition DefinitionOf(BattlePassRunningCycleData? cycle) =>
        CycleDefinitions.FirstOrDefault(definition => definition.Id == cycle?.cycleDefinitionId) ?? CycleDefinitions[0];

    public int? GetRotatingArtifactSetId(int cycleNumber)
    {
        var count = RotatingArtifactSets.Count;
        return count == 0 ? null : RotatingArtifactSets[((cycleNumber - 1) % count + count) % count].Id;
    }
}

/// A better start into one of the seasons.
public sealed record SeasonInitialBonusConfig(int SeasonNumber, int TiersToSkip = 0, bool PremiumGiveaway = false);
