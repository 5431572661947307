/*
 * Shows one join request as a row of a reusable list. DisplayPlayer fills the row: it creates a
 * view model for the player, listens for his details and shows how long the request remains. A
 * click creates a second view model, set up for answering a request, and opens the profile screen
 * with it. Once the request is processed there, the callback given to DisplayPlayer runs.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Profiles;
using Game.Profiles.Others;
using Game.StaticData.Colors;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Wiring;

namespace Game.Guilds.Requests;

/// A player who wants to join the guild, and the remaining time of his request. A click opens his profile, where it can be accepted or refused.
public sealed class GuildJoinRequestListItem : Component
{
    public const float Height = 104;
    const string normalExpirationColor = "text-gray-faded", soonExpirationColor = "text-red";

    [Inject] readonly ArenaPlayerProfileViewModel.Factory profiles = null!;
    [Inject] readonly IArenaPlayerProfileUIController profileScreen = null!;
    [Inject] readonly IColorsLibrary colors = null!;
    [Inject] readonly ITimeProvider clock = null!;
    /// <summary>
    /// The first follows the row and is replaced whenever the row is filled. The second belongs to
    /// the opened profile and lives until the next click or the row's destruction.
    /// </summary>
    ArenaPlayerProfileViewModel? displayedPlayerViewModel, openedPlayerViewModel;
    string? userId;
    Action? onProcessed;

    public required Button button { get; init; }
    public required PlayerAvatarCell playerAvatarCell { get; init; }
    public required Label nameText { get; init; }
    public required Label expirationText { get; init; }

    public static GuildJoinRequestListItem Build(SceneObject root)
    {
        var plate = root.DockTop(Height).ListRow(Height).Fill(sides: 12, ends: 0);
        plate.Icon("arrow", 40).Right(x: -58).Mirrored();
        return root.Add(new GuildJoinRequestListItem
        {
            button = plate.Clickable(),
            playerAvatarCell = plate.PlayerAvatar(AvatarShapeKind.Disc, width: 82).Left(x: 12, y: 2),
            nameText = plate.Text("", TextStyles.Strong(27)).Aligned(Align.Start).AutoSize(16).TopLeft(390, 42, x: 110, y: 14),
            expirationText = plate.Text("", TextStyles.Quiet(22)).Rich().Aligned(Align.Start).AutoSize(14).TopLeft(390, 34, x: 110, y: 57),
        });
    }

    public void DisplayPlayer(GuildJoinRequest request, Action onProcessed)
    {
        // The row may still hold the player it showed before, so his view model is released first.
        ReleaseProfile();
        (userId, this.onProcessed) = (request.userId, onProcessed);
        var secondsLeft = request.expirationDate.LocalSecondsUntilTimestamp(clock);
        // At exactly the threshold, the time still has the normal colour.
        var isSoon = secondsLeft < GameConsts.Guilds.JoinRequest.EXPIRATION_SOON_THRESHOLD_SECONDS;
        expirationText.RichText = colors.ApplyColors(
            GameConsts.Guilds.JoinRequest.GetJoinRequestExpiredText(secondsLeft, isSoon ? soonExpirationColor : normalExpirationColor));

        displayedPlayerViewModel = profiles.Create(request.userId);
        displayedPlayerViewModel.OnArenaPlayerDetailsUpdated += OnPlayerDetailsUpdated;
        // Shows what the view model already holds, without waiting for the first update.
        OnPlayerDetailsUpdated();
    }

    protected override void OnCreate()
    {
        button.Clicked += OnButtonClicked;
        playerAvatarCell.actionButton.Clicked += OnButtonClicked;
    }

    protected override void OnDestroy()
    {
        ReleaseProfile();
        openedPlayerViewModel?.Dispose();
    }

    void OnPlayerDetailsUpdated()
    {
        // An update can arrive after the profile was released or the row destroyed; then there is
        // nothing to fill.
        if (displayedPlayerViewModel is not { } player || !IsAlive) return;
        nameText.Says(player.PlayerName);
        playerAvatarCell.Init(player.CharacterData);
        playerAvatarCell.SetPrestige(player.Prestige);
    }

    /// Opens the profile of the player who wants to join the guild. The profile gets its own view model, since this row of the list may be reused for another
    /// player.
    void OnButtonClicked()
    {
        openedPlayerViewModel?.Dispose();
        var player = openedPlayerViewModel = profiles.Create(userId);
        player.ProfileInteractionMode = ProfileInteractionMode.GuildJoinRequest;
        // Adds the callback as it is now. If the row is later filled with another request, this
        // profile still reports its own.
        player.OnGuildJoinRequestProcessed += onProcessed;
        // Hands over the character and name on display, so that the profile has something to show
        // from the start.
        player.SetupWithExistingData(playerAvatarCell.CharacterId, nameText.Text);
        profileScreen.Show(player, "Guild Invite Request");
    }

    void ReleaseProfile()
    {
        displayedPlayerViewModel?.Dispose();
        // Cleared so that OnPlayerDetailsUpdated ignores late updates and a second release does
        // nothing.
        displayedPlayerViewModel = null;
    }
}
