namespace Game.Wording;

/// A word that explains itself when it is touched. Kind and value lead to the explanation.
public static class TooltipLink
{
    public static string To(string kind, object value, string text) => $"<link={kind}_{value}><style=TooltipLink>{text}</style></link>";
}
