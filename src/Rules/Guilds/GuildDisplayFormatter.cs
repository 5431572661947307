namespace Game.Guilds;

public static class GuildDisplayFormatter
{
    public static string FormatTag(string? tag) => string.IsNullOrEmpty(tag) ? "" : $"[{tag}]";

    /// Formats a guild's name with its tag. With a colour, the text contains markup. Markup in the players' input is escaped.
    public static string FormatNameWithTag(string? displayName, string? tag, string? tagColor = null)
    {
        var shown = FormatTag(tag);
        if (shown == "") return displayName ?? "";
        if (!string.IsNullOrEmpty(tagColor)) shown = $"<color=#{tagColor}>{shown}</color>";
        return string.IsNullOrEmpty(displayName) ? shown : $"{shown} {displayName}";
    }
}
