/*
 * Shows how far the player is from the highest level, or the button for starting a prestige once
 * that is possible. Build creates the panel with empty texts, and Show fills it when the view is
 * enabled and after each LocalPlayerPrestigeStartedSignal. A click on the button leads through a
 * confirmation to IPrestigeService, which also decides whether a start is allowed.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Players;
using Game.Screens.Dialogs;
using Game.Widgets.Badges;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// The progress to the highest player level, and the button to start again from the first one.
public sealed class ProfilePrestigeView : Component
{
    public const float Height = 118;

    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IPrestigeService prestige = null!;

    public required Label titleText { get; init; }
    public required Label hintText { get; init; }
    public required ProgressBar bar { get; init; }
    public required ActionButton startPrestigeButton { get; init; }
    public required PanelNotificationController startPrestigeNotification { get; init; }

    public static ProfilePrestigeView Build(SceneObject page)
    {
        var panel = page.Paint(new PrestigePanelPicture());
        panel.Icon("crown", 100).Left(x: 16, y: 2);
        // Kept in a variable because the view needs both the button and the badge attached to it.
        var start = panel.ActionButton("PlayerProfile.StartPrestige", Palette.Yellow, textSize: 30).AsDefault().Right(200, 80, x: -18, y: 2);
        return panel.Object.Add(new ProfilePrestigeView
        {
            titleText = panel.Text("", TextStyles.Title(38)).Aligned(Align.Start).AutoSize(22).TopLeft(270, 46, x: 132, y: 8),
            hintText = panel.Text("", TextStyles.Bright(21)).Aligned(Align.Start).AutoSize(15).TopLeft(270, 28, x: 132, y: 51),
            bar = panel.ProgressBar(BarColor.Magic, part: 0).TopLeft(456, 30, x: 132, y: 80),
            startPrestigeButton = start,
            startPrestigeNotification = start.Badges(),
        });
    }

    protected override void OnCreate() => startPrestigeButton.Clicked += () =>
    {
        // Checked at the click too, because the button's visibility dates from the last Show. The
        // prestige only starts when the player accepts the dialog; cancelling changes nothing.
        if (prestige.CanStartPrestige)
            CharacterAlertDialog.LoadDialog("PlayerProfile.PrestigeConfirmMessage".Translate(), "PlayerProfile.PrestigeConfirmTitle".Translate(),
                "PlayerProfile.Start".Translate(), "Cancel",
                CharacterAlertDialog.DialogSentiment.Positive).RequireClick().onAccept += () => prestige.StartPrestige();
    };

    protected override void OnEnable()
    {
        // After a start the level and the permission are different, so everything is shown anew.
        ListenWhileOn<LocalPlayerPrestigeStartedSignal>(Show);
        Show();
    }

    void Show()
    {
        // Without a loaded player the panel stays as it is. The pattern also takes the progress
        // out of the player, so the level and its maximum below come from the same object.
        if (players.LocalPlayer is not { DisplayProgress: var track } player) return;
        var canStart = prestige.CanStartPrestige;
        titleText.Text = "profile.prestige.title".Translate(("number", player.Prestige));
        hintText.Text = "profile.prestige.hint".Translate(("level", track.MaxLevel));
        // The cast prevents a division of integers: level 45 of 60 gives .75, where integers would
        // give 0 for every level below the maximum.
        bar.Part = track.Level / (float)track.MaxLevel;
        bar.Label.Text = $"{track.Level}/{track.MaxLevel}";
        // The hint with the bar and the start button exclude each other. All of them are set on
        // each call, so the panel can also go back to the bar after a prestige has started.
        hintText.Object.SetActive(!canStart);
        bar.Object.SetActive(!canStart);
        startPrestigeButton.Object.SetActive(canStart);
        startPrestigeNotification.SetExclamationNotification(canStart);
    }
}
