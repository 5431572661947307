using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Cloud;
using Game.Guilds;
using Game.Guilds.Banners;
using Game.Kit;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Widgets.Timers;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.Profiles.Others.ArenaPlayerProfileViewModel;

namespace Game.Profiles.Others;

/// The profile of another player, with the actions that are available for him. Closes when the player has invited, promoted, demoted or removed him, or has
/// answered his request to join the guild.
public sealed class ArenaPlayerProfileView : ModalPopup, IUIControllerViewVoidPayload
{
    const double LongestWait = 30;

    [Inject] readonly IInternetConnectionManager internetConnectionManager = null!;
    State? state;
    bool isNamed;

    /// The data for the profile of another player. If he is reported to customer support, the report contains Source, the place from which the profile was
    /// opened, and the text that SupportBottomData creates.
    public sealed record State(IArenaPlayerProfileViewModel ViewModel, string Source, Func<string?>? SupportBottomData);

    public required PlayerAvatarCell playerAvatarCell { get; init; }
    public required Label playerNameText { get; init; }
    public required Label guildNameText { get; init; }
    public required Label simulatedText { get; init; }
    public required GuildBanner guildBanner { get; init; }

    /// The rows with the other player's data and their icons, indexed by StatType.
    public required IReadOnlyList<ArenaPlayerProfileListItem> rows { get; init; }
    public required IReadOnlyList<string> playerStatIcons { get; init; }
    public required TimeAgoLabel lastActive { get; init; }
    public required Button reportButton { get; init; }
    public required ActionButton muteButton { get; init; }
    public required ActionButton positiveButton { get; init; }
    public required ActionButton negativeButton { get; init; }
    public required ActionButton inviteToGuildButton { get; init; }
    public required SceneObject actionButtonsContainer { get; init; }

    IArenaPlayerProfileViewModel? ViewModel => state?.ViewModel;
    bool IsWaiting => ViewModel?.GetStatData(StatType.LastActive, playerStatIcons).isLoading == true;

    public override object? SaveState() => state;

    public override void LoadState(object newState)
    {
        Unsubscribe();
        state = newState.AssertIs<State>();
        if (ViewModel is not { } player) return;
        player.OnArenaPlayerDetailsUpdated += Refresh;
        player.OnGuildJoinRequestProcessed += CloseIfShowing;
        player.OnGuildRemovePlayerProcessed += CloseIfShowing;
        player.OnGuildMemberRoleProcessed += CloseIfShowing;
        player.OnGuildInviteSent += CloseIfShowing;
    }

    public override void ReloadScreenData()
    {
        isNamed = false;
        Refresh();
    }

    protected override void OnCreate()
    {
        reportButton.Clicked += () => ViewModel?.ReportPlayer(state!.Source, state.SupportBottomData?.Invoke());
        muteButton.Clicked += () => ViewModel?.ToggleMute();
        positiveButton.Clicked += () => Run(player => player.ProfileInteractionMode == ProfileInteractionMode.GuildJoinRequest
            ? player.AcceptGuildJoinRequest(DestroyToken) : player.PromotePlayer(DestroyToken));
        negativeButton.Clicked += () =>
            Run(player => player.ProfileInteractionMode == ProfileInteractionMode.GuildJoinRequest ? player.DeclineGuildJoinRequest(DestroyToken)
            : player.CanDemotePlayer ? player.DemotePlayer(DestroyToken) : player.RemovePlayer(DestroyToken));
        inviteToGuildButton.Clicked += () => Run(player => player.InviteToGuild(DestroyToken));
    }

    protected override void OnGainedFocus() => _ = Run(AwaitRecord);

    protected override void OnScreenStop() => Unsubscribe();

    /// Closes the profile with a message if the data aren't loaded within a limited time.
    async Task AwaitRecord(CancellationToken token)
    {
        var end = Loop.UnscaledTime + LongestWait;
        if (internetConnectionManager.IsConnectedToInternet) await Loop.Until(() => !IsFocused || !IsWaiting || Loop.UnscaledTime >= end, token);
        if (IsFocused && IsWaiting) CharacterAlertDialog.LoadNotConnectedDialog().onDismiss += CloseIfShowing;
    }

    void Unsubscribe()
    {
        if (ViewModel is not { } player) return;
        player.OnArenaPlayerDetailsUpdated -= Refresh;
        player.OnGuildJoinRequestProcessed -= CloseIfShowing;
        player.OnGuildRemovePlayerProcessed -= CloseIfShowing;
        player.OnGuildMemberRoleProcessed -= CloseIfShowing;
        player.OnGuildInviteSent -= CloseIfShowing;
    }

    void Run(Func<IArenaPlayerProfileViewModel, Task> action)
    {
        if (ViewModel is { } player) action(player).Forget();
    }

    /// Updates the displayed profile with the data that are loaded so far.
    void Refresh()
    {
        if (!IsOn || ViewModel is not { } player) return;
        foreach (var type in Enum.GetValues<StatType>()) rows[(int)type].SetData(player.GetStatData(type, playerStatIcons));
        lastActive.Show(IsWaiting ? null : () => player.LastSeenDelta);
        playerAvatarCell.Init(player.CharacterData);
        playerAvatarCell.SetPrestige(player.Prestige);
        if (!isNamed) playerNameText.Says(player.PlayerName);
        isNamed = player.IsPlayerReady;
        guildNameText.Says(player.IsPlayerReady ? GuildDisplayFormatter.FormatNameWithTag(player.GuildName, player.GuildTag) : "");
        guildNameText.Object.Parent!.SetActive(guildNameText.Text != "");
        guildBanner.DisplayBanner(player.GuildBanner);
        guildBanner.Object.SetActive(player is { IsPlayerReady: true, GuildBanner: not null });
        simulatedText.Object.Parent!.SetActive(player.IsSimulated);
        reportButton.Object.SetActive(player.CanReport);
        SetupButtons(player);
    }

    /// Shows what the local player can do with the displayed one, such as inviting him to the guild. The buttons are disabled until the data are loaded,
    /// which contain the displayed player's guild.
    void SetupButtons(IArenaPlayerProfileViewModel player)
    {
        var isRequest = player.ProfileInteractionMode == ProfileInteractionMode.GuildJoinRequest;
        Offer(positiveButton, isRequest || player.CanPromotePlayer || player.CanMakeLeader,
            isRequest ? "Guilds.AcceptRequest" : player.CanMakeLeader ? "Guilds.MakeLeader" : "Guilds.Promote");
        Offer(negativeButton, isRequest || player.CanDemotePlayer || player.CanRemovePlayer,
            isRequest ? "Guilds.RejectRequest" : player.CanDemotePlayer ? "Guilds.Demote" : "Guilds.Remove");
        Offer(inviteToGuildButton, player.CanInviteToGuild, "Guilds.InviteToGuild");
        muteButton.Object.SetActive(player.CanMute);
        muteButton.Text = (player.IsPlayerMuted ? "General.Player.Unmute" : "General.Player.Mute").Translate();
        muteButton.Color = player.IsPlayerMuted ? Palette.Green : Palette.Red;
        actionButtonsContainer.SetActive(new[] { positiveButton, negativeButton, inviteToGuildButton, muteButton }.Any(button => button.Object.ActiveSelf));

        void Offer(ActionButton button, bool isOffered, string text)
        {
            button.Object.SetActive(isOffered);
            button.Text = text.Translate();
            button.Interactable = player.IsPlayerReady && (isRequest || !IsWaiting);
        }
    }
}
