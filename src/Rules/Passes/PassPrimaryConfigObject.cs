using Game.Battles.Map;

namespace Game.Passes;

public sealed class PassPrimaryConfigObject
{
    public required PassType PassType { get; init; }
    public required string MissionPointsIcon { get; init; }
    public required string PremiumPassIcon { get; init; }
    public required string ElitePassIcon { get; init; }
    public BattleScenery AnnouncementBackground { get; init; } = BattleScenery.Overworld;
    public IReadOnlyList<BattlePassCycleDefinition> CycleDefinitions { get; init; } = [];
}
