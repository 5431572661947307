/*
 * Builds and drives the season button of the kingdom's HUD. Season updates and endings lead to
 * RefreshBubble, which sets visibility, icon and timer and also refreshes the badge; quest list
 * changes and the shared notification event refresh the badge alone. A click opens the news dialog
 * for the season that is current at that moment.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Missions;
using Game.News;
using Game.News.Kinds;
using Game.Players.Seasons;
using Game.Screens.Tooltips;
using Game.Widgets.Badges;
using Game.Widgets.Timers;
using Infrastructure.Clocks;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Home;

/// The button with the remaining time of the season. A click shows what the season brings. Hidden between seasons.
public sealed class SeasonBubbleView : Component
{
    [Inject] readonly ISeasonManager seasons = null!;
    [Inject] readonly ITimeProvider clock = null!;
    [Inject] readonly IPlayerSideQuestManager quests = null!;
    [Inject] readonly MainScreenNotificationHelper notifications = null!;
    [Inject] readonly INewsAnnouncementDialogUIController news = null!;
    [Inject] readonly SeasonStartedNewsAnnouncementDialogViewModel.Services announcements = null!;

    public required SceneObject bubble { get; init; }
    public required Button seasonButton { get; init; }
    public required SpriteGraphic bubbleImage { get; init; }
    public required TextTimerVisuals textTimer { get; init; }
    public required PanelNotificationController notificationController { get; init; }

    /// Creates the button in the kingdom that shows the remaining time of the game's current season. The component that controls it is on its parent, since
    /// it must also work while the button is inactive.
    internal static void Build(SceneObject column)
    {
        var medal = column.HudIconPlate("Season", Palette.Blue);
        column.Add(new SeasonBubbleView
        {
            bubble = medal.Object,
            seasonButton = medal.Clickable(),
            bubbleImage = medal.Icon("star", 58),
            textTimer = medal.PlateTimer(),
            notificationController = medal.Badges(),
        });
    }

    /// <summary>
    /// Uses Listen where other HUD components use ListenWhileOn in OnEnable, because the
    /// subscriptions are made once, at creation. The closing call to RefreshBubble sets the first
    /// state, as no event needs to arrive for a season that is already running.
    /// </summary>
    protected override void OnCreate()
    {
        Listen(() => seasons.OnSeasonUpdated += RefreshBubble, () => seasons.OnSeasonUpdated -= RefreshBubble);
        Listen(() => seasons.OnSeasonEnded += RefreshBubble, () => seasons.OnSeasonEnded -= RefreshBubble);
        Listen(() => notifications.OnCheckNotificationsNeeded += RefreshNotifications, () => notifications.OnCheckNotificationsNeeded -= RefreshNotifications);
        Listen(() => quests.OnSideQuestListUpdated += RefreshNotifications, () => quests.OnSideQuestListUpdated -= RefreshNotifications);
        // The name is passed as a function, so it follows the current season instead of keeping
        // the title from creation.
        seasonButton.Named(() => seasons.CurrentSeason?.Title).Clicked += () =>
        {
            // The season can end between drawing and click; then nothing opens.
            if (seasons.CurrentSeason is { } season) news.ShowWithViewModel(new SeasonStartedNewsAnnouncementDialogViewModel(season, announcements)).Forget();
        };
        RefreshBubble();
    }

    void RefreshNotifications()
    {
        // Must come before the two flags are read, so that the badge reflects the quests' present
        // progress.
        quests.RefreshSeasonalQuestsProgress();
        notificationController.SetExclamationNotification(quests.HasCompletedSeasonalQuests || quests.HasCompletedSeasonalDailyQuests);
    }

    void RefreshBubble()
    {
        RefreshNotifications();
        // Runs before the early return below, so the button is also hidden when there is no season
        // to read a configuration from.
        bubble.SetActive(seasons.HasActiveSeason);
        if (seasons.CurrentSeason?.Config is not { } season) return;
        // A season without its own icon leaves the picture that is already there, at first the
        // star.
        if (season.AnnouncementIcon is { } icon) bubbleImage.Show(new IconPicture(icon));
        // The function holds on to this season's configuration and computes the remaining seconds
        // from its end date at each call. The next refresh with a season replaces it.
        textTimer.SetRefreshMethod(() => season.EndDate.LocalSecondsUntilTimestamp(clock));
    }
}
