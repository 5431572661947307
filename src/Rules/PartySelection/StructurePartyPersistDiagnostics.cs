using Game.Characters;

namespace Game.PartySelection;

/// Reports to analytics if the heroes assigned to a building are saved shortly after a battle was started. This would be a mistake, since a battle must not
/// change them. Only reports it and doesn't prevent it.
public sealed class StructurePartyPersistDiagnostics
{
    public const string ANALYTICS_EVENT_NAME = "StructurePartyPersistedOnBattleStart";
    const float BATTLE_START_WINDOW_SECONDS = 10;
    const int MAX_SUMMARY_LENGTH = 200;
    readonly HashSet<string> reportedPartyKeys = [];

    public string? LastBattleStartConfigKey { get; private set; }

    /// When the last battle was started, in seconds since the start of the program. Negative infinity if there was none.
    public float LastBattleStartTime { get; private set; } = float.NegativeInfinity;

    public void MarkBattleStartAccepted(string battleConfigKey, float realtimeNow)
        => (LastBattleStartConfigKey, LastBattleStartTime) = (battleConfigKey, realtimeNow);

    public bool IsWithinBattleStartWindow(float realtimeNow) => realtimeNow - LastBattleStartTime is >= 0 and <= BATTLE_START_WINDOW_SECONDS;

    /// True if a change of the heroes assigned to a building must be reported to analytics, because a battle was started just before and has probably caused
    /// it by mistake. True only once for each building.
    public bool ShouldReport(string partyKey, float realtimeNow)
        => partyKey.StartsWith(PermanentPartyKeys.STRUCTURE_PREFIX) && IsWithinBattleStartWindow(realtimeNow) && reportedPartyKeys.Add(partyKey);

    public static string SummarizeLevels(IReadOnlyList<ICharacter>? characters)
    {
        var summary = string.Join(",", (characters ?? []).Select(hero => $"{hero.SerialId}:L{hero.Level}R{hero.Rank}"));
        return summary == "" ? "none" : summary[..Math.Min(summary.Length, MAX_SUMMARY_LENGTH)];
    }

    public static int MaxLevel(IReadOnlyList<ICharacter>? characters) => (characters ?? []).Select(hero => hero.Level).DefaultIfEmpty().Max();

    public Dictionary<string, object?> BuildEventParams(string partyKey, string trigger, string? screenBattleConfigKey, string? screenTitle,
        bool subscribedAfterBattleStart, int selectedCharactersCount, IReadOnlyList<ICharacter>? previousParty, IReadOnlyList<ICharacter>? persistedParty,
        float realtimeNow) => new()
        {
            ["partyKey"] = partyKey,
            ["trigger"] = trigger,
            ["battleStartConfigKey"] = LastBattleStartConfigKey ?? "",
            ["secondsSinceBattleStart"] = realtimeNow - LastBattleStartTime,
            ["screenBattleConfigKey"] = screenBattleConfigKey ?? "",
            ["screenTitle"] = screenTitle ?? "",
            ["subscribedAfterBattleStart"] = subscribedAfterBattleStart,
            ["selectedCount"] = selectedCharactersCount,
            ["oldCount"] = previousParty?.Count ?? 0,
            ["newCount"] = persistedParty?.Count ?? 0,
            ["oldMaxLevel"] = MaxLevel(previousParty),
            ["newMaxLevel"] = MaxLevel(persistedParty),
            ["oldParty"] = SummarizeLevels(previousParty),
            ["newParty"] = SummarizeLevels(persistedParty),
        };
}
