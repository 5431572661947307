using Game.Campaign;
using Game.StaticData.Colors;

namespace Game.Completion.Titles;

/// The head of a result. Its banner tells victory from defeat; all its texts are finished ones.
public sealed record CompletionScreenTitleAreaViewModel(string? Title, CompletionScreenTitleBannerState BannerState)
{
    public string? Subtitle { get; init; }
    public SagaDifficulty? Difficulty { get; init; }
    public StageStars? Stars { get; init; }

    /// How the stars are earned.
    public (string Title, string Description)? TooltipData { get; init; }

    /// The time or the number of waves.
    public PerformanceLine? PerformanceSummary { get; init; }
    public PerformanceLine? PerformanceDamageSummary { get; init; }

    /// True shows the summary under every banner. Otherwise it is only shown under those of a victory and of the guild.
    public bool ForceShowPerformanceSummary { get; init; }
}

/// Without a colour it is white.
public sealed record PerformanceLine(string Text, RgbaColor? Color, string Icon);

public enum CompletionScreenTitleBannerState { Victory = 0, Defeat = 1, HideSprite = 2, Guild = 3 }
