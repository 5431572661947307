using Engine;
using Game.Guilds.Joining;
using Game.Guilds.List;
using Game.Identity;
using Game.PartySelection;
using Game.QuickGo;
using Game.Screens;
using Game.Screens.Controllers;
using Infrastructure.Logging;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.Guilds.Hall.GuildScreensContainerState;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Guilds.Hall;

/// The guild screen. Shows one of several panels, depending on whether the player is in a guild.
public sealed class GuildScreensContainerView : PresentableScreen, IUIControllerViewVoidPayload
{
    [Inject] readonly ILocalArenaPlayerProvider localArenaPlayerProvider = null!;
    [Inject] readonly IGuildInteractionManager interactions = null!;
    [Inject] readonly IReadOnlyList<IGuildTabPage> tabPages = [];
    [Inject] readonly GuildLockedScreenUIController locked = null!;
    [Inject] readonly GuildListScreenUIController list = null!;
    [Inject] readonly ActiveGuildScreenUIController active = null!;
    [Inject] readonly GuildArenaPlayerNotReadyScreenUIController notReady = null!;
    GuildScreensContainerState currState = new(GuildScreen.Locked);
    PresentableScreen? presentedScreen;
    ActiveGuildScreenState? savedActiveGuildState;
    bool? pendingSwitchHasGuild;
    bool isRefreshWanted, isRefreshing;

    /// The object that the guild screen shows until the panel of the selected tab is loaded.
    public required SceneObject placeholder { get; init; }

    public override bool IsSingleInstance => true;
    public override bool ShouldHideMainTabBar => false;

    /// The initial tab: guild bosses if there are rewards to collect, otherwise the first one.
    int DefaultTab => (int)(tabPages.FirstOrDefault(page => page.Tab == GuildScreenTab.Bosses
        && page.ShouldShowNotification() is (true, NotificationType.Reward))
        ?? tabPages.MinBy(page => page.Tab)!).Tab;

    public override object SaveState() => currState;

    public override void LoadState(object state)
    {
        currState = (GuildScreensContainerState)state;
        if (IsOn) Refresh();
    }

    /// Shows the list of guilds to a player who already is in one.
    public void SwitchToGuildSearch()
    {
        savedActiveGuildState = (presentedScreen as ActiveGuildScreenView)?.SaveState() as ActiveGuildScreenState;
        Switch(new(GuildScreen.GuildList, isSearchingFromActiveGuild: true));
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => localArenaPlayerProvider.OnArenaPlayerGuildChanged += OnGuildChanged,
            () => localArenaPlayerProvider.OnArenaPlayerGuildChanged -= OnGuildChanged);
        if (presentedScreen is not { IsDisplayedInStack: true }) Refresh();
        else if (presentedScreen is ActiveGuildScreenView && localArenaPlayerProvider.LocalArenaPlayer is { HasGuild: false }) SwitchForGuild(null);
    }

    protected override void OnDisable()
    {
        if (StackManager.IsSceneManagerDeactivatingObjects) return;      // the screen was deactivated by a battle, after which everything must be unchanged
        (presentedScreen, pendingSwitchHasGuild, isRefreshWanted) = (null, null, false);
    }

    protected override void OnGainedFocus()
    {
        if (pendingSwitchHasGuild is not { } hasGuild || StackManager.IsScreenAboutToShow) return;
        SwitchToAppropriateScreen(hasGuild);
    }

    /// Called when the player's guild has changed. Tells him if he was removed, and closes the party selection for the guild's boss.
    void OnGuildChanged(string? guildId)
    {
        if (string.IsNullOrEmpty(guildId) && currState.guildScreen == GuildScreen.ActiveGuild && interactions.AllowGuildInteractions)
        {
            GuildDialogHelper.GuildRemovedDialog();
            PartySelectionView.CloseIn(StackManager);
        }
        SwitchForGuild(guildId);
    }

    void SwitchForGuild(string? guildId)
    {
        if (currState.guildScreen != GuildScreen.Locked) SwitchToAppropriateScreen(!string.IsNullOrEmpty(guildId));
    }

    /// Shows the player's guild, or the list of guilds if he is in none. If another screen covers this one, that is done later.
    void SwitchToAppropriateScreen(bool hasGuild)
    {
        pendingSwitchHasGuild = IsFocused ? null : hasGuild;
        if (!IsFocused) return;
        savedActiveGuildState = null;
        Switch(new(hasGuild ? GuildScreen.ActiveGuild : GuildScreen.GuildList));
    }

    void HandleCancelSearchFromActiveGuild()
    {
        var saved = savedActiveGuildState;
        savedActiveGuildState = null;
        Switch(new(GuildScreen.ActiveGuild, saved));
    }

    void Switch(GuildScreensContainerState state)
    {
        currState = state;
        Refresh();
    }

    /// Loads the panel of the guild screen that matches the current state. If the state changes during loading, the panel is loaded again afterwards.
    void Refresh()
    {
        isRefreshWanted = true;
        if (!isRefreshing) ShowWantedPanels().Forget();
    }

    async Task ShowWantedPanels()
    {
        isRefreshing = true;
        try
        {
            while (isRefreshWanted)
            {
                isRefreshWanted = false;
                if (presentedScreen is { IsDisplayedInStack: true } last) StackManager.CloseSubScreen(this, last);
                presentedScreen = null;
                placeholder.SetActive(true);
                var wanted = currState;
                var panel = await Load(wanted);
                if (!IsOn) continue;                              // the screen was closed meanwhile
                presentedScreen = panel;
                if (panel is null)
                    VududuzLogger.LogReportedErrorOnce($"Guild child screen '{wanted.guildScreen}' returned null after ShowWithParent",
                        $"guild_child_null_{wanted.guildScreen}");
                else placeholder.SetActive(false);
                switch (panel)
                {
                    case ActiveGuildScreenView own: own.OnSearchForGuildClicked = SwitchToGuildSearch; break;
                    case GuildListScreenView others: others.OnCancelSearchClicked = HandleCancelSearchFromActiveGuild; break;
                    case GuildArenaPlayerNotReadyView: SwitchWhenPlayerIsReady(); break;
                }
            }
        }
        finally { isRefreshing = false; }
    }

    async Task<PresentableScreen?> Load(GuildScreensContainerState state) => state.guildScreen switch
    {
        GuildScreen.Locked => await locked.ShowWithParent(this),
        GuildScreen.GuildList => await list.ShowWithParent(this, state.isSearchingFromActiveGuild),
        GuildScreen.ActiveGuild => await active.ShowWithParent(this, state.activeGuildScreenState ?? new(DefaultTab)),
        GuildScreen.ArenaPlayerNotReady => await notReady.ShowWithParent(this),
        _ => throw new ArgumentOutOfRangeException(nameof(state), state.guildScreen, null),
    };

    /// Replaces the waiting panel of the guild screen when the player's data are available. Called each time the waiting panel is shown.
    void SwitchWhenPlayerIsReady() => localArenaPlayerProvider.RunWhenLocalPlayerReady(player =>
    {
        if (IsOn && currState.guildScreen == GuildScreen.ArenaPlayerNotReady) SwitchToAppropriateScreen(player.HasGuild);
    });
}
