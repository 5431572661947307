namespace Game.Wording;

/// A word that explains itself when it is touched. Kind and value lead to the explanation.
public static class TooltipLink
{
    public static string To(string kind, object value, string text, string? icon = null)
        => $"<link={kind}_{value}>{icon}<style=TooltipLink>{text}</style></link>";
}
