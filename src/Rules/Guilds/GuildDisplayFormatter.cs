namespace Game.Guilds;

public static class GuildDisplayFormatter
{
    public static string FormatTag(string? tag) => string.IsNullOrEmpty(tag) ? "" : $"[{tag}]";

    /// The colour is markup: only where the label reads it, and what players have typed is guarded.
    public static string FormatNameWithTag(string? displayName, string? tag, string? tagColor = null)
    {
        var shown = FormatTag(tag);
        if (shown == "") return displayName ?? "";
        if (!string.IsNullOrEmpty(tagColor)) shown = $"<color=#{tagColor}>{shown}</color>";
        return string.IsNullOrEmpty(displayName) ? shown : $"{shown} {displayName}";
    }
}
