using Game.Characters;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Rewards.Probabilities;

/// A row in a table of drop chances. Shows either a reward or an icon. The chance is between 0 and 1.
public sealed record ChanceStatsCellViewModel(string? Description, float Chance)
{
    const float MinShown = .00001f;

    public PlayerReward? Reward { get; init; }

    /// The name of the icon in this row of a table of drop chances. Only used if the row has no reward.
    public string? Sprite { get; init; }

    /// The rarity whose colour is the background of the icon in this row of the table of drop chances. Null for no background.
    public ObjectRarity? Rarity { get; init; }

    /// A reward that provides the image of this row in the table of drop chances, and the details that a click on the row shows.
    public PlayerReward? ReferenceReward { get; init; }

    /// The smallest and the largest possible amount of the reward in this row of the table of drop chances. Shown before the description, except for (1, 1).
    public (int LowerBound, int UpperBound) Range { get; init; } = (1, 1);

    /// The usual chance of this reward, if an event currently changes the chances. Otherwise null.
    public float? OriginalChance { get; init; }

    public Func<float, string>? ChanceFormatter { get; init; }

    /// 1 if the current event has increased the chance of this reward, -1 if it has reduced it, otherwise 0.
    public int Change => OriginalChance is { } before && Math.Abs(Chance - before) >= Math.Max(1e-6f * Math.Max(Chance, before), 8 * float.Epsilon)
        ? Math.Sign(Chance - before)
        : 0;

    public string Text => Range == (1, 1) ? Description ?? "" : $"{RoundedRange} {Description}";

    /// The range of amounts as text. Large amounts are rounded: the lower bound down, the upper bound up.
    string RoundedRange
    {
        get
        {
            var step = Range.LowerBound <= 100 ? 1 : Range.LowerBound <= 1000 ? 10 : 100;
            var (low, high) = (Range.LowerBound / step * step, (Range.UpperBound + step - 1) / step * step);
            return low == high ? $"{low}" : $"{low}-{high}";
        }
    }

    /// Formats a chance. Very small ones are shown as less than the smallest displayable value, never as 0.
    public string Format(float chance)
        => ChanceFormatter?.Invoke(chance) ?? (chance is > 0 and < MinShown / 2 ? $"< {FormatPercent(MinShown)}" : FormatPercent(chance));

    static string FormatPercent(float chance) => (chance * 100).ToString("0.###", Texts.Language.GetCulture()).InPercent();
}
