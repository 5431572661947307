/*
 * Builds and fills a list row with the icon, text, countdown and info button of a boosted summon.
 * Build only lays out the widgets, so Init must follow before the row has anything to show, and a
 * later Init switches the same row to another summon. The countdown and the button both work on
 * the summon last given to Init.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.Summons.Featured;
using Game.Widgets.Timers;
using Infrastructure.Clocks;
using Infrastructure.Wiring;

namespace Game.Summons.Odds;

/// The current event of a character summon, with its remaining time.
public sealed class ChanceStatsEventCell : Component
{
    [Inject] readonly SummonEventTooltips cards = null!;

    SummonInstanceData? summonInstance;

    public required SpriteGraphic icon { get; init; }
    public required Label mainText { get; init; }
    public required TextTimerVisuals timer { get; init; }
    public required Button infoButton { get; init; }

    public static ChanceStatsEventCell Build(ISceneElement list)
    {
        var row = list.ListRow(height: 100).Center(590, 100);
        return row.Object.Add(new ChanceStatsEventCell
        {
            icon = row.Icon("heroes", 66).Left(66, 66, x: 14),
            mainText = row.Text("", TextStyles.Strong(27)).AutoSize(18).Aligned(Align.Start).Left(390, 36, x: 96, y: 20),
            timer = row.Countdown().Left(x: 92, y: -22),
            infoButton = row.IconButton("info", Palette.Blue, iconSize: 36).Right(60, 60, x: -14).WithHoverTooltip(),
        });
    }

    public void Init(SummonInstanceData instance)
    {
        summonInstance = instance;
        icon.ShowIcon(BoostedSummonUtils.GetBoostedSummonIconSprite(instance) ?? "heroes");
        mainText.Text = BoostedSummonUtils.GetBoostedSummonExtendedText(instance);
        // The seconds are worked out from the end time whenever the timer calls the lambda, and a
        // summon without event data counts as 0 seconds left. The row hides itself when the timer
        // finishes.
        timer.SetRefreshMethod(() => instance.featuredSummonEventData?.eventDto?.endTime.LocalSecondsUntilTimestamp() ?? 0,
            onTimerFinished: () => Object.SetActive(false), isStrict: true);
        infoButton.Object.SetActive(BoostedSummonUtils.IsSupportingTooltip(instance));
    }

    /// <summary>
    /// The handler reads the field at the moment of the click, so Init can run again without
    /// subscribing anew.
    /// </summary>
    protected override void OnCreate() => infoButton.Clicked += () =>
    {
        if (summonInstance is not null) cards.Show(summonInstance, infoButton.Object);
    };
}
