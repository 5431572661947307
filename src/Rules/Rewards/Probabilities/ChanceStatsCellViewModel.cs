using Game.Characters;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Rewards.Probabilities;

/// One thing that may come, and how likely it is, from 0 to 1. It is shown by the cell of its reward, or else by a picture.
public sealed record ChanceStatsCellViewModel(string? Description, float Chance)
{
    const float LeastShown = .00001f;

    public PlayerReward? Reward { get; init; }

    /// The name of an icon.
    public string? Sprite { get; init; }

    /// Whose colour lies behind the icon.
    public ObjectRarity? Rarity { get; init; }

    /// Lends the row its picture, and tells more on a tap.
    public PlayerReward? ReferenceReward { get; init; }

    /// How many of it; told before the description unless it is just one.
    public (int LowerBound, int UpperBound) Range { get; init; } = (1, 1);

    /// Before a boost.
    public float? OriginalChance { get; init; }

    public Func<float, string>? ChanceFormatter { get; init; }

    /// 1 where a boost has raised the chance, -1 where it has lowered it.
    public int Change => OriginalChance is { } before && Math.Abs(Chance - before) >= Math.Max(1e-6f * Math.Max(Chance, before), 8 * float.Epsilon)
        ? Math.Sign(Chance - before)
        : 0;

    public string Text => Range == (1, 1) ? Description ?? "" : $"{RoundedRange} {Description}";

    /// Large ranges are rounded outwards.
    string RoundedRange
    {
        get
        {
            var step = Range.LowerBound <= 100 ? 1 : Range.LowerBound <= 1000 ? 10 : 100;
            var (low, high) = (Range.LowerBound / step * step, (Range.UpperBound + step - 1) / step * step);
            return low == high ? $"{low}" : $"{low}-{high}";
        }
    }

    /// Whatever can come at all is shown with a chance above 0.
    public string Format(float chance) => ChanceFormatter?.Invoke(chance) ?? (chance is > 0 and < LeastShown / 2 ? $"< {Written(LeastShown)}" : Written(chance));

    static string Written(float chance) => (chance * 100).ToString("0.###", Texts.Language.GetCulture()).InPercent();
}
