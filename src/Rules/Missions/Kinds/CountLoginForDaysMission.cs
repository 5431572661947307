using Game.Missions.Templates;
using Game.Players;
using Infrastructure.Clocks;

namespace Game.Missions.Kinds;

/// Counts the days on which the player was logged in. The first action of a day counts it.
public sealed class CountLoginForDaysMission(MissionDto definition, ILocalPlayerProvider localPlayerProvider, ITimeProvider timeProvider)
    : Mission(definition), ICountMission
{
    public int Count(ICountMissionPayload payload) => DidLoginToday(timeProvider, localPlayerProvider, SubdivisionId, CurrentGoalIndex, dto.subdivisionId);

    /// For quests that count the days on which the player was logged in: returns 1 and marks today as counted, or returns 0 if this quest has already counted
    /// today. A day that was counted for the quest's previous goal isn't counted again.
    public static int DidLoginToday(ITimeProvider timeProvider, ILocalPlayerProvider localPlayerProvider,
        string? subdivisionId, int currentGoalIndex, string? dtoSubdivisionId)
    {
        if (localPlayerProvider.LocalPlayer is not { } player) return 0;
        var days = player.data.LoginMissionSubdivisionIdToLastLoginTimestamp;
        var key = subdivisionId ?? "";
        if (currentGoalIndex > 0 && !days.ContainsKey(key)
            && days.TryGetValue(GetSubdivisionIdFromGoalIndex(dtoSubdivisionId ?? subdivisionId, currentGoalIndex - 1) ?? "", out var counted))
            days[key] = counted;

        if (days.TryGetValue(key, out var last) && timeProvider.Today <= last.localTimeFromTimestamp().Date) return 0;
        days[key] = timeProvider.Today.toRoundedTimestamp();
        return 1;
    }
}
