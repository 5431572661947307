namespace Game.Wording;

/// Creates links that show a tooltip when they are touched. Kind and value identify the tooltip.
public static class TooltipLink
{
    public static string To(string kind, object value, string text, string? icon = null)
        => $"<link={kind}_{value}>{icon}<style=TooltipLink>{text}</style></link>";
}
