using Infrastructure.Content;

namespace Game.Art;

/// The properties that all heroes of a race share, from races.json.
[Rows("characters/races", IsReadAlone = true)]
public sealed record RaceAppearance
{
    public required RgbColor Skin { get; init; }
    public RgbColor EyeWhite { get; init; } = RgbColor.White;

    /// The width of the race's figures in relation to a human.
    public double Width { get; init; } = 1;

    /// The length of the legs of the race's figures, from the ground to the hip.
    public double Leg { get; init; } = 17;
    public bool IsFierce { get; init; }
    public bool IsHairless { get; init; }
    public bool IsBones { get; init; }
    public bool HasTail { get; init; }
}
