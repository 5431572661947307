/*
 * Draws one row of the guild's member list and opens the member's profile on a click. The list
 * calls DisplayMember when it binds the row to a member, and then either UpdateActivityStars or
 * HideActivityStars. DisplayMember first shows what the guild's data contain, then subscribes
 * Refresh to a view model that supplies avatar, level and last activity as they arrive. The row
 * owns two view models with separate lifetimes: one for what it displays, replaced at each
 * binding, and one for the profile it opened, kept until the next click or the row's destruction.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Identity;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Profiles;
using Game.Profiles.Others;
using Game.Screens.Tooltips;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.Profiles.Others.ArenaPlayerProfileViewModel;

namespace Game.Guilds.Members;

/// A guild member in the list. A click opens the profile, in which the player can also change the rank or remove the member.
public sealed class GuildMemberListItem : Component
{
    /// <summary>
    /// GuildMemberList.GetHeight returns this value too, so the scroll layout and the built row
    /// agree on the size.
    /// </summary>
    public const float Height = 104;
    /// <summary>
    /// Counts below this get the warning color: 2 stars are shown in Palette.Worse, 3 in
    /// Palette.Reading.
    /// </summary>
    const int FewStars = 3;
    const float WidestLevel = 92;

    [Inject] readonly ArenaPlayerProfileViewModel.Factory profiles = null!;
    [Inject] readonly IArenaPlayerProfileUIController profileScreen = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly ILocalArenaPlayerProvider arenaPlayers = null!;
    ArenaPlayerProfileViewModel? displayedPlayerViewModel, openedPlayerViewModel;
    string? userId;
    bool displayPlayerStatus, isAboutToBeKicked, isOwn;
    /// <summary>
    /// Null until the first DisplayMember. OnItemClicked hands it to the opened profile's events.
    /// </summary>
    Action? onProcessed;

    public required SpriteGraphic plate { get; init; }
    public required Button button { get; init; }
    public required PlayerAvatarCell playerAvatarCell { get; init; }
    public required SimpleBadgeView levelTag { get; init; }
    public required Label nameText { get; init; }
    public required SpriteGraphic roleIcon { get; init; }
    public required Label roleText { get; init; }
    public required SpriteGraphic statusDot { get; init; }
    public required Label lastActiveText { get; init; }
    public required Label activityStarsText { get; init; }
    public required SceneObject activityStarsSpinner { get; init; }
    public required Button starsButton { get; init; }

    public static GuildMemberListItem Build(SceneObject root)
    {
        var plate = root.DockTop(Height).ListRow(Height).Fill(sides: 12, ends: 0);
        var avatar = plate.PlayerAvatar(AvatarShapeKind.Disc, width: 82).Left(x: 12, y: 2);
        // The star icon, the count and the spinner are children of this touch area, so
        // HideActivityStars can hide them together by switching off one object.
        var stars = plate.Child("Stars").Add(new TouchArea()).Right(124, 84, x: -8);
        stars.Icon("star", 44).Right(x: -74);
        return root.Add(new GuildMemberListItem
        {
            plate = plate,
            button = plate.Clickable(),
            playerAvatarCell = avatar,
            levelTag = avatar.Tag("", Palette.Purple).Bottom(y: -8),
            nameText = plate.Text("", TextStyles.Strong(27)).Aligned(Align.Start).AutoSize(16).Shortened().TopLeft(214, 42, x: 110, y: 12),
            roleIcon = plate.Icon("crown", 40).Right(x: -226, y: 14),
            roleText = plate.Text("", TextStyles.Quiet(20)).AutoSize(13).Right(120, 30, x: -186, y: -22),
            statusDot = plate.Child("Dot").Add(new SpriteGraphic()).TopLeft(16, 16, x: 112, y: 66),
            lastActiveText = plate.Text("", TextStyles.Quiet(22)).Aligned(Align.Start).AutoSize(14).TopLeft(154, 34, x: 136, y: 57),
            activityStarsText = stars.Text("", TextStyles.Strong(29)).Aligned(Align.Start).Right(68, 50),
            activityStarsSpinner = stars.Spinner(40).Right(x: -14).Object,
            starsButton = stars.Clickable().WithHoverTooltip(),
        });
    }

    /// Shows a member. onProcessed is called after the player has changed the rank or removed the member. The rank is that of the guild's data, which can be
    /// newer than the member's own.
    public void DisplayMember(GuildExtendedData.Member member, bool displayPlayerStatus, Action onProcessed)
    {
        // A reused row still holds the previous member's view model. It is disposed here, because
        // the field is overwritten further down and the old one could then no longer be released.
        ReleaseProfile();
        (this.displayPlayerStatus, this.onProcessed) = (displayPlayerStatus, onProcessed);
        (userId, isAboutToBeKicked) = (member.userId, member.isAboutToBeKicked);
        isOwn = member.userId == arenaPlayers.LocalArenaPlayer?.userId;
        plate.Show(new RowBackground(isOwn ? RowState.Mine : RowState.Open));
        nameText.Says(string.IsNullOrEmpty(member.name) ? ArenaPlayer.UNKNOWN_NAME : member.name);
        roleText.Text = member.rank.ToDisplayString();
        // SetActiveState sets the visibility and also serves as the condition, so an icon is
        // picked only for ranks that show one.
        if (roleIcon.Object.SetActiveState(member.rank.ShouldDisplayLabel())) roleIcon.ShowIcon(member.rank == GuildRank.Leader ? "crown" : "medal-2");
        // A reused row may still show the previous member's status. Both parts stay hidden until
        // Refresh has a last-seen time.
        statusDot.Object.SetActive(false);
        lastActiveText.Object.SetActive(false);

        displayedPlayerViewModel = profiles.Create(member.userId);
        // The full details are requested just for lists with statuses, since Refresh needs them
        // for the last-seen time.
        if (displayPlayerStatus) displayedPlayerViewModel.EnsureFullDetailsLoaded();
        displayedPlayerViewModel.OnArenaPlayerDetailsUpdated += Refresh;
        Refresh();
    }

    /// Shows the stars that the member has earned with the guild's daily tasks. `stars` is negative while they are being loaded.
    public void UpdateActivityStars(int stars)
    {
        // The row may have been bound before to a list without stars, which hid this object.
        starsButton.Object.SetActive(true);
        activityStarsSpinner.SetActive(stars < 0);
        // With -1 the spinner is shown and the text hidden, and the method ends here. With 0 the
        // spinner goes and "0" appears.
        if (!activityStarsText.Object.SetActiveState(stars >= 0)) return;
        activityStarsText.Text = $"{stars}";
        activityStarsText.Style = activityStarsText.Style with { Color = stars < FewStars ? Palette.Worse : Palette.Reading };
    }

    public void HideActivityStars() => starsButton.Object.SetActive(false);

    protected override void OnCreate()
    {
        // The avatar has a button of its own, so it needs the same handler for the whole row to
        // react alike.
        button.Clicked += OnItemClicked;
        playerAvatarCell.actionButton.Clicked += OnItemClicked;
        starsButton.Clicked += () => tooltips.ShowTooltipUsingPayload(new(starsButton.Object, new()
        {
            Title = "Guild.GuildActivities".Translate().InCapitals(),
            Description = "Guilds.GuildActivitiesDescription".Translate(),
            TitleImage = new IconPicture("star"),
        }));
    }

    protected override void OnDestroy()
    {
        ReleaseProfile();
        openedPlayerViewModel?.Dispose();
    }

    /// Opens the member's profile. It gets its own view model, since this row may be reused for another member.
    void OnItemClicked()
    {
        // The profile opened before is released first. The new one uses the user id that the row
        // has at the time of the click.
        openedPlayerViewModel?.Dispose();
        var player = openedPlayerViewModel = profiles.Create(userId);
        player.ProfileInteractionMode = ProfileInteractionMode.GuildMemberHandling;
        // The events receive the callback as it is now, so binding the row to another member later
        // doesn't change what this profile calls. From GuildMemberList it is the list's Reload.
        player.OnGuildRemovePlayerProcessed += onProcessed;
        player.OnGuildMemberRoleProcessed += onProcessed;
        player.SetupWithExistingData(avatarId: 0, nameText.Text);      // the avatar is loaded later, but the name is already known
        profileScreen.Show(player, "Guild Member");
    }

    /// <summary>
    /// Runs once at binding and again whenever the details are updated, so it must cope with data
    /// that are still incomplete.
    /// </summary>
    void Refresh()
    {
        // ReleaseProfile sets the field to null, and an update may arrive once the row is
        // destroyed. Neither case has anything to draw.
        if (displayedPlayerViewModel is not { } player || !IsAlive) return;
        playerAvatarCell.Init(player.CharacterData);
        playerAvatarCell.SetPrestige(player.Prestige);
        var level = player.GetStatData(StatType.PlayerLevel, []).value;
        if (levelTag.Object.SetActiveState(level is not null))
        {
            // The text must be set before the size is read. A tag 115 wide is then scaled to 92 /
            // 115 = 0.8, while one 60 wide keeps the scale 1.
            levelTag.Init(level!, Palette.Purple);
            levelTag.Object.Scale = new(Math.Min(1, WidestLevel / levelTag.Object.Size.X));      // long levels would overlap the text beside them
        }
        // A last-seen time of 0 counts as not loaded yet: the name from the guild's data stays,
        // and dot and text remain hidden.
        if (!displayPlayerStatus || player.LastSeenTime == 0) return;

        nameText.Says(player.PlayerName);
        statusDot.Object.SetActive(true);
        lastActiveText.Object.SetActive(true);
        // The player's own row counts as online whatever status the details report.
        var isOnline = isOwn || player.OnlineStatus != ArenaPlayer.OnlineStatusType.Offline;
        statusDot.Show(new StatusDot(isOnline ? 0x5FBF4A : 0xB7A58E));
        lastActiveText.Text = isOnline ? "Guilds.Online".Translate() : TimeFormatter.FormatTimeAgo(player.LastSeenDelta);
        // Being online takes precedence over the kick warning, so an online member who is about to
        // be kicked is still shown in Palette.Better.
        lastActiveText.Style = lastActiveText.Style with { Color = isOnline ? Palette.Better : isAboutToBeKicked ? Palette.Worse : Palette.Quiet };
    }

    /// <summary>
    /// Clearing the field makes a second call harmless and lets Refresh see that no member is
    /// bound.
    /// </summary>
    void ReleaseProfile()
    {
        displayedPlayerViewModel?.Dispose();
        displayedPlayerViewModel = null;
    }

    sealed record StatusDot(RgbColor Tone) : WidgetSprite
    {
        protected override void Draw(SurfacePainter painter, SkiaSharp.SKSize size) => painter.Frame(new(size, size.Width / 2), Tone, border: 4);
    }
}
