using System.Numerics;
using Engine;
using Engine.Building;
using Game.Currencies;
using Game.Rewards;
using Game.Saves;
using Game.Widgets.Audio;
using Infrastructure.Wiring;

namespace Game.Bars;

/// Animates received rewards: gold, diamonds and energy fly to their counters, all others to the home tab.
public sealed class CompletionRewardsProxyOverlayView : Component
{
    [Inject] readonly AudioManager audio = null!;
    [Inject] readonly ISaveGameService saves = null!;

    /// The top panel with the currency counters to which received rewards fly. Null if the screen has none; all rewards then fly to the element homeTab.
    public TopPanel? topPanel { get; init; }
    public required SceneObject homeTab { get; init; }

    /// The counter of a currency in scenes whose top panel doesn't show it.
    public CurrencyBar? ownCounter { get; init; }

    /// True while received rewards are still flying to their counters in the top panel, or the counters are still counting up.
    public bool IsAnimating => Object.Children.Count > 0 || topPanel is { IsCounting: true };

    /// Starts the animations of received rewards. Those that are already running continue, since several rewards can be claimed in quick succession.
    public void CopyAndPlaceFrom(IReadOnlyList<RewardSnapshot> snapshots)
    {
        foreach (var snapshot in snapshots)
            if (snapshot.reward is { } reward) Launch(reward, snapshot);
    }

    /// Waits until received rewards are saved, and then animates them towards their counters.
    protected override void OnEnable() => ListenWhileOn<CompletionRewardsProxySnapshotSignal>(signal => _ = Run(async token =>
    {
        await saves.WhenWritten();
        token.ThrowIfCancellationRequested();
        CopyAndPlaceFrom(signal.snapshots);
    }));

    protected override void OnDisable() => Object.Clear();

    static TopPanelCurrency? CounterOf(PlayerReward reward) => reward.rewardType switch
    {
        RewardType.gold => TopPanelCurrency.Gold,
        RewardType.diamond => TopPanelCurrency.Diamond,
        RewardType.energy => TopPanelCurrency.Energy,
        _ => null,
    };

    void Launch(PlayerReward reward, RewardSnapshot snapshot)
    {
        var counter = CounterOf(reward);
        var explodes = counter is not null || reward.rewardType is RewardType.item or RewardType.Shard or RewardType.PassPoints or RewardType.StickerPack;
        var custom = counter is null && snapshot.forceCustomTarget || reward.rewardType == RewardType.PassPoints ? snapshot.predefinedTargetScreenPoint : null;

        var place = this.Child("Flight");
        place.Position = PlaceAt(snapshot.screenPoint);
        var cell = place.EmptyRewardCell(snapshot.cellScreenSize, snapshot.rewardCellKind);
        cell.LoadReward(reward, new() { removeRewardFrame = explodes, hideAmount = explodes, forceHideStars = explodes });
        var flight = place.Add(new RewardFlight
        {
            Cell = cell,
            GoesUp = counter is { } shown && (topPanel is not null || OwnCounterOf(shown) is not null),
            FindTarget = () => custom is { } point ? (PlaceAt(point), null) : counter is { } currency ? Counter(currency) : (MiddleOf(homeTab), null),
            OnFirstArrival = () =>
            {
                audio.PlayEffectForRewardType(reward.rewardType);
                snapshot.onFirstAccumulatedRewardReachedTarget?.Invoke();
            },
        });
        if (explodes) flight.AddTrail(Math.Clamp(reward.amount, 1, RewardFlight.TrailCount));
    }

    (Vector2, SceneObject?) Counter(TopPanelCurrency currency) =>
        (topPanel?.BarOf(currency) ?? OwnCounterOf(currency))?.CurrencyIconRectTransform is { } icon
            ? (MiddleOf(icon), icon)
            : (MiddleOf(topPanel?.Object ?? homeTab), null);

    CurrencyBar? OwnCounterOf(TopPanelCurrency currency) => ownCounter?.Currency == currency ? ownCounter : null;

    Vector2 MiddleOf(ISceneElement thing) => this.ToLocal(thing.GetCenterWorldPoint());

    Vector2 PlaceAt(Vector2 point) => this.ToLocal(this.WorldAt(point));
}
