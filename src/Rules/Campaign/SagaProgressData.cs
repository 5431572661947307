using Game.DailyCalendar;
using Game.Tutorials;
using MemoryPack;

namespace Game.Campaign;

/// The campaign on one difficulty. Parties, tutorials and calendars are only kept in that of the normal difficulty.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class SagaProgressData
{
    [MemoryPackOrder(0)] public List<StageProgress> stageProgresses { get => field ??= []; set; }
    [MemoryPackOrder(1)] public List<KeyAndSagaParty> keyToSagaMapPartySerialIdsList { get => field ??= []; set; }
    [MemoryPackOrder(3)] public List<TutorialType> completedTutorialsId { get => field ??= []; set; }
    [MemoryPackOrder(4)] public List<KeyAndEpisodeIndex> CurrentEpisodeIndexes { get => field ??= []; set; }
    [MemoryPackOrder(6)] public List<DailyCalendarState> DailyCalendarStates { get => field ??= []; set; }
    [MemoryPackOrder(7)] public SagaDifficulty Difficulty;
    [MemoryPackOrder(8)] public long dailyCalendarNextUnlockTimestamp;
    [MemoryPackOrder(9)] public bool DidVisitDifficulty;
    [MemoryPackOrder(10)] public Dictionary<string, int> lastPickedPartyPresetPerFeature { get => field ??= []; set; }

    /// If the clock once stood far ahead, the next gift comes at this time, and not days later. 0 otherwise.
    [MemoryPackOrder(11)] public long dailyCalendarLongestWait;
}
