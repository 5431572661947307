using Game.StaticData.Colors;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Campaign;

/// What the difficulties of the campaign cost, and how they look.
[Table("campaign/difficulties.json")]
public sealed class SagaDifficultiesConfigObject
{
    public PerDifficultyData<SagaDifficultyEconomyConfig> Economy { get; init; } = new();
    public PerDifficultyData<SagaDifficultyUIConfig> UI { get; init; } = new();
}

/// The second colour is that of the stages that are won.
public readonly record struct SagaDifficultyUIConfig(LibraryColor buttonColor, LibraryColor stageColor);
