using Engine;
using Game.Leaderboards;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.LiveEvents.Boards;

/// The leaderboard of a tournament, or the contributions of the guild's members.
public sealed class LiveEventLeaderboardView : LeaderboardView
{
    [Inject] readonly LiveEventLeaderboardViewModel tournament = null!;
    [Inject] readonly GuildContributionLeaderboardViewModel contributions = null!;
    ILiveEventLeaderboardViewModel? active;

    protected override ILeaderboardViewModel ViewModel => active ?? tournament;

    public static LiveEventLeaderboardView Build(SceneObject place) => place.Add(new LiveEventLeaderboardView { parts = place.Leaderboard("trophy") });

    public void PresentBoard(LiveEvent liveEvent) => Present(tournament, liveEvent);
    public void PresentGuildContributions(LiveEvent liveEvent) => Present(contributions, liveEvent);

    /// Shows the leaderboard of a tournament, or that of the guild members' contributions to a live event. The view is deactivated before, so that it
    /// subscribes to the new view model.
    void Present(ILiveEventLeaderboardViewModel board, LiveEvent liveEvent)
    {
        if (board != active) Object.SetActive(false);
        active = board;
        Object.SetActive(true);
        SetRefreshingState();
        board.Refresh(DestroyToken, liveEvent).Forget();
    }
}
