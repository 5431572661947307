/*
 * Tests the common leaderboard view and its view model through two small subclasses, RunnersView
 * and RunnersViewModel. The constructor puts the view on a page of a played game. Tests then hand
 * over rows with Show, as if an answer had arrived, and look at the stage or at the report.
 * RunnersViewModel opens protected members of its base class for this.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Identity;
using Game.Leaderboards;
using Game.Rewards;
using Tests.Screens;
using Xunit;

namespace Tests.Leaderboards;

public sealed class LeaderboardTests
{
    readonly PlayedGame game = new();
    readonly RunnersViewModel runners;
    readonly RunnersView view;

    public LeaderboardTests()
    {
        // Read just for what the getter does, before the services are asked for.
        _ = game.Kingdom;
        runners = new(game.Host.Services.Get<LeaderboardViewModel.Dependencies>());
        var page = game.Host.Scene.Root.Child("Page").Fill().OnCanvas(SortingLayer.UI, order: 498);
        var board = page.Child("Board").Center(680, 900);
        view = board.Add(new RunnersView { parts = board.Leaderboard("trophy"), Runners = runners });
    }

    [Fact]
    public void The_own_row_is_pinned_and_a_failure_hides_it()
    {
        view.SetRefreshingState();
        // The second number is the rank, so "123K" is the shortened 123,456. The scores are 2.5M
        // in both rows.
        Show(isOk: true, Row("anna", 1, isOwn: false), Row("bert", 123_456, isOwn: true));
        game.See("anna").See("bert").See("123K").Host.Run(seconds: .5);
        game.SavePicture("Leaderboard");
        Assert.True(view.parts.localPlayerScoreView.IsOn);

        // Without rows no own row can be found, so the pinned one has to go too. A good answer
        // without rows shows the empty message instead of the error.
        Show(isOk: false);
        game.See("The list can’t be loaded*").Miss("bert");
        Show(isOk: true);
        game.See("Nobody runs").Miss("The list can’t be loaded*");
    }

    [Fact]
    public void A_long_name_ends_before_the_prizes()
    {
        var longest = new string('W', 20);
        Show(isOk: true, Row(longest, 1, isOwn: true));
        game.See(longest).Host.Run(seconds: .5);
        var row = view.parts.localPlayerScoreView;
        // The right edge of the name has to lie left of the leftmost reward that is shown.
        Assert.True(EdgeOf(row.playerName, 1) < row.rewardCells.Where(cell => cell.IsOn).Min(cell => EdgeOf(cell, 0)));
        Assert.False(SceneSheet.Overflows(row.playerName));

        // Side 0 gives the left edge and side 1 the right one, in world coordinates, so that
        // elements with different parents can be compared.
        static float EdgeOf(ISceneElement thing, int side) => Vector2.Transform(thing.Object.Min + side * thing.Object.Size, thing.Object.World).X;
    }

    [Fact]
    public void A_report_marks_who_is_meant()
    {
        game.Player.UserId = "bert";
        Show(isOk: true, Row("anna", 1, isOwn: false), Row("bert", 2, isOwn: true));
        // The player's own row is marked USER, but REPORTED takes precedence when the report is
        // about that row. Others get no mark.
        Assert.Equal("Runners\n==> REPORTED - Name: anna (anna) - Score:2.5M\n==> USER - Name: bert (bert) - Score:2.5M\n", runners.ReportOn("anna"));
        Assert.Equal("Runners\n Name: anna (anna) - Score:2.5M\n==> REPORTED - Name: bert (bert) - Score:2.5M\n", runners.ReportOn("bert"));
    }

    void Show(bool isOk, params LiveEventLeaderboardItemViewModel[] rows)
    {
        // Lets the view live through a step before the refresh reaches it.
        game.Host.Run(seconds: .1);
        runners.Show(isOk, rows);
    }

    /// <summary>
    /// The name serves as the id too, which is why reports show "anna (anna)" and ReportOn takes a
    /// name.
    /// </summary>
    static LiveEventLeaderboardItemViewModel Row(string name, int rank, bool isOwn)
        => new(name, rank, name, guildTag: isOwn ? "LARK" : null, score: 2_500_000, isOwn, new AvatarModel(256, 1)) { Rewards = { new(RewardType.gold, 5000), new(RewardType.diamond, 20) } };

    sealed class RunnersViewModel(LeaderboardViewModel.Dependencies services) : LeaderboardViewModel(services)
    {
        protected override string ReportSource => "Runners";
        protected override string GetReportBottomDataHeader() => "Runners";

        public string ReportOn(string userId) => GetLeaderboardDataForReport(userId);

        public void Show(bool isOk, IReadOnlyList<LiveEventLeaderboardItemViewModel> rows)
        {
            itemsBuffer.AddRange(rows);
            CopyBufferToItems();
            // Raised after the rows are copied, so that listeners find the new items. The own row
            // is the first to be highlighted, or null if there is none.
            InvokeRefreshRequired(new(isOk, this, rows.FirstOrDefault(row => row.ShouldHighlight)));
        }
    }

    sealed class RunnersView : LeaderboardView
    {
        public required RunnersViewModel Runners { get; init; }
        protected override ILeaderboardViewModel ViewModel => Runners;
        protected override string? EmptyMessage => "Nobody runs";
    }
}
