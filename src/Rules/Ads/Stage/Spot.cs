using Game.Campaign;
using Infrastructure.Content;

namespace Game.Ads.Stage;

/// A play of the travelling stage: a row of ads/spots.json. "Spots.<row>.Title" announces it, "Spots.<row>.1" and so on are its lines.
[Rows("ads/spots", NameMember = "name")]
public sealed class Spot
{
    /// In seconds, from the open curtain to the bow.
    public const float Length = 15;

    public string Name { get; init; } = "";

    /// One of content/landscapes.
    public required string Backcloth { get; init; }
    public required IReadOnlyList<SpotActor> Cast { get; init; }
    public required IReadOnlyList<SpotStep> Beats { get; init; }

    /// It speaks of this, so it waits until the player has it.
    public UnlockItemType? Needs { get; init; }

    public string Title => $"Spots.{Name}.Title";

    /// The lines are numbered with the beats; a beat without words has none.
    public string? LineOf(int beat) => Beats[beat].IsSilent ? null : $"Spots.{Name}.{beat + 1}";
}

/// Somebody of the cast or a thing, and where they stand when the curtain opens: -250 to 250 from left to right, 400 is behind the scenes.
public sealed class SpotActor
{
    public string Who { get; init; } = "";
    public string Thing { get; init; } = "";
    public int At { get; init; }

    /// A human is 1 high, a thing .9 at most.
    public float Size { get; init; } = 1;

    public string Name => Who != "" ? Who : Thing;
    public bool IsThing => Who == "";
}

/// One of the cast does something, says something, or both.
public sealed class SpotStep
{
    public required float Seconds { get; init; }
    public required string Who { get; init; }
    public bool IsSilent { get; init; }

    /// Without one, whoever speaks talks with the hands.
    public string? Motion { get; init; }

    /// One of battles/effects.json, around whoever acts or On another one.
    public string? Effect { get; init; }
    public string? On { get; init; }

    /// Walks there.
    public int? Goes { get; init; }

    /// The picture of a thing that the thing in On turns into.
    public string? Becomes { get; init; }

    /// What others do at the same time: their motions by their names.
    public IReadOnlyDictionary<string, string> Meanwhile { get; init; } = new Dictionary<string, string>();
}
