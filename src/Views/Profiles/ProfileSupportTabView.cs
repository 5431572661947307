using Engine;
using Engine.Input;
using Game.Shell;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// A mail to the support for each kind of trouble.
public sealed class ProfileSupportTabView : Component
{
    [Inject] readonly ISupportMail supportMail = null!;

    /// The title stands in the mail's subject, in English.
    public sealed record SupportButtonInfo(Button button, string supportTitle);

    public required SupportButtonInfo[] supportButtons { get; init; }

    protected override void OnCreate()
    {
        foreach (var (button, title) in supportButtons) button.Clicked += () => supportMail.SendSupportEmailRequested("settings", title, shouldUploadSaveFile: true);
    }
}
