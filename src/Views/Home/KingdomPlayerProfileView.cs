using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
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

/// Who rules here, and how far it is to the next level.
public sealed class KingdomPlayerProfileView : Component, IUpdate
{
    internal const string Portrait = "aldric";

    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly MapScreensManager router = null!;
    (string? Name, int Level, int Experience, int Prestige)? shown;

    public required Button playerAvatarCell { get; init; }
    public required Label playerName { get; init; }
    public required SimpleBadgeView playerLevel { get; init; }
    public required SimpleBadgeView prestige { get; init; }
    public required PanelNotificationController startPrestigeNotification { get; init; }
    public required ExperienceSlider playerExperienceSlider { get; init; }
    public required Button progressBarButton { get; init; }

    internal static void Build(SceneObject hud)
    {
        var root = hud.Child("Profile").TopLeft(320, 165);
        var shield = root.HeroShield(Portrait).TopLeft(115, 127, x: 17, y: 23);
        shield.Object.Name = "Portrait";
        root.Add(new KingdomPlayerProfileView
        {
            playerAvatarCell = shield.Clickable(),
            playerLevel = shield.Tag("", Palette.Purple).Move(y: -54),
            prestige = shield.Tag("", Palette.Yellow).Move(x: -44, y: 52),
            startPrestigeNotification = shield.Badges(),
            playerName = root.Text("", Letters.Bright(24)).Aligned(Align.Start).AutoSize(16).TopLeft(190, 32, x: 143, y: 92),
            playerExperienceSlider = root.ExperienceSlider(hasText: false).TopLeft(164, 24, x: 140, y: 126),
            progressBarButton = root.Child("Experience").Add(new TouchArea()).TopLeft(170, 62, x: 138, y: 96).Touchable(),
        });
    }

    public void Update()
    {
        if (players.LocalPlayer is not { DisplayProgress: var track } player) return;
        var now = (player.name, track.Level, track.ExperienceTowardsNextLevel, player.Prestige);
        if (now == shown) return;
        shown = now;
        playerName.Text = player.name ?? "";
        playerLevel.Init($"{"LevelShort".Translate().ToUpper()} {track.Level}", Palette.Purple);
        prestige.Init($"{player.Prestige}", Palette.Yellow);
        prestige.Object.SetActive(player.Prestige > 0);
        startPrestigeNotification.SetExclamationNotification(player.CanStartPrestige);
        playerExperienceSlider.Object.SetActive(track.HasMoreLevels);
        playerExperienceSlider.Init(track);
    }

    protected override void OnCreate()
    {
        playerAvatarCell.Clicked += () => router.Open(new MainProfileScreenRequestedSignal());
        progressBarButton.Clicked += ExplainLevel;
    }

    void ExplainLevel()
    {
        if (players.LocalPlayer is not { DisplayProgress: var track }) return;
        var (have, needed) = (track.ExperienceTowardsNextLevel.ToGameString(GameStringShortenFormatCondition.None), track.ExperienceForNextLevel.ToGameString(GameStringShortenFormatCondition.None));
        tooltips.ShowTooltipUsingPayload(new(progressBarButton.Object, new()
        {
            Title = "General.PlayerLevel".Translate(),
            Description = "General.PLayerLevelTooltipMessage".Translate(),
            TitleImage = new IconPicture("xp-player"),
            FooterCenterText = track.HasMoreLevels ? $"{GameConsts.InfoTooltips.YouHave} {have}/{needed}" : "",
        }));
    }
}
