/*
 * Decides what the chat screen shows: the global chat, the guild's chat, or a notice that guilds
 * are locked or that the player has no guild. LoadState and the tabs both lead to SwitchToTab,
 * which sets currState, toggles the containers, tells the view models which of them is visible and
 * binds the chosen one to chatView. A state that arrives while the screen is off waits for
 * OnEnable. Changes of the guild or of a structure run SwitchToTab again if the guild's tab is
 * selected.
 */
using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Campaign;
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Guilds;
using Game.Identity;
using Game.Kit;
using Game.Players;
using Game.QuickGo;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Chat;

public sealed record ChatScreenState(ChatTab SelectedTabIndex);

/// The screen with the global chat and the guild's chat. Only the visible one loads more than the latest messages.
public sealed class ChatScreenView : PresentableScreen, IUIControllerViewVoidPayload
{
    [Inject] readonly GlobalChatViewModel globalChatViewModel = null!;
    [Inject] readonly GuildChatViewModel guildChatViewModel = null!;
    [Inject] readonly MiniChatViewModel miniChatViewModel = null!;
    [Inject] readonly ILocalArenaPlayerProvider localArenaPlayerProvider = null!;
    [Inject] readonly IUnlockConditionsManager unlockConditionsManager = null!;
    [Inject] readonly IGuildScreenUIController guildScreenUIController = null!;
    [Inject] readonly DestinationNavigator destinationNavigator = null!;
    [Inject] readonly IEmpireManager kingdom = null!;
    [Inject] readonly IEmpireConfigProvider structures = null!;
    ChatScreenState currState = new(ChatTab.Global);
    /// <summary>
    /// The view model that SwitchToTab chose last, or null while a notice takes the place of the
    /// chat.
    /// </summary>
    ChatViewModel? activeViewModel;
    /// <summary>
    /// Set when LoadState ran while the screen was off, so that OnEnable applies the state.
    /// </summary>
    bool pendingRefreshAfterActivate;

    public required Button backButton { get; init; }
    public required Tabs tabs { get; init; }
    public required Label guildTabText { get; init; }
    public required ChatView chatView { get; init; }
    public required Button rulesButton { get; init; }
    public required SceneObject guildEmptyStateContainer { get; init; }
    public required Button searchGuildButton { get; init; }
    public required SceneObject guildLockedStateContainer { get; init; }
    public required Label guildLockedText { get; init; }
    public required Button guildLockedGoButton { get; init; }

    public override bool IsSingleInstance => true;

    IStructureManager GuildHall => kingdom.GetOrCreateStructureManager(structures.GuildHallInstance);

    public override object? SaveState() => currState;

    public override void LoadState(object state)
    {
        // A null state or one of another type falls back to the global chat.
        currState = state as ChatScreenState ?? new(ChatTab.Global);
        if (IsOn) Refresh();
        else pendingRefreshAfterActivate = true;
    }

    protected override void OnCreate()
    {
        backButton.Clicked += Close;
        rulesButton.Clicked += () => CharacterAlertDialog.LoadChatRulesDialog();
        searchGuildButton.Clicked += () => guildScreenUIController.ShowJoinTab(UIControllerShowMode.Show, handleMainTabBar: true).Forget();
        guildLockedGoButton.Clicked += () =>
        {
            // Asked again at the click, because ShowLock checked it when the tab was last
            // refreshed and the prerequisites may have changed since.
            if (GuildHall.IsMeetingStructurePrerequisitesForNextLevel)
                destinationNavigator.Structure(structures.GuildHallInstance, StructureGuidanceType.Upgrade)();
        };
        tabs.Changed += tab => SwitchToTab((ChatTab)tab);
    }

    protected override void OnEnable()
    {
        ListenWhileOn<EmpireStructureUpgradedSignal>(RefreshGuildTab);
        ListenWhileOn(() => localArenaPlayerProvider.OnArenaPlayerGuildChanged += FollowGuild,
            () => localArenaPlayerProvider.OnArenaPlayerGuildChanged -= FollowGuild);
        if (localArenaPlayerProvider.LocalArenaPlayer is { } player)
            ListenWhileOn(() => player.onPlayerDetailsUpdated += NameGuildTab, () => player.onPlayerDetailsUpdated -= NameGuildTab);
        NameGuildTab();
        // Without a waiting state the tab stays as it was, and just the visibility that OnDisable
        // took from the view models is given back.
        if (pendingRefreshAfterActivate) Refresh();
        else UpdateVisibleChat(chatView.Object.ActiveSelf ? activeViewModel : null);
    }

    protected override void OnDisable()
    {
        UpdateVisibleChat(null);
        // The small chat preview catches up with what happened on this screen, except during
        // shutdown.
        if (!StackManager.IsApplicationQuitting) miniChatViewModel.RefreshPreview();
    }

    void Refresh()
    {
        pendingRefreshAfterActivate = false;
        // Choosing another tab reaches SwitchToTab through tabs.Changed. If the tab is already
        // chosen there is no change to rely on, so SwitchToTab is called directly.
        if (tabs.Chosen == (int)currState.SelectedTabIndex) SwitchToTab(currState.SelectedTabIndex);
        else tabs.Chosen = (int)currState.SelectedTabIndex;
    }

    void RefreshGuildTab()
    {
        // The global chat depends neither on the guild nor on structures, so it is left alone.
        if (currState.SelectedTabIndex == ChatTab.Guild) SwitchToTab(ChatTab.Guild);
    }

    void FollowGuild(string? guildId)
    {
        NameGuildTab();
        RefreshGuildTab();
    }

    void NameGuildTab() =>
        guildTabText.Text = localArenaPlayerProvider.LocalArenaPlayer?.guildItemData?.displayName is { Length: > 0 } name ? name : "Chat.Guild".Translate();

    /// <summary>
    /// Example: on the guild's tab with guilds unlocked but no guild, isUnlocked is true and
    /// canChat false. The empty notice then appears, the chat is hidden, and visible is null, so
    /// neither view model counts as visible.
    /// </summary>
    void SwitchToTab(ChatTab tab)
    {
        currState = new(tab);
        LocalPlayer?.data.lastSelectedChatChannel = (int)tab;
        var isUnlocked = tab == ChatTab.Global || unlockConditionsManager.IsUnlocked(UnlockItemType.Guilds);
        var canChat = tab == ChatTab.Global || isUnlocked && localArenaPlayerProvider.LocalArenaPlayer is { HasGuild: true };
        if (!isUnlocked) ShowLock();
        guildLockedStateContainer.SetActive(!isUnlocked);
        guildEmptyStateContainer.SetActive(isUnlocked && !canChat);
        chatView.Object.SetActive(canChat);
        ChatViewModel? visible = !canChat ? null : tab == ChatTab.Guild ? guildChatViewModel : globalChatViewModel;
        UpdateVisibleChat(visible);
        if (tab == ChatTab.Global) ShowRulesOnce();
        // Compared before activeViewModel is overwritten. If the same chat is still bound and its
        // draft matches the field, scrolling down is enough. Otherwise InitWithViewModel binds the
        // chat anew, which also puts the draft into the field.
        var isShown = visible == activeViewModel && visible?.Draft == chatView.field.Text;
        activeViewModel = visible;
        if (isShown) chatView.ScrollToBottom();
        else if (visible is not null) chatView.InitWithViewModel(visible);
    }

    void ShowLock()
    {
        guildLockedText.Text = unlockConditionsManager.LockedFeatureTooltipText(UnlockItemType.Guilds) ?? "";
        // The button appears when the guild hall's next level can be built towards right away;
        // otherwise the text alone tells the condition.
        guildLockedGoButton.Object.SetActive(GuildHall.IsMeetingStructurePrerequisitesForNextLevel);
    }

    void ShowRulesOnce()
    {
        // Without a local player there is nowhere to note that the rules were shown, so they
        // aren't opened.
        if (LocalPlayer is not { } player || player.DidShowGlobalChatRules()) return;
        CharacterAlertDialog.LoadChatRulesDialog();
        player.SetGlobalChatRulesShown();
    }

    /// <summary>
    /// Null switches both off, since neither view model equals it.
    /// </summary>
    void UpdateVisibleChat(ChatViewModel? visible)
    {
        globalChatViewModel.SetChatScreenVisible(visible == globalChatViewModel);
        guildChatViewModel.SetChatScreenVisible(visible == guildChatViewModel);
    }
}
