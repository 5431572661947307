/*
 * Builds the profile corner of the kingdom's HUD and keeps it in step with the local player. Build
 * creates the widgets and hands them to the component, whose Update polls the player each frame
 * and redraws only when one of the displayed values differs from the last drawn set. Clicks take
 * two paths: the portrait opens the main profile screen, and the experience bar shows a tooltip
 * about the level.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Notifications.Badges;
using Game.Players;
using Game.Profiles;
using Game.Rewards;
using Game.Screens.Routing;
using Game.Screens.Tooltips;
using Game.Widgets.Badges;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Home;

/// The player's avatar, name and level progress.
public sealed class KingdomPlayerProfileView : Component, IUpdate
{
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly MapScreensManager router = null!;
    [Inject] readonly IPlayerAvatarSelectionManager avatars = null!;
    (string? Name, int Level, int Experience, int Prestige, int Avatar, bool HasNewAvatars, bool CanStartAnew)? shown;

    public required PlayerAvatarCell playerAvatarCell { get; init; }
    public required Label playerName { get; init; }
    public required SimpleBadgeView playerLevel { get; init; }
    public required PanelNotificationController startPrestigeNotification { get; init; }
    public required ProfileNotificationVisuals profileNotification { get; init; }
    public required ExperienceSlider playerExperienceSlider { get; init; }
    public required Button progressBarButton { get; init; }

    internal static SceneObject Build(SceneObject hud)
    {
        var root = hud.Child("Profile").TopLeft(320, 165);
        var shield = root.PlayerAvatar(AvatarShapeKind.Shield, width: 115).TopLeft(x: 17, y: 23);
        shield.Object.Name = "Portrait";
        shield.actionButton.Named("profile.portrait");
        root.Add(new KingdomPlayerProfileView
        {
            playerAvatarCell = shield,
            playerLevel = shield.Tag("", Palette.Purple).Move(y: -54),
            startPrestigeNotification = shield.Badges(),
            profileNotification = shield.Object.Add(new ProfileNotificationVisuals { notification = StandardNotificationVisuals.Build(shield) }),
            playerName = root.Text("", TextStyles.Bright(27) with { OutlineWidth = 4 }).Aligned(Align.Start).AutoSize(16).TopLeft(190, 32, x: 143, y: 92),
            playerExperienceSlider = root.ExperienceSlider(hasText: false).TopLeft(164, 24, x: 140, y: 126),
            progressBarButton = root.Child("Experience").Add(new TouchArea()).TopLeft(170, 62, x: 138, y: 96).Touchable().WithClickSound(),
        });
        return root;
    }

    /// <summary>
    /// Polling replaces subscriptions here: everything the widgets depend on is gathered into one
    /// tuple and compared with the previous one. A new value to display must also join that tuple,
    /// or its change alone will not cause a redraw.
    /// </summary>
    public void Update()
    {
        // Without a local player or progress the widgets keep what they last showed.
        if (players.LocalPlayer is not { DisplayProgress: var track } player) return;
        // The count is reduced to a yes or no, so going from one new avatar to three causes no
        // redraw, while going from one to none does.
        var (face, hasNewFaces) = (player.data.avatarData.characterId, avatars.NewCharacterIds.Count > 0);
        var now = (player.name, track.Level, track.ExperienceTowardsNextLevel, player.Prestige, face, hasNewFaces, player.CanStartPrestige);
        // Before the first drawing shown is null, which equals no tuple, so the first player found
        // is always drawn.
        if (now == shown) return;
        shown = now;
        playerName.Text = player.name ?? "";
        playerLevel.Init($"{"LevelShort".Translate().InCapitals()} {track.Level}", Palette.Purple);
        playerAvatarCell.Init(avatars.GetSelectedCharacterData(), shouldShowBadge: hasNewFaces);
        playerAvatarCell.SetPrestige(player.Prestige);
        startPrestigeNotification.SetExclamationNotification(player.CanStartPrestige);
        // At the highest level there is nothing left to fill, so the bar is hidden.
        playerExperienceSlider.Object.SetActive(track.HasMoreLevels);
        playerExperienceSlider.Init(track);
    }

    protected override void OnCreate()
    {
        playerAvatarCell.OnSelected += _ =>
        {
            // Hidden at the click itself, without waiting for a change that Update would notice.
            profileNotification.notification.Hide();
            router.Open(new MainProfileScreenRequestedSignal());
        };
        progressBarButton.Clicked += ExplainLevel;
    }

    /// <summary>
    /// Reads the progress anew at each click. With 120 of 500 points the footer ends in 120/500, as
    /// formatted by InFull; at the highest level it stays empty.
    /// </summary>
    void ExplainLevel()
    {
        if (players.LocalPlayer is not { DisplayProgress: var track }) return;
        var (have, needed) = (track.ExperienceTowardsNextLevel.InFull(), track.ExperienceForNextLevel.InFull());
        tooltips.ShowTooltipUsingPayload(new(progressBarButton.Object, new()
        {
            Title = "General.PlayerLevel".Translate(),
            Description = "General.PLayerLevelTooltipMessage".Translate(),
            TitleImage = new IconPicture("xp-player"),
            FooterCenterText = track.HasMoreLevels ? $"{GameConsts.InfoTooltips.YouHave} {have}/{needed}" : "",
        }));
    }
}
