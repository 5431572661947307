using Game.StaticData.Colors;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Campaign;

/// The economy and the appearance of the campaign's difficulties.
[Table("campaign/difficulties.json")]
public sealed class SagaDifficultiesConfigObject
{
    public PerDifficultyData<SagaDifficultyEconomyConfig> Economy { get; init; } = new();
    public PerDifficultyData<SagaDifficultyUIConfig> UI { get; init; } = new();
}

public sealed record SagaDifficultyUIConfig
{
    public RgbaColor buttonColor { get; init; }

    /// The colour of the markers of won stages on the campaign map.
    public RgbaColor stageColor { get; init; }

    [FileReference("drawings/icons")] public string starSpriteEmpty { get; init; } = "";
    [FileReference("drawings/icons")] public string starSpriteFull { get; init; } = "";
}
