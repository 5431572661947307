using Engine;
using Engine.Input;
using Game.Shell;
using Game.Support;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// The page with buttons for writing to the support about different topics.
public sealed class ProfileSupportTabView : Component
{
    [Inject] readonly ISupportMailSender supportMailSender = null!;
    [Inject] readonly IReadOnlyList<ISupportLog> logs = [];

    /// A topic about which the player can write to customer support. supportTitle is added to the subject of the e-mail, in English, and the logs to the end
    /// of its text.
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
