namespace Game.Rewards;

/// What the small badge on a reward says.
public interface ILabeledData
{
    enum LabelType { FloatingBadge, TopLeftBadge }

    LabelType Type { get; }
    string? Label { get; }

    /// A key of the colour library.
    string? LabelColorName { get; }
}

public record CustomLabelData(ILabeledData.LabelType Type, string? Label, string? LabelColorName) : ILabeledData;

public sealed record FloatingLabelData(string? Label) : CustomLabelData(ILabeledData.LabelType.FloatingBadge, Label, null);
