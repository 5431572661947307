/*
 * Fills a rewards panel in a headless host and reads the result from its cells, labels, bars and
 * positions. Most tests call ShowRewards with some options, let the host run for a measured time
 * and then compare what is visible with what the timing demands. The player is created before the
 * panel, and both belong to one started game that is disposed after each test. The helpers at the
 * end build rewards and groups and turn a cell into its words.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Platform;
using Engine.Typography;
using Game.Characters;
using Game.Completion;
using Game.Kit;
using Game.Rewards;
using Tests.Players;
using Xunit;

namespace Tests.Rewards;

public sealed class RewardsPanelTests : IDisposable
{
    /// <summary>
    /// The tolerance, in scene units, for the empty space between the top of a label and its
    /// letters.
    /// </summary>
    const int Emberwing = 734, AirOverLetters = 4;

    readonly StartedGame started = new(disk: GrownPlayer.Disk(1));
    readonly RewardsPanel panel;

    public RewardsPanelTests()
    {
        Host.Run(() => Task.FromResult(started.Player));
        panel = Host.Scene.Root.RewardsPanel(cellSize: 100).Center(480, 260);
    }

    HeadlessHost Host => started.Game.Host;
    /// <summary>
    /// Cells that wait for their turn are already in the panel but have alpha 0, so visibility is
    /// counted and not existence.
    /// </summary>
    int CellsSeen => panel.Cells.Count(cell => cell.AlphaGroup.Alpha > 0);

    public void Dispose() => started.Dispose();

    [Fact]
    public void Groups_stand_before_or_after_and_only_what_is_sure_or_first_tells_its_amount()
    {
        LabeledRewardsGroup[] groups = [Group("Last", isFirst: false, Gold(5)), Group("Before", isFirst: true, Gold(2))];
        panel.ShowRewards([Gold(4), Gold(0), new(RewardType.diamond, 9) { isGuaranteed = true }], [Gold(3)], groups, new() { hideAmount = true, shouldSortRewards = true });
        // Amounts are hidden, yet the leading group keeps its 2 and the guaranteed diamonds keep
        // their 9. The 4 gold leave an empty text, sorted behind the diamonds, and the 0 gold get
        // no cell at all.
        Assert.Equal(["2 Before", "First win", "9 Guaranteed", "", "Last"], panel.Cells.Select(Words));

        panel.ShowRewards([Gold(8)]);
        // A second call replaces the first: one active cell is left, without the earlier options.
        Assert.Equal("8", Words(Assert.Single(panel.Object.GetAll<RewardCell>(includeInactive: false))));
    }

    [Fact]
    public void A_tag_leaves_the_level_of_a_hero_readable()
    {
        var hero = PlayerReward.PlayerRewardHero(RealContent.IdOf("aldric"), heroLevel: 12);
        panel.ShowRewards(null, [hero]);
        var (tag, tagged) = (panel.Object.FindComponentInChildren<SimpleBadgeView>()!, Top());
        // Y grows downwards. The level has to begin near the lower edge of the tag, at most 4
        // above it and 10 below it.
        Assert.InRange(tagged, tag.PointBounds.Max.Y - AirOverLetters, tag.PointBounds.Max.Y + 10);

        panel.ShowRewards([hero]);
        // Without a tag the level moves up again, so its place really depends on the tag.
        Assert.True(Top() < tagged);

        float Top() => panel.Object.GetAll<Label>(includeInactive: false).Single(label => label.Text == "12").PointBounds.Min.Y;
    }

    [Fact]
    public void Shard_bars_follow_each_other_whatever_was_sorted_or_skipped()
    {
        var shards = started.Get<IPlayerShardsManager>();
        // Brings the player to exactly 25 shards, whatever the saved game held, so the numbers
        // below are fixed.
        Host.Run(() => Task.FromResult(started.Get<ISimpleRewardsHandler>().HandleRewards([Shards(25 - shards.GetShardCount(Emberwing))], "Test", shouldShowCompletionScreen: false)));
        // The panel shows what was already given, so the bars count back from 25: the 10 shards go
        // from 10 to 20 and the 5 from 20 to 25. The skipped and the sorted gold must not disturb
        // this.
        panel.ShowRewards([Gold(0), Gold(7), Shards(10), Shards(5)], options: new() { shouldSortRewards = true, allowProgressBar = true });
        Assert.Equal(["10", "20"], Bars(after: .02));
        Assert.Equal(["20", "25"], Bars(after: 1.1));

        IEnumerable<string> Bars(double after)
        {
            // The time adds up over the calls: the first look is just after the start, the second
            // when the bars are full.
            Host.Run(seconds: after);
            return panel.Object.GetAll<ProgressBar>(includeInactive: false).Select(bar => bar.Label.Text.Split('/')[0]);
        }
    }

    [Fact]
    public void A_premium_cell_has_a_moment_to_itself()
    {
        var seconds = panel.ShowRewards([Gold(2), new(RewardType.diamond, 2), Gold(3)], options: new()
        {
            showRewardsOneByOne = true,
            isPremiumReward = reward => reward.rewardType == RewardType.diamond,
        });
        // Three cells at .3 seconds each and 1.5 more for the premium one make 2.4 seconds.
        Assert.Equal(3 * .3 + 1.5, seconds, precision: 4);
        Host.Run(seconds: 1.6);
        // The third cell is held back behind the premium one at 1.6 seconds and visible at 1.9.
        Assert.Equal(2, CellsSeen);
        Host.Run(seconds: .3);
        Assert.Equal(3, CellsSeen);
    }

    [Fact]
    public void A_long_list_follows_its_newest_cell_until_the_player_takes_it_in_hand()
    {
        panel.ShowRewards(null, labeledRewards: [Group("All", isFirst: true, [.. Enumerable.Range(2, 60).Select(Gold)])], options: new() { showRewardsOneByOne = true });
        Host.Run(seconds: .5);
        // The first cells still fit, so nothing has scrolled after half a second.
        Assert.Equal(0, panel.cellGrid.Object.Position.Y);
        Host.Run(seconds: 2.8);
        // Looks at the third newest cell, since the scrolling may lag a little behind the very
        // last one.
        Assert.InRange(panel.Cells[CellsSeen - 3].PointBounds.Min.Y, panel.PointBounds.Min.Y, panel.PointBounds.Max.Y);

        Host.Touches.Turn(360, 800, distance: -5000);
        Host.Run(seconds: 4);
        Assert.Equal(60, CellsSeen);
        // The wheel has taken the list back to its top. The other cells go on appearing, but the
        // list no longer follows them.
        Assert.Equal(0, panel.cellGrid.Object.Position.Y, tolerance: 1);
    }

    [Fact]
    public void With_little_memory_only_cells_near_to_sight_keep_their_pictures()
    {
        panel.IsVeryLowMemoryDevice = true;
        panel.ShowRewards([.. Enumerable.Range(2, 80).Select(Gold)]);
        Assert.Equal((true, false), Pictures());
        // Scrolls to the other end, where the first cell must give up its picture and the last one
        // get it.
        panel.cellGrid.Normalized = default;
        Assert.Equal((false, true), Pictures());

        (bool First, bool Last) Pictures()
        {
            Host.Run(seconds: .1);
            return (panel.Cells[0].Face.Icon.Picture is not null, panel.Cells[^1].Face.Icon.Picture is not null);
        }
    }

    [Fact]
    public void An_amount_counts_up_for_a_second_and_a_popup_goes_after_three_also_while_time_stands_still()
    {
        // Stops the scene's time, so the counting and the closing must run on real time.
        Host.Scene.Loop.TimeScale = 0;
        var popup = QuickRewardCell.LoadQuickReward(Gold(250), Host.Scene.Root, isAnimated: true, amountPrefix: "+");
        Host.Run(seconds: .5);
        // Halfway through the second, 250 stands near 125. The range leaves room for a few frames.
        Assert.InRange(int.Parse(popup.Face.Amount.Text), 110, 140);
        Host.Run(seconds: 2.4);
        Assert.Equal(("+250", true), (popup.Face.Amount.Text, popup.IsAlive));
        Host.Run(seconds: .2);
        // 2.9 seconds were survived above, and .2 more pass the limit of three.
        Assert.False(popup.IsAlive);
    }

    static PlayerReward Gold(int amount) => new(RewardType.gold, amount);
    static PlayerReward Shards(int amount) => PlayerReward.PlayerShardReward(Emberwing, amount);
    static LabeledRewardsGroup Group(string label, bool isFirst, params PlayerReward[] rewards) => new(rewards, isFirst, ILabeledData.LabelType.FloatingBadge, null, label);
    static string Words(RewardCell cell) => string.Join(' ', cell.Object.GetAll<Label>(includeInactive: false).Select(label => label.PlainText)).Trim();
}
