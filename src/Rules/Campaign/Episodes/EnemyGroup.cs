using System.Diagnostics.CodeAnalysis;

namespace Game.Campaign.Episodes;

/// A group of enemies as written in content: "front*3" means three of the episode's front-line enemies, "boss" its boss, "grave-wolf*2" two enemies of that
/// name.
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
