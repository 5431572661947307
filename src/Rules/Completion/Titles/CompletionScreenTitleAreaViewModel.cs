using Game.Campaign;
using Game.StaticData.Colors;

namespace Game.Completion.Titles;

/// The title area of a battle's result. All texts are already localized.
public sealed record CompletionScreenTitleAreaViewModel(string? Title, CompletionScreenTitleBannerState BannerState)
{
    public string? Subtitle { get; init; }
    public SagaDifficulty? Difficulty { get; init; }
    public StageStars? Stars { get; init; }

    /// The tooltip that explains how to earn the stars that a stage gives for a victory.
    public (string Title, string Description)? TooltipData { get; init; }

    /// The line with the battle's duration or its number of waves in the title of the result screen. Null for no line.
    public PerformanceLine? PerformanceSummary { get; init; }
    public PerformanceLine? PerformanceDamageSummary { get; init; }

    /// True to show the battle's duration or number of waves for every result. Otherwise it is only shown for victories and guild battles.
    public bool ForceShowPerformanceSummary { get; init; }
}

/// A line of text with an icon in the title of a battle's result. White if no colour is given.
public sealed record PerformanceLine(string Text, RgbaColor? Color, string Icon);

public enum CompletionScreenTitleBannerState { Victory = 0, Defeat = 1, HideSprite = 2, Guild = 3 }
