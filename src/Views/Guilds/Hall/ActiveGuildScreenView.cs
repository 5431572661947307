/*
 * Runs the guild screen as a set of tabs, one for each injected IGuildTabPage. OnCreate builds the
 * tabs, badges and pages once, and Refresh then shows the page that currState selects. A click on
 * a tab changes currState through Choose and refreshes, while LoadState replaces it from outside.
 * Pages report changes through their Changed event, which updates only the badges.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Bars;
using Game.Identity;
using Game.Kit;
using Game.QuickGo;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Widgets.Badges;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Guilds.Hall;

/// The screen of the player's guild, with a tab for each shared activity.
public sealed class ActiveGuildScreenView : PresentableScreen, IUIControllerViewVoidPayload
{
    const float TabWidth = 151;

    [Inject] readonly IReadOnlyList<IGuildTabPage> found = [];
    [Inject] readonly DestinationNavigator places = null!;
    [Inject] readonly IGuildLeaderboardDialogUIController leaderboard = null!;
    [Inject] readonly ILocalArenaPlayerProvider arenaPlayers = null!;
    /// <summary>
    /// The three arrays and the tabs share one index, so pages mustn't be reordered after OnCreate.
    /// </summary>
    IGuildTabPage[] pages = [];
    SceneObject[] pageContainers = [];
    PanelNotificationController[] badges = [];
    Tabs tabs = null!;
    ActiveGuildScreenState currState = new(0);

    public Action? OnSearchForGuildClicked { get; set; }

    public required GuildHeaderView title { get; init; }
    public required SpriteGraphic sheet { get; init; }
    public required SceneObject content { get; init; }
    public required ActionButton chatButton { get; init; }
    public required ActionButton searchForGuildButton { get; init; }
    public required ActionButton leaderboardButton { get; init; }
    public required TopPanelController currencyPanel { get; init; }

    public override bool ShouldHideMainTabBar => false;

    public override object SaveState() => currState;

    public override void LoadState(object state)
    {
        currState = (ActiveGuildScreenState)state;
        // While the screen is off the state is only stored; OnEnable applies it later.
        if (IsOn) Refresh();
    }

    /// Updates the tabs of the guild screen and their badges, and opens the selected tab.
    public void Refresh()
    {
        // Gives -1 if no page has the selected tab. All containers are then hidden and no page is
        // opened.
        var chosen = Array.FindIndex(pages, page => (int)page.Tab == currState.selectedTabIndex);
        tabs.Chosen = chosen;
        foreach (var (index, container) in pageContainers.Index()) container.SetActive(index == chosen);
        RefreshNotifications();
        // Opened last, when its container is already active, so that the page can react to the
        // state while visible.
        if (chosen >= 0) pages[chosen].Open(currState);
    }

    public void RefreshNotifications()
    {
        // The first case ignores the type, so (false, Reward) clears the badge. A shown
        // notification of a type other than Reward becomes an exclamation mark.
        foreach (var (page, badge) in pages.Zip(badges))
            switch (page.ShouldShowNotification())
            {
                case { isShown: false }: badge.DisableAll(); break;
                case { type: PanelNotificationController.NotificationType.Reward }: badge.ShowRewardNotification(true); break;
                default: badge.SetExclamationNotification(); break;
            }
    }

    protected override void OnCreate()
    {
        // Sorted by Tab, so the order of the tabs doesn't depend on the order of the bindings. The
        // steps below need this order: the badges sit on the tabs, and CreatePage looks up its tab
        // in pages.
        pages = [.. found.OrderBy(page => page.Tab)];
        tabs = sheet.SheetTabs(TabWidth, [.. pages.Select(page => $"Guilds.Tabs.{page.Tab}")]);
        badges = [.. pages.Select((_, index) => tabs[index].Badges())];
        pageContainers = [.. pages.Select(CreatePage)];
        tabs.Changed += Choose;
        // Looked up again on each click, so the destination is the current one; if there is none,
        // the click does nothing.
        chatButton.Clicked += () => places.GuildChat()?.Invoke();
        searchForGuildButton.Clicked += () => OnSearchForGuildClicked?.Invoke();
        leaderboardButton.Clicked += () => leaderboard.Show(new()).Forget();
    }

    protected override void OnEnable()
    {
        foreach (var page in pages) ListenWhileOn(() => page.Changed += RefreshNotifications, () => page.Changed -= RefreshNotifications);
        // The player is held in a local, so the handler is removed from the same object even if
        // LocalArenaPlayer has been replaced since.
        if (arenaPlayers.LocalArenaPlayer is { } player)
            ListenWhileOn(() => player.onPlayerDetailsUpdated += ShowGuild, () => player.onPlayerDetailsUpdated -= ShowGuild);
        chatButton.Object.SetActive(places.GuildChat() is not null);
        ShowGuild();
        Refresh();
    }

    /// Updates the badges on the tabs of the guild screen, since daily guild tasks may have been completed meanwhile.
    protected override void OnGainedFocus() => RefreshNotifications();

    /// <summary>
    /// Pages are built hidden and all at once, so switching tabs only toggles containers and keeps
    /// their contents.
    /// </summary>
    SceneObject CreatePage(IGuildTabPage page)
    {
        tabs[Array.IndexOf(pages, page)].Name = $"{page.Tab}Tab";
        var container = content.Child($"{page.Tab}").Fill().Hidden();
        page.Build(container);
        return container;
    }

    void Choose(int index)
    {
        // Also ends the loop that would arise if setting Chosen in Refresh raised Changed, since
        // the selected tab already matches by then.
        if (index < 0 || (int)pages[index].Tab == currState.selectedTabIndex) return;
        currState.selectedTabIndex = (int)pages[index].Tab;
        Refresh();
    }

    /// <summary>
    /// Passes null on if there is no player or he has no guild data.
    /// </summary>
    void ShowGuild() => title.Show(arenaPlayers.LocalArenaPlayer?.guildItemData);
}
