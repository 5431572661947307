namespace Game.Support;

/// In this order they stand below a mail.
public enum SupportLogTopic { LiveEvents, Quests, Ads }

/// What a feature has lately done for the player. Those who help him read it below his mail.
public interface ISupportLog
{
    SupportLogTopic Topic { get; }
    string GetLog();
}
