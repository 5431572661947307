using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Completion;
using Game.Kit;
using Game.Rewards;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.LiveEvents.Prizes;

/// The rewards of an event, in rows along a progress bar. A click collects a reward that was reached.
public sealed class LiveEventRewardsGridView : Component
{
    const float Width = 632, Spacing = 14, BarHeight = 72;

    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly ICompletionScreenPayloadCreator payloads = null!;
    readonly List<LiveEventRewardsRow> rows = [];
    IMilestoneRewardsGridViewModel? viewModel;

    public required SceneObject rowsContainer { get; init; }
    public required SpriteGraphic guildPointsBar { get; init; }
    public required Label guildPointsText { get; init; }
    public required SpriteGraphic guildPointsIcon { get; init; }

    /// The height of the bar with the player's own points in a guild event. 0 if it is hidden.
    public float GuildBarHeight => guildPointsBar.Object.ActiveSelf ? BarHeight + 4 : 0;

    /// The place to which collected rewards fly if the top panel has no counter for them.
    public ISceneElement? FlyTarget { get; set; }

    /// Creates the list of a live event's rewards. It fills `place`.
    public static LiveEventRewardsGridView Build(SceneObject place)
    {
        var bar = place.ListRow(BarHeight).DockTop(BarHeight).Hidden();
        return place.Add(new LiveEventRewardsGridView
        {
            rowsContainer = place.Viewport().Fill(sides: 10, ends: 8).Column(Spacing, ends: 12).Scrolls().Object,
            guildPointsBar = bar,
            guildPointsIcon = bar.Icon("star", 46).Left(x: 18, y: 2),
            guildPointsText = bar.Text("", TextStyles.Strong(26)).Aligned(Align.Start).AutoSize(16).Left(500, 46, x: 76, y: 2),
        });
    }

    /// Shows the rewards of a live event with the points that they require. The rows are only recreated for another event.
    public void Init(IMilestoneRewardsGridViewModel shown, string currencyIcon)
    {
        if (shown == viewModel)
        {
            Refresh();
            return;
        }
        StopListening();
        viewModel = shown;
        rowsContainer.Clear();
        rowsContainer.Get<Scroll>()!.Normalized = Vector2.UnitY;
        rows.Clear();
        foreach (var (index, prizes) in shown.Rows.Index())
            rows.Add(LiveEventRewardsRow.Build(rowsContainer.Child($"Row{index + 1}"), prizes, currencyIcon, shown.HasPaidTiers, Width));
        if (IsOn) StartListening();
    }

    /// Shows the player's own points in a guild event. Null hides them.
    public void ShowGuildPoints(string? text, string icon)
    {
        guildPointsBar.Object.SetActive(text is not null);
        rowsContainer.Parent!.Fill(sides: 10, ends: 8 + GuildBarHeight / 2).Move(y: -GuildBarHeight / 2);
        guildPointsText.Text = text ?? "";
        guildPointsIcon.ShowIcon(icon);
    }

    protected override void OnEnable() => StartListening();
    protected override void OnDisable() => StopListening();

    void StartListening()
    {
        if (viewModel is null) return;
        viewModel.OnRefresh += Refresh;
        viewModel.OnAnimatedRewardClaimed += Celebrate;
        viewModel.ViewEnabled();
        Refresh();
    }

    void StopListening()
    {
        if (viewModel is null) return;
        viewModel.ViewDisabled();
        viewModel.OnRefresh -= Refresh;
        viewModel.OnAnimatedRewardClaimed -= Celebrate;
    }

    void Refresh() => rows.ForEach(row => row.Refresh());

    /// Animates the received rewards. Large ones are shown on a separate screen instead.
    void Celebrate(AnimatedClaimedRewardsEventArgs claim)
    {
        if (!claim.rewards.All(reward => reward.IsQuickRewardAllowed && !reward.IsContainerResolvedReward))
        {
            signals.TryFire(new ShowCompletionScreenSignal(payloads.CreatePayloadForRewards(claim.rewards)));
            return;
        }
        var target = FlyTarget?.PointAt(FlyTarget.GetCenterWorldPoint());
        signals.TryFire(new CompletionRewardsProxySnapshotSignal(
            [.. claim.rewards.Select(reward =>
                RewardSnapshot.Of(claim.cell) with { reward = reward, predefinedTargetScreenPoint = target, forceCustomTarget = target is not null })]));
    }
}
