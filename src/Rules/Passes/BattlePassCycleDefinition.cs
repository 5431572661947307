using Game.Missions;
using Game.Offers;

namespace Game.Passes;

/// The definition of one cycle of the Battle Pass or another pass, after which the player starts again: its levels, missions and offers.
public sealed class BattlePassCycleDefinition
{
    /// The id by which the player's saved progress in a pass refers to this definition.
    public int Id { get; init; }

    /// The number of the first pass cycle that uses this definition. Later cycles use it, too, until one has a definition of its own.
    public int ActiveFromCycleNumber { get; init; }

    public bool SupportsEliteTier { get; init; }
    public BattlePassProgressionDefinition ProgressionConfig { get; init; } = new();

    public IReadOnlyList<BattlePassMissionSlot> DailyMissionSlots { get; init; } = [];
    public IReadOnlyList<BattlePassMissionSlot> WeeklyMissionSlots { get; init; } = [];
    public IReadOnlyList<BattlePassMissionSlot> CycleMissionsSlots { get; init; } = [];

    public OfferData? PremiumPassOfferTemplate { get; init; }

    /// The offer of the elite track, the better of the pass's two paid tracks, for players who have neither. Those who have the premium track get
    /// ElitePassUpgradeOfferTemplate instead.
    public OfferData? ElitePassOfferTemplate { get; init; }
    public OfferData? ElitePassUpgradeOfferTemplate { get; init; }

    public IReadOnlyList<BattlePassMissionSlot> SlotsOf(SideQuestType type) =>
        type.IsPassDailyMission() ? DailyMissionSlots : type.IsPassWeeklyMission() ? WeeklyMissionSlots : CycleMissionsSlots;
}
