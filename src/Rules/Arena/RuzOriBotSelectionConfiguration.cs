namespace Game.Arena;

/// How fast the players grow whom the arena makes up.
public sealed class RuzOriBotSelectionConfiguration
{
    public int XpPerHeroPerDay { get; init; } = 10000;
    public int LesserPotionPerHeroPerDay { get; init; } = 8;
    public float DailySummonsPerDay { get; init; } = 2;
    public float KingSummonsPerDay { get; init; } = .3f;
    public float ValorSummonsPerDay { get; init; } = .1f;
    public float SupremeSummonsPerDay { get; init; } = .06f;

    /// Added to both scores before they are compared.
    public int TrophyRatioOffset { get; init; } = 100;
}
