/*
 * Tests which victories StageLeaderboardRunPoster reports to the leaderboard, and which rank it
 * gives for the latest one. Win hands a battle straight to the poster, which calls PostRun on
 * Boards; the request stays open until the test calls Answer. Thus a test decides what happens
 * while a report is under way. Boards.Sent lists the reported times, and ranked collects what the
 * poster announces through OnRunRanked.
 */
using Game.Battles;
using Game.Battles.Results;
using Game.Campaign;
using Game.Characters;
using Game.Cloud;
using Game.Leaderboards;
using Game.Stages;
using Infrastructure.Device;
using Infrastructure.Values;
using Tests.Infrastructure;
using Tests.Offers;
using Xunit;

namespace Tests.Leaderboards;

public sealed class RunPosterTests : IDisposable
{
    static readonly CampaignStageData stage = RealContent.Tables.Campaign.Stages.Values.First();
    /// <summary>
    /// UltraNightmare is the difficulty at which a campaign stage has a board.
    /// </summary>
    static readonly StageLeaderboardKey board = new(stage.StageID, SagaDifficulty.UltraNightmare);

    /// <summary>
    /// Replaced before the constructor creates the poster, so each test starts with empty settings
    /// and what one test leaves there can't hold back the wins of another.
    /// </summary>
    readonly OverridableValue<SettingsStore>.Scope settings = DeviceSettings.Replace(new SettingsStore());
    readonly Boards boards = new();
    readonly OnlineOffers account = new(() => 0);
    readonly List<(int Rank, long TimeMs)> ranked = [];
    /// <summary>
    /// Not readonly, because a test replaces it to play a restart of the game.
    /// </summary>
    StageLeaderboardRunPoster poster;

    public RunPosterTests() => poster = Start();

    public void Dispose() => settings.Dispose();

    [Fact]
    public void Only_what_can_better_the_place_is_sent()
    {
        Win(90_000);
        boards.Answer(rank: 4, cutoffMs: 100_000);
        Win(90_000);
        // Within the limit of 100 seconds, but slower than the 90 already reported, so it isn't
        // sent.
        Win(95_000);
        Win(80_000);
        Assert.Equal([90_000, 80_000], boards.Sent);

        boards.Answer(rank: null);                                // the report failed, so the time before is the best one again
        Win(85_000);
        // This request succeeds without a place: the run was not posted, and a place now takes
        // less than 50 seconds.
        boards.Answer(rank: null, cutoffMs: 50_000);
        Assert.Equal([90_000, 80_000, 85_000], boards.Sent);

        // A new poster must still know the limit of 50 seconds, so neither 86 nor 60 is sent.
        poster = Start();
        Win(86_000);
        Win(60_000);
        // What is remembered belongs to one account. For another user even 300 seconds are a first
        // run and are sent.
        account.UserId = "bert";
        Win(300_000);
        Assert.Equal([90_000, 80_000, 85_000, 300_000], boards.Sent);
    }

    [Fact]
    public void The_place_is_that_of_the_last_win()
    {
        Win(90_000);
        Win(80_000);
        // Answers the older request, for 90 seconds. Its rank is neither kept nor announced, since
        // the win with 80 seconds came later and is still open.
        boards.Answer(rank: 7);
        Assert.False(poster.TryGetLatestRank(board, out _, out _));
        boards.Answer(rank: 2);
        Assert.Equal([(2, 80_000)], ranked);
        Assert.True(poster.TryGetLatestRank(board, out var rank, out var time));
        Assert.Equal((2, 80_000), (rank, time));
        Win(99_000);
        // A slower win isn't reported and so has no rank, and the rank of the earlier win must not
        // be shown for it.
        Assert.False(poster.TryGetLatestRank(board, out _, out _));
    }

    [Fact]
    public void A_board_that_was_read_knows_better_unless_a_run_is_on_its_way()
    {
        Win(90_000);
        // The board was read while the run of 90 seconds was still on its way, so its lack of an
        // entry proves nothing. The 90 stay the best, and 95 isn't sent.
        poster.SyncWithBoard(board, [], cutoffMs: null);
        Win(95_000);
        boards.Answer(rank: 1);
        // With no request open the board is believed: anna's 120 seconds replace the 90, which
        // makes 110 an improvement. Carl's faster time doesn't matter to her.
        poster.SyncWithBoard(board, [new() { userId = "carl", timeMs = 70_000 }, new() { userId = "anna", timeMs = 120_000 }], cutoffMs: null);
        Win(110_000);
        Assert.Equal([90_000, 110_000], boards.Sent);
    }

    [Fact]
    public void Quick_lost_and_other_battles_are_nobodys_business()
    {
        // Each of the three battles misses just one condition: victory, a normal battle, or a
        // difficulty with a board. As a plain win the same time would be sent.
        poster.HandleBattleEvent(BattleInfoResult.Defeat, Battle(90_000));
        poster.HandleBattleEvent(BattleInfoResult.Victory, Battle(90_000, isQuick: true));
        poster.HandleBattleEvent(BattleInfoResult.Victory, Battle(90_000, difficulty: SagaDifficulty.Normal));
        Assert.Empty(boards.Sent);
    }

    void Win(long timeMs) => poster.HandleBattleEvent(BattleInfoResult.Victory, Battle(timeMs));

    /// <summary>
    /// The statistics get the time cut to whole seconds, while LeaderboardTimeMs keeps it exact:
    /// 90,500 would become 90,000 and 90,500. The tests use whole seconds, so both agree.
    /// </summary>
    static BattleInfo Battle(long timeMs, bool isQuick = false, SagaDifficulty difficulty = SagaDifficulty.UltraNightmare)
        => new([], []) { StageData = stage, difficulty = difficulty, IsQuickBattle = isQuick, completionStats = new(5, timeMs / 1000 * 1000), LeaderboardTimeMs = timeMs };

    StageLeaderboardRunPoster Start()
    {
        var started = new StageLeaderboardRunPoster(new Nowhere(), boards, account, new FixedClock());
        // Posters started later add to the same list.
        started.OnRunRanked += (_, rank, timeMs) => ranked.Add((rank, timeMs));
        return started;
    }

    /// Answers requests when the test asks for it, in their order. Without a rank and a limit, a request fails.
    sealed class Boards : IStageLeaderboardBackendServices
    {
        /// <summary>
        /// Open requests, oldest first. Answering when none is open throws, which also reveals a
        /// report that was never sent.
        /// </summary>
        readonly Queue<TaskCompletionSource<Result<StageLeaderboardPostRunResponseDTO>>> asked = [];

        public List<long> Sent { get; } = [];

        /// <summary>
        /// A limit without a rank is a successful answer for a run that was not posted; only when
        /// both are missing does the request fail.
        /// </summary>
        public void Answer(int? rank, long? cutoffMs = null) => asked.Dequeue().SetResult(rank == null && cutoffMs == null
            ? new(new ErrorData("Away"), ResultErrorReportMode.None)
            : new(new StageLeaderboardPostRunResponseDTO { posted = rank != null, rank = rank, cutoffMs = cutoffMs }));

        public Task<Result<StageLeaderboardPostRunResponseDTO>> PostRun(StageLeaderboardKey key, BattleCompletionStats completionStats, IReadOnlyList<ICharacter> party,
            ICharacter? dragon, long timestamp, CancellationToken cancellationToken)
        {
            Sent.Add(completionStats.timeTaken);
            asked.Enqueue(new());
            return asked.Last().Task;
        }

        /// <summary>
        /// The poster is expected to manage without reading boards; a call would fail loudly.
        /// </summary>
        public Task<Result<StageLeaderboardResponseDTO>> GetLeaderboard(StageLeaderboardKey key, CancellationToken cancellationToken) => throw new NotSupportedException();
        public Task<Result<StageLeaderboardTeamResponseDTO>> GetTeam(StageLeaderboardKey key, string userId, CancellationToken cancellationToken) => throw new NotSupportedException();
    }

    /// <summary>
    /// Raises no battle events, so the poster hears only of battles that the tests hand to it.
    /// </summary>
    sealed class Nowhere : IBattleCompletedHandler
    {
        public void SubscribeBattleEvent(IBattleEvent battleEvent) { }
        public void UnsubscribeBattleEvent(IBattleEvent battleEvent) { }
        public void Execute(BattleInfoResult result, BattleInfo currBattleInfo) { }
    }
}
