/*
 * Draws the progress rows of a live event into a given place. A deck gets a single row of its own.
 * For other events, the first row shows a completed bar, a prompt to join a guild or the current
 * progress, tested in that order, and a second row with the personal points may follow.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Bars;
using Game.Currencies;
using Game.Kit;
using Game.LiveEvents.Deck;
using Game.ProgressBars;
using Game.Rewards;
using Game.Widgets.ProgressBars;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.LiveEvents.Panel;

/// Creates the progress bars of a live event, one below the other: for the guild and the player, or for the revealed cards in the event Deck of Fate.
static class EventProgressBarsBuilder
{
    public const float RowHeight = 54;
    const float PrizeSize = 52, IconSize = 40;

    /// <summary>
    /// Tests the same condition as Build does for its second row, so the two have to change
    /// together. Two rows take 2 * 54 = 108 in height.
    /// </summary>
    public static int CountRows(LiveEventsPanelViewModel shown) => shown.ShouldShowPersonalPoints ? 2 : 1;

    public static void Build(SceneObject place, LiveEventsPanelViewModel shown)
    {
        if (shown.IsDeck)
        {
            BuildDeck(Row(place, 0), shown);
            return;
        }
        var row = Row(place, 0);
        var (color, prize) = (shown.ShowsGuildProgress ? BarColor.Experience : BarColor.Prize, shown.FooterMilestoneReward);
        if (shown.ShouldShowCompletedContainer)
            Bar(row, shown.ShowsGuildProgress ? "guild" : shown.PointsIcon, BarColor.Ally, 1, "General.Completed".Translate(), prize);
        else if (shown.ShouldShowJoinGuild)
        {
            row.Text(shown.PointsText, TextStyles.Bright(25)).AutoSize(15).Fill(sides: 72, ends: 0).Move(x: -60);
            if (shown.ShouldShowGoButton) row.ActionButton("General.Go", Palette.Green, textSize: 24).Right(120, 46, x: -6).Clicked += shown.GoButtonClicked;
        }
        else
        {
            // A missing prize is only logged: Bar accepts null and leaves out the reward cell.
            if (prize is null) VududuzLogger.LogError($"Unexpected, lastReward is null for event {shown}");
            var bar = Bar(row, shown.ShowsGuildProgress ? "guild" : shown.PointsIcon, color, shown.SliderValue, shown.PointsText, prize);
            // This pattern doesn't match null, so the marker is left out if there is no next
            // character.
            if (shown.NextCharacter is var (next, part)) ShowNext(bar, next, part);
            ShowFreshness(row, shown.GuildPointsFreshness);
        }
        if (shown.ShouldShowPersonalPoints)
            Bar(Row(place, 1), shown.PointsIcon, BarColor.Prize, shown.PersonalSliderValue, shown.PersonalPointsText, shown.LastPersonalMilestoneReward);
    }

    static SceneObject Row(SceneObject place, int number) => place.Child("Bar").DockTop(RowHeight).Move(y: -number * RowHeight);

    static ProgressBar Bar(SceneObject row, string icon, BarColor color, float part, string text, PlayerReward? prize)
    {
        row.Icon(icon, IconSize).Left(x: 6);
        // The bar is centred between unequal neighbours. The margins are (40 + 52 + 32) / 2 = 62,
        // and the shift is (40 - 52) / 2 = -6, which gives 56 on the left and 68 on the right: a
        // gap of 10 to the icon and to the prize.
        var bar = row.ProgressBar(color, part).Fill(sides: (IconSize + PrizeSize + 32) / 2, ends: 10).Move(x: (IconSize - PrizeSize) / 2);
        bar.Label.Says(text).AutoSize(13);
        if (prize is not null) row.RewardCell(prize, PrizeSize, new() { hideAmount = true }).Right(x: -6);
        return bar;
    }

    /// Shows the event's next reward on its progress bar. `part` is the position, from 0 at the left end to 1 at the right end.
    static void ShowNext(ProgressBar bar, PlayerReward next, float part)
    {
        var segment = ProgressBarSegmentView.Template.Create(bar);
        segment.Object.AnchorMin = segment.Object.AnchorMax = new(part, .5f);
        segment.Object.Scale = new(.72f);
        // The label moves to the half without the marker: with part = 0.3 it is aligned to the
        // end, and from 0.5 on to the start.
        bar.Label.Aligned(part < .5f ? Align.End : Align.Start).Fill(sides: 14, ends: 0);
        segment.Setup(new SegmentData(next, ProgressBarSegmentState.NotCollected), itemsAmountText: null, shouldHideAfterCollect: true,
            shouldShowDivider: false);
    }

    static void ShowFreshness(SceneObject row, GuildPointsFreshness freshness)
    {
        if (freshness == GuildPointsFreshness.Refreshing) row.Spinner(26).Left(x: 58);
        else if (freshness == GuildPointsFreshness.Offline) row.Icon("cloud", 30).Left(x: 58);
    }

    static void BuildDeck(SceneObject row, LiveEventsPanelViewModel shown)
    {
        // The shift turns the equal margins of 92 into 6 on the left and 178 on the right, where
        // the coins stand.
        DeckCardsSegmentedProgressBarView.Build(row.Child("Deck").Fill(sides: 92, ends: 0).Move(x: -86), shown.LiveEvent);
        var coins = row.CurrencyBar().Right(x: -8);
        // the coins are also shown before the event starts
        coins.Init(TopPanelCurrency.DeckCurrency, onPlusClicked: shown.GoButtonClicked, sprite: shown.PointsIcon);
        coins.IsInteractive = shown.IsCurrencyBarInteractable;
    }
}
