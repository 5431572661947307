namespace Infrastructure.Formatting;

/// From which size on a count is written with K or M.
public enum GameStringShortenFormatCondition
{
    None = 0,
    From1K = 1,
    From10K = 2,
    From100K = 3,
}
