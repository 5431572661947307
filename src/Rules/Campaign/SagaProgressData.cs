using Game.DailyCalendar;
using Game.Tutorials;
using MemoryPack;

namespace Game.Campaign;

/// The campaign progress on one difficulty. Parties, tutorials and calendars are stored only in the progress on the Normal difficulty.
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

    /// The latest time for the next daily gift, if the saved time is too far in the future because the clock was wrong. Otherwise 0.
    [MemoryPackOrder(11)] public long dailyCalendarLongestWait;
}
