using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Campaign.Prizes;
using Game.Kit;
using Game.Rewards.Chances;
using Game.Screens.Tooltips;
using Game.Widgets.Badges;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Campaign.Hud;

/// The number of blitz victories, which must be won within few turns, in an episode, and the chest for winning all stages like that.
public sealed class BlitzSliderView : Component
{
    /// The share of the progress bar for blitz victories, which are won within few turns, that is hidden behind the star at its beginning.
    const float Covered = .14f;

    [Inject] readonly QuickVictoryChestCollector prizes = null!;
    [Inject] readonly ISagaDifficultyHolder shown = null!;
    [Inject] readonly IInfoTooltipManager tooltipManager = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    int episodeNumber = 1;

    public required Button mainButton { get; init; }
    public required ProgressBar slider { get; init; }
    public required SpriteGraphic rewardImage { get; init; }
    public required Button rewardButton { get; init; }
    public required SceneObject collectedOverlay { get; init; }
    public required PanelNotificationController rewardNotification { get; init; }

    public void Show(int episode)
    {
        episodeNumber = episode;
        var record = prizes.RecordOf(episode, shown.Difficulty);
        slider.Part = record.BlitzStars == 0 ? 0 : float.Lerp(Covered, 1, record.BlitzStars / (float)Math.Max(record.TotalStars, 1));
        slider.Label.Text = $"{record.BlitzStars}/{record.TotalStars}";
        rewardImage.ShowIcon(prizes.ChestOf(episode, shown.Difficulty)?.ClosedSprite ?? "reward-chest-blitz");
        collectedOverlay.SetActive(record.IsBlitzPrizeTaken);
        rewardNotification.ShowRewardNotification(record.IsBlitzPrizeReady);
    }

    protected override void OnCreate()
    {
        rewardButton.Clicked += EndGoalClicked;
        mainButton.Clicked += () => tooltipManager.ShowTooltipUsingPayload(new(
            mainButton.Object, new() { Title = GameConsts.Blitz.ToolTips.Title, Description = "Campaign.Blitz.SliderDescription".Translate() }));
    }

    void EndGoalClicked()
    {
        if (prizes.TryCollect(episodeNumber, shown.Difficulty)) Show(episodeNumber);
        else if (prizes.ChestOf(episodeNumber, shown.Difficulty) is { } chest) signals.TryFire(new ShowChanceRewardDialogSignal(chest));
    }
}
