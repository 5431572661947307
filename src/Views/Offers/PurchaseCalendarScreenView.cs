using Engine;
using Engine.Building;
using Game.DailyCalendar;
using Game.Kit;
using Game.Offers.Panels;
using Game.Rewards;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Widgets.Lists;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Offers;

/// The calendar of a pack with daily rewards from the shop. Shows three days in a row if each has a single reward, otherwise a row for each day.
public sealed class PurchaseCalendarScreenView : ModalPopup, IUIControllerView<CalendarClickedEventArgs>, ISmartScrollDataProvider, IUpdate
{
    const int Tiles = 0, Rows = 1, TilesInRow = 3;

    [Inject] readonly DailyRewardPackCollector packs = null!;
    CalendarClickedEventArgs shown;
    bool canCollect;
    IReadOnlyList<(PlayerRewardsTier Tier, RewardTierState State)> days = [];

    public required SceneObject titlePlace { get; init; }
    public required SmartScroll list { get; init; }
    public required ActionButton actionButton { get; init; }

    public override bool IsSingleInstance => true;
    public int ItemCount => IsSingleDailyReward ? (days.Count + TilesInRow - 1) / TilesInRow : days.Count;

    bool IsSingleDailyReward => shown.rewardsPack?.tiers?.TrueForAll(tier => tier is { IsInstantTier: false, rewards.Count: 1 }) == true;

    public void UpdatePayload(CalendarClickedEventArgs payload)
    {
        shown = payload;
        titlePlace.Clear().Ribbon(payload.offerDisplayName, textSize: 42).Fill();
    }

    /// Updates the calendar with the daily rewards of a purchased pack when the next day begins.
    public void Update()
    {
        if (canCollect || packs.GetCollectableDay(shown.rewardsPack) is null) return;
        Read();
        list.Refresh(shouldResetScroll: false);
    }

    public int TemplateIndexForItemAt(int index) => IsSingleDailyReward ? Tiles : Rows;
    public int PoolSizeForTemplateIndex(int templateIndex) => 8;
    public float GetHeight(int index) => IsSingleDailyReward ? CalendarRowBuilder.TileHeight : RewardsPackTierRowView.Height;

    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        if (templateIndex == Rows)
        {
            var (tier, state) = days[index];
            item.Get<RewardsPackTierRowView>()!.Show(tier, state, Tap);
            return;
        }
        var row = item.Get<DailyCalendarRow>()!;
        row.SetItemsCount(TilesInRow);
        foreach (var (place, tile) in row.Items.Index())
        {
            var day = index * TilesInRow + place;
            tile.Object.SetActive(day < days.Count);
            if (day >= days.Count) continue;
            var (tier, state) = days[day];
            (tile.Day, tile.Type, tile.State) = (tier.days, TileType.Regular, state);
            tile.SetReward(tier.rewards![0]);
            tile.SetClickAction(state == RewardTierState.Current ? Tap : null);
        }
    }

    protected override void OnCreate()
    {
        actionButton.Clicked += () =>
        {
            if (canCollect) Tap(); // does what the button says, even if the next day has just begun
            else Close();
        };
    }

    protected override void OnEnable()
    {
        var player = LocalPlayer!;
        ListenWhileOn(() => player.onPlayerDailyPackUpdated += OnPackUpdated, () => player.onPlayerDailyPackUpdated -= OnPackUpdated);
        Read();
        list.Init(this);
        if (IsSingleDailyReward && days.Index().FirstOrDefault(day => day.Item.State == RewardTierState.Current) is { Item.Tier: not null, Index: var current })
            list.ScrollToItem(current / TilesInRow);
    }

    void Tap() => packs.TryCollect(shown.rewardsPack);

    /// Updates the calendar of a pack with daily rewards. Closes it if the last day was collected, since the pack no longer exists.
    void OnPackUpdated(string packId)
    {
        if (packId != shown.rewardsPack.id) return;
        if (!LocalPlayer!.data.rewardPacks.Contains(shown.rewardsPack))
        {
            CloseIfShowing();
            return;
        }
        Read();
        list.Refresh(shouldResetScroll: false);
    }

    void Read()
    {
        days = packs.GetDays(shown.rewardsPack);
        canCollect = packs.GetCollectableDay(shown.rewardsPack) is not null;
        actionButton.Text = (canCollect ? "General.Collect" : "General.Close").Translate();
        (actionButton.Color, actionButton.IsDefault) = (canCollect ? Palette.Yellow : Palette.Slate, canCollect);
    }
}
