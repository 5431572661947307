/*
 * Shows the user id on one line and the version with the build version on the next, and copies the
 * id when the text's button is clicked.
 */
using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Shell;
using Game.Widgets.FloatingLabels;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Versions;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// Technical data about the game, which customer support may ask for. A click copies the player's id.
public sealed class SupportInfoText : Component
{
    [Inject] readonly IOperatingSystemServices platformServices = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;

    public required Label infoText { get; init; }
    public required Button infoTextButton { get; init; }

    protected override void OnCreate() => infoTextButton.Clicked += () =>
    {
        // Takes the id from its source instead of from the label, so the clipboard gets it without
        // caption or version.
        platformServices.Clipboard = GameFlow.userIdFromPrefs;
        labels.PopQuickLabel(this, "profile.copied".Translate(), playSound: false);
    };

    /// <summary>
    /// The text is put together on each enable, so a changed id or language appears the next time
    /// this is shown.
    /// </summary>
    protected override void OnEnable() => infoText.Text =
        $"{"profile.user".Translate().With(':')} {GameFlow.userIdFromPrefs}\n{"profile.version".Translate()} {AppVersion.Text} ({BuildInfo.BUILD_VERSION})";
}
