using Infrastructure.Localization;

namespace Game.Wording;

/// Shared constants, and texts that are composed of localized parts. Each feature adds its own part of the class.
public static partial class GameConsts
{
    public const string GAME_SUPPORT_TITLE = "Thornvale - Support";
    public const string STAGING_ENVIRONMENT_NAME = "production";

    /// The English article for the word.
    public static string AnOrAn(string? word) => word is [var first, ..] && "aeiouAEIOU".Contains(first) ? "an" : "a";

    static string Upper(string key) => key.Translate().InCapitals();
    static string InColor(string colorKey, string text) => $"<color=colorlib:{colorKey}>{text}</color>";
}
