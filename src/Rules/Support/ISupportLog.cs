namespace Game.Support;

/// In this order they stand below a mail.
public enum SupportTopic { LiveEvents, Quests, Ads }

/// What a feature has lately done for the player. Those who help him read it below his mail.
public interface ISupportLog
{
    SupportTopic Topic { get; }
    string GetLog();
}
