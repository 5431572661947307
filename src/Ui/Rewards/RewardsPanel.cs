/*
 * Turns lists of rewards into a pool of reward cells that grows but never shrinks. ShowRewards and
 * ShowRangedRewards first flatten their groups into one list, then have Resize provide that many
 * cells and arrange the grid, and only then load each cell by its index. The first `count` cells
 * hold rewards; the others are hidden spares. When cells appear one by one, the start of a cell's
 * animation makes the grid scroll to it. With very little memory, Update loads and releases images
 * as the grid moves.
 */
using System.Numerics;
using Engine;
using Game.Empire;
using Game.Rewards.Looks;
using Game.Widgets.Lists;
using Game.Wording;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Rewards;

/// A panel of reward cells. If they appear one by one and don't fit, the panel scrolls to the newest one.
public sealed class RewardsPanel : Component, IUpdate
{
    /// <summary>
    /// EmptyRewardCell also gives this duration to each new cell, so changing it alters both the
    /// cells and the time that ShowRewards returns.
    /// </summary>
    public const float REWARD_CELL_ANIMATION_DURATION_DEFAULT = .3f, MAX_REWARDS_ANIMATION_TIME = 2;
    const int VeryLowMemoryMb = 3072;

    [Inject] readonly ShardProgressCalculator? shardBars = null;

    readonly List<RewardCell> cells = [];
    int count;
    /// <summary>
    /// The grid position at which images were last loaded or released. Null makes the next Update
    /// do so even if the grid hasn't moved.
    /// </summary>
    Vector2? windowed;

    public required ScrollableCellGrid cellGrid { get; init; }
    public required RewardCellDesign rewardCellKind { get; init; }

    /// True to keep images only for cells near the visible area.
    public bool IsVeryLowMemoryDevice { get; set; } = Memory.Megabytes < VeryLowMemoryMb;

    /// The cells that contain a reward, in display order.
    public IReadOnlyList<RewardCell> Cells => cells[..count];
    /// <summary>
    /// Cheaper than Cells.Count, since each read of Cells copies that part of the list.
    /// </summary>
    public int CellCount => count;

    /// Shows the rewards. Returns the time in seconds until all of them have appeared.
    public float ShowRewards(
        IReadOnlyList<PlayerReward>? regularRewards, IReadOnlyList<PlayerReward>? firstTimeOnlyRewards = null,
        IReadOnlyList<LabeledRewardsGroup>? labeledRewards = null,
        RewardsPanelOptions? options = null)
    {
        if (regularRewards is null && firstTimeOnlyRewards is null && labeledRewards is not [{ Rewards.Count: > 0 }, ..])
        {
            // Leaves the cells as they are, whereas an empty regularRewards that isn't null goes
            // on and can empty the panel.
            VududuzLogger.LogWarning("Showing null rewards");
            return 0;
        }

        options ??= RewardsPanelOptions.Plain;
        var entries = InOrder(regularRewards ?? [], firstTimeOnlyRewards ?? [], labeledRewards ?? [], options);
        // Uses the final display order, so that owned[index] belongs to the cell with the same
        // index.
        var owned = options.allowProgressBar ? shardBars?.OwnedAfterEach([.. entries.Select(entry => entry.Reward)]) : null;
        var pauses = 0f;
        // Must be set before Resize, whose call to Arrange spaces the rows by this height.
        cellGrid.CaptionHeight = options.showsNames ? RewardCellVisuals.NameHeight : 0;
        Resize(entries.Count);
        foreach (var (index, (reward, label, hidesAmount)) in entries.Index())
        {
            cells[index].LoadReward(reward, new()
            {
                animated = options.animated,
                hideAmount = hidesAmount && !reward.isGuaranteed,
                labelData = label ?? (reward.isGuaranteed ? new FloatingLabelData("General.Guaranteed".Translate()) : null),
                shouldShowCollectedOverlay = options.shouldShowCollectedOverlay,
                postAmountOverride = owned?[index],
                showNewBadge = options.isNewCharacterReward?.Invoke(reward) == true,
                allowProgressBar = options.allowProgressBar,
                allowHeroShardsProgressBar = options.allowHeroShardsProgressBar,
                showsName = options.showsNames,
            });
            // The delay is computed before the sum grows, so a premium cell holds up those after
            // it but not itself.
            if (!options.showRewardsOneByOne) cells[index].CompleteAnimation();
            else pauses += AnimateCell(index, options.isPremiumReward?.Invoke(reward) == true, Math.Max(0, options.delay) + pauses);
        }
        // Five cells, one of them premium, give 1.5 s plus ENTER_PREMIUM_DELAY. Seven would give
        // 2.1 s and are capped at 2, but the premium pauses are added after the cap.
        return options.showRewardsOneByOne ? Math.Min(count * REWARD_CELL_ANIMATION_DURATION_DEFAULT, MAX_REWARDS_ANIMATION_TIME) + pauses : 0;
    }

    /// Shows possible rewards with the range of their amounts.
    public void ShowRangedRewards(IEnumerable<LabeledRangedRewardsGroup> labeledRangedRewards, bool shouldSortRewards = false)
    {
        IRewardsSorter sorter = RewardsSorter.Default;
        // Sorts within each group, not across groups, and drops ranges with a negative minimum.
        var entries = (
            from grouped in labeledRangedRewards
            from ranged in shouldSortRewards ? sorter.ReturnSortedCollection(grouped.Rewards) : grouped.Rewards
            where ranged.min >= 0
            select (ranged, grouped)).ToList();
        Resize(entries.Count);
        foreach (var (index, (ranged, label)) in entries.Index())
        {
            cells[index].LoadRangedReward(ranged, label);
            cells[index].CompleteAnimation();
        }
    }

    public void Clear() => Resize(0);

    public void Update()
    {
        if (!IsVeryLowMemoryDevice || windowed == cellGrid.Object.Position) return;

        windowed = cellGrid.Object.Position;
        for (var i = 0; i < count; i++)
            if (cellGrid.IsNearView(i)) cells[i].ReloadTextures();
            else cells[i].ReleaseTextures();
    }

    static List<(PlayerReward Reward, ILabeledData? Label, bool HidesAmount)> InOrder(
        IReadOnlyList<PlayerReward> regular, IReadOnlyList<PlayerReward> firstTimeOnly, IReadOnlyList<LabeledRewardsGroup> groups, RewardsPanelOptions options)
    {
        // The order is: groups with ShouldShowFirst, first-time rewards, regular rewards,
        // remaining groups. Sorting applies only to the last two, each list by itself.
        List<(PlayerReward, ILabeledData?, bool)> entries = [];
        foreach (var group in groups.Where(group => group.ShouldShowFirst)) Add(group.Rewards, group, hidesAmount: false);
        if (firstTimeOnly.Count > 0) Add(firstTimeOnly, new FloatingLabelData("General.FirstTime".Translate()), options.hideAmount);
        Add(Sorted(regular), null, options.hideAmount);
        foreach (var group in groups.Where(group => !group.ShouldShowFirst)) Add(Sorted(group.Rewards), group, options.hideAmount);
        return entries;

        IEnumerable<PlayerReward> Sorted(IEnumerable<PlayerReward> rewards) => options.shouldSortRewards ? rewards.Order(RewardsSorter.Default) : rewards;

        void Add(IEnumerable<PlayerReward> rewards, ILabeledData? label, bool hidesAmount) =>
            entries.AddRange(rewards.Where(reward => reward.TakesCell).Select(reward => (reward, label, hidesAmount)));
    }

    /// Starts the animation with which a reward cell appears. It takes longer for premium rewards. Returns the additional delay for the following cells.
    float AnimateCell(int index, bool isPremium, float delay)
    {
        var cell = cells[index];
        // RewardElements maps these triggers to animator states: .9 s for premium, .3 s otherwise.
        cell.AnimationTrigger = isPremium ? AnimatedListItem.ENTER_PREMIUM : AnimatedListItem.ENTER;
        cell.PrepareForAnimation(index, delay);
        cell.SetPremium(isPremium);
        return isPremium ? AnimatedListItem.ENTER_PREMIUM_DELAY : 0;
    }

    /// Creates missing reward cells and hides unneeded ones, which are kept for later.
    void Resize(int needed)
    {
        // After 5 rewards, a call with 3 hides cells 3 and 4; a later call with 6 reuses all five
        // and creates one.
        for (var i = needed; i < count; i++) cells[i].ClearReward();
        while (cells.Count < needed)
        {
            // The captured index stays valid because cells are only appended. Subscribing at
            // creation keeps reused cells from getting a second handler.
            var (cell, index) = (cellGrid.EmptyRewardCell(cellGrid.cellSize, rewardCellKind), cells.Count);
            cell.OnAnimationStart += () => cellGrid.Follow(index);
            cells.Add(cell);
        }
        (count, windowed) = (needed, null);
        // Comes last, since Arrange positions the grid's first children, which must exist by then.
        // It also scrolls back to the start.
        cellGrid.Arrange(needed);
    }
}
