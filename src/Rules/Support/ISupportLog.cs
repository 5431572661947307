namespace Game.Support;

/// The sections of the log in a support e-mail, in their order.
public enum SupportLogTopic { LiveEvents, Quests, Ads }

/// Recent actions of a feature, which are included in e-mails to customer support.
public interface ISupportLog
{
    SupportLogTopic Topic { get; }
    string GetLog();
}
