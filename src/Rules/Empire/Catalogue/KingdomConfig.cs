using Game.Characters;
using Game.StaticData.Colors;
using Infrastructure.Content;

namespace Game.Empire.Catalogue;

/// The configuration of the kingdom as written in the content. EmpireConfigHolder generates the buildings' levels from it.
[Table(File)]
public sealed class KingdomConfig
{
    public const string File = "empire/kingdom.json";

    public int MaxOfflineProductionSeconds { get; init; } = 43200;
    public int OfflineProductionPopupThresholdSeconds { get; init; } = 300;
    public int BuilderForHireDurationMinutes { get; init; }
    public int BuilderForHireDiamondCost { get; init; }

    /// The background colour of the reward that gives a permanent builder.
    public string PermanentBuilderRewardBackgroundColor { get; init; } = ColorsLibraryConsts.Reward.DEFAULT;
    public string TimeHireBuilderRewardBackgroundColor { get; init; } = ColorsLibraryConsts.Reward.DEFAULT;

    public float SpeedupOverspendThresholdRatio { get; init; } = 1.5f;

    public IReadOnlyDictionary<string, Zone> Zones { get; init; } = new Dictionary<string, Zone>();
    public CastlePrices Prices { get; init; } = new();
    public IReadOnlyDictionary<EmpireStructureType, Ladder> Ladders { get; init; } = new Dictionary<EmpireStructureType, Ladder>();
    public Output Production { get; init; } = new();
    public IReadOnlyList<string> CastleAsksFor { get; init; } = [];
    public IReadOnlyDictionary<int, int> PlayerLevelPerCastleLevel { get; init; } = new Dictionary<int, int>();

    public sealed record Zone
    {
        /// The castle level that unlocks this part of the kingdom. Null if it is always unlocked.
        public int? OpensAt { get; init; }
        public required IReadOnlyDictionary<string, Slot> Slots { get; init; }
    }

    public sealed record Slot
    {
        public required EmpireStructureType Type { get; init; }
        public CharacterClasses? Class { get; init; }

        /// The castle level that unlocks the building. Null to unlock it together with its zone.
        public int? OpensAt { get; init; }
    }

    public sealed record CastlePrices
    {
        public int Gold { get; init; }
        public int Wood { get; init; }
        public int Iron { get; init; }
        public int IronFromLevel { get; init; }
        public double Growth { get; init; } = 1;
        public IReadOnlyList<int> Seconds { get; init; } = [];
    }

    public sealed record Ladder
    {
        public required int Levels { get; init; }
        public double Time { get; init; } = 1;
        public double Gold { get; init; } = 1;
        public double Wood { get; init; } = 1;
        public double Iron { get; init; } = 1;
        public EmpireStructureCosts? OwnCosts { get; init; }

        /// What level 1 of the building gives, and what each further level adds. Depending on the building: capacity for heroes or artifacts, resources per
        /// production cycle, or levels of the war machine.
        public int Gives { get; init; }

        /// An additional amount that a mine produces at every level, so that its first levels are useful.
        public int Always { get; init; }
        public int Step { get; init; }
    }

    public sealed record Output
    {
        public int CycleSeconds { get; init; }
        public double Growth { get; init; } = 1;
        public IReadOnlyList<int> WorkersFromLevel { get; init; } = [];
        public int LevelsPerStar { get; init; } = 1;
    }
}
