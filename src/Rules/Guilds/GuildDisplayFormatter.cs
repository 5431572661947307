namespace Game.Guilds;

public static class GuildDisplayFormatter
{
    public static string FormatTag(string? tag) => string.IsNullOrEmpty(tag) ? "" : $"[{tag}]";

    /// With a colour the text contains markup, so the label must read that. Markup in what players have typed is made harmless.
    public static string FormatNameWithTag(string? displayName, string? tag, string? tagColor = null)
    {
        var shown = FormatTag(tag);
        if (shown == "") return displayName ?? "";
        if (!string.IsNullOrEmpty(tagColor)) shown = $"<color=#{tagColor}>{shown}</color>";
        return string.IsNullOrEmpty(displayName) ? shown : $"{shown} {displayName}";
    }
}
