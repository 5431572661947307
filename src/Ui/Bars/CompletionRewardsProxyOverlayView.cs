using System.Numerics;
using Engine;
using Engine.Building;
using Game.Currencies;
using Game.Rewards;
using Game.Saves;
using Game.Widgets.Audio;
using Infrastructure.Wiring;

namespace Game.Bars;

/// Over all screens: gold, diamonds and energy fly up into their counters, and all else down to the tower of home.
public sealed class CompletionRewardsProxyOverlayView : Component
{
    [Inject] readonly AudioManager audio = null!;
    [Inject] readonly ISaveGameService saves = null!;

    /// None where it stands empty: then all flies to the other place.
    public TopPanel? topPanel { get; init; }
    public required SceneObject homeTab { get; init; }

    /// Until the counters have counted them.
    public bool AreUnderWay => Object.Children.Count > 0 || topPanel is { IsCounting: true };

    /// What is on its way already flies on: some claim in a hurry.
    public void CopyAndPlaceFrom(IReadOnlyList<RewardSnapshot> snapshots)
    {
        foreach (var snapshot in snapshots)
            if (snapshot.reward is { } reward) Launch(reward, snapshot);
    }

    /// Only what the disk has arrives.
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
            GoesUp = counter is not null && topPanel is not null,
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
        topPanel?.BarOf(currency)?.CurrencyIconRectTransform is { } icon ? (MiddleOf(icon), icon) : (MiddleOf(topPanel?.Object ?? homeTab), null);

    Vector2 MiddleOf(ISceneElement thing) => this.ToLocal(thing.GetCenterWorldPoint());

    Vector2 PlaceAt(Vector2 point) => this.ToLocal(this.WorldAt(point));
}
