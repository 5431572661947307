/*
 * Tests how completed guild tasks reach the server and how the player gets the chest they fill.
 * Two tests play on a whole simulated device against the real server code; the others run
 * GuildActivitiesManager in a Household with the fakes Server and Member, which let a test choose
 * the answers and when the player is ready. The link between the steps is the player's
 * GuildActivitiesData: it keeps unreported tasks and the known chest, and it outlives any one
 * manager. A task stays in UpdateData until the server has answered.
 */
using Game.Cloud;
using Game.Guilds;
using Game.Guilds.Activities;
using Game.Identity;
using Game.Missions;
using Infrastructure.Values;
using Tests.Cloud;
using Tests.Players;
using Xunit;

namespace Tests.Society;

/// Tests for the daily tasks that fill a guild's chest.
public sealed class GuildActivitiesTests
{
    [Fact]
    public void A_claimed_task_counts_for_the_guild_which_fills_a_chest_within_days()
    {
        using var sky = new Sky();
        var device = sky.Playing(isWhole: true);
        var (guilds, activities) = (device.Get<IGuildBackendServices>(), device.Get<IGuildActivitiesManager>());
        // The first open guild on offer, which the player can join without asking.
        var lively = device.Run(() => guilds.GetGuildsForUser(GuildJoinType.Open)).Value[0].guildId!;
        Assert.True(device.Run(() => guilds.JoinGuild(lively)).IsOk);
        device.Pass(1);

        var quests = device.Get<IPlayerSideQuestManager>();
        var tasks = quests.GetActiveSideQuests(SideQuestType.GuildActivity, []);
        Assert.Equal(6, tasks.Count);
        // Completes the task by hand instead of playing it; a completed but unclaimed task is what
        // the notification is about.
        device.Do(() => tasks[2].status = QuestStatus.Completed);
        Assert.True(activities.ShouldShowNotification());
        device.Do(() => device.Get<MissionRewardClaimer>().Claim(tasks[2])).Pass(2);
        // One claimed task is worth one point under the player's own id.
        Assert.Equal(1, device.Run(() => device.Get<IGuildActivitiesBackendServices>().GetContributions()).Value.pointsPerMember![device.UserId]);
        // Empty again, because the server has answered the report.
        Assert.False(device.Data.GuildActivitiesData.UpdateData.hasData);

        // The player claims nothing more, so the remaining points must come from the other
        // members. Ten days are the upper limit, and the loop ends as soon as a chest is there.
        for (var day = 0; day < 10 && !activities.HasChestToCollect; day++)
        {
            sky.Clock.Now = sky.Clock.Now.AddDays(1);
            // The jump of the clock alone tells the manager nothing; it has to ask the server
            // again.
            device.Do(activities.RefreshData).Pass(2);
        }
        Assert.True(activities.HasChestToCollect);
        Assert.NotNull(activities.GetChest(shouldCollect: true));
        // Collecting uses the chest up, so a second attempt gets nothing.
        Assert.Null(activities.GetChest(shouldCollect: true));
    }

    [Fact]
    public void Whoever_leaves_takes_along_the_chest_that_has_become_full_unseen()
    {
        using var sky = new Sky();
        var device = sky.Playing(isWhole: true);
        var guilds = device.Get<IGuildBackendServices>();
        var lively = device.Run(() => guilds.GetGuildsForUser(GuildJoinType.Open)).Value[0].guildId!;
        Assert.True(device.Run(() => guilds.JoinGuild(lively)).IsOk);
        device.Pass(1);
        var task = device.Get<IPlayerSideQuestManager>().GetActiveSideQuests(SideQuestType.GuildActivity, [])[0];
        device.Do(() =>
        {
            task.status = QuestStatus.Completed;
            device.Get<MissionRewardClaimer>().Claim(task);
        }).Pass(2);
        // The chest becomes full in this time, but the test asks for no refresh, so leaving itself
        // has to find out before the membership ends.
        sky.Clock.Now = sky.Clock.Now.AddDays(10);
        Assert.True(device.Run(() => device.Get<PlayerGuildService>().Leave()));
        // Looks at the saved data rather than the manager, since the chest must stay with the
        // player after the guild is gone.
        Assert.True(device.Data.GuildActivitiesData.hasChestToCollect);
    }

    /// The chest that the player knows, whether he has contributed to it, and the server's answer; then whether a chest is available, and whether he has
    /// contributed to the next one.
    [Theory]
    [InlineData(0, false, 5, new long[] { 5 }, false, true)]
    [InlineData(5, false, 5, null, false, false)]
    [InlineData(5, false, 7, new long[] { 5 }, true, false)]
    [InlineData(5, true, 7, new long[] { 5, 7 }, true, true)]
    [InlineData(5, true, 7, null, true, false)]
    [InlineData(5, false, 7, null, false, false)]
    [InlineData(7, true, 5, null, false, true)]
    public void Only_who_has_helped_gets_the_chest(long known, bool hasHelped, long current, long[]? affected, bool hasChest, bool hasHelpedWithNext)
    {
        using var home = new Household(new(), content: RealContent.Tables);
        // In the row 5, true, 7, { 5, 7 }, the player helped with chest 5 and has one more task to
        // report. The server now fills chest 7, so chest 5 is full and his, and as the task also
        // counted for 7, he has helped with the next one too. With null instead of the list he
        // still gets chest 5, but has no part in 7.
        var (server, data) = (new Server { Current = current, Affected = affected }, home.Player.data.GuildActivitiesData);
        (data.currentChestTimestamp, data.didContributeToCurrentChest) = (known, hasHelped);
        // Only with an unreported task is there a report, and only its answer carries the affected
        // chests. In the rows with null, the manager learns nothing but the current chest.
        if (affected != null) data.UpdateData.CompleteActivity(home.Clock.Today, 0);
        var member = new Member();
        using var activities = home.Create<GuildActivitiesManager>(server, member);
        activities.Initialize();
        Assert.Equal((hasChest, hasHelpedWithNext), (activities.HasChestToCollect, data.didContributeToCurrentChest));
        Assert.False(data.UpdateData.hasData);

        // Another guild must neither take away a chest that is waiting nor the share in the
        // current one.
        member.Change("another");
        Assert.Equal((hasChest, hasHelpedWithNext), (activities.HasChestToCollect, data.didContributeToCurrentChest));
        // A later start time means that the current chest has become full. Whoever had helped with
        // it now gets it, and a chest that was already waiting stays, hence the "or" below.
        server.Current = current + 100;
        activities.RefreshData();
        Assert.Equal(hasChest || hasHelpedWithNext, activities.HasChestToCollect);
    }

    [Fact]
    public void What_the_server_has_not_heard_is_told_at_the_next_start()
    {
        using var home = new Household(new(), content: RealContent.Tables);
        var server = new Server { IsSilent = true };
        home.Player.data.GuildActivitiesData.UpdateData.CompleteActivity(home.Clock.Today, 3);
        // Disposing the first manager ends the session; only the player's data carries the task
        // over to the next start.
        using (var activities = home.Create<GuildActivitiesManager>(server, new Member())) activities.Initialize();
        Assert.Equal([3], home.Player.data.GuildActivitiesData.UpdateData.CompletedActivities);
        server.IsSilent = false;
        home.Create<GuildActivitiesManager>(server, new Member()).Initialize();
        // Heard twice, because the silent server notes a report and then fails, like a request
        // that arrives while its answer is lost.
        Assert.Equal([3, 3], server.Heard);
        Assert.Empty(home.Player.data.GuildActivitiesData.UpdateData.CompletedActivities);
    }

    [Fact]
    public void What_the_server_has_not_heard_is_told_when_the_player_looks_again()
    {
        using var home = new Household(new(), content: RealContent.Tables);
        var (server, tasks) = (new Server { IsSilent = true }, home.Player.data.GuildActivitiesData.UpdateData);
        tasks.CompleteActivity(home.Clock.Today, 3);
        using var activities = home.Create<GuildActivitiesManager>(server, new Member());
        activities.Initialize();
        server.IsSilent = false;
        // The same manager tries again here, with no restart in between.
        activities.RefreshData();
        Assert.Empty(tasks.CompletedActivities);
    }

    /// For example after a removal from the guild, or with a save that is older than the membership.
    [Fact]
    public void What_the_server_has_not_heard_is_told_when_the_player_has_a_guild_again()
    {
        using var home = new Household(new(), content: RealContent.Tables);
        var (server, member) = (new Server(), new Member());
        // Set directly and not through Change, because no manager is listening yet.
        member.LocalArenaPlayer.guild!.guildId = null;
        home.Player.data.GuildActivitiesData.UpdateData.CompleteActivity(home.Clock.Today, 3);
        using var activities = home.Create<GuildActivitiesManager>(server, member);
        activities.Initialize();
        // Without a guild there is nobody to report for, so the task waits in the player's data.
        Assert.Empty(server.Heard);
        member.Change("another");
        Assert.Equal([3], server.Heard);
    }

    [Fact]
    public void A_task_claimed_before_the_online_world_answers_counts_for_the_guild()
    {
        using var home = new Household(new(), content: RealContent.Tables);
        // IsAwaited holds back the manager's callback until Come, as when the online world has not
        // answered yet.
        var (server, member) = (new Server { IsSilent = true }, new Member { IsAwaited = true });
        using var activities = home.Create<GuildActivitiesManager>(server, member);
        activities.Initialize();
        var task = home.Get<IPlayerSideQuestManager>().GetActiveSideQuests(SideQuestType.GuildActivity, [])[2];
        task.status = QuestStatus.Completed;
        home.Get<MissionRewardClaimer>().Claim(task);
        server.IsSilent = false;
        member.Come();
        // The task at index 2 is reported as number 2: first on claiming, when the server is
        // silent, then once more when the player is ready.
        Assert.Equal([2, 2], server.Heard);
        Assert.False(home.Player.data.GuildActivitiesData.UpdateData.hasData);
    }

    /// <summary>
    /// A server whose answers the test sets. Its tasks are already completed when returned, so the
    /// tests need not wait for the manager.
    /// </summary>
    sealed class Server : IGuildActivitiesBackendServices
    {
        public long Current { get; set; }
        public long[]? Affected { get; init; }
        public bool IsSilent { get; set; }
        public List<int> Heard { get; } = [];

        public Task<Result<GetActivitiesStateResponseDTO>> GetActivitiesState(CancellationToken cancellationToken) => Answer(new GetActivitiesStateResponseDTO { currentChestStartTimestamp = Current });

        public Task<Result<ReportActivitiesCompletedResponseDTO>> ReportActivitiesCompleted(GuildActivitiesUpdateData updateData, CancellationToken cancellationToken)
        {
            // Noted before the answer is made, so failed reports count as heard too.
            Heard.AddRange(updateData.CompletedActivities);
            return Answer(new ReportActivitiesCompletedResponseDTO { currentChestStartTimestamp = Current, affectedChestTimestamps = Affected });
        }

        /// <summary>
        /// Throws, so that a test in which the manager asks for contributions does not pass
        /// unnoticed.
        /// </summary>
        public Task<Result<GuildActivitiesGetContributionsResponseDTO>> GetContributions(CancellationToken cancellationToken) => throw new NotSupportedException();

        Task<Result<T>> Answer<T>(T answer) => Task.FromResult(IsSilent ? new Result<T>(new("No answer"), ResultErrorReportMode.None) : new(answer));
    }

    /// <summary>
    /// Stands in for the online player, who starts in the guild "first". Tests change the guild
    /// with Change and the moment of readiness with IsAwaited and Come.
    /// </summary>
    sealed class Member : ILocalArenaPlayerProvider
    {
        Action<ArenaPlayer>? whenReady;

        public event Action<string?>? OnArenaPlayerGuildChanged;

        public bool IsAwaited { get; init; }
        public ArenaPlayer LocalArenaPlayer { get; } = new() { guild = new() { guildId = "first" } };
        public Task<ArenaPlayer> LocalArenaPlayerAsync => Task.FromResult(LocalArenaPlayer);

        public void Change(string guildId)
        {
            // The guild changes before the event, so a listener that looks at the player sees the
            // same id that it is told.
            LocalArenaPlayer.guild!.guildId = guildId;
            OnArenaPlayerGuildChanged?.Invoke(guildId);
        }

        public void RunWhenLocalPlayerReady(Action<ArenaPlayer> onReady)
        {
            // Callbacks are kept after they have run, so each Come calls all of them again.
            whenReady += onReady;
            if (!IsAwaited) Come();
        }

        public void Come() => whenReady?.Invoke(LocalArenaPlayer);
        public Task RefreshCurrentPlayer() => Task.CompletedTask;
        public void SetGuildForLocalPlayer(GuildItemData guildItemData) { }
        public void RemoveGuildForLocalPlayer() { }
    }
}
