using Engine;
using Engine.Input;
using Game.Missions;
using Game.Shell;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// A mail to the support for each kind of trouble.
public sealed class ProfileSupportTabView : Component
{
    [Inject] readonly ISupportMail supportMail = null!;
    [Inject] readonly IRecentQuestsActivityLogger recentQuestsActivityLogger = null!;

    /// The title stands in the mail's subject, in English. What the quests have lately counted may stand below the mail.
    public sealed record SupportButtonInfo(Button button, string supportTitle, bool addQuestsLog = false);

    public required SupportButtonInfo[] supportButtons { get; init; }

    protected override void OnCreate()
    {
        foreach (var (button, title, addQuestsLog) in supportButtons) button.Clicked += () => supportMail.SendSupportEmailRequested(
            "settings", title, shouldUploadSaveFile: true, bottomData: addQuestsLog ? recentQuestsActivityLogger.GetLog() : null);
    }
}
