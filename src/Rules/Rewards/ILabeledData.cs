namespace Game.Rewards;

/// A small badge with a text on a reward, for example the price for which an artifact was sold automatically.
public interface ILabeledData
{
    enum LabelType { FloatingBadge, TopLeftBadge }

    LabelType Type { get; }
    string? Label { get; }

    /// The colour of the small badge on a reward, as a key of the colour library. Null for the default colour.
    string? LabelColorName { get; }
}

public record CustomLabelData(ILabeledData.LabelType Type, string? Label, string? LabelColorName) : ILabeledData;

public sealed record FloatingLabelData(string? Label) : CustomLabelData(ILabeledData.LabelType.FloatingBadge, Label, null);
