using System.Diagnostics.CodeAnalysis;

namespace Game.Campaign.Episodes;

/// "front*3" is three of those who fight in front, "boss" the boss of the episode, "grave-wolf*2" two of that name.
public sealed record EnemyGroup(string Who, int Count) : IParsable<EnemyGroup>
{
    public static EnemyGroup Parse(string text, IFormatProvider? provider) =>
        TryParse(text, provider, out var group) ? group : throw new FormatException($"No group of enemies: {text}");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? provider, [MaybeNullWhen(false)] out EnemyGroup group)
    {
        var words = text?.Split('*') ?? [];
        group = words switch
        {
            [var who] => new(who, 1),
            [var who, var number] when int.TryParse(number, out var count) => new(who, count),
            _ => null,
        };
        return group != null;
    }
}
