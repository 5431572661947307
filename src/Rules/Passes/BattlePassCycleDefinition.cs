using Game.Missions;
using Game.Offers;

namespace Game.Passes;

/// The definition of a pass's cycle: its levels, missions and offers.
public sealed class BattlePassCycleDefinition
{
    /// The id under which the pass's cycle is saved.
    public int Id { get; init; }

    /// The number of the first cycle that uses this definition. It is used until another one starts.
    public int ActiveFromCycleNumber { get; init; }

    public bool SupportsEliteTier { get; init; }
    public BattlePassProgressionDefinition ProgressionConfig { get; init; } = new();

    public IReadOnlyList<BattlePassMissionSlot> DailyMissionSlots { get; init; } = [];
    public IReadOnlyList<BattlePassMissionSlot> WeeklyMissionSlots { get; init; } = [];
    public IReadOnlyList<BattlePassMissionSlot> CycleMissionsSlots { get; init; } = [];

    public OfferData? PremiumPassOfferTemplate { get; init; }

    /// The offers for the elite track: one for players without a paid track, and one for those who have the premium track.
    public OfferData? ElitePassOfferTemplate { get; init; }
    public OfferData? ElitePassUpgradeOfferTemplate { get; init; }

    public IReadOnlyList<BattlePassMissionSlot> SlotsOf(SideQuestType type) =>
        type.IsPassDailyMission() ? DailyMissionSlots : type.IsPassWeeklyMission() ? WeeklyMissionSlots : CycleMissionsSlots;
}
