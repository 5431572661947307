using Engine;
using Engine.Input;
using Game.Shell;
using Game.Support;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// A mail to the support for each kind of trouble.
public sealed class ProfileSupportTabView : Component
{
    [Inject] readonly ISupportMailSender supportMailSender = null!;
    [Inject] readonly IReadOnlyList<ISupportLog> logs = [];

    /// The title stands in the mail's subject, in English. What the game has lately done in these matters stands below the mail.
    public sealed record SupportButtonInfo(Button button, string supportTitle, SupportLogTopic[] logs);

    public required SupportButtonInfo[] supportButtons { get; init; }

    protected override void OnCreate()
    {
        foreach (var topic in supportButtons)
            topic.button.Clicked += () => supportMailSender.SendSupportEmailRequested("settings",
                topic.supportTitle, shouldUploadSaveFile: true, bottomData: Logs(topic.logs));
    }

    string? Logs(SupportLogTopic[] wanted)
    {
        var found = logs.Where(log => wanted.Contains(log.Topic)).OrderBy(log => log.Topic).Select(log => log.GetLog());
        return string.Join("\n\n", found) is { Length: > 0 } text ? text : null;
    }
}
