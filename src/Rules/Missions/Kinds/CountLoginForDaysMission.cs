using Game.Missions.Templates;
using Game.Players;
using Infrastructure.Clocks;

namespace Game.Missions.Kinds;

/// Days on which the player was here: the first deed of a day counts it, whatever it is.
public sealed class CountLoginForDaysMission(MissionDto definition, ILocalPlayerProvider localPlayerProvider, ITimeProvider timeProvider)
    : Mission(definition), ICountMission
{
    public int Count(ICountMissionPayload payload) => DidLoginToday(timeProvider, localPlayerProvider, SubdivisionId, CurrentGoalIndex, dto.subdivisionId);

    /// 1 when the day wasn't counted yet under this key, which it is from now on. What was counted for the goal before isn't counted again.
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
