using Game.Missions;
using Game.Offers;

namespace Game.Passes;

/// What a cycle of a pass is made of.
public sealed class BattlePassCycleDefinition
{
    /// The save knows it by this.
    public int Id { get; init; }

    /// It holds from this cycle on, until another one does.
    public int ActiveFromCycleNumber { get; init; }

    public bool SupportsEliteTier { get; init; }
    public BattlePassProgressionDefinition ProgressionConfig { get; init; } = new();

    public IReadOnlyList<BattlePassMissionSlot> DailyMissionSlots { get; init; } = [];
    public IReadOnlyList<BattlePassMissionSlot> WeeklyMissionSlots { get; init; } = [];
    public IReadOnlyList<BattlePassMissionSlot> CycleMissionsSlots { get; init; } = [];

    public OfferData? PremiumPassOfferTemplate { get; init; }

    /// For who has none yet, and for who has the premium track.
    public OfferData? ElitePassOfferTemplate { get; init; }
    public OfferData? ElitePassUpgradeOfferTemplate { get; init; }

    public IReadOnlyList<BattlePassMissionSlot> SlotsOf(SideQuestType type) =>
        type.IsPassDailyMission() ? DailyMissionSlots : type.IsPassWeeklyMission() ? WeeklyMissionSlots : CycleMissionsSlots;
}
